/*
 * Draws either a glyph looked up by its older name or any other picture source. Size, tint and the
 * caller's style are first merged into one flat style, from which the colour is taken out and
 * passed on separately. Both kinds are hidden from screen readers.
 */
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from 'react-native';
import { GlyphIcon } from '@/Interface/Icons';
import { resolveColor, useTheme, type ColorOr, type Theme } from '@/Interface/Theme';
import { isLegacyIconName, legacyIcons, type LegacyIconName } from './iconNames';
import { useDeprecationWarning } from './useDeprecationWarning';

export type IconSource = LegacyIconName | ImageSourcePropType;
export type IconTint = ColorOr<keyof ReturnType<typeof tints>>;

type Props = {
  source: IconSource;
  size?: number | '12' | '18' | '24' | '36';
  tint?: IconTint;
  reflectHorizontal?: boolean;
  style?: StyleProp<ImageStyle>;
};

/**
 * '24' needs no entry, because a string that isn't found here becomes 24.
 */
const NAMED_SIZES: Record<string, number> = { '12': 12, '18': 18, '36': 36 };

/**
 * The names a tint can have. Another value, such as 'white', is used as the colour itself.
 */
const tints = ({ typography, typographyDeprecated }: Theme) => ({
  primary: typography.AlmostBlack,
  secondary: typography.SecondaryGrey,
  supplementary: typography.Placeholder,
  title: typography.ContrastBlue,
  action: typography.ActionBlue,
  error: typography.Error,
  disabled: typographyDeprecated.disabled,
  neutral: typographyDeprecated.neutral,
});

/** The older icon: a glyph by its older name, or any picture. New code takes `Icons`. */
export function Icon({ source, size = '24', tint, reflectHorizontal, style }: Props) {
  const theme = useTheme();
  useDeprecationWarning(
    'Icon',
    `Icon component is deprecated. Please use the SVG Icons from 'Interface/Icons' instead. Source: ${String(source)}`,
  );

  const side = typeof size === 'number' ? size : (NAMED_SIZES[size] ?? 24);
  // `style` comes last and wins over size and tint. Its `transform`, if given, replaces the
  // mirroring rather than adding to it, since flattening keeps one value for each key.
  const { tintColor, ...box } = StyleSheet.flatten<ImageStyle>([
    { width: side, height: side, tintColor: tint && resolveColor(tints(theme), tint) },
    reflectHorizontal && { transform: [{ scaleX: -1 }] },
    style,
  ]);

  if (!isLegacyIconName(source)) {
    return <Image source={source} tintColor={tintColor} style={box} aria-hidden />;
  }
  // The glyph fills the box, so a width from `style` resizes it too: with a size of 24 and a width
  // of 30 it is drawn 30 wide.
  return (
    <View style={box} aria-hidden>
      <GlyphIcon
        glyph={legacyIcons[source]}
        color={tintColor?.toString()}
        size={side}
        width="100%"
        height="100%"
      />
    </View>
  );
}
Icon.displayName = 'Icon';
