/*
 * Draws the older button: a row of left component, label, other child elements and right
 * component, with a spinner laid over it while `processing` is set. A colour scheme is chosen
 * first, and `useSchemePress` turns it into the current colours and the press handlers. Those
 * colours then feed the box, the label, the icons and the spinner. The chosen size supplies the
 * measures in the same way.
 */
import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { accessibilityScale, injectProps } from '@/utils';
import { Icon } from './Icon';
import type { LegacyIconName } from './iconNames';
import { BODY } from './olderTextStyles';
import { useDeprecationWarning } from './useDeprecationWarning';
import { findScheme, useSchemePress, type SchemeProps } from './useSchemePress';

// prettier-ignore
const SIZES = {
  large:  { height: 48, padding: 24, iconPadding: 16, text: 'regular', scale: 0.935, icon: 24 },
  medium: { height: 40, padding: 20, iconPadding: 12, text: 'regular', scale: 0.925, icon: 24 },
  small:  { height: 32, padding: 14, iconPadding: 8,  text: 'small',   scale: 0.9,   icon: 18 },
};

type Side = LegacyIconName | ReactElement<{ tint?: string }>;

/**
 * `processing` and the press handlers come in through `SchemeProps` or the rest props and are
 * passed on whole, both to the hook and to the pressable.
 */
export interface ActionButtonProps extends SchemeProps {
  size?: keyof typeof SIZES;
  rounded?: 'flat' | 'rounded';
  outline?: boolean;
  noFill?: boolean;
  multiline?: boolean;
  leftComponent?: Side;
  rightComponent?: Side;
  /** Drawn last, above everything. */
  childrenComponent?: ReactNode;
  labelStyle?: StyleProp<TextStyle>;
  labelProps?: TextProps;
  activeBackgroundStyle?: StyleProp<ViewStyle>;
  pressableStyle?: StyleProp<ViewStyle>;
  activitySpinnerTint?: string;
}

/** The older button. New code takes `Button`. */
export function ActionButton({
  type,
  customColorScheme,
  size = 'large',
  rounded,
  outline,
  noFill,
  multiline,
  leftComponent,
  rightComponent,
  childrenComponent,
  labelStyle,
  labelProps,
  activeBackgroundStyle,
  pressableStyle,
  activitySpinnerTint,
  style,
  children,
  ...props
}: ActionButtonProps) {
  const { actionButton } = useTheme();
  useDeprecationWarning(
    'ActionButton',
    "ActionButton component is deprecated. Please use the Button from 'Interface/Button' instead.",
  );
  // The caller's own scheme wins, then the theme's scheme for `type`, where 'action' is looked up
  // as 'primary'. When neither gives one, the button is secondary.
  const scheme =
    customColorScheme ??
    findScheme(actionButton, type === 'action' ? 'primary' : type) ??
    actionButton.secondary;
  const { colors, isPressed, pressProps } = useSchemePress(scheme, props);

  const metrics = SIZES[size];
  const isPill = rounded === 'rounded';
  const minHeight = accessibilityScale(metrics.height);
  // A side with a component gets the smaller padding, widened by 2 in a pill to clear the round
  // end. A large pill with only a left icon has 16 + 2 = 18 on the left and 24 on the right.
  const padding = (side?: Side) =>
    side ? metrics.iconPadding + (isPill ? 2 : 0) : metrics.padding;
  const box = {
    minHeight,
    borderRadius: isPill ? minHeight / 2 : 8,
    paddingLeft: padding(leftComponent),
    paddingRight: padding(rightComponent),
    ...(!noFill && { backgroundColor: colors.background }),
    ...(outline && { borderWidth: 1, borderColor: colors.outline }),
  };

  // `toArray` drops null, undefined and booleans and gives the elements keys, so the filtered list
  // can be drawn as it is.
  const parts = Children.toArray(children);
  // Strings and numbers are joined into one text, so that `Add {3}` is a single label "Add 3"
  // which can be cut off as a whole. Elements are drawn after this label, wherever they stood
  // among the children.
  const label = parts.filter((part) => !isValidElement(part)).join('');
  const look = BODY({ size: metrics.text, weight: 'semibold', color: colors.foreground });
  // Transparent rather than removed: the label and the sides keep their room, so the button
  // doesn't change its width when the spinner appears.
  const hidden = props.processing && styles.hidden;
  // A name becomes an `Icon` in the size's icon measure. An element keeps its own `tint` if it has
  // one and takes the foreground colour otherwise; its size is left alone.
  const beside = (side?: Side) =>
    side && (
      <View style={hidden}>
        {typeof side === 'string' ? (
          <Icon source={side} size={metrics.icon} tint={colors.foreground} />
        ) : (
          injectProps(side, { tint: side.props.tint ?? colors.foreground })
        )}
      </View>
    );

  // `pressProps` must follow `props`, so that the hook's handlers take the place of the caller's
  // handlers of the same name. In the style list `activeBackgroundStyle` stands last to win over
  // `style` while the button is pressed.
  return (
    <TouchablePush
      {...props}
      {...pressProps}
      scale={metrics.scale}
      style={[styles.row, box, pressableStyle, style, isPressed && activeBackgroundStyle]}
    >
      {beside(leftComponent)}
      {!!label && (
        <Typography
          numberOfLines={multiline ? undefined : 1}
          {...labelProps}
          style={[look, styles.label, hidden, labelStyle, labelProps?.style]}
        >
          {label}
        </Typography>
      )}
      {parts.filter(isValidElement)}
      {beside(rightComponent)}
      {props.processing && (
        <View style={[StyleSheet.absoluteFill, styles.row]}>
          <ActivitySpinner color={activitySpinnerTint ?? colors.foreground} />
        </View>
      )}
      {childrenComponent}
    </TouchablePush>
  );
}
ActionButton.displayName = 'ActionButton';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  label: { flexShrink: 1, paddingVertical: 4, textAlign: 'center' },
  hidden: { opacity: 0 },
});
