/*
 * Draws table rows that show a day, a time of day or a future moment in the format of the locale.
 * The day row only displays, while the other two open a drawer and report the choice through
 * onChange. The rows keep no value, so a choice appears once the caller passes it back.
 * MomentDrawer holds a draft of its own, and nothing is reported until the user confirms it.
 */
import dayjs, { type ConfigType } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { dayKey, MonthCalendar } from '@/Interface/Calendar';
import { SegmentedControl } from '@/Interface/Controls';
import { FormItemDateTimeDrawer } from '@/Interface/Form';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { WheelPickerTime } from '@/Interface/WheelPicker';
import { createDateTime } from '@/utils';
import { TableItem, type TableItemProps } from '../TableItem';
import { valueLine } from '../TableItemText';

interface ValueRowProps<Value> extends TableItemProps {
  value?: Value | null;
  placeholder?: string;
}

/** Shows a day. Choosing another is left to the caller's `onPress`. */
export function TableCalendarItem({
  value,
  placeholder,
  children,
  ...props
}: ValueRowProps<ConfigType>) {
  return (
    <TableItem size="large" arrow {...props}>
      {children}
      {valueLine(value ? dayjs(value).format('LL') : '', placeholder)}
    </TableItem>
  );
}
TableCalendarItem.displayName = 'TableItem.TableCalendarItem';

/** A time of day such as "14:30"; the hour after midnight is "24:30". Null is "Not specified". */
export function TableTimeItem({
  value,
  onChange,
  placeholder,
  children,
  ...props
}: ValueRowProps<string> & { onChange?: (time: string) => void }) {
  const report = useStableCallback((time: string) => onChange?.(time));
  // The drawer gets the value as it is at the press. A caller's onPress replaces this opener,
  // since the props are spread after it.
  const open = () =>
    Drawer.open(
      <FormItemDateTimeDrawer
        selectedTime={value}
        chooseLabel={__('system.select')}
        onChoose={report}
      />,
    );
  // The time is made into a full date only so that dayjs can format it: "14:30" reads "2:30 PM" in
  // English. An empty or undefined value gives no text and leaves the placeholder.
  const time = value ? dayjs(createDateTime(undefined, value)).format('LT') : '';

  return (
    <TableItem size="large" arrow onPress={open} {...props}>
      {children}
      {valueLine(value === null ? __('system.not_specified') : time, placeholder)}
    </TableItem>
  );
}
TableTimeItem.displayName = 'TableItem.TableTimeItem';

interface TableDateTimeItemProps extends ValueRowProps<Date> {
  onChange?: (moment: Date) => void;
  /** The value stands at the right of the caption instead of under it. */
  side?: boolean;
}

/** A moment in the future. */
export function TableDateTimeItem({
  value,
  onChange,
  placeholder,
  side,
  children,
  ...props
}: TableDateTimeItemProps) {
  const report = useStableCallback((moment: Date) => onChange?.(moment));
  const open = () =>
    Drawer.open(<MomentDrawer title={placeholder} value={value} onConfirm={report} />);
  // Cuts the year to shorten the line: in English "Thu, Aug 16, 2018 8:02 PM" becomes "Thu, Aug
  // 16, 8:02 PM". Where a locale writes no space before the year, the text stays whole.
  const text = value
    ? dayjs(value)
        .format('llll')
        .replace(` ${dayjs(value).year()}`, '')
    : '';

  // rightComponent follows the spread, so the caller cannot replace it as it can onPress. With
  // side, the placeholder is not drawn as the value.
  return (
    <TableItem
      size="large"
      arrow
      onPress={open}
      {...props}
      rightComponent={side && valueLine(text)}
    >
      {children}
      {!side && valueLine(text, placeholder)}
    </TableItem>
  );
}
TableDateTimeItem.displayName = 'TableItem.TableDateTimeItem';

interface MomentDrawerProps {
  title?: string;
  value?: Date | null;
  onConfirm: (moment: Date) => void;
}

function MomentDrawer({ title, value, onConfirm }: MomentDrawerProps) {
  // The start of the next minute, fixed when the drawer opens: at 10:15:40 it is 10:16:00. Held in
  // state so that the limit does not move while the user chooses.
  const [earliest] = useState(() => dayjs().add(1, 'minute').startOf('minute').toDate());
  // A missing value, or one before the earliest moment, starts the draft at the earliest.
  const [moment, setMoment] = useState(value && value > earliest ? value : earliest);
  const [page, setPage] = useState(0);
  const chosen = dayjs(moment);

  // A new day keeps the drafted time, so the draft can fall before the limit: with an earliest of
  // today 10:16 and a draft of tomorrow 09:00, pressing today gives 09:00 today. minDate does not
  // prevent that, so the button is disabled until the moment is late enough. The confirmed moment
  // is reported from the callback given to Drawer.close.
  return (
    <ActionDrawer
      title={title}
      footerAction={
        <Button
          variant="Primary"
          size="Large"
          disabled={moment < earliest}
          onPress={() => Drawer.close(() => onConfirm(moment))}
        >
          {__('system.confirm')}
        </Button>
      }
    >
      <View style={styles.pages}>
        <SegmentedControl
          values={[chosen.format('ll'), chosen.format('HH:mm')]}
          selectedIndex={page}
          onChange={setPage}
        />
        {page === 0 ? (
          <MonthCalendar
            selected={dayKey(moment)}
            minDate={earliest}
            onDayPress={(day) => setMoment(createDateTime(day, chosen.format('HH:mm')))}
          />
        ) : (
          <WheelPickerTime value={moment} minimumDate={earliest} onValueChange={setMoment} />
        )}
      </View>
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({ pages: { gap: 8 } });
