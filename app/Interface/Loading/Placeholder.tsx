import { createContext, use } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { __ } from '@/i18n';
import { useTheme, type Theme } from '@/Interface/Theme';
import { accessibilityScale, MixColors } from '@/utils';

const Shade = createContext<keyof Theme['placeholder']>('default');

interface PlaceholderContainerProps extends ViewProps {
  /** Stronger shapes, for a darker ground. */
  dark?: boolean;
  /** Grey shapes, for a white ground. */
  grey?: boolean;
}

/** A skeleton: lay out `Placeholder` shapes in it with plain views. */
export function PlaceholderContainer({
  dark,
  grey,
  style,
  children,
  ...props
}: PlaceholderContainerProps) {
  const greyShade = dark ? 'greyDark' : 'grey';
  const beigeShade = dark ? 'dark' : 'default';
  return (
    <View role="progressbar" aria-label={__('system.loading')} {...props} style={styles.container}>
      <View style={[styles.content, style]}>
        <Shade value={grey ? greyShade : beigeShade}>{children}</Shade>
      </View>
    </View>
  );
}

const createPulse = ([rest, highlight]: readonly [string, string]) =>
  css.create({
    shape: {
      backgroundColor: rest,
      borderRadius: 8,
      animationName: css.keyframes({
        from: { backgroundColor: rest },
        // Only half way: the highlight is the colour of a card, on which the shape would vanish.
        to: { backgroundColor: MixColors(rest, highlight, 0.5) },
      }),
      animationDuration: 800,
      animationDirection: 'alternate',
      animationTimingFunction: 'ease-in-out',
      animationIterationCount: 'infinite',
    },
  }).shape;

// All shapes of one shade share their keyframes.
const pulses = new Map<readonly string[], ReturnType<typeof createPulse>>();

function pulseBetween(colors: readonly [string, string]) {
  if (!pulses.has(colors)) pulses.set(colors, createPulse(colors));
  return pulses.get(colors);
}

/** One pulsing shape of a skeleton; its style gives it size and place. */
export function Placeholder({ style }: { style?: StyleProp<ViewStyle> }) {
  const colors = useTheme().placeholder[use(Shade)];
  return <Animated.View style={[pulseBetween(colors), style]} />;
}

interface PlaceholderScreenTitleProps extends ViewProps {
  standalone?: boolean;
  subTitle?: boolean;
  small?: boolean;
  titleStyle?: StyleProp<ViewStyle>;
}

export function PlaceholderScreenTitle({
  standalone,
  subTitle,
  small,
  titleStyle,
  style,
  ...props
}: PlaceholderScreenTitleProps) {
  const height = (points: number) => ({ height: accessibilityScale(points) });
  return (
    <View
      {...props}
      style={[styles.titles, standalone && styles.standalone, subTitle && styles.tight, style]}
    >
      {subTitle && <Placeholder style={[styles.subTitle, height(18)]} />}
      <Placeholder style={[styles.title, height(34), titleStyle, small && height(28)]} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexGrow: 1, flexShrink: 1 },
  content: { width: '100%' },
  titles: { alignSelf: 'stretch', marginHorizontal: 15, marginBottom: 30 },
  standalone: { marginTop: 40, marginBottom: 25 },
  tight: { marginBottom: 14 },
  subTitle: { width: '35%', marginBottom: 6 },
  title: { width: '80%' },
});
