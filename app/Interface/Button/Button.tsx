import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivitySpinner } from '@/Interface/Loading';
import {
  TouchablePush,
  type PressableVariant,
  type TouchablePushProps,
} from '@/Interface/Pressable';
import { type Theme, useTheme } from '@/Interface/Theme';
import { Typography, type TypographyProps, useSnug } from '@/Interface/Typography';
import { injectProps } from '@/utils';

// `air` stays above and below a label that wraps.
// prettier-ignore
export const ButtonSize = {
  Large:  { height: 52, padding: 32, iconPadding: 24, radius: 12, icon: 24, gap: 8, air: 8, text: 'Large' },
  Medium: { height: 44, padding: 24, iconPadding: 20, radius: 10, icon: 20, gap: 8, air: 8, text: 'Medium' },
  Small:  { height: 32, padding: 16, iconPadding: 12, radius: 8,  icon: 16, gap: 4, air: 4, text: 'Small' },
  Tiny:   { height: 24, padding: 12, iconPadding: 8,  radius: 12, icon: 12, gap: 4, air: 2, text: 'MiniSemibold' },
} as const;

export type ButtonSize = keyof typeof ButtonSize;
export type ButtonVariant = PressableVariant;

export interface ButtonProps extends TouchablePushProps {
  size?: ButtonSize;
  /** Icons beside the label; they take the button's icon size and the label's colour. */
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  /** The label's colour, in place of the variant's. */
  color?: string;
}

/** The colour of a variant's label. On the green tint it is a pill's: that one turns dark at night. */
export function buttonInk({ button, label }: Theme, variant: ButtonVariant, disabled = false) {
  const colors = button[variant === 'Transparent' ? 'Tertiary' : variant];
  if (disabled) return colors.disabled;
  return variant === 'SuccessTint' ? label.SuccessTint.textColor : colors.normal;
}

/** The grey variant for a button on a card: in the dark theme "Grey" is the card's own colour. */
export const useGreyOnCard = (): ButtonVariant =>
  useTheme().name === 'dark' ? 'Secondary' : 'Grey';

export function Button({
  size = 'Medium',
  variant = 'Secondary',
  leftComponent,
  rightComponent,
  color,
  style,
  children,
  ...props
}: ButtonProps) {
  const theme = useTheme();
  const labelColor = color ?? buttonInk(theme, variant, props.disabled);
  const label = typeof children === 'string' ? children : undefined;

  const metrics = ButtonSize[size];
  const frame = {
    minHeight: metrics.height,
    borderRadius: metrics.radius,
    gap: metrics.gap,
  };
  const padding = {
    paddingLeft: leftComponent ? metrics.iconPadding : metrics.padding,
    paddingRight: rightComponent ? metrics.iconPadding : metrics.padding,
  };

  // Under the spinner the content keeps its place, so that the button keeps its size.
  const hidden = props.processing && styles.hidden;
  const beside = (icon: ReactNode) =>
    !!icon && (
      <View style={hidden}>{injectProps(icon, { size: metrics.icon, color: labelColor })}</View>
    );

  const Label = leftComponent || rightComponent ? SnugLabel : Typography;

  return (
    <TouchablePush
      aria-label={props.accessibilityLabel ?? label}
      {...props}
      variant={variant}
      style={[styles.button, frame, !setsSidePadding(style) && padding, style]}
    >
      {beside(leftComponent)}
      {label === undefined ? (
        children
      ) : (
        <Label
          variant={metrics.text}
          customColor={labelColor}
          style={[styles.label, { marginVertical: metrics.air }, hidden]}
        >
          {label}
        </Label>
      )}
      {beside(rightComponent)}
      {props.processing && (
        <View style={[StyleSheet.absoluteFill, styles.button]}>
          <ActivitySpinner color={labelColor} size={size === 'Tiny' ? 'tiny' : 'small'} />
        </View>
      )}
    </TouchablePush>
  );
}

/** An icon stands close to the words, also when these wrap. */
function SnugLabel({ style, children, ...props }: TypographyProps & { children: string }) {
  const { style: width, ...snug } = useSnug(children);
  return (
    <Typography {...props} {...snug} style={[style, width]}>
      {children}
    </Typography>
  );
}

/** A padding for one side beats one for both, whichever comes last. */
const setsSidePadding = (style: ButtonProps['style']) =>
  StyleSheet.flatten(style)?.paddingHorizontal !== undefined;

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  label: { flexShrink: 1, textAlign: 'center' },
  hidden: { opacity: 0 },
});
