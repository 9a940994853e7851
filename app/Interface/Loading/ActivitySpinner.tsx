/*
 * Draws a ring that is open at the top and turns without end. Two arcs meet at the bottom, each
 * with its own gradient, and the left one fades out upwards. The theme's stops or one plain colour
 * feed both gradients, while the turning is left to a CSS animation on the view around the
 * drawing.
 */
import { useId } from 'react';
import { View, type ViewProps } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { __ } from '@/i18n';
import { resolveColor, useTheme, type ColorOr, type PaletteColor } from '@/Interface/Theme';

const DIAMETERS = { tiny: 10, small: 20, large: 30 };

interface ActivitySpinnerProps extends ViewProps {
  size?: keyof typeof DIAMETERS;
  /** One colour in place of the theme's gradient. */
  color?: ColorOr<PaletteColor>;
}

/**
 * Measured on the view box rather than on each arc, so both gradients run over the same 24 units.
 */
const downwards = { x1: 0, y1: 0, x2: 0, y2: 24, gradientUnits: 'userSpaceOnUse' } as const;
/**
 * With the arcs' radius, half the stroke ends exactly at the edge of the view box: 10.75 + 1.25 =
 * 12.
 */
const line = { fill: 'none', strokeWidth: 2.5, strokeLinecap: 'round' } as const;

/** A turning arc like a comet: a bright head and a tail that fades. */
export function ActivitySpinner({ size = 'small', color, style, ...props }: ActivitySpinnerProps) {
  const theme = useTheme();
  // On the web, gradient ids hold for the whole document, so two spinners must not share them.
  const id = useId();
  const diameter = DIAMETERS[size];
  const plain = color && resolveColor(theme.palette, color);
  // A plain colour still gives a fading tail, because the fading comes from the opacity of a stop.
  const [tail, middle, head] = plain ? [plain, plain, plain] : theme.activitySpinner.stops;

  return (
    <View
      role="progressbar"
      aria-label={__('system.loading')}
      {...props}
      style={[{ width: diameter, height: diameter }, style]}
    >
      <Animated.View style={[motion.turning, { width: diameter, height: diameter }]}>
        <Svg width={diameter} height={diameter} viewBox="0 0 24 24">
          <Defs>
            <LinearGradient id={`${id}tail`} {...downwards}>
              <Stop offset={0.3} stopColor={middle} stopOpacity={0} />
              <Stop offset={0.95} stopColor={tail} />
            </LinearGradient>
            <LinearGradient id={`${id}head`} {...downwards}>
              <Stop offset={0} stopColor={head} />
              <Stop offset={1} stopColor={middle} />
            </LinearGradient>
          </Defs>
          <Path d="M12 22.75A10.75 10.75 0 0 1 7.38 2.28" stroke={`url(#${id}tail)`} {...line} />
          <Path d="M16.18 2.1A10.75 10.75 0 0 1 12 22.75" stroke={`url(#${id}head)`} {...line} />
        </Svg>
      </Animated.View>
    </View>
  );
}

/**
 * Turns counterclockwise, so the end at the upper right leads. Linear timing keeps the joint
 * between two turns unseen.
 */
const motion = css.create({
  turning: {
    animationName: css.keyframes({
      from: { transform: [{ rotate: '360deg' }] },
      to: { transform: [{ rotate: '0deg' }] },
    }),
    animationDuration: 1500,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
});
