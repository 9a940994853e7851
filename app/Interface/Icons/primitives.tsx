import { Platform, StyleSheet } from 'react-native';
import Svg, { type PathProps, type SvgProps } from 'react-native-svg';

import { Path } from '@/Interface/Shapes';
import { resolveColor, useTheme, type ColorOr, type Theme } from '@/Interface/Theme';

export const ICON_SIZE = 24;
export const LINE_WIDTH = 1.5;

/** The name of one of the theme's icon colours, or any literal colour. */
export type IconColor = ColorOr<keyof Theme['icons']>;

export type IconProps = Omit<SvgProps, 'color'> & { size?: number; color?: IconColor };

export function useIconColor(color: IconColor = 'AlmostBlack') {
  return resolveColor(useTheme().icons, color);
}

/** An icon is decoration unless it has a label. Phones skip an unlabelled drawing by themselves. */
function accessibilityProps(label: string | undefined): SvgProps {
  if (!label) return { 'aria-hidden': true };
  return Platform.OS === 'web'
    ? { role: 'img', 'aria-label': label }
    : { accessible: true, accessibilityRole: 'image', accessibilityLabel: label };
}

export function IconCanvas({
  size = ICON_SIZE,
  style,
  accessibilityLabel,
  'aria-label': label = accessibilityLabel,
  ...props
}: Omit<IconProps, 'color'>) {
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      preserveAspectRatio="xMidYMid meet"
      // A browser would squeeze the icon beside a long text.
      style={StyleSheet.flatten([{ flexShrink: 0 }, style])}
      {...accessibilityProps(label)}
      {...props}
    />
  );
}

type PrimitiveProps = Omit<PathProps, 'color' | 'fill'> & { color?: IconColor };

/** A line that is equally wide at every icon size; `fill` paints its inside too. */
export function PathStroke({ color, fill, ...props }: PrimitiveProps & { fill?: boolean }) {
  const paint = useIconColor(color);
  return (
    <Path
      stroke={paint}
      fill={fill ? paint : 'none'}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={LINE_WIDTH}
      vectorEffect="non-scaling-stroke"
      {...props}
    />
  );
}

export function PathFill({ color, ...props }: PrimitiveProps) {
  return <Path fill={useIconColor(color)} {...props} />;
}
