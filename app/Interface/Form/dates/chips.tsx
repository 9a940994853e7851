import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/hooks';
import { Button, buttonInk, type ButtonProps } from '@/Interface/Button';
import type { DayLike } from '@/Interface/Calendar';
import { Drawer } from '@/Interface/Overlays';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { FormItem } from '../FormItem';
import { FormItemRow, frameOf, rowOf, type RowFieldProps } from '../FormItemRow';
import { ClearButton } from '../inputKit';
import { FormItemCalendarDrawer, type PeriodProps } from './FormItemCalendarDrawer';

const chipVariants = {
  Default: 'Quaternary',
  Warning: 'WarningTint',
  Error: 'ErrorTint',
  Success: 'SuccessTint',
} as const;

/** What the rows with a day chip have in common. */
export interface ChipRowProps extends RowFieldProps, PeriodProps {
  dateValue?: DayLike | null;
  minimumDate?: DayLike | null;
  maximumDate?: DayLike | null;
  /** Gets a day key. */
  onChangeDate?: (day: string) => void;
  /** Told before any drawer opens. */
  onPress?: () => void;
  /** Shows a button that clears the row. */
  onClear?: () => void;
  color?: keyof typeof chipVariants;
  /** Sets the row's title above the chips instead of beside them. */
  multiline?: boolean;
}

export function useDayChip(props: ChipRowProps) {
  const { dateValue, markedDates, periodVariant, daysLimit, daysLimitComponent } = props;
  const choose = useStableCallback((day: string) => props.onChangeDate?.(day));

  function openCalendarDrawer() {
    props.onPress?.();
    Drawer.open(
      <FormItemCalendarDrawer
        {...{ markedDates, periodVariant, daysLimit, daysLimitComponent }}
        value={dateValue}
        minDate={props.minimumDate}
        maxDate={props.maximumDate}
        onChoose={choose}
      />,
    );
  }

  return { dateLabel: dayjs(dateValue ?? undefined).format('ll'), openCalendarDrawer };
}

interface ChipRowLayoutProps extends ChipRowProps {
  /** A line of its own above the other chips. */
  firstLine?: ReactNode;
  rightComponent?: ReactNode;
  chips: ReactNode;
}

/** A row whose chips are pressed, not the row. Where they don't fit beside the title, they wrap. */
export function ChipRow({
  firstLine,
  chips,
  multiline,
  onClear,
  children,
  ...props
}: ChipRowLayoutProps) {
  const stacked = multiline || !!firstLine;
  return (
    <FormItem {...frameOf(props)}>
      <FormItemRow
        {...rowOf(props)}
        error={props.error}
        rightComponent={props.rightComponent}
        childrenContainerStyle={stacked ? styles.stacked : styles.beside}
      >
        {children}
        {!!firstLine && <View style={styles.chips}>{firstLine}</View>}
        <View style={styles.chips}>
          {chips}
          {onClear && <ClearButton onPress={() => onClear()} style={styles.clear} />}
        </View>
      </FormItemRow>
    </FormItem>
  );
}

interface ChipProps extends Pick<ButtonProps, 'variant' | 'onPress'>, Pick<ChipRowProps, 'color'> {
  /** A small word before the text. */
  tag?: string;
  children: string;
}

export function Chip({ color = 'Default', tag, children, ...props }: ChipProps) {
  const theme = useTheme();
  const variant = chipVariants[color];
  const ink = buttonInk(theme, variant);
  // The red tint stays light in the dark theme, and its dark ink can't be read on the tag's ground.
  const tagColor = color === 'Error' ? theme.typography.AlmostBlack : ink;
  return (
    <Button
      size="Small"
      variant={variant}
      aria-label={tag ? `${tag} ${children}` : children}
      {...props}
      style={[styles.chip, !!tag && styles.tagged]}
    >
      {tag ? (
        <>
          <View style={[styles.tag, theme.form.Default]}>
            <Typography variant="MiniSemibold" customColor={tagColor}>
              {tag}
            </Typography>
          </View>
          <Typography variant="Small" customColor={ink}>
            {children}
          </Typography>
        </>
      ) : (
        children
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  stacked: { gap: 6 },
  beside: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    paddingVertical: 10,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4, maxWidth: '100%' },
  chip: { paddingHorizontal: 12 },
  tagged: { paddingLeft: 6, gap: 6 },
  tag: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 6 },
  clear: { marginLeft: 4 },
});
