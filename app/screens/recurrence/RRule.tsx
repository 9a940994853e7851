/*
 * Draws the form for a repeating event: how often, on which days, and when it ends. The choices
 * live with the caller, and each control reports just the field it changes. The value of repeat
 * decides which part follows: weeks, months, or neither, with the ending below for anything but
 * NONE.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { SegmentedControl } from '@/Interface/Controls';
import { FormItemCalendar } from '@/Interface/Form';
import { Typography } from '@/Interface/Typography';

import type { RecurrenceChoices } from './choices';
import { capitalised, endings, positions, repeats, weekdays } from './labels';
import { ChoiceRow, NumberRow } from './rows';
import { Weekdays } from './Weekdays';

/**
 * The upper limit for the weeks, the months and the number of occurrences alike.
 */
const MOST = 999;

export interface RRuleTexts {
  /** "5 events" */
  countLabel: (value: number) => string;
  /** "After a certain number of events" */
  afterLabel: string;
}

interface RRuleProps extends RRuleTexts {
  /**
   * The earliest day that can be picked as the end date.
   */
  startDate: Date;
  choices: RecurrenceChoices;
  /**
   * Gets only what changed, such as { weeks: 2 }, so the caller must merge it into the choices it
   * holds.
   */
  onChange: (changes: Partial<RecurrenceChoices>) => void;
  /** Offers the days of the week. */
  showByDay?: boolean;
}

/** How often something repeats, on which days, and until when. */
export function RRule(props: RRuleProps) {
  const { choices, onChange } = props;
  const { repeat } = choices;
  return (
    <View style={styles.rows}>
      <ChoiceRow
        label={__('events.repeat.label')}
        options={repeats()}
        selected={repeat}
        onChoose={(chosen) => onChange({ repeat: chosen })}
      />
      {repeat === 'WEEKLY' && <Weekly {...props} />}
      {repeat === 'MONTHLY' && <Monthly {...props} />}
      {repeat !== 'NONE' && <End {...props} />}
    </View>
  );
}

/**
 * The days of the week appear only if the caller asks for them with showByDay; the interval in
 * weeks is there regardless.
 */
function Weekly({ choices, onChange, showByDay }: RRuleProps) {
  return (
    <>
      <NumberRow
        label={capitalised(__('events.repeat.every'))}
        value={choices.weeks}
        max={MOST}
        labelOf={(value) => __('system.weeks', { value })}
        onChoose={(weeks) => onChange({ weeks })}
      />
      {showByDay && (
        <Weekdays selected={choices.byDays} onChange={(byDays) => onChange({ byDays })} />
      )}
    </>
  );
}

/**
 * A month is repeated either on a numbered day, such as the 15th, or on a weekday by its position.
 * Index 0 of the control stands for BY_MONTHDAY and index 1 for BY_POS, so the order of the two
 * labels must match both the selected index and the handler. Changing the mode leaves the fields
 * of the other one untouched.
 */
function Monthly({ choices, onChange }: RRuleProps) {
  // True for a day of the month, not for a day of the week.
  const isByDay = choices.monthMode === 'BY_MONTHDAY';
  const onDay = capitalised(__('events.repeat.monthly_on_day_of_month'));
  return (
    <>
      <NumberRow
        label={capitalised(__('events.repeat.every'))}
        value={choices.months}
        max={MOST}
        labelOf={(value) => __('system.months', { value })}
        onChoose={(months) => onChange({ months })}
      />
      <SegmentedControl
        values={[onDay, __('events.repeat.monthly_on_day_of_week_full')]}
        selectedIndex={isByDay ? 0 : 1}
        onChange={(index) => onChange({ monthMode: index === 0 ? 'BY_MONTHDAY' : 'BY_POS' })}
        style={styles.modes}
      />
      {isByDay ? (
        <NumberRow
          label={onDay}
          value={choices.monthDay}
          max={31}
          labelOf={(value) => __('system.number_plural', { value })}
          onChoose={(monthDay) => onChange({ monthDay })}
        />
      ) : (
        <>
          <ChoiceRow
            label={__('system.week')}
            options={positions()}
            selected={choices.pos}
            onChoose={(pos) => onChange({ pos })}
          />
          <ChoiceRow
            label={__('events.repeat.monthly_day_of_week')}
            options={weekdays()}
            selected={choices.dayOfWeek}
            onChoose={(dayOfWeek) => onChange({ dayOfWeek })}
          />
        </>
      )}
    </>
  );
}

/**
 * Only AFTER and ON_DATE bring a further field, for the count or the date; with another ending the
 * choice stands alone. The texts for the count come from the caller, so the same form can speak of
 * events or of something else.
 */
function End({ startDate, choices, onChange, countLabel, afterLabel }: RRuleProps) {
  const { ending, count, until } = choices;
  return (
    <>
      <ChoiceRow
        label={__('events.repeat.end')}
        options={endings(afterLabel)}
        selected={ending}
        onChoose={(chosen) => onChange({ ending: chosen })}
      />
      {ending === 'AFTER' && (
        <NumberRow
          label={__('events.repeat.after')}
          value={count}
          max={MOST}
          labelOf={countLabel}
          onChoose={(chosen) => onChange({ count: chosen })}
        />
      )}
      {ending === 'ON_DATE' && (
        <FormItemCalendar
          margin="Small"
          value={until}
          minimumDate={startDate}
          onChange={(chosen) => onChange({ until: chosen })}
        >
          <Typography variant="Labels">{__('events.create_wizard.date.label')}</Typography>
        </FormItemCalendar>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  rows: { marginBottom: 24 },
  modes: { marginHorizontal: 16, marginVertical: 8 },
});
