/*
 * Draws one day of a calendar as a rounded number with a ground colour, a ring if it is selected
 * and at most one arc. The colours come from the day's status, the selection and today's date, in
 * that order of precedence. The arc is separate from them: the user's agreements give a long
 * green-role arc, and only without them do open requests give a short one. Nothing is fetched or
 * stored here, so the caller must supply the status.
 */
import type { StatusByDateRecord } from '@protocol';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { type Theme, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

/**
 * The arc and its thickness are in units of the drawing's own box. The drawing takes 82% of the
 * day's height, and 34 × 0.82 is about 28, 44 × 0.82 about 36, so at full size a unit is close to
 * one point. If you change a height, change its arc too.
 */
const SIZES = {
  Week: { width: 36, height: 34, ring: 1.5, text: 'HeaderS', arc: 28, thickness: 3 },
  Big: { width: 46, height: 44, ring: 2, text: 'HeaderM', arc: 36, thickness: 4 },
} as const;

export interface AgendaDayProps {
  /** "YYYY-MM-DD" */
  day: string;
  /**
   * Without a status the day has neither a status colour nor an arc.
   */
  status?: StatusByDateRecord;
  isToday?: boolean;
  isSelected?: boolean;
  /** It belongs to another month than the one shown. */
  isFaint?: boolean;
  size: keyof typeof SIZES;
}

/** The colour tells those who ask how far the day's requests are; the status wins over the choice. */
function coloursOf({ calendar }: Theme, { status, isToday, isSelected }: AgendaDayProps) {
  // Status 0 picks the error colours, 1 the warning and 2 the success colours. A missing status
  // becomes -1, for which the array has no entry, so the choice falls through to the lines below.
  const byStatus = [
    [calendar.errorDayBackgroundColor, calendar.errorDayTextColor],
    [calendar.warningDayBackgroundColor, calendar.warningDayTextColor],
    [calendar.successDayBackgroundColor, calendar.successDayTextColor],
  ][status?.status ?? -1];
  // A selected day with status 1 therefore keeps its warning colours, and only the ring shows that
  // it is selected.
  if (byStatus) return byStatus;
  if (isSelected) return [calendar.selectedDayBackgroundColor, calendar.selectedDayTextColor];
  if (isToday) return [calendar.todayBackgroundColor, calendar.todayTextColor];
  return [undefined, calendar.dayTextColor];
}

/** A day of both calendars. An arc tells those who help of their agreement, or of open requests. */
export function AgendaDay(props: AgendaDayProps) {
  const { day, status, isToday, isSelected, isFaint, size } = props;
  const theme = useTheme();
  const { width, height, ring, text, arc, thickness } = SIZES[size];
  const [ground, ink = theme.calendar.dayTextColor] = coloursOf(theme, props);
  const ringStyle = isSelected && { borderWidth: ring, borderColor: ink };
  // A status of -1 carries no colour, so it must not make the number bold either.
  const isFilled = !!status && status.status >= 0;

  return (
    <View style={styles.cell}>
      <View
        style={[
          styles.day,
          { maxWidth: width, aspectRatio: width / height, borderRadius: height / 2 },
          { backgroundColor: ground },
          ringStyle,
          isFaint && styles.faint,
        ]}
      >
        <Typography
          variant={text}
          weight={isToday || isSelected || isFilled ? '700' : '400'}
          customColor={ink}
          allowFontScaling={false}
        >
          {dayjs(day).date()}
        </Typography>
        {!!status?.userAgreements && (
          <Arc degrees={108} size={arc} thickness={thickness} color={theme.typography.Success} />
        )}
        {!status?.userAgreements && !!status?.open && (
          <Arc degrees={48} size={arc} thickness={thickness} color={theme.typography.ActionBlue} />
        )}
      </View>
    </View>
  );
}

interface ArcProps {
  /** How much of the circle it covers, around its lowest point. */
  degrees: number;
  size: number;
  thickness: number;
  color: string;
}

/**
 * The flags in the path draw the shorter way round, through the lowest point, which holds for up
 * to 180 degrees. The round caps reach slightly past the given angle.
 */
function Arc({ degrees, size, thickness, color }: ArcProps) {
  const centre = size / 2;
  // Half the thickness lies outside the radius, so it is taken off to keep the stroke within the
  // box: (28 - 3) / 2 = 12.5, plus 1.5 gives the 14 from centre to edge.
  const radius = (size - thickness) / 2;
  // Half the angle goes to each side of the lowest point. For 108 degrees and size 28 that is 54,
  // so x is about 10.1 and y about 21.4, below the centre at 14 because y grows downwards in SVG.
  const half = ((degrees / 2) * Math.PI) / 180;
  const x = radius * Math.sin(half);
  const y = centre + radius * Math.cos(half);
  return (
    <View aria-hidden style={styles.arc}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${size} ${size}`}>
        <Path
          d={`M${centre - x} ${y}A${radius} ${radius} 0 0 0 ${centre + x} ${y}`}
          stroke={color}
          strokeWidth={thickness}
          strokeLinecap="round"
          fill="none"
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  // On a narrow phone the days stay round, and apart.
  cell: { alignSelf: 'stretch', alignItems: 'center', paddingHorizontal: 1 },
  day: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.4 },
  arc: { position: 'absolute', height: '82%', aspectRatio: 1 },
});
