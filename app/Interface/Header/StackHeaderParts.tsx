/*
 * Provides the pieces of a stack header: title lines, the button that leaves a screen, actions for
 * the sides and a row of progress steps. The scheme decides the colour of the controls, the
 * variant the size of title and back button. What a press does comes from the props handed in. A
 * context set further up the tree tells an action to shrink its word to a cross, so an action
 * outside such a provider keeps its text.
 */
import { Children, createContext, type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography, type TypographyColors, useFit } from '@/Interface/Typography';
import { getDisplayName, injectProps } from '@/utils';

/**
 * The two transparent schemes are for headers over a picture and fix the colour of the controls:
 * white for the first, almost black for the second.
 */
export type StackScheme = 'Default' | 'White' | 'Transparent' | 'TransparentDark';
export type StackVariant = 'Default' | 'Large' | 'LargeTall';

/** The colour of controls that lie over a picture. */
const inkOver: Partial<Record<StackScheme, 'White' | 'AlmostBlack'>> = {
  Transparent: 'White',
  TransparentDark: 'AlmostBlack',
};

interface StackHeaderTitleProps {
  title?: ReactNode;
  subtitle?: ReactNode;
  variant?: StackVariant;
  color?: TypographyColors;
  style?: StyleProp<TextStyle>;
}

/**
 * Strings get the header's typography and, for the title, the heading role. Any other node is
 * drawn as it is, so it must bring its own style and role; empty values draw nothing.
 */
export function StackHeaderTitle({
  title,
  subtitle,
  variant = 'Default',
  color,
  style,
}: StackHeaderTitleProps) {
  const titleFit = useFit();
  const subtitleFit = useFit();
  // Between two long buttons on a narrow phone.
  const takesTwoLines = variant === 'Default' && !subtitle;
  // Pulls the subtitle up towards the title. Without a title there is nothing to close up to, and
  // the margin would only shift the subtitle out of place.
  const closeUp = !!title && { marginTop: variant === 'LargeTall' ? -2 : -6 };
  return (
    <>
      {title && typeof title === 'string' ? (
        <Typography
          {...titleFit}
          role="heading"
          numberOfLines={takesTwoLines ? 2 : 1}
          allowFontScaling={false}
          variant={variant === 'Default' ? 'HeaderS' : 'HeaderL'}
          color={color}
          style={[takesTwoLines && styles.twoLines, style]}
        >
          {title}
        </Typography>
      ) : (
        title || null
      )}
      {subtitle && typeof subtitle === 'string' ? (
        <Typography
          {...subtitleFit}
          numberOfLines={1}
          allowFontScaling={false}
          variant="Description"
          color={color ?? 'SecondaryGrey'}
          style={[closeUp, style]}
        >
          {subtitle}
        </Typography>
      ) : (
        subtitle || null
      )}
    </>
  );
}

export interface StackHeaderBackButtonProps extends Omit<TouchablePushProps, 'variant'> {
  variant?: StackVariant;
  scheme?: StackScheme;
  icon?: 'Default' | 'Close';
}

/** The arrow or cross that leaves a screen. Its children stand beside it. */
export function StackHeaderBackButton({
  variant = 'Default',
  scheme = 'Default',
  icon = 'Default',
  style,
  children,
  ...props
}: StackHeaderBackButtonProps) {
  const { stackHeader } = useTheme();
  const isLarge = variant !== 'Default';
  // A scheme that lies over a picture decides first; only the others let the variant choose.
  const color = inkOver[scheme] ?? (isLarge ? 'AlmostBlack' : 'ActionBlue');
  // Together with the hit slop both forms reach 44 points: 40 for the circle plus 2 on each side,
  // or 24 for the bare icon plus 10 on each side.
  const size = isLarge ? 20 : 24;
  // Takes effect only in the large variants, since the default one draws no circle.
  const backgroundColor =
    scheme === 'White'
      ? stackHeader.whiteBackButtonBackgroundColor
      : stackHeader.backButtonBackgroundColor;

  // The props are spread after scale, hit slop and label, so a caller can replace these. The style
  // is merged instead, which keeps the circle.
  const button = (
    <TouchablePush
      scale={0.88}
      hitSlop={isLarge ? 2 : 10}
      aria-label={__(icon === 'Close' ? 'system.close' : 'system.back')}
      {...props}
      style={[isLarge && [styles.circle, { backgroundColor }], style]}
    >
      {icon === 'Close' ? (
        <Icons.Close color={color} size={size} />
      ) : (
        <Icons.Arrow direction="Left" color={color} size={size} />
      )}
    </TouchablePush>
  );
  if (!children) return button;
  return (
    <View style={styles.beside}>
      {button}
      <View>{children}</View>
    </View>
  );
}

