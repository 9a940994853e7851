/*
 * Shows the seven days of a week on a card that can be swiped from week to week. The agenda's week
 * and the page in view follow each other: a settled swipe calls showWeek, and a week changed
 * elsewhere scrolls the strip to its page. Pressing a day selects it, and pressing it again
 * returns to the whole week. A spinner covers the days while their statuses load.
 */
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { useDimensions, useNow } from '@/hooks';
import { dayKey } from '@/Interface/Calendar';
import { ActivitySpinner } from '@/Interface/Loading';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { SnapList, type SnapListHandle } from '@/Interface/SnapList';
import { Surface } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { AgendaDay } from './AgendaDay';
import type { AgendaState } from './useAgenda';
import { addWeeks, daysOf, weeksBetween } from './weeks';

/** How far one can swipe, in weeks. */
const REACH = 200;

const CARD_HEIGHT = 76;

/** The days of a week on a card. A swipe leads to the next one. */
export function WeekStrip({ agenda }: { agenda: AgendaState }) {
  const styles = useStyles(themed);
  const { day, week, days, showDay, showWeek } = agenda;
  // The card has a margin of 16 on either side, so a page is 32 narrower than the window: 358 for
  // a width of 390. It has to change together with that margin.
  const pageWidth = useDimensions().width - 32;

  // The list is made once, with the first week in the middle: 401 Mondays, 200 on either side. It
  // must not be rebuilt when the week changes, or the page numbers would shift under the list.
  const [weeks] = useState(() =>
    Array.from({ length: 2 * REACH + 1 }, (_, page) => addWeeks(week, page - REACH)),
  );
  const pages = useRef<SnapListHandle>(null);
  // Counts from the week the strip started with. Started at 2024-01-08 and now at 2024-01-29, it
  // is page 200 + 3 = 203.
  const page = REACH + weeksBetween(weeks[REACH] ?? week, week);
  // Brings the strip along when the week changes by another way, such as the steps around the
  // list, the month or the jump to the current week. After a swipe it aims at the page already
  // reached.
  useEffect(() => pages.current?.scrollToPage(page), [page]);

  // Settling on a page shows the whole week and so drops a chosen day. If there were no week at
  // that index, showWeek would get undefined and stay at the current one.
  return (
    <Surface variant="HighElevated" style={styles.card}>
      <SnapList
        ref={pages}
        data={weeks}
        keyExtractor={(monday) => monday}
        renderPage={(monday) => (
          <Week
            monday={monday}
            selected={day}
            statusOf={days.statusOf}
            onPress={(pressed) => (pressed === day ? showWeek() : showDay(pressed))}
          />
        )}
        pageWidth={pageWidth}
        initialPage={page}
        onSettle={(settled) => showWeek(weeks[settled])}
        style={styles.pages}
      />
      <Fade shown={days.isLoading} duration={200} style={styles.cover}>
        <ActivitySpinner />
      </Fade>
    </Surface>
  );
}

interface WeekProps {
  monday: string;
  selected?: string;
  /**
   * Taken from the agenda's own type, so that it follows any change to useDayStatuses.
   */
  statusOf: AgendaState['days']['statusOf'];
  onPress: (day: string) => void;
}

function Week({ monday, selected, statusOf, onPress }: WeekProps) {
  const styles = useStyles(themed);
  // Days are compared as text, so today has to be in the same form as the keys from daysOf.
  const today = dayKey(useNow());
  return (
    <View style={styles.week}>
      {daysOf(monday).map((day) => (
        <TouchablePush
          key={day}
          scale={0.94}
          aria-label={dayjs(day).format('dddd, LL')}
          aria-current={day === today ? 'date' : undefined}
          aria-pressed={day === selected}
          onPress={() => onPress(day)}
          style={styles.day}
        >
          <Typography variant="Mini" color="SecondaryGrey" style={styles.name}>
            {dayjs(day).format('ddd')}
          </Typography>
          <AgendaDay
            size="Week"
            day={day}
            status={statusOf(day)}
            isToday={day === today}
            isSelected={day === selected}
          />
        </TouchablePush>
      ))}
    </View>
  );
}

const themed = createStyles(({ theme }) => ({
  card: { height: CARD_HEIGHT, marginHorizontal: 16 },
  pages: { height: CARD_HEIGHT, borderRadius: 12, overflow: 'hidden' },
  // Beside the days there is room for a browser's buttons.
  week: { flexDirection: 'row', paddingHorizontal: 24, paddingTop: 10, paddingBottom: 4 },
  day: { flex: 1, alignItems: 'center', gap: 2, borderRadius: 12 },
  name: { textTransform: 'capitalize' },
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: theme.surface.HighElevated.backgroundColor,
    // The days can be pressed before their colours are known.
    pointerEvents: 'none',
  },
}));
