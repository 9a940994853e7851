/*
 * Draws a month calendar that marks the start day and the dates a stored rule yields. The text is
 * read against the start, and its dates are computed only for the month on show. Turning the page
 * stores the new month, and the next render computes that month's dates.
 */
import { countingStart, datesOf } from '@protocol/recurrence';
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { CalendarDay, dayKey, MonthCalendar } from '@/Interface/Calendar';
import { FormLabel } from '@/Interface/Form';
import { Surface } from '@/Interface/Surface';
import { deviceClock } from '@/utils';

import { readRecurrence } from './choices';

interface RRuleCalendarPreviewProps {
  label: string;
  /** The stored form of the rule; "" marks the start alone. */
  text: string;
  startDate: Date;
}

/** A month calendar with the days on which something happens. */
export function RRuleCalendarPreview({ label, text, startDate }: RRuleCalendarPreviewProps) {
  const start = dayKey(startDate);
  // The month is kept with the start it was turned from. Once the start falls on another day the
  // two no longer match, so the stored month is ignored without an effect to reset it.
  const [turnedTo, setTurnedTo] = useState({ month: start, from: start });
  // Another start brings its own month back.
  const month = dayjs(turnedTo.from === start ? turnedTo.month : start);

  const recurrence = readRecurrence(text, startDate);
  const range = { from: month.startOf('month').toDate(), to: month.endOf('month').toDate() };
  const dates = recurrence
    ? datesOf(countingStart(recurrence, deviceClock), deviceClock, range)
    : [];
  // The start is marked even if the text holds no readable rule, and the set absorbs it when the
  // rule yields that day too.
  const days = new Set([start, ...dates.map((date) => dayKey(date))]);

  return (
    <>
      <FormLabel>{label}</FormLabel>
      <Surface variant="Elevated" style={styles.card}>
        <MonthCalendar
          key={start}
          initialDate={start}
          onMonthChange={(shown) => setTurnedTo({ month: shown, from: start })}
          renderDay={(day) =>
            day.isNeighbour ? null : (
              <CalendarDay day={{ ...day, isSelected: days.has(day.dateString) }} />
            )
          }
        />
      </Surface>
    </>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, padding: 8, borderRadius: 16, overflow: 'hidden' },
});
