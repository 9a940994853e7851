/*
 * Holds the animations a stack navigator uses to show and hide its cards. In each set a spec moves
 * the progress of a card between 0 and 1, and an interpolator turns that progress into styles. The
 * interpolators build animated values once and cannot branch on a running value, so choices that
 * depend on one are made by arithmetic.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { Animated } from 'react-native';

import { isIphoneX } from './device';

type Transition = Pick<
  StackNavigationOptions,
  'transitionSpec' | 'cardStyleInterpolator' | 'gestureDirection'
>;
type Spec = NonNullable<Transition['transitionSpec']>['open'];

const bothWays = (spec: Spec) => ({ open: spec, close: spec });
const timed = (duration: number) => bothWays({ animation: 'timing', config: { duration } });
const spring = bothWays({
  animation: 'spring',
  config: {
    stiffness: 1000,
    damping: 500,
    mass: 3,
    overshootClamping: true,
    restDisplacementThreshold: 10,
    restSpeedThreshold: 10,
  },
});

/**
 * Clamping holds the end values outside the range; otherwise an opacity could leave 0 to 1.
 */
const along = (
  progress: Animated.AnimatedInterpolation<number>,
  inputRange: number[],
  outputRange: number[] | string[],
) => progress.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });

/** For overlays, which bring their own movement. */
export const noTransitionConfig: Transition = {
  transitionSpec: timed(0),
  cardStyleInterpolator: ({ current }) => ({ cardStyle: { opacity: current.progress } }),
};

/** Fades in, and fades out in half the time. */
export const forFadeTransitionConfig: Transition = {
  transitionSpec: spring,
  // "closing" is 0 or 1 and picks one of the two products. While closing, a progress of 0.75 gives
  // an opacity of 0.5, and at 0.5 the card is already gone.
  cardStyleInterpolator: ({ current: { progress }, closing }) => ({
    containerStyle: {
      opacity: Animated.add(
        Animated.multiply(Animated.subtract(1, closing), progress),
        Animated.multiply(closing, along(progress, [0.5, 1], [0, 1])),
      ),
    },
  }),
};

/** A card rises from the bottom while the one below it shrinks back. */
export const modalTransitionConfig: Transition = {
  gestureDirection: 'vertical',
  transitionSpec: spring,
  cardStyleInterpolator({ index, current, next, inverted, insets, layouts }) {
    const { width, height } = layouts.screen;
    const isFirst = index === 0;
    const isLandscape = width > height;
    const gap = isLandscape ? 0 : 10;
    // A width of 0 would otherwise make the share infinite. At a width of 400 it is 0.025, so a
    // covered card shrinks to 0.95 and leaves 10 on either side.
    const gapShare = width ? gap / width : 0;
    // 0 is off the screen, 1 shown, 2 covered by the next card.
    const progress = Animated.add(
      along(current.progress, [0, 1], [0, 1]),
      next ? along(next.progress, [0, 1], [0, 1]) : 0,
    );
    // The tiny step after 1 acts as a jump: the first card has square corners at rest and gets
    // round ones as soon as another begins to cover it.
    const covering = [0, 1, 1.0001, 2];
    // Shrinking about the centre lowers the top edge by gapShare * height, which the last value
    // takes back. For a first card 800 high and 400 wide with an inset of 44, that is 44 + 5 - 20
    // = 29, and its top ends at 49.
    const offset = along(
      progress,
      [0, 1, 2],
      [height, isFirst ? 0 : gap + 5, (isFirst ? insets.top : 0) + 5 - gapShare * height],
    );
    const corner = isFirst ? along(progress, covering, [0, 0, isIphoneX() ? 38 : 0, 15]) : 15;

    return {
      overlayStyle: { opacity: along(progress, covering, [0, 0.3, 0.3, 1]) },
      cardStyle: {
        overflow: 'hidden',
        borderTopLeftRadius: isLandscape ? 0 : corner,
        borderTopRightRadius: isLandscape ? 0 : corner,
        marginTop: isFirst ? 0 : insets.top,
        marginBottom: isFirst ? 0 : gap,
        transform: [
          { translateY: Animated.multiply(offset, inverted) },
          { scale: along(progress, [1, 2], [1, 1 - 2 * gapShare]) },
        ],
      },
    };
  },
};

/** The second screen of the stack flies in from the upper right, turning upright as it grows. */
export const messagesTransitionConfig: Transition = {
  transitionSpec: timed(350),
  // The scale stands first and so shrinks the shifts too: halfway, 0.73 of the width moves the
  // card by only 0.365. Cards at other positions just fade, and stay invisible until 0.4.
  cardStyleInterpolator: ({ index, current: { progress }, inverted, layouts: { screen } }) => ({
    cardStyle: {
      opacity: along(progress, [0.4, 1], [0, 1]),
      ...(index === 1 && {
        transform: [
          { scale: Animated.multiply(along(progress, [0, 1], [0, 1]), inverted) },
          { translateX: along(progress, [0, 1], [1.46 * screen.width, 0]) },
          { translateY: along(progress, [0, 1], [-1.45 * screen.height, 0]) },
          { rotate: along(progress, [0, 1], ['20deg', '0deg']) },
        ],
      }),
    },
  }),
};
