import type { ReactElement } from 'react';
import { GlyphIcon } from './GlyphIcon';
import type { IconProps } from './primitives';
import type { Glyph } from './types';

export type IconComponent<Props = object> = ((props: IconProps & Props) => ReactElement) & {
  displayName?: string;
};

/** Controls tell icons from other children by this name, also in a minified build. */
export function createIcon<Props = object>(name: string, Icon: IconComponent<Props>) {
  Icon.displayName = `Icon.${name}`;
  return Icon;
}

export function plainIcons<Name extends string>(glyphs: Record<Name, Glyph>) {
  const icons = Object.entries<Glyph>(glyphs).map(([name, glyph]) => [
    name,
    createIcon(name, (props) => <GlyphIcon glyph={glyph} {...props} />),
  ]);
  return Object.fromEntries(icons) as Record<Name, IconComponent>;
}

/** `usual` is drawn when no variant is given, `unknown` when the variant is none of the icon's. */
export function variantIcon<Variant extends string>(
  name: string,
  glyphs: Record<Variant, Glyph>,
  usual: NoInfer<Variant>,
  unknown?: Glyph,
) {
  return createIcon<{ variant?: Variant }>(name, ({ variant = usual, ...props }) => (
    <GlyphIcon glyph={glyphs[variant] ?? unknown} {...props} />
  ));
}

/** Points right unless told otherwise. */
export function directionIcon<Direction extends string>(
  name: string,
  glyphs: Record<Direction, Glyph> & { Right: Glyph },
) {
  return createIcon<{ direction?: Direction }>(name, ({ direction, ...props }) => (
    <GlyphIcon glyph={(direction && glyphs[direction]) || glyphs.Right} {...props} />
  ));
}

/** Its two colours are fixed: `color` changes nothing. */
export function tabIcon(name: string, glyphs: { Outline: Glyph; Active: Glyph }) {
  return createIcon<{ active?: boolean }>(name, ({ active, size = 32, ...props }) => (
    <GlyphIcon
      {...props}
      size={size}
      glyph={active ? glyphs.Active : glyphs.Outline}
      color={active ? 'ActionBlue' : 'AlmostBlack'}
    />
  ));
}