/** Set where a word would take the title's room: the way out is a cross then. */
export const ShortAction = createContext(false);

interface StackHeaderActionProps extends TouchablePushProps {
  scheme?: StackScheme;
  bold?: boolean;
  allowFontScaling?: boolean;
}

/** A text or an icon to press at a side of the header. */
export function StackHeaderAction({
  scheme = 'Default',
  bold,
  allowFontScaling = false,
  children,
  ...props
}: StackHeaderActionProps) {
  // Read before the early return below, because hooks must run in the same order on each render.
  const isShort = useContext(ShortAction);
  // The spinner replaces the pressable altogether, so a second press cannot reach `onPress` while
  // the first is being handled.
  if (props.processing) return <ActivitySpinner />;

  // Over a picture the ink wins even when disabled: such an action stays white under "Transparent"
  // instead of turning grey.
  const color = inkOver[scheme] ?? (props.disabled ? 'SecondaryGrey' : 'ActionBlue');
  const text = { color, weight: bold ? '600' : '400', allowFontScaling } as const;
  // The word lives on as the label for screen readers. Only a single string qualifies: an icon, or
  // text made of several pieces, is drawn as usual.
  if (isShort && typeof children === 'string') {
    return (
      <TouchablePush scale={0.94} hitSlop={10} aria-label={children} {...props}>
        <Icons.Close color={color} size={24} />
      </TouchablePush>
    );
  }
  return (
    <TouchablePush scale={0.94} hitSlop={10} {...props}>
      {Children.map(children, (child) => {
        // Icons are recognised by "Icon" in their display name and get the action's colour. A
        // component without it in its name keeps its own colour.
        if (typeof child !== 'string') {
          return getDisplayName(child).includes('Icon') ? injectProps(child, { color }) : child;
        }
        return (
          <Typography variant="Medium" numberOfLines={1} {...text}>
            {child}
          </Typography>
        );
      })}
    </TouchablePush>
  );
}

/**
 * Counts whole steps: [2, 5] draws five, the first two of them filled.
 */
export type StepProgress = readonly [done: number, total: number];

/**
 * The default of [0, 0] draws no steps. A `done` above `total` fills the whole row, but is still
 * reported unchanged as the current value.
 */
export function StackHeaderProgressBar({ progress = [0, 0] }: { progress?: StepProgress }) {
  const { name, palette, global, main } = useTheme();
  const pending = name === 'dark' ? main.lightBorderColor : global.background[6];
  const [done, total] = progress;
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={total}
      aria-valuenow={done}
      style={styles.steps}
    >
      {Array.from({ length: total }, (_, step) => (
        <View
          key={step}
          style={[styles.step, { backgroundColor: step < done ? palette.ActionBlue : pending }]}
        />
      ))}
    </View>
  );
}

/**
 * A step takes 40 points with its margins, so ten of them ask for 400. `flexShrink` lets them
 * narrow on a smaller screen instead of running over the edge.
 */
const styles = StyleSheet.create({
  twoLines: { lineHeight: 19, textAlign: 'center' },
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  steps: { flexDirection: 'row', justifyContent: 'center', marginTop: -4, marginBottom: 10 },
  step: { flexShrink: 1, width: 32, height: 4, margin: 4, borderRadius: 2 },
});
