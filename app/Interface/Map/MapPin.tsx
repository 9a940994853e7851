/*
 * Draws a 32 by 40 teardrop with a dot in its head, in the theme's inactive pin colours. Half the
 * stroke's width carries the tip down from 38.5 to the bottom edge.
 */
import Svg, { Circle, Path } from 'react-native-svg';

import { useTheme } from '@/Interface/Theme';

/** Its tip is the middle of its bottom edge. */
export function MapPin() {
  const { backgroundColor, color } = useTheme().mapView.pin.inactive;
  return (
    <Svg width={32} height={40} viewBox="0 0 32 40">
      <Path
        d="M16 38.5C11 33 2 25 2 15.5a14 14 0 0 1 28 0C30 25 21 33 16 38.5z"
        fill={backgroundColor}
        stroke={color}
        strokeWidth={2}
        strokeLinejoin="round"
      />
      <Circle cx={16} cy={15.5} r={5} fill={color} />
    </Svg>
  );
}
