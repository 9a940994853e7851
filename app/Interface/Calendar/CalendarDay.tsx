import dayjs from 'dayjs';
import { View } from 'react-native';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

/** What a calendar knows of one of its days. */
export interface DayState {
  /** "YYYY-MM-DD". */
  dateString: string;
  isToday: boolean;
  isSelected: boolean;
  /** Before the earliest or after the latest day. */
  isDisabled: boolean;
  /** It belongs to the month before or after the shown one. */
  isNeighbour: boolean;
}

/** A run of days from the key of the first to that of the last. */
export interface Period {
  start: string;
  end: string;
}

export function CalendarDay({ day, period }: { day: DayState; period?: Period }) {
  const { calendar } = useTheme();
  const styles = useStyles(themed);
  const { dateString, isToday, isSelected, isDisabled } = day;
  const inPeriod = !!period && dateString >= period.start && dateString <= period.end;

  let color = calendar.dayTextColor;
  if (isSelected) color = calendar.selectedDayTextColor;
  else if (isDisabled && !inPeriod) color = calendar.disabledDayTextColor;
  else if (isToday) color = calendar.todayTextColor;

  return (
    <View style={styles.cell}>
      {inPeriod && dateString > period.start && <View style={[styles.band, styles.before]} />}
      {inPeriod && dateString < period.end && <View style={[styles.band, styles.after]} />}
      <View
        style={[
          styles.circle,
          isToday && styles.today,
          inPeriod && styles.inPeriod,
          isSelected && styles.selected,
        ]}
      >
        <Typography
          variant={isSelected || isToday ? 'HeaderM' : 'HeaderMUltraLight'}
          customColor={color}
          allowFontScaling={false}
        >
          {dayjs(dateString).date()}
        </Typography>
      </View>
    </View>
  );
}

const themed = createStyles(({ theme: { calendar, form } }) => ({
  cell: { alignItems: 'center' },
  circle: {
    width: '100%',
    maxWidth: 44,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  today: { backgroundColor: calendar.todayBackgroundColor },
  inPeriod: { backgroundColor: calendar.periodBackground },
  // In the dark theme today would stand out more than the chosen day.
  selected: {
    backgroundColor: calendar.selectedDayBackgroundColor,
    borderWidth: 1.5,
    borderColor: form.outline.Focused,
  },
  band: { position: 'absolute', top: 0, bottom: 0, backgroundColor: calendar.periodBackground },
  before: { left: 0, right: '50%' },
  after: { left: '50%', right: 0 },
}));
