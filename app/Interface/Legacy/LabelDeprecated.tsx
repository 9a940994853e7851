/*
 * Draws a small rounded pill with an optional icon beside its text. The label takes its colours
 * from the theme, then a height and font size from the size flags, and derives radius, padding and
 * line height from that height. `plainColors` covers the pills without a theme entry, and is
 * exported so that a counter drawn elsewhere can share the ramp.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewProps } from 'react-native';
import { useTheme, type Theme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { accessibilityScale } from '@/utils';
import { Icon } from './Icon';
import type { LegacyIconName } from './iconNames';
import { useDeprecationWarning } from './useDeprecationWarning';

export type LabelMode = keyof Theme['labelDeprecated'] | 'dark';

interface Props extends Pick<ViewProps, 'style' | 'onLayout'> {
  text?: string;
  children?: ReactNode;
  icon?: LegacyIconName | ReactElement;
  mode?: LabelMode;
  small?: boolean;
  large?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

/** The older pills without a mode of their own. The beige ramp has no dark form. */
export function plainColors(theme: Theme, step: number) {
  const isDark = theme.name === 'dark';
  return {
    backgroundColor: isDark ? theme.main.lightBorderColor : theme.global.background[step],
    color: theme.typographyDeprecated.primary,
  };
}

function measures({ small, large }: Pick<Props, 'small' | 'large'>) {
  // `large` wins when both flags are set.
  if (large) return { height: 32, fontSize: 17 };
  return small ? { height: 20, fontSize: 13 } : { height: 27, fontSize: 15 };
}

/** The older pill. New code takes `Label`. */
export function LabelDeprecated({
  text,
  children,
  icon,
  mode,
  textStyle,
  style,
  onLayout,
  ...size
}: Props) {
  const theme = useTheme();
  useDeprecationWarning(
    'Label',
    "Label component is deprecated. Please use the Label from 'Interface/Label' instead.",
  );

  // 'dark' is no key of the theme's table, so it takes the plain colours at step 9, and a missing
  // mode takes step 6. In the dark theme the step plays no part and both look alike.
  const { backgroundColor, color } =
    mode && mode !== 'dark' ? theme.labelDeprecated[mode] : plainColors(theme, mode ? 9 : 6);
  const { height, fontSize } = measures(size);
  // Proportions follow the regular height of 27, where the padding is 12; at 32 it is 32 * 12 /
  // 27, about 14.2.
  const pill = {
    minHeight: accessibilityScale(height),
    borderRadius: accessibilityScale(height / 2),
    paddingHorizontal: (height * 12) / 27,
    backgroundColor,
  };
  const font = {
    fontSize: accessibilityScale(fontSize),
    lineHeight: accessibilityScale((height * 20) / 27),
  };

  return (
    <View onLayout={onLayout} style={[styles.row, pill, style]}>
      {typeof icon === 'string' ? <Icon source={icon} size="18" tint={color} /> : icon}
      <Typography weight="600" customColor={color} style={[font, textStyle]}>
        {typeof children === 'string' ? children : text}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
