import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const WIDTH = 1000;
const HEIGHT = 4;
const HALF_WAVE = 144;
const SEGMENTS = 112;

const points = Array.from({ length: SEGMENTS + 1 }, (_, index) => {
  const x = (index / SEGMENTS) * WIDTH;
  const y = HEIGHT / 2 - (HEIGHT / 2) * Math.sin((x / HALF_WAVE) * Math.PI);
  return `${x.toFixed(1)} ${y.toFixed(2)}`;
});
const outline = `M0 ${HEIGHT}L${points.join('L')}L${WIDTH} ${HEIGHT}Z`;

/** Continues a panel upwards in gentle waves. */
export const Wave = ({ color }: { color: string }) => (
  <Svg
    aria-hidden
    width="100%"
    height={HEIGHT}
    viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
    preserveAspectRatio="none"
    style={styles.wave}
  >
    <Path d={outline} fill={color} />
  </Svg>
);

const styles = StyleSheet.create({ wave: { position: 'absolute', top: -HEIGHT, left: 0 } });
