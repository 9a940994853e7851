/*
 * Shows a month as a grid of days and lets the user move through it by arrow buttons, swipes, keys
 * or a press on a day. All of these go through one function that keeps the cursor day within the
 * allowed range, and the shown month follows from that cursor. Days are handled as "YYYY-MM-DD"
 * keys, so plain string comparison puts them in order. The chosen day belongs to the caller: a
 * press reports it, and `selected` brings it back.
 */
import dayjs from 'dayjs';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useNow } from '@/hooks';
import { __, Localization } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { CalendarDay, type DayState, type Period } from './CalendarDay';
import { dayKey, weeksOf, type DayLike } from './days';

export interface MonthCalendarProps {
  /** The key of the chosen day. */
  selected?: string;
  /** A day of the month shown at first; else the chosen day, else today. */
  initialDate?: DayLike;
  minDate?: DayLike | null;
  maxDate?: DayLike | null;
  /** Drawn as a band. */
  period?: Period;
  /**
   * Without it the days are plain views that take neither press nor focus.
   */
  onDayPress?: (day: string) => void;
  /** Gets the key of the new month's first day. */
  onMonthChange?: (month: string) => void;
  /** Draws the days, those of the neighbouring months too. The calendar makes them pressable. */
  renderDay?: (day: DayState) => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * Up and down move by a whole week, which keeps the weekday.
 */
const KEY_MOVES: Record<string, [amount: number, unit: 'day' | 'month']> = {
  ArrowLeft: [-1, 'day'],
  ArrowRight: [1, 'day'],
  ArrowUp: [-7, 'day'],
  ArrowDown: [7, 'day'],
  PageUp: [-1, 'month'],
  PageDown: [1, 'month'],
};

const SWIPE_DISTANCE = 40;

/**
 * The first day stands for its month: "2024-05-17" gives "2024-05-01".
 */
const monthOf = (day: string) => `${day.slice(0, 7)}-01`;

/** One month, weeks from Monday. Arrows and swipes turn the month; arrow keys walk the days. */
export function MonthCalendar({
  selected,
  initialDate,
  minDate,
  maxDate,
  period,
  onDayPress,
  onMonthChange,
  renderDay,
  style,
}: MonthCalendarProps) {
  // The short names start with Sunday at 0, which is why the row of weekdays asks for 1 to 6 and
  // then 0.
  const { monthNames, dayNamesShort } = Localization.calendarNames;
  const today = dayKey(useNow());
  // A missing limit becomes the lowest or highest key, so the comparisons below need no case for
  // it.
  const min = minDate ? dayKey(minDate) : '0000-01-01';
  const max = maxDate ? dayKey(maxDate) : '9999-12-31';
  const withinRange = (day: string) => (day < min ? min : day > max ? max : day);

  /** The one day that the Tab key stops at. Its month is the shown one. */
  const [cursor, setCursor] = useState(() => withinRange(dayKey(initialDate ?? selected)));
  // Derived and not stored, so month and cursor can't disagree. A later change of `selected` marks
  // another day but doesn't turn the month.
  const month = monthOf(cursor);

  // A target outside the range lands on the limit. With a latest day of 2024-08-20, turning on
  // from 2024-08-05 aims at 2024-09-05 and ends on 2024-08-20; the month is the same, so
  // `onMonthChange` isn't called.
  function moveTo(day: DayLike) {
    const next = withinRange(dayKey(day));
    setCursor(next);
    if (monthOf(next) !== month) onMonthChange?.(monthOf(next));
  }
  // Day.js shortens a day that the new month lacks: 2024-01-31 plus one month is 2024-02-29.
  const turn = (months: number) => moveTo(dayjs(cursor).add(months, 'month'));

  const cursorCell = useRef<View>(null);
  // A count and not a flag, so that each handled key runs the effect again. It starts at 0, which
  // keeps the calendar from taking the focus when it appears.
  const [keyPresses, setKeyPresses] = useState(0);
  useEffect(() => {
    // By now the new cursor's cell has been drawn and holds the ref; focusing in the key handler
    // would reach the old one.
    if (keyPresses) cursorCell.current?.focus();
  }, [keyPresses]);

  const keys = Platform.select<object>({
    web: {
      onKeyDown(event: KeyboardEvent) {
        const move = KEY_MOVES[event.key];
        if (!move) return;
        // Otherwise the browser would scroll the page as well.
        event.preventDefault();
        moveTo(dayjs(cursor).add(...move));
        setKeyPresses(keyPresses + 1);
      },
    },
  });

  // The handler sets React state, so it has to run on the JS thread. The pan starts after 12
  // sideways and gives up after 12 up or down, which leaves vertical scrolling to the page.
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-12, 12])
    .failOffsetY([-12, 12])
    .onEnd(({ translationX }) => {
      // Moving left goes forward: -60 turns by 1, 60 by -1, and exactly 40 does nothing.
      if (Math.abs(translationX) > SWIPE_DISTANCE) turn(-Math.sign(translationX));
    });

  function drawDay(dateString: string) {
    const day = {
      dateString,
      isToday: dateString === today,
      isSelected: dateString === selected,
      isDisabled: dateString < min || dateString > max,
      isNeighbour: monthOf(dateString) !== month,
    };
    // The empty cell holds its column, so that the first of the month stands under its weekday.
    if (day.isNeighbour && !renderDay) return <View key={dateString} style={styles.blank} />;
    const face = renderDay ? renderDay(day) : <CalendarDay day={day} period={period} />;
    if (!onDayPress) {
      return (
        <View key={dateString} style={styles.day}>
          {face}
        </View>
      );
    }

    // On the web one day is in the Tab order and arrow keys reach the others; elsewhere every day
    // stays focusable.
    const isCursor = dateString === cursor;
    const press = () => {
      // For a day of a neighbouring month the caller therefore hears of the new month before the
      // day.
      moveTo(dateString);
      onDayPress(dateString);
    };
    return (
      <TouchablePush
        key={dateString}
        ref={isCursor ? cursorCell : undefined}
        tabIndex={isCursor || Platform.OS !== 'web' ? 0 : -1}
        aria-label={dayjs(dateString).format('dddd, LL')}
        aria-current={day.isToday ? 'date' : undefined}
        aria-pressed={day.isSelected}
        scale={1}
        disabled={day.isDisabled}
        onPress={press}
        style={styles.day}
      >
        {face}
      </TouchablePush>
    );
  }

  // The shown month is a first day, so the latest day is cut to its month too: with 2024-08-20,
  // August must already stop the right arrow. The earliest needs no cut, as 2024-05-01 is never
  // after a day in May.
  const shown = dayjs(month);
  return (
    <View style={style}>
      <View style={styles.header}>
        <MonthArrow direction="Left" disabled={month <= min} onPress={() => turn(-1)} />
        <Typography role="heading" aria-level={3} aria-live="polite" variant="HeaderS">
          {`${monthNames[shown.month()]} ${shown.year()}`}
        </Typography>
        <MonthArrow direction="Right" disabled={month >= monthOf(max)} onPress={() => turn(1)} />
      </View>
      <View aria-hidden style={styles.week}>
        {[1, 2, 3, 4, 5, 6, 0].map((weekday) => (
          <Typography key={weekday} variant="Mini" color="SecondaryGrey" style={styles.weekday}>
            {dayNamesShort[weekday]}
          </Typography>
        ))}
      </View>
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <View {...keys} collapsable={false} style={styles.weeks}>
          {weeksOf(month).map((week) => (
            <View key={week[0]} style={styles.week}>
              {week.map(drawDay)}
            </View>
          ))}
        </View>
      </GestureDetector>
    </View>
  );
}

interface MonthArrowProps {
  direction: 'Left' | 'Right';
  disabled: boolean;
  onPress: () => void;
}

function MonthArrow({ direction, disabled, onPress }: MonthArrowProps) {
  return (
    <TouchablePush
      aria-label={__(direction === 'Left' ? 'system.previous_month' : 'system.next_month')}
      {...{ disabled, onPress }}
      scale={0.85}
      style={[styles.arrow, disabled && styles.dimmed]}
    >
      <Icons.Chevron direction={direction} color={disabled ? 'SecondaryGrey' : 'ActionBlue'} />
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { padding: 10, borderRadius: 22 },
  dimmed: { opacity: 0.4 },
  weeks: { gap: 2 },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, marginVertical: 6, textAlign: 'center' },
  day: { flex: 1, borderRadius: 22 },
  blank: { flex: 1, aspectRatio: 1, maxHeight: 44 },
});
