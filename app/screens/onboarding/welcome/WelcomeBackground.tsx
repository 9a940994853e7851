/*
 * Paints the coloured shapes behind the welcome screen from the theme's four colours. The drawing
 * is scaled to cover the whole screen, cropped where the proportions differ, and hidden from
 * screen readers because it says nothing.
 */
import { StyleSheet } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';

import { useTheme } from '@/Interface/Theme';

export function WelcomeBackground() {
  const { color1, color2, color3, color4 } = useTheme().welcomeBackground;
  return (
    <Svg
      aria-hidden
      width="100%"
      height="100%"
      viewBox="0 0 400 800"
      preserveAspectRatio="xMidYMid slice"
      style={StyleSheet.absoluteFill}
    >
      <Rect x={-100} y={-100} width={600} height={1000} fill={color4} />
      <Path d="M-20 250C70 150 190 190 420 90V500C310 610 170 560-20 680Z" fill={color2} />
      <Path d="M226-20C210 60 250 116 312 146S392 236 420 270V-20Z" fill={color1} />
      <Path d="M-20 480C40 468 76 520 112 572S236 626 256 820H-20Z" fill={color3} />
    </Svg>
  );
}
