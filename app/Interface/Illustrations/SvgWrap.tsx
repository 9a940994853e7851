import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { type SvgProps } from 'react-native-svg';

export type IllustrationProps = SvgProps & { ref?: Ref<Svg> };

/** A size worked out from a layout not yet measured can be negative, which SVG refuses. */
const atLeastZero = (size: number | string) =>
  typeof size === 'number' ? Math.max(size, 0) : size;

/** The root of every picture: decoration, which screen readers skip. */
export function SvgWrap({ width = 1, height = 1, viewBox, style, ...props }: IllustrationProps) {
  return (
    <Svg
      aria-hidden
      fill="none"
      width={atLeastZero(width)}
      height={atLeastZero(height)}
      viewBox={viewBox || `0 0 ${width} ${height}`}
      preserveAspectRatio="xMidYMid meet"
      // A browser would squeeze the picture beside a long text.
      style={StyleSheet.flatten([{ flexShrink: 0 }, style])}
      {...props}
    />
  );
}
