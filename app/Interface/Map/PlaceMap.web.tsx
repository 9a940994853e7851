/*
 * Marks a point and an optional outline over a repeating street pattern, which is decoration and
 * does not follow the region. The layout event stores the view's size; from that and the region
 * come one scale and `project`, which turns coordinates into pixels for both the outline and the
 * pin. Until the first layout the size is zero, so the pin is held back.
 */
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTheme } from '@/Interface/Theme';
import type { Coordinates } from '@/utils';

import { MapPin } from './MapPin';
import type { PlaceMapProps } from './PlaceMap';

/** A browser has no map service: the place is marked, true to scale, on a pattern of streets. */
export function PlaceMap({
  label,
  region,
  point,
  pin = <MapPin />,
  outline,
  style,
}: PlaceMapProps) {
  const { name, map, palette } = useTheme();
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  // The fill finds its pattern by id in the whole page, so two maps at once need different ids.
  const streets = useId();
  const tones = name === 'dark' ? night : day;

  // Away from the equator a degree of longitude is shorter than one of latitude.
  const squeeze = Math.cos((region.latitude * Math.PI) / 180);
  // The smaller scale wins, so that the whole region fits. At latitude 60 the squeeze is 0.5: a
  // region 0.02 degrees wide and 0.01 high in a view of 300 by 200 gives min(30000, 20000) = 20000
  // pixels a degree.
  const perDegree =
    Math.min(width / (region.longitudeDelta * squeeze), height / region.latitudeDelta) || 0;
  // The region's centre lands in the middle of the view. Latitude grows upwards and `top`
  // downwards, hence the minus.
  const project = ({ latitude, longitude }: Coordinates) => ({
    left: width / 2 + (longitude - region.longitude) * squeeze * perDegree,
    top: height / 2 - (latitude - region.latitude) * perDegree,
  });

  return (
    <View
      role="img"
      aria-label={label}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={[styles.frame, { backgroundColor: tones.land }, style]}
    >
      <svg width="100%" height="100%" style={{ position: 'absolute' }}>
        <pattern
          id={streets}
          width={320}
          height={280}
          patternUnits="userSpaceOnUse"
          patternTransform="rotate(-14)"
        >
          <path
            d="M206 16h52v62h-52zM12 158h58v48H12z"
            fill={tones.park}
            stroke={tones.park}
            strokeWidth={6}
            strokeLinejoin="round"
          />
          <g fill="none" stroke={tones.street}>
            <path
              d="M0 88h320M0 216h196M80 0v280M268 0v148M136 88v128M80 40h116M196 232h124M34 0v88M250 148v132"
              strokeWidth={3}
            />
            <path d="M0 148h320M196 0v280M0 5h320" strokeWidth={7} />
          </g>
        </pattern>
        <rect width="100%" height="100%" fill={`url(#${streets})`} />
        {outline && (
          <polygon
            points={outline
              .map(project)
              .map(({ left, top }) => `${left},${top}`)
              .join(' ')}
            fill={map.polygonFill}
            stroke={name === 'dark' ? palette.ActionBlue : map.polygonBorder}
            strokeWidth={2}
            strokeLinejoin="round"
          />
        )}
      </svg>
      {point && width > 0 && <View style={[styles.pin, project(point)]}>{pin}</View>}
    </View>
  );
}

const day = { land: '#ECEBE4', street: '#FAFAF7', park: '#DCE7D6' };
const night = { land: '#22272E', street: '#30363F', park: '#24322D' };

/**
 * The percentages are of the pin's own size: half its width to the left and its full height up put
 * its tip on the point, whatever pin is passed.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  pin: { position: 'absolute', transform: [{ translateX: '-50%' }, { translateY: '-100%' }] },
});
