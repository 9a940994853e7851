/*
 * Draws an icon in the middle of a pressable, coloured circle, with a spinner in the icon's place
 * while `processing` is set. The colours come from a scheme that `useSchemePress` resolves, and
 * the measures from a named size or a plain number. Children are drawn last, over the icon.
 */
import { StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Icon, type IconSource, type IconTint } from './Icon';
import { findScheme, useSchemePress, type SchemeProps } from './useSchemePress';

const SIZES = {
  small: { diameter: 20, margin: 2, icon: 12 },
  medium: { diameter: 30, margin: 3, icon: 18 },
  large: { diameter: 40, margin: 4, icon: 24 },
  xlarge: { diameter: 56, margin: 4, icon: 36 },
  'xlarge-alt': { diameter: 56, margin: 4, icon: 24 },
  xxlarge: { diameter: 80, margin: 4, icon: 36 },
};

export interface CircleIconProps extends SchemeProps {
  source: IconSource;
  size?: keyof typeof SIZES | number;
  tint?: IconTint;
  /**
   * Fades the circle only. The fill is a view of its own beneath the icon, so the icon keeps its
   * full strength.
   */
  backgroundOpacity?: number;
  iconStyle?: StyleProp<ImageStyle>;
}

/** The older icon in a filled circle. */
export function CircleIcon({
  source,
  size = 'large',
  type,
  customColorScheme,
  tint,
  backgroundOpacity,
  iconStyle,
  style,
  children,
  ...props
}: CircleIconProps) {
  const { circleIcon } = useTheme();
  // The caller's scheme comes first, then the theme's scheme for `type`, then `uilight`.
  const scheme = customColorScheme ?? findScheme(circleIcon, type) ?? circleIcon.uilight;
  const { colors, pressProps } = useSchemePress(scheme, props);
  // A number is taken as the diameter, with a margin of 4 and an icon of six tenths: 50 gives an
  // icon of 30.
  const { diameter, margin, icon } =
    typeof size === 'number' ? { diameter: size, margin: 4, icon: size * 0.6 } : SIZES[size];
  const borderRadius = diameter / 2;

  // The radius is set on the pressable and again on the fill, because the outer view doesn't clip
  // what it holds.
  return (
    <TouchablePush
      {...props}
      {...pressProps}
      scale={0.875}
      style={[styles.centred, { width: diameter, height: diameter, borderRadius, margin }, style]}
    >
      <View
        style={[
          StyleSheet.absoluteFill,
          { borderRadius, backgroundColor: colors.background, opacity: backgroundOpacity },
        ]}
      />
      {props.processing ? (
        <ActivitySpinner color={colors.foreground} />
      ) : (
        <Icon source={source} size={icon} tint={tint ?? colors.foreground} style={iconStyle} />
      )}
      {children}
    </TouchablePush>
  );
}
CircleIcon.displayName = 'CircleIcon';

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
