/*
 * Draws a round badge with a number in it and a soft ring of colour around it. The number picks
 * the outer size from a table, while the core stays 40 wide, so only the ring gets broader: 4 on
 * each side at size 48, 22 at size 84. Selection recolours the core and its number; the ring keeps
 * the inactive colour.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';

import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

/** From how many things on a bubble has which size. */
const sizes = [
  [50, 84],
  [25, 78],
  [15, 72],
  [10, 66],
  [8, 60],
  [4, 54],
  [0, 48],
] as const;

/** Stands for several things on a map. Its halo grows with their number. */
export function ClusterBubble({ count, selected }: { count: number; selected: boolean }) {
  const { inactive, active } = useTheme().mapView.pin;
  const { backgroundColor, color } = selected ? active : inactive;
  // The first row that fits wins, so the table must run from the highest number down. A count of
  // 12 misses 50, 25 and 15, and gets 66 from the row of 10.
  const size = sizes.find(([from]) => count >= from)?.[1] ?? 48;
  // The circle finds its gradient by id, and ids count for a whole web page, so every bubble needs
  // its own.
  const halo = useId();
  return (
    <View style={[styles.bubble, { width: size, height: size }]}>
      <View style={styles.halo}>
        <Svg width={size} height={size} viewBox="0 0 2 2">
          <Defs>
            <RadialGradient id={halo} cx="50%" cy="50%" r="50%">
              <Stop offset="50%" stopColor={inactive.backgroundColor} stopOpacity={0.15} />
              <Stop offset="99.99%" stopColor={inactive.backgroundColor} stopOpacity={0.25} />
              <Stop offset="100%" stopColor={inactive.backgroundColor} stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <Circle cx={1} cy={1} r={1} fill={`url(#${halo})`} />
        </Svg>
      </View>
      <View style={[styles.core, { backgroundColor }]}>
        <Typography variant="HeaderS" style={{ color }}>
          {count}
        </Typography>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { alignItems: 'center', justifyContent: 'center' },
  // The browser's map library lifts a bare drawing over its neighbours.
  halo: { position: 'absolute', zIndex: 0 },
  core: {
    zIndex: 1,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
