import dayjs from 'dayjs';
import { useEffect, useState, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { dayKey, MonthCalendar, type DayLike } from '@/Interface/Calendar';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';

export interface PeriodProps {
  /** The day keys of a period to show, in order. */
  markedDates?: readonly string[];
  /** "Period": the choice is the period's end. "PeriodWithSelection": the period stays as it is. */
  periodVariant?: 'Period' | 'PeriodWithSelection';
  /** The longest period that can be chosen, both ends counted. */
  daysLimit?: number;
  /** Shown above the buttons while the period is too long. */
  daysLimitComponent?: (daysCount: number) => ReactNode;
}

interface CalendarDrawerProps extends PeriodProps {
  value?: DayLike | null;
  /** Today unless given. */
  minDate?: DayLike | null;
  maxDate?: DayLike | null;
  onChoose?: (day: string) => void;
}

/** Asks for one day. Nothing is reported until Select. */
export function FormItemCalendarDrawer({
  value,
  minDate,
  maxDate,
  markedDates = [],
  periodVariant = 'Period',
  daysLimit,
  daysLimitComponent,
  onChoose,
}: CalendarDrawerProps) {
  const [chosen, setChosen] = useState(value ? dayKey(value) : undefined);
  const now = useNow();
  useEffect(() => Keyboard.dismiss(), []);

  const [start] = markedDates;
  const lastMarked = markedDates.at(-1);
  const end = periodVariant === 'Period' ? (chosen ?? lastMarked) : lastMarked;
  const daysCount = start ? dayjs(chosen ?? lastMarked).diff(start, 'day') + 1 : 0;
  const isTooLong = !!daysLimit && daysCount > daysLimit;

  function select() {
    if (chosen) onChoose?.(chosen);
    Drawer.close();
  }

  return (
    <ActionDrawer
      aria-label={__('events.create_wizard.date.label')}
      footerAction={
        <>
          {isTooLong && daysLimitComponent?.(daysCount)}
          <Button variant="Primary" size="Large" disabled={!chosen || isTooLong} onPress={select}>
            {__('system.select')}
          </Button>
        </>
      }
    >
      <MonthCalendar
        selected={chosen}
        minDate={minDate ?? now}
        maxDate={maxDate}
        period={start && end ? { start, end } : undefined}
        onDayPress={setChosen}
      />
    </ActionDrawer>
  );
}
