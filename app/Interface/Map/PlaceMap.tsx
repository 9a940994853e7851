import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTheme } from '@/Interface/Theme';
import type { Coordinates } from '@/utils';

import { MapCanvas, type MapCanvasProps, MapMarker, useHasMap } from './MapCanvas';
import { MapPin } from './MapPin';

interface PlaceMapProps extends Pick<MapCanvasProps, 'region' | 'outline' | 'still'> {
  /** The place's name, for screen readers. */
  label: string;
  point?: Coordinates;
  /** Drawn at the point in place of the plain pin, with its tip at the middle of its bottom edge. */
  pin?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One place on a map. */
export function PlaceMap({ label, point, pin = <MapPin />, style, ...map }: PlaceMapProps) {
  const { main } = useTheme();
  // What is said in its place can be pressed.
  const isPicture = useHasMap() && map.still;
  return (
    <View
      role={isPicture ? 'img' : undefined}
      aria-label={label}
      style={[
        styles.frame,
        { backgroundColor: main.darkBorderColor },
        isPicture && styles.still,
        style,
      ]}
    >
      <MapCanvas {...map}>{point && <MapMarker point={point}>{pin}</MapMarker>}</MapCanvas>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  still: { pointerEvents: 'none' },
});
