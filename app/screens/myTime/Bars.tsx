/*
 * Draws hours as a row of columns, and their total, largest and smallest values as a row of
 * figures. Bars scales the slots against the longest among them and hands each Column a finished
 * height; Column then decides the look and whether it can be pressed. Nothing is kept in state
 * here: selection comes in as a key and presses go out as one.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { __ } from '@/i18n';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { hoursLabel, type Slot, statsOf } from './periods';

interface BarsProps {
  slots: Slot[];
  barHeight: number;
  /**
   * The key of the selected slot; a key that matches no slot selects nothing.
   */
  selected?: string;
  /** Without it the bars only show. */
  onPress?: (key: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** One column a day or month: its name, a bar for its hours, and their number. */
export function Bars({ slots, barHeight, selected, onPress, style }: BarsProps) {
  // Below an hour the longest bar stays short.
  const longest = Math.max(1, ...slots.map(({ hours = 0 }) => hours));
  // With a longest slot of 8 hours and a barHeight of 36, 2 hours give a fill of 9. Very small
  // hours are raised to 2 so that they stay visible, while zero or missing hours draw no bar.
  // Future slots get no onPress, even when the row can be pressed.
  return (
    <View style={[styles.row, style]}>
      {slots.map((slot) => (
        <Column
          key={slot.key}
          {...{ slot, barHeight }}
          fill={slot.hours ? Math.max(2, (slot.hours / longest) * barHeight) : 0}
          isSelected={slot.key === selected}
          onPress={onPress && !slot.isFuture ? () => onPress(slot.key) : undefined}
        />
      ))}
    </View>
  );
}

interface ColumnProps {
  slot: Slot;
  barHeight: number;
  /**
   * Height of the filled part in points, already scaled to lie within barHeight.
   */
  fill: number;
  isSelected: boolean;
  onPress?: () => void;
}

function Column({ slot, barHeight, fill, isSelected, onPress }: ColumnProps) {
  const { calendar, myTimePendingBar } = useTheme();
  const { start, hours, isNow, isFuture, isPending } = slot;
  // Days and months are told apart by the length of the key alone, so month keys must stay within
  // seven characters, as in YYYY-MM, and day keys must be longer.
  const isDay = slot.key.length > 7;
  // Completes the theme's key names, such as myTimeSelectedBarFill or, with nothing in between,
  // myTimeBarFill. Selection wins over today.
  const look = isSelected ? 'Selected' : isNow ? 'Today' : '';
  // For the track, the future wins over both selection and today; the fill below does not look at
  // isFuture.
  const backgroundColor = isFuture
    ? calendar.myTimeFutureBarBackground
    : calendar[`myTime${look}BarBackground`];
  // Left undefined, the number keeps the default colour of Typography, while the hours fall back
  // to grey.
  const color = isSelected ? 'ActionBlue' : undefined;

  const content = (
    <>
      {isDay && (
        <Typography variant="Mini" color="SecondaryGrey" style={styles.name}>
          {start.format('ddd')}
        </Typography>
      )}
      <View
        style={[
          isDay ? styles.number : styles.month,
          isNow && { backgroundColor: calendar.todayBackgroundColor },
          isSelected && { backgroundColor: calendar.selectedDayBackgroundColor },
        ]}
      >
        <Typography variant="DescriptionSemibold" color={color} style={styles.name}>
          {start.format(isDay ? 'D' : 'MMM')}
        </Typography>
        {isPending && <View style={[styles.dot, { backgroundColor: myTimePendingBar.color }]} />}
      </View>
      <View style={[styles.track, { height: barHeight, backgroundColor }]}>
        <View
          style={[styles.fill, { height: fill, backgroundColor: calendar[`myTime${look}BarFill`] }]}
        />
      </View>
      <Typography variant="Mini" color={color ?? 'SecondaryGrey'}>
        {hoursLabel(hours)}
      </Typography>
    </>
  );
  const style = [styles.column, isFuture && styles.future];
  // Without a handler the column is a plain view, so it does not present itself as a button.
  if (!onPress) return <View style={style}>{content}</View>;

  const name = start.format(isDay ? 'dddd, LL' : 'MMMM YYYY');
  // The dot is the only visible sign of pending hours, so the spoken label says it in words. False
  // or empty pieces are filtered out before joining.
  const pending = isPending && __('profile.my_time.to_review');
  return (
    <TouchablePush
      scale={0.96}
      aria-label={[name, hoursLabel(hours), pending].filter(Boolean).join(', ')}
      aria-pressed={isSelected}
      onPress={onPress}
      style={style}
    >
      {content}
    </TouchablePush>
  );
}

export function Stats({ slots }: { slots: Slot[] }) {
  const { lightBorderColor } = useTheme().main;
  const { total, max, min } = statsOf(slots);
  const figures = [
    [__('profile.my_time.stats.total'), total],
    [__('profile.my_time.stats.max'), max],
    [__('profile.my_time.stats.min'), min],
  ] as const;
  // The labels double as React keys, so the three translations must differ from one another.
  return (
    <View style={[styles.row, styles.stats, { borderColor: lightBorderColor }]}>
      {figures.map(([label, hours]) => (
        <View key={label} style={styles.column}>
          <Typography variant="Mini" color="SecondaryGrey">
            {label}
          </Typography>
          <Typography variant="DescriptionSemibold">{hoursLabel(hours)}</Typography>
        </View>
      ))}
    </View>
  );
}

/**
 * The track aligns its content to the end, which makes the fill grow from the bottom up.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center', gap: 2, borderRadius: 12 },
  future: { opacity: 0.35 },
  name: { textTransform: 'capitalize' },
  number: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  month: {
    height: 32,
    minWidth: 56,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { position: 'absolute', bottom: 2.5, width: 5, height: 5, borderRadius: 2.5 },
  track: { width: 8, marginVertical: 2, borderRadius: 4, justifyContent: 'flex-end' },
  fill: { borderRadius: 4 },
  stats: { marginTop: 8, paddingVertical: 8, borderTopWidth: 1 },
});
