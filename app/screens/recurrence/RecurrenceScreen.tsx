/*
 * Two routes, one for events and one for requests, render the same form with their own wording.
 * The start lives in state here, while the choices live in useRRule, which derives the rule's text
 * from both. The calendar previews that text, and either of the two choose buttons hands it to the
 * opener and leaves. A moved start is reported at once, but the rule only on choosing.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { dayKey } from '@/Interface/Calendar';
import { FormItemDateTime } from '@/Interface/Form';
import { FormHeader } from '@/Interface/Header';
import { MainView, MainViewScroll, useOwnScrollValue } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { WizardSimpleFooter } from '@/Interface/Wizard';
import { type ScreenProps, useLeave } from '@/navigation';
import { createDateTime } from '@/utils';

import { RRule, type RRuleTexts } from './RRule';
import { RRuleCalendarPreview } from './RRuleCalendarPreview';
import { useRRule } from './useRRule';

export interface RecurrenceParams {
  /** The stored text; "" for what happens once. */
  value?: string;
  startDate?: Date;
  onChange?: (text: string) => void;
  /** Told at once; leaving with "Cancel" does not take it back. */
  onChangeStartDate?: (start: Date) => void;
}

/**
 * Adds both routes to the navigation's own map of routes, from which ScreenProps takes the type of
 * their parameters by name.
 */
declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    EventFormAdvancedRecurrence: RecurrenceParams;
    RequestFormAdvancedRecurrence: RecurrenceParams;
  }
}

/** An event's next date is published when the last one has begun. */
export const EventFormAdvancedRecurrence = ({
  route,
}: ScreenProps<'EventFormAdvancedRecurrence'>) => (
  <RecurrenceScreen
    {...route.params}
    title={__('events.wizard.when_where.recurring_dialog.title')}
    tip={__('events.wizard.when_where.recurring_dialog.subtitle')}
    countLabel={(value) => __('events.repeat.events_plural', { value })}
    afterLabel={__('events.repeat.after_vertain_number')}
    samplesLabel={__('events.repeat.samples')}
  />
);

/**
 * Has no tip, so the bubble is not rendered, and passes showByDay on to RRule, which the event
 * screen does not.
 */
export const RequestFormAdvancedRecurrence = ({
  route,
}: ScreenProps<'RequestFormAdvancedRecurrence'>) => (
  <RecurrenceScreen
    {...route.params}
    showByDay
    title={__('requests.repeat.repeat_request_title')}
    countLabel={(value) => __('requests.repeat.requests_plural', { value })}
    afterLabel={__('requests.repeat.after_certain_number')}
    samplesLabel={__('requests.repeat.samples')}
  />
);

/**
 * RRule receives all of these by spreading, but its onChange is then replaced with the setter of
 * the choices. The order of the props matters there: the opener's onChange expects the finished
 * text, not partial choices.
 */
interface RecurrenceScreenProps extends RecurrenceParams, RRuleTexts {
  title: string;
  tip?: string;
  showByDay?: boolean;
  samplesLabel: string;
}

function RecurrenceScreen(props: RecurrenceScreenProps) {
  const { value = '', onChange, onChangeStartDate, title, tip, samplesLabel } = props;
  // The initialiser runs once. Without a start the present moment is taken and stays the same over
  // later renders; a later change of the route's startDate does not move it.
  const [startDate, setStartDate] = useState(() => props.startDate ?? new Date());
  const { choices, change, text } = useRRule(value, startDate);
  const scrollValue = useOwnScrollValue();
  const leave = useLeave();

  // The field changes day and time separately, so each handler passes the new half together with
  // the current other half. With 18:00 set, choosing another day keeps 18:00.
  function moveStart(day: string, time: string) {
    const start = createDateTime(day, time);
    onChangeStartDate?.(start);
    setStartDate(start);
  }
  // Without a listener a press does nothing and the screen stays open. Otherwise the text is
  // handed over before leaving; it is "" when nothing repeats.
  function choose() {
    if (!onChange) return;
    onChange(text);
    leave();
  }
  const [day, time] = [dayKey(startDate), dayjs(startDate).format('HH:mm')];

  return (
    <MainView>
      <FormHeader
        title={title}
        animatedValue={scrollValue}
        cancelling={{ onPress: leave }}
        action={__('system.choose')}
        onAction={choose}
      />
      <MainViewScroll animatedValue={scrollValue}>
        {!!tip && (
          <TipBubble
            variant="Informative"
            icon="Info"
            header={__('system.info')}
            style={styles.tip}
          >
            {tip}
          </TipBubble>
        )}
        <FormItemDateTime
          margin="Small"
          dateValue={day}
          timeValue={time}
          onChangeDate={(chosen) => moveStart(chosen, time)}
          onChangeTime={(chosen) => moveStart(day, chosen)}
        >
          <Typography variant="Labels">{__('events.create_wizard.starts.label')}</Typography>
        </FormItemDateTime>
        <RRule {...props} {...{ startDate, choices }} onChange={change} />
        <RRuleCalendarPreview label={samplesLabel} {...{ text, startDate }} />
        <WizardSimpleFooter inline>
          <Button variant="Primary" size="Large" onPress={choose}>
            {__('system.choose')}
          </Button>
        </WizardSimpleFooter>
      </MainViewScroll>
    </MainView>
  );
}

const styles = StyleSheet.create({ tip: { margin: 16 } });
