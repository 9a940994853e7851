/*
 * Turns the older size and colour names into React Native text styles. `HEADER` and `BODY` each
 * pick a size, a font and a colour, and pass the result to `finish`, which scales it and strips
 * unwanted fields. `styleCompiler` applies the same two functions to the shorthand fields inside a
 * whole sheet.
 */
import type { TextStyle } from 'react-native';
import { defaultTheme, type Theme } from '@/Interface/Theme';
import { FontFamily } from '@/Interface/Typography';
import { accessibilityScale, clamp, isRecord } from '@/utils';

type ColorName = keyof Theme['typographyDeprecated'];
type Size = Pick<TextStyle, 'fontSize' | 'lineHeight'>;

interface CommonOptions {
  /** One of the older colour names, in any letter case, or a colour value. */
  color?: string;
  /**
   * Fields to leave out, so that they cannot override those of another style.
   */
  exclude?: keyof TextStyle | (keyof TextStyle)[];
  accessibilityScaling?: boolean;
  theme?: Theme;
}

export interface HeaderOptions extends CommonOptions {
  size?: number | `H${number}`;
}

export interface BodyOptions extends CommonOptions {
  /** "large", "regular", "small", "tiny", or points. */
  size?: string | number;
  weight?: string;
  style?: 'none' | 'italic';
}

const size = (fontSize: number, lineHeight: number): Size => ({ fontSize, lineHeight });

/**
 * Ordered by level: index 0 is H1 and index 5 is H6.
 */
const HEADER_SIZES = [
  size(34, 47),
  size(28, 39),
  size(24, 33),
  size(20, 28),
  size(17, 23),
  size(15, 21),
];
/**
 * Keys must be lower case, because the lookup lowers the given name first. The same holds for the
 * colour tables.
 */
const BODY_SIZES: Record<string, Size> = {
  large: size(20, 28),
  regular: size(17, 23),
  small: size(15, 21),
  tiny: size(12, 17),
};

const HEADER_COLORS: Record<string, ColorName> = {
  title: 'title',
  cobalt: 'title',
  black: 'black',
  primary: 'primary',
};
const BODY_COLORS: Record<string, ColorName> = {
  ...HEADER_COLORS,
  grey: 'secondary',
  secondary: 'secondary',
  lightgrey: 'supplementary',
  supplementary: 'supplementary',
  blue: 'action',
  action: 'action',
  red: 'error',
  error: 'error',
  negative: 'error',
  neutral: 'neutral',
};

function colorOf(names: Record<string, ColorName>, color: string, theme = defaultTheme) {
  // A name that is not in the table is returned unchanged as a colour value, so 'Grey' follows the
  // theme but 'white' stays 'white'.
  const name = names[color.toLowerCase()];
  return name ? theme.typographyDeprecated[name] : color;
}

function finish(face: TextStyle, { accessibilityScaling = true, exclude = [] }: CommonOptions) {
  const style: TextStyle = {
    backgroundColor: 'transparent',
    ...(accessibilityScaling ? accessibilityScale(face) : face),
  };
  // Runs last, so it can remove any field, even the colour. `style` is a fresh object, which keeps
  // the shared size tables intact.
  for (const field of [exclude].flat()) delete style[field];
  return style;
}

/** The older heading style. */
export function HEADER({ color, size = 1, ...options }: HeaderOptions = {}) {
  // 'H3' becomes 3, and 9 becomes 6, the lowest heading there is.
  const level = clamp(Number(String(size).replace('H', '')), 1, HEADER_SIZES.length);
  return finish(
    {
      fontFamily: FontFamily.MessinaSansSemiBold,
      ...HEADER_SIZES[level - 1],
      color: colorOf(HEADER_COLORS, color || 'title', options.theme),
    },
    options,
  );
}

/** The older style of running text. */
export function BODY({
  color,
  size = 'regular',
  weight = '',
  style,
  ...options
}: BodyOptions = {}) {
  // The weight only chooses between two font files; no `fontWeight` is set.
  const isHeavy = ['black', 'bold', 'semibold'].includes(weight.toLowerCase());
  return finish(
    {
      ...(typeof size === 'number'
        ? { fontSize: size, lineHeight: size * 1.4 }
        : (BODY_SIZES[size.toLowerCase()] ?? BODY_SIZES.regular)),
      fontFamily: isHeavy ? FontFamily.MessinaSansSemiBold : FontFamily.MessinaSansRegular,
      // The font has no italic files; the platform slants the upright ones.
      ...(style === 'italic' && { fontStyle: 'italic' }),
      color: colorOf(BODY_COLORS, color || 'primary', options.theme),
    },
    options,
  );
}

function expand([field, value]: [string, unknown], theme?: Theme): [string, unknown][] {
  // `[9, true]` becomes 9 scaled for accessibility and `[9, false]` stays 9. Arrays of another
  // shape pass through as they are.
  if (Array.isArray(value) && typeof value[0] === 'number' && typeof value[1] === 'boolean') {
    return [[field, value[1] ? accessibilityScale(value[0]) : value[0]]];
  }
  // `theme` is spread last, so the sheet's theme replaces one given in the value; when it is
  // undefined, the default theme applies.
  if (field === 'typographyHeader' && isRecord(value))
    return Object.entries(HEADER({ ...value, theme }));
  if (field === 'typographyBody' && isRecord(value))
    return Object.entries(BODY({ ...value, theme }));
  return [[field, value]];
}

/** Spells out `typographyHeader`, `typographyBody` and `[size, isScaled]` in a sheet of styles. */
export const styleCompiler = {
  // Returns the sheet untouched: shorthand is not expanded here.
  simple: <Sheet>(styles: Sheet) => styles,
  // Expanded fields take the place of their shorthand, so the order within a style matters: a
  // `fontSize` written after `typographyBody` overrides it, one written before is lost.
  complex: (styles: Record<string, object>, theme?: Theme): Record<string, TextStyle> =>
    Object.fromEntries(
      Object.entries(styles).map(([name, style]) => [
        name,
        Object.fromEntries(Object.entries(style).flatMap((entry) => expand(entry, theme))),
      ]),
    ),
};
