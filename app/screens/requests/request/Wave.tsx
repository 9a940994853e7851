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
const crest = points.join('L');
/** Room for the edge above the crests and below the troughs. */
const LINE = 1;

interface Props {
  color: string;
  /** Draws the edge, for a panel in the colour of what lies behind it. */
  edge?: string;
}

/** Continues a panel upwards in gentle waves. */
export const Wave = ({ color, edge }: Props) => (
  <Svg
    aria-hidden
    width="100%"
    height={HEIGHT + 2 * LINE}
    viewBox={`0 ${-LINE} ${WIDTH} ${HEIGHT + 2 * LINE}`}
    preserveAspectRatio="none"
    style={styles.wave}
  >
    <Path d={`M0 ${HEIGHT}L${crest}L${WIDTH} ${HEIGHT}Z`} fill={color} />
    {edge && <Path d={`M${crest}`} fill="none" stroke={edge} vectorEffect="non-scaling-stroke" />}
  </Svg>
);

const styles = StyleSheet.create({
  wave: { position: 'absolute', top: -HEIGHT - LINE, left: 0 },
});
