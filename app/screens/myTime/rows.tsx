/*
 * Turns a flat list of work into headed sections and into the props that a sectioned list needs.
 * Rows without hours form one section at the top, and the others are grouped by day with their
 * hours added up. The current time is passed in, so the grouping itself reads no clock. Each row
 * then carries the reload callback down to its card.
 */
import type { MyTimeRow } from '@protocol';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { dayKey } from '@/Interface/Calendar';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { CardRequestPlaceholder } from '@/screens/requests';
import { withCapital } from '@/utils';

import { dateOf } from './data';
import { durationLabel } from './periods';
import { TimeRow } from './TimeRow';

/**
 * Pending work brings a count and a day brings hours. Each section leaves the other out, and the
 * heading then hides it.
 */
interface TimeHeading {
  title: string;
  /** How many entries follow. */
  count?: number;
  hours?: number;
}

/**
 * Compares through dayKey, which also made the keys in byDay, so both sides have the same form.
 */
function dayName(day: string, now: Date) {
  if (day === dayKey(now)) return __('system.today');
  if (day === dayKey(dayjs(now).subtract(1, 'day'))) return __('system.yesterday');
  return withCapital(dayjs(day).format('dddd, LL'));
}

/** Rows in their order, under one heading a day. */
export function byDay(rows: readonly MyTimeRow[], now: Date) {
  const days = new Map<string, MyTimeRow[]>();
  for (const row of rows) {
    const day = dayKey(dateOf(row));
    days.set(day, [...(days.get(day) ?? []), row]);
  }
  // Keys sort in descending text order, while rows within a day keep the order they came in.
  // Seconds are added before the division: 5400 and 1800 make 7200, which is 2 hours.
  return [...days]
    .sort(([one], [other]) => other.localeCompare(one))
    .map(([day, data]) => ({
      key: day,
      data,
      title: dayName(day, now),
      hours: data.reduce((sum, { offer }) => sum + (offer.duration ?? 0), 0) / 3600,
    }));
}

/** What still lacks its hours stands first. */
export function sectionsOf(rows: readonly MyTimeRow[], now: Date) {
  const pending = rows.filter(({ hasDuration }) => !hasDuration);
  const missing = {
    key: 'pending',
    data: pending,
    title: __('profile.my_time.to_review'),
    count: pending.length,
  };
  // An empty pending section is left out altogether, so no heading stands without rows.
  return [
    ...(pending.length > 0 ? [missing] : []),
    ...byDay(
      rows.filter((row) => row.hasDuration),
      now,
    ),
  ];
}

/** What both lists draw. Submitted hours have them load again. */
export const timeRows = (sections: ReturnType<typeof sectionsOf>, onSubmit: () => void) => ({
  sections: sections.map((section) => ({
    ...section,
    data: section.data.map((work) => ({ _id: work._id, work, onSubmit })),
  })),
  SectionComponent: TimeSection,
  ItemComponent: TimeRow,
  ItemPlaceholderComponent: CardRequestPlaceholder,
});

/**
 * The zero defaults hide the badge and the total, so a day whose hours add up to 0 shows its title
 * alone.
 */
function TimeSection({ title, count = 0, hours = 0 }: TimeHeading) {
  const { backgroundColor } = useTheme().main;
  return (
    <View style={[styles.heading, { backgroundColor }]}>
      <Typography role="heading" variant="SmallDescriptionBold">
        {title}
      </Typography>
      {count > 0 && <Badge variant="Informative" value={count} borderColor="transparent" />}
      <View style={styles.gap} />
      {hours > 0 && (
        <Typography variant="SmallDescription" color="SecondaryGrey">
          {__('profile.my_time.total', { count: durationLabel(hours) })}
        </Typography>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 24,
    paddingVertical: 6,
  },
  gap: { flex: 1 },
});
