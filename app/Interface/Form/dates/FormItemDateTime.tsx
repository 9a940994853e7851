/*
 * Shows a day with a start time, and an end time if asked for, as chips that each open their own
 * drawer. The values come from the owner, and what a drawer reports goes back through the change
 * callbacks, so nothing is stored here. While an empty label is given, one pressable row that
 * opens the calendar takes the place of the chips.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { useGreyOnCard } from '@/Interface/Button';
import { Drawer } from '@/Interface/Overlays';
import { createDateTime, formatWithoutYear } from '@/utils';
import { FormItem } from '../FormItem';
import { FormItemRow, frameOf, rowOf, RowPress, RowValue } from '../FormItemRow';
import { ClearButton } from '../inputKit';
import { Chip, ChipRow, useDayChip, type ChipRowProps } from './chips';
import { FormItemDateTimeDrawer } from './FormItemDateTimeDrawer';

export interface FormItemDateTimeProps extends ChipRowProps {
  /** Such as "14:30". */
  timeValue?: string | null;
  /**
   * Shown only when `onChangeEndTime` is given; null or empty means that no end is set.
   */
  endTimeValue?: string | null;
  /**
   * Limits the start time's drawer only; the end time's drawer gets no minimum.
   */
  minimumTime?: Date;
  onChangeTime?: (time: string) => void;
  /** With it, the row asks for an end time too. */
  onChangeEndTime?: (time: string) => void;
  /** Shown in place of the chips while nothing is chosen. */
  emptyLabel?: string;
}

/** A day and its time, or its times from and to. */
export function FormItemDateTime(props: FormItemDateTimeProps) {
  const { dateValue, timeValue, endTimeValue, color, onPress } = props;
  const grey = useGreyOnCard();
  const { dateLabel, openCalendarDrawer } = useDayChip(props);
  const chooseStart = useStableCallback((time: string) => props.onChangeTime?.(time));
  const chooseEnd = useStableCallback((time: string) => props.onChangeEndTime?.(time));

  // This return must stay below the hooks, which have to run in the same order on each render.
  // `openCalendarDrawer` replaces the owner's `onPress` here but calls it itself, so the owner is
  // still told.
  if (props.emptyLabel) return <EmptyRow {...props} onPress={openCalendarDrawer} />;

  const start = createDateTime(dateValue, timeValue);
  const startLabel = dayjs(start).format('LT');

  function openStart() {
    onPress?.();
    Drawer.open(
      <FormItemDateTimeDrawer
        selectedTime={timeValue}
        minimumDate={props.minimumTime}
        onChoose={chooseStart}
      />,
    );
  }
  // Without an end time the wheel is set to one hour after the start, cut to the full hour: a
  // start of 14:30 gives "15:00", and one of 23:15 gives "00:00".
  function openEnd() {
    onPress?.();
    Drawer.open(
      <FormItemDateTimeDrawer
        selectedTime={endTimeValue || dayjs(start).add(1, 'hour').format('HH:00')}
        onChoose={chooseEnd}
      />,
    );
  }

  const day = (
    <Chip color={color} onPress={openCalendarDrawer}>
      {dateLabel}
    </Chip>
  );
  // Day and time share one group of chips here. With an end time, the day moves to a line of its
  // own, which also makes ChipRow stack its content.
  if (!props.onChangeEndTime) {
    const time = (
      <Chip color={color} onPress={openStart}>
        {startLabel}
      </Chip>
    );
    return (
      <ChipRow
        {...props}
        chips={
          <>
            {day}
            {time}
          </>
        }
      />
    );
  }

  const from = (
    <Chip tag={__('system.from')} color={color} onPress={openStart}>
      {startLabel}
    </Chip>
  );
  // The grey chip still opens the end time's drawer, so an end can be added later.
  const to = endTimeValue ? (
    <Chip tag={__('system.to')} color={color} onPress={openEnd}>
      {endLabelOf(start, endTimeValue)}
    </Chip>
  ) : (
    <Chip variant={grey} onPress={openEnd}>
      {__('system.no_end_time')}
    </Chip>
  );
  return (
    <ChipRow
      {...props}
      firstLine={day}
      chips={
        <>
          {from}
          {to}
        </>
      }
    />
  );
}

/** An end that is earlier than the start is on the next day, and says so. */
function endLabelOf(start: Date, time: string) {
  // Both times are first put on the start's day. From 22:00 to "01:30" the end falls before the
  // start, so the label names the next day. Equal times are not "before" and get no date.
  const end = dayjs(createDateTime(start, time));
  if (!end.isBefore(start)) return end.format('LT');
  return `${formatWithoutYear(end.add(1, 'day'), 'll')} ${end.format('LT')}`;
}

/**
 * The clear button is left out when the row also asks for an end time. Title and label sit side by
 * side only without `multiline` and without an end time.
 */
function EmptyRow({
  emptyLabel = '',
  multiline,
  onChangeEndTime,
  onClear,
  onPress,
  children,
  ...props
}: FormItemDateTimeProps) {
  return (
    <FormItem {...frameOf(props)}>
      <RowPress onPress={onPress}>
        <FormItemRow
          {...rowOf(props)}
          error={props.error}
          rightComponent="Arrow"
          childrenContainerStyle={!multiline && !onChangeEndTime && styles.beside}
        >
          {children}
          <View style={styles.value}>
            <RowValue>{emptyLabel}</RowValue>
            {onClear && !onChangeEndTime && <ClearButton onPress={() => onClear()} />}
          </View>
        </FormItemRow>
      </RowPress>
    </FormItem>
  );
}

const styles = StyleSheet.create({
  beside: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 6,
  },
  value: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%' },
});
