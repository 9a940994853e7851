import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { type AnimatedProps, useAnimatedStyle } from 'react-native-reanimated';

import {
  APPBAR_HEIGHT,
  type ScrollValue,
  useLayoutParams,
  useScrollFade,
} from '@/Interface/Header';
import { Typography } from '@/Interface/Typography';

export const HEADER_SCROLL_DISTANCE = APPBAR_HEIGHT;

type Range = readonly [number, number];

interface AnimatedRubberProps {
  animatedValue?: ScrollValue;
  /** The shift at rest, and from the first point of scrolling on. */
  interpolate?: Range;
  style?: AnimatedProps<ViewProps>['style'];
  children?: ReactNode;
}

const bounces = Platform.OS === 'ios';

/** Lags behind, or runs ahead of, a list that is pulled down past its top. */
export function AnimatedRubber({
  animatedValue,
  interpolate: [atRest, scrolled] = [0.5, 0],
  style,
  children,
}: AnimatedRubberProps) {
  const params = useLayoutParams();
  const scroll = bounces ? (animatedValue ?? params.animatedValue) : undefined;
  const shift = useAnimatedStyle(() => {
    const translateY = scroll ? atRest + (scrolled - atRest) * Math.min(scroll.get(), 1) : 0;
    return { transform: [{ translateY }] };
  });
  return <Animated.View style={[style, shift]}>{children}</Animated.View>;
}

export interface LargeTitleProps {
  title?: string;
  subtitle?: string;
  titleSmall?: boolean;
  titleInterpolate?: Range;
  /** Drawn under the large title, such as a search bar. */
  ListHeaderSupplementaryComponent?: ReactNode;
}

/** The top of a list: a title that gives way to the header's as the list scrolls. */
export function LargeTitle({
  title,
  subtitle,
  titleSmall,
  titleInterpolate,
  ListHeaderSupplementaryComponent: supplement,
  animatedValue,
}: LargeTitleProps & { animatedValue: ScrollValue }) {
  const fade = useScrollFade(animatedValue, 0.8 * HEADER_SCROLL_DISTANCE, 0);
  if (!title) return subtitle ? null : supplement;

  return (
    <>
      <AnimatedRubber
        animatedValue={animatedValue}
        interpolate={titleInterpolate ?? [-0.5, 0]}
        style={fade}
      >
        <View style={[styles.titles, (!!supplement || !!subtitle) && styles.tight]}>
          {!!subtitle && (
            <Typography variant="MiniSemibold" color="SecondaryGrey" style={styles.subtitle}>
              {subtitle}
            </Typography>
          )}
          <Typography role="heading" variant={titleSmall ? 'HeaderL' : 'HeaderXL'}>
            {title}
          </Typography>
        </View>
      </AnimatedRubber>
      {!!supplement && (
        <AnimatedRubber animatedValue={animatedValue} interpolate={titleInterpolate ?? [-0.2, 0]}>
          {supplement}
        </AnimatedRubber>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  titles: { marginHorizontal: 16, marginBottom: 30 },
  tight: { marginBottom: 16 },
  subtitle: { textTransform: 'uppercase', letterSpacing: 0.4 },
});
