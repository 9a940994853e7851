/*
 * Draws one shape, a band with two corners beneath it, at the top of the app and flipped at the
 * bottom. The bands are as high as the insets, so with an inset of 0 only the corners remain.
 */
import { View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { useKeyboard } from '@/hooks';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';

const RADIUS = 12;

/** Dark bands behind the system's bars, and corners that make the app between them look rounded. */
export function RoundedCorners() {
  const styles = useStyles(themed);
  // The bottom edge goes while the keyboard is up; the top one stays.
  const { keyboardShown } = useKeyboard();
  return (
    <>
      <Edge band={styles.statusBar} style={styles.top} />
      {!keyboardShown && <Edge band={styles.navigationBar} style={styles.bottom} />}
    </>
  );
}

function Edge({ band, style }: { band: ViewStyle; style: ViewStyle }) {
  const styles = useStyles(themed);
  const color = useTheme().statusBar.darkBackgroundColor;
  // From the corner 12 to the right, then an arc around (12, 12) to 12 below the corner. That
  // fills only the sliver outside the quarter circle.
  const mask = <Path fill={color} d={`M0 0H${RADIUS}A${RADIUS} ${RADIUS} 0 0 0 0 ${RADIUS}Z`} />;
  return (
    <View style={[styles.edge, style]}>
      <View style={[band, { backgroundColor: color }]} />
      <View style={styles.corners}>
        <Svg width={RADIUS} height={RADIUS}>
          {mask}
        </Svg>
        <Svg width={RADIUS} height={RADIUS} style={styles.mirrored}>
          {mask}
        </Svg>
      </View>
    </View>
  );
}

/**
 * Both edges lie over the app, so they must let touches through. The flips reuse the top left
 * corner for the other three.
 */
const themed = createStyles(({ insets }) => ({
  edge: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  top: { top: 0 },
  bottom: { bottom: 0, transform: [{ scaleY: -1 }] },
  statusBar: { height: insets.top },
  navigationBar: { height: insets.bottom },
  corners: { flexDirection: 'row', justifyContent: 'space-between' },
  mirrored: { transform: [{ scaleX: -1 }] },
}));
