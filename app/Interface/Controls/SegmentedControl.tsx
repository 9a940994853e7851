import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { useLayout } from '@/hooks';
import { arrowKeys } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { SegmentedControlBubble } from './SegmentedControlBubble';
import { SegmentedControlSegment, type Segment } from './SegmentedControlSegment';

export interface SegmentedControlProps extends Omit<ViewProps, 'children'> {
  values: readonly (string | Segment)[];
  selectedIndex?: number;
  onChange?: (index: number) => void;
  /** The indexes of the segments that can't be chosen. */
  disabled?: readonly number[];
  /** One bubble that slides between the segments, rather than one each that fades. */
  slider?: boolean;
  segmentStyle?: ViewProps['style'];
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

  return (
    <View
      role="tablist"
      {...arrowKeys('row')}
      {...props}
      onLayout={onLayout}
      style={[styles.track, { backgroundColor }, style]}
    >
      {slider && width > 0 && selectedIndex !== undefined && (
        <SegmentedControlBubble
          selectedIndex={selectedIndex}
          width={Math.floor(width / values.length)}
        />
      )}
      {values.map((value, index) => (
        <SegmentedControlSegment
          key={index}
          {...(typeof value === 'string' ? { label: value } : value)}
          selected={index === selectedIndex}
          disabled={disabled?.includes(index)}
          slider={slider}
          onPress={() => onChange?.(index)}
          style={segmentStyle}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', borderRadius: 24, paddingBottom: 1 },
});
