import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import MapView, { Marker, Polygon, PROVIDER_GOOGLE } from 'react-native-maps';

import { appSettings } from '@/core/base/config';
import { useTheme } from '@/Interface/Theme';
import type { Coordinates, Region } from '@/utils';

import { MapPin } from './MapPin';

export interface PlaceMapProps {
  /** The place's name, for screen readers. */
  label: string;
  /** What is shown at first. */
  region: Region;
  point?: Coordinates;
  /** Drawn at the point in place of the plain pin, with its tip at the middle of its bottom edge. */
  pin?: ReactNode;
  /** The corners of an area to mark. */
  outline?: Coordinates[];
  /** A picture that takes no touches. */
  still?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One place on a map. */
export function PlaceMap({
  label,
  region,
  point,
  pin = <MapPin />,
  outline,
  still,
  style,
}: PlaceMapProps) {
  const { name, main, map } = useTheme();
  return (
    <View
      aria-label={label}
      style={[
        styles.frame,
        { backgroundColor: main.darkBorderColor },
        still && styles.still,
        style,
      ]}
    >
      <MapView
        // Without a real key an iPhone still has the system's own map.
        provider={appSettings.maps.key === 'local' ? undefined : PROVIDER_GOOGLE}
        initialRegion={region}
        liteMode={still}
        toolbarEnabled={false}
        userInterfaceStyle={name === 'dark' ? 'dark' : 'light'}
        style={StyleSheet.absoluteFill}
      >
        {outline && (
          <Polygon
            coordinates={outline}
            strokeWidth={2}
            strokeColor={map.polygonBorder}
            fillColor={map.polygonFill}
          />
        )}
        {point && <Marker coordinate={point}>{pin}</Marker>}
      </MapView>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  still: { pointerEvents: 'none' },
});
