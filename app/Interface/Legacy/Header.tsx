/*
 * Draws the older headings: a plain one, and a screen title with an optional line in capitals
 * above it. The screen title hands its main line to the plain heading, so the rule for empty text
 * and the deprecation notice of that component apply there too. Both take their looks from the
 * shared older text styles and the current theme.
 */
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewProps,
} from 'react-native';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { hasText } from './hasText';
import { BODY, HEADER, type HeaderOptions } from './olderTextStyles';
import { useDeprecationWarning } from './useDeprecationWarning';

type HeaderProps = TextProps &
  Pick<HeaderOptions, 'color' | 'size' | 'accessibilityScaling'> &
  Pick<TextStyle, 'textAlign'>;

/** The older heading. New code takes `Typography`. */
export function Header({
  color,
  size,
  accessibilityScaling,
  textAlign,
  style,
  ...props
}: HeaderProps) {
  const theme = useTheme();
  useDeprecationWarning(
    'Header',
    "Header component is deprecated. Please use the Typography from 'Interface/Typography' instead.",
  );
  // An empty heading takes no room at all. The check stands after the hooks, which have to run on
  // every render.
  if (!hasText(props.children)) return null;
  return (
    <Typography
      {...props}
      style={[HEADER({ color, size, accessibilityScaling, theme }), { textAlign }, style]}
    />
  );
}

interface ScreenTitleProps extends ViewProps, Pick<TextProps, 'numberOfLines'> {
  /**
   * Gives way to `children` when there are any.
   */
  title?: string;
  subTitle?: string;
  small?: boolean;
  /**
   * Wins over `small` when both are set, giving H4 rather than H2.
   */
  tiny?: boolean;
  /**
   * Colours both lines. Without it the subtitle is 'secondary' and the title keeps the default of
   * `HEADER`.
   */
  tint?: string;
  center?: boolean;
  standalone?: boolean;
  titleStyle?: StyleProp<TextStyle>;
}

/** The older large title over a list. */
export function ScreenTitle({
  title,
  subTitle,
  small,
  tiny,
  tint,
  center,
  standalone,
  titleStyle,
  numberOfLines,
  style,
  children,
  ...props
}: ScreenTitleProps) {
  const theme = useTheme();
  useDeprecationWarning(
    'ScreenTitle',
    'ScreenTitle component is deprecated. Please consider not using it at all.',
  );
  // Left undefined when not centred, so that no alignment is forced on either line.
  const textAlign = center ? 'center' : undefined;

  // Later styles win: a standalone title with a subtitle keeps the top margin of 40 but gets 14
  // below instead of 25, unless `style` says otherwise.
  return (
    <View
      {...props}
      style={[
        styles.title,
        standalone && styles.standalone,
        !!subTitle && styles.withSubtitle,
        style,
      ]}
    >
      {!!subTitle && (
        <Typography
          style={[
            BODY({ size: 13, weight: 'bold', color: tint ?? 'secondary', theme }),
            { textAlign },
          ]}
        >
          {subTitle.toUpperCase()}
        </Typography>
      )}
      <Header
        role="heading"
        size={tiny ? 'H4' : small ? 'H2' : 'H1'}
        color={tint}
        textAlign={textAlign}
        numberOfLines={numberOfLines}
        style={titleStyle}
      >
        {children ?? title}
      </Header>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 30, marginHorizontal: 20 },
  standalone: { marginTop: 40, marginBottom: 25 },
  withSubtitle: { marginBottom: 14 },
});
