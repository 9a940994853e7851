import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import MapView, { Marker, Polygon, PROVIDER_GOOGLE } from 'react-native-maps';

import { appSettings } from '@/core/base/config';
import { useTheme } from '@/Interface/Theme';
import type { Coordinates, Region } from '@/utils';

export interface MapHandle {
  show: (region: Region) => void;
  /** Brings the point into the middle and keeps the scale. */
  centre: (point: Coordinates) => void;
}

export interface MapCanvasProps {
  ref?: Ref<MapHandle>;
  /** What is shown at first. */
  region: Region;
  /** The corners of an area to mark. */
  outline?: Coordinates[];
  /** A picture that takes no touches. */
  still?: boolean;
  /** How far out one can go. */
  minZoom?: number;
  /** Where the person is, once they have let the app know. */
  position?: Coordinates;
  /** The height at the bottom that something lies over. The middle is that of the rest. */
  covered?: number;
  /** Told after each move, whoever made it. */
  onRegionChange?: (region: Region) => void;
  /** `MapMarker`s. */
  children?: ReactNode;
}

/** A browser may lack it. */
export const useHasMap = () => true;

/** The ground of every map. It fills its parent. */
export function MapCanvas({
  ref,
  region,
  outline,
  still,
  minZoom,
  position,
  covered = 0,
  onRegionChange,
  children,
}: MapCanvasProps) {
  const { name, map } = useTheme();
  const view = useRef<MapView>(null);
  useImperativeHandle(ref, () => ({
    show: (shown) => view.current?.animateToRegion(shown, 300),
    centre: (center) => view.current?.animateCamera({ center }, { duration: 300 }),
  }));

  return (
    <MapView
      ref={view}
      // Without a real key an iPhone still has the system's own map.
      provider={appSettings.maps.key === 'local' ? undefined : PROVIDER_GOOGLE}
      initialRegion={region}
      liteMode={still}
      toolbarEnabled={false}
      showsCompass={false}
      showsMyLocationButton={false}
      showsUserLocation={!!position}
      minZoomLevel={minZoom}
      maxZoomLevel={20}
      mapPadding={{ top: 0, right: 0, bottom: covered, left: 0 }}
      userInterfaceStyle={name === 'dark' ? 'dark' : 'light'}
      onRegionChangeComplete={onRegionChange}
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
      {children}
    </MapView>
  );
}

export interface MapMarkerProps {
  point: Coordinates;
  /** The part of the drawing that stands on the point. The tip of a pin is at its bottom. */
  anchor?: 'bottom' | 'centre';
  /** The higher lies above the others. */
  level?: number;
  /** Its name, for screen readers. */
  label?: string;
  onPress?: () => void;
  children: ReactNode;
}

export const MapMarker = ({
  point,
  anchor = 'bottom',
  level,
  label,
  onPress,
  children,
}: MapMarkerProps) => (
  <Marker
    coordinate={point}
    anchor={{ x: 0.5, y: anchor === 'bottom' ? 1 : 0.5 }}
    zIndex={level}
    accessibilityLabel={label}
    tappable={!!onPress}
    onPress={onPress}
  >
    {children}
  </Marker>
);
