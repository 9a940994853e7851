/*
 * Draws a row of choices on a rounded track and reports presses without holding the selection
 * itself. The measured width goes through `layOut`, which gives each segment its share and, where
 * space is short, one label size for all. The same shares reach the segments as `flex` and the
 * sliding bubble as positions, so both agree on where a segment lies.
 */
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { useLayout } from '@/hooks';
import { arrowKeys } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { countLetters } from '@/Interface/Typography';
import { SegmentedControlBubble } from './SegmentedControlBubble';
import { SegmentedControlSegment, type Segment } from './SegmentedControlSegment';

export interface SegmentedControlProps extends Omit<ViewProps, 'children'> {
  values: readonly (string | Segment)[];
  /**
   * Left out, no segment is selected and no sliding bubble is drawn.
   */
  selectedIndex?: number;
  /**
   * Also called for a press on the segment that is already selected.
   */
  onChange?: (index: number) => void;
  /** The indexes of the segments that can't be chosen. */
  disabled?: readonly number[];
  /** One bubble that slides between the segments, rather than one each that fades. */
  slider?: boolean;
  /**
   * Comes after the computed share, so a `flex` in it would part the segment from the sliding
   * bubble.
   */
  segmentStyle?: ViewProps['style'];
}

const TEXT = 14;
const LETTER = 8;
const BADGE = 26;
const AIR = 10;

/** Each segment's share of the track: equal, unless a label needs more. All labels have one size. */
function layOut(values: SegmentedControlProps['values'], width: number) {
  const needs = values.map((value) => {
    const { label = '', badge = 0 } = typeof value === 'string' ? { label: value } : value;
    return countLetters(label) * LETTER + (badge > 0 ? BADGE : 0) + AIR;
  });
  // A width of 0 counts as even. Needs of 34, 68 and 58 make 160 in all: a track of 300 offers 100
  // each and stays even, while one of 120 offers only 40, so the shares become 34/160, 68/160 and
  // 58/160 and the labels shrink to 14 * 120 / 160 = 10.5.
  const isEven = width === 0 || Math.max(...needs) <= width / values.length;
  const whole = needs.reduce((sum, need) => sum + need, 0);
  return {
    shares: needs.map((need) => (isEven ? 1 / values.length : need / whole)),
    labelSize: isEven ? undefined : Math.min(TEXT, (TEXT * width) / whole),
  };
}

/** Tabs on a pill-shaped track, which switch a screen between its views. */
export function SegmentedControl({
  values,
  selectedIndex,
  onChange,
  disabled,
  slider = Platform.OS === 'ios',
  style,
  segmentStyle,
  ...props
}: SegmentedControlProps) {
  const { backgroundColor } = useTheme().segmented;
  const { width, onLayout } = useLayout();
  const { shares, labelSize } = layOut(values, width);

  return (
    <View
      role="tablist"
      {...arrowKeys('row')}
      {...props}
      onLayout={onLayout}
      style={[styles.track, { backgroundColor }, style]}
    >
      {slider && width > 0 && selectedIndex !== undefined && (
        <SegmentedControlBubble {...{ selectedIndex, shares, width }} />
      )}
      {values.map((value, index) => (
        <SegmentedControlSegment
          key={index}
          {...(typeof value === 'string' ? { label: value } : value)}
          labelSize={labelSize}
          selected={index === selectedIndex}
          disabled={disabled?.includes(index)}
          slider={slider}
          onPress={() => onChange?.(index)}
          style={[{ flex: shares[index] }, segmentStyle]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', borderRadius: 24, paddingBottom: 1 },
});
