import { Platform, StyleSheet, type TextStyle } from 'react-native';
import type { Theme } from '@/Interface/Theme';
import { accessibilityScale } from '@/utils';

// Left alone, a browser draws the letters that the font lacks with serifs.
const font = (name: string) => (Platform.OS === 'web' ? `${name}, system-ui, sans-serif` : name);

const Regular = font('MessinaSans-Regular');
const SemiBold = font('MessinaSans-SemiBold');
const Bold = font('MessinaSans-Bold');

export const FontFamily = {
  MessinaSansRegular: Regular,
  MessinaSansSemiBold: SemiBold,
  MessinaSansBold: Bold,
};

export const TypographyWeight = { '400': Regular, '600': SemiBold, '700': Bold };
export type TypographyWeight = '400' | '600' | '700';

const face = (fontSize: number, lineHeight: number, fontFamily: string) => ({
  fontSize,
  lineHeight,
  fontFamily,
});

export const TypographyVariant = {
  Large: face(18, 24, SemiBold),
  Medium: face(16, 24, SemiBold),
  Small: face(14, 20, SemiBold),
  Labels: face(16, 24, SemiBold),
  Input: face(16, 24, Regular),
  InputSemiBold: face(16, 24, SemiBold),
  InputLarge: face(20, 26, Regular),
  InputLargeSemiBold: face(20, 26, SemiBold),
  Description: face(15, 22, Regular),
  DescriptionBold: face(15, 22, Bold),
  DescriptionSemibold: face(15, 22, SemiBold),
  SmallDescription: face(13, 21, Regular),
  SmallDescriptionBold: face(13, 21, Bold),
  LargeDescription: face(20, 26, Regular),
  LargeDescriptionBold: face(20, 26, Bold),
  Mini: face(12, 16, Regular),
  MiniSemibold: face(12, 16, SemiBold),
  HeaderXL: face(28, 34, Bold),
  HeaderXLLight: face(28, 34, SemiBold),
  HeaderXLUltraLight: face(28, 34, Regular),
  HeaderL: face(22, 28, Bold),
  HeaderLLight: face(22, 28, SemiBold),
  HeaderLUltraLight: face(22, 28, Regular),
  HeaderM: face(20, 26, Bold),
  HeaderMLight: face(20, 26, SemiBold),
  HeaderMUltraLight: face(20, 26, Regular),
  HeaderS: face(16, 24, Bold),
  HeaderSLight: face(16, 24, SemiBold),
  HeaderSUltraLight: face(16, 24, Regular),
  Paragraph: face(16, 24, Regular),
  ParagraphBold: face(16, 24, Bold),
};
export type TypographyVariant = keyof typeof TypographyVariant;

export type TypographyColors = keyof Theme['typography'];

export interface TextLook {
  variant?: TypographyVariant;
  color?: TypographyColors;
  /** Any colour value; wins over `color`. */
  customColor?: string;
  weight?: TypographyWeight;
  /** False keeps the size whatever text size the device is set to. */
  allowFontScaling?: boolean;
}

const registered = new Map<string, TextStyle>();

/** The style of a look. What the look leaves out is left out, and so inherited by a nested text. */
export function textStyle(theme: Theme, look: TextLook): TextStyle {
  const { variant, weight, allowFontScaling = true } = look;
  const color = look.customColor || (look.color && theme.typography[look.color]);
  const scale = allowFontScaling ? accessibilityScale(1) : 1;

  const key = `${variant}/${weight}/${color}/${scale}`;
  let style = registered.get(key);
  if (!style) {
    // The server names variants too, and may know more of them than this version does.
    const base = variant && (TypographyVariant[variant] ?? TypographyVariant.Paragraph);
    const fontFamily = (weight && TypographyWeight[weight]) ?? base?.fontFamily;
    style = StyleSheet.create({
      text: {
        ...(base && { fontSize: base.fontSize * scale, lineHeight: base.lineHeight * scale }),
        ...(fontFamily && { fontFamily }),
        ...(color && { color }),
      },
    }).text;
    registered.set(key, style);
  }
  return style;
}
