import type { Ref } from 'react';
import { Text, type TextProps } from 'react-native';
import Animated, { type AnimatedProps } from 'react-native-reanimated';
import { useTheme } from '@/Interface/Theme';
import { withEmojiFont } from './emoji';
import { textStyle, type TextLook } from './textStyles';

export interface TypographyProps extends TextProps, TextLook {
  ref?: Ref<Text>;
}

interface AnimatedTypographyProps extends Omit<TypographyProps, 'style' | 'ref'> {
  /** Lets `style` hold animated values. */
  animated: true;
  style?: AnimatedProps<TextProps>['style'];
}

/** The style of a text, for what can't be a `Typography`, such as a text field. */
export function useTypography({ variant = 'Paragraph', color = 'AlmostBlack', ...look }: TextLook) {
  return textStyle(useTheme(), { variant, color, ...look });
}

/** Every text of the app: a named style in a named colour, sized by the device's setting. */
export function Typography({
  variant,
  color,
  customColor,
  weight,
  allowFontScaling,
  ...props
}: (TypographyProps & { animated?: false }) | AnimatedTypographyProps) {
  const look = useTypography({ variant, color, customColor, weight, allowFontScaling });

  // The look is scaled already, within limits that the platform's own scaling doesn't have.
  if (props.animated) {
    const { animated, style, ...rest } = props;
    return <Animated.Text {...rest} allowFontScaling={false} style={[look, style]} />;
  }
  const { animated, style, children, ...rest } = props;
  return (
    <Text {...rest} allowFontScaling={false} style={[look, style]}>
      {withEmojiFont(children)}
    </Text>
  );
}

Typography.displayName = 'Typography';
