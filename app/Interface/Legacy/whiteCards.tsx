/*
 * Draws the older pressable card and a version that can be selected. `SelectableCardWhite` builds
 * on `CardWhite`: it adds a role and checked state, a highlight that fades in, and either a mark
 * or an "added" label. It holds no selection itself; the caller passes `selected` and changes it
 * in response to presses.
 */
import { StyleSheet, View } from 'react-native';
import { __ } from '@/i18n';
import { RadioButton } from '@/Interface/Controls';
import { Icons } from '@/Interface/Icons';
import { Fade } from '@/Interface/Motion';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { LabelDeprecated } from './LabelDeprecated';
import { useDeprecationWarning } from './useDeprecationWarning';

const advice = "component is deprecated. Please use the Surface from 'Interface/Surface' instead.";

export interface CardWhiteProps extends Omit<TouchablePushProps, 'variant'> {
  /**
   * The type follows the keys of `paddings` below, so a new margin needs only an entry there.
   */
  innerMargin?: keyof typeof paddings;
}

/** The older card. New code takes `Surface`. */
export function CardWhite({ innerMargin = 'regular', style, ...props }: CardWhiteProps) {
  const styles = useStyles(themed);
  useDeprecationWarning('CardWhite', `CardWhite ${advice}`);
  return (
    <TouchablePush scale={0.98} {...props} style={[styles.card, paddings[innerMargin], style]} />
  );
}

export interface SelectableCardWhiteProps extends CardWhiteProps {
  /**
   * Drives the highlight, the mark and `aria-checked` together.
   */
  selected?: boolean;
  /** Several can be chosen: the mark's ring always shows. */
  multiple?: boolean;
  /** It is there already: dimmed, with a label in place of the mark. */
  added?: boolean;
  checkmarkAlign?: 'top' | 'center';
}

/**
 * Shared by the highlight and the checkmark, so that both fade in step.
 */
const CHANGE = 75;

export function SelectableCardWhite({
  selected = false,
  multiple,
  added,
  checkmarkAlign = 'top',
  style,
  children,
  ...props
}: SelectableCardWhiteProps) {
  const styles = useStyles(themed);
  const { markerBackgroundColor } = useTheme().checkbox;
  // In debug mode such a card warns twice, since the `CardWhite` inside it warns as well.
  useDeprecationWarning('SelectableCardWhite', `SelectableCardWhite ${advice}`);

  // With `multiple` the control stays visible and only its value changes; a single choice shows a
  // bare checkmark that fades and grows from 0.65. The control is hidden from screen readers
  // because the card itself reports the state.
  const mark = multiple ? (
    <RadioButton aria-hidden indicator="Checkmark" variant="Grey" value={selected} />
  ) : (
    <Fade appear shown={selected} duration={CHANGE} hiddenScale={0.65}>
      <Icons.Checkmark color={markerBackgroundColor} />
    </Fade>
  );

  // Role and state come before the spread, so a caller can replace them. `added` changes only the
  // looks: `onPress` is passed on as given. The highlight stands before the children, which are
  // therefore drawn over its tint.
  return (
    <CardWhite
      role={multiple ? 'checkbox' : 'radio'}
      aria-checked={selected}
      {...props}
      style={[added && styles.dimmed, style]}
    >
      <Fade appear shown={selected} duration={CHANGE} style={styles.highlight} />
      {children}
      {added ? (
        <LabelDeprecated mode="positive" text={__('system.added')} style={styles.added} />
      ) : (
        <View aria-hidden style={[styles.mark, checkmarkAlign === 'top' && styles.top]}>
          {mark}
        </View>
      )}
    </CardWhite>
  );
}

const paddings = StyleSheet.create({
  large: { paddingVertical: 32, paddingHorizontal: 24 },
  regular: { padding: 24 },
  small: { padding: 20 },
});

/**
 * The highlight is laid over the whole card and must keep the card's radius of 16, or its border
 * would be cut off at the corners.
 */
const themed = createStyles(({ theme }) => ({
  card: {
    overflow: 'hidden',
    borderRadius: 16,
    backgroundColor: theme.alternateCard.backgroundColor,
    boxShadow: '0 2px 32px rgba(0, 0, 0, 0.06)',
  },
  highlight: {
    position: 'absolute',
    inset: 0,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: theme.typographyDeprecated.action,
    // The older tint has no dark form, and white text would vanish on it.
    backgroundColor:
      theme.name === 'dark'
        ? theme.pressable.Quaternary.normal
        : theme.listItemDeprecated.highlightedTint,
  },
  dimmed: { opacity: 0.5 },
  added: { alignSelf: 'flex-start', marginTop: 8 },
  mark: { position: 'absolute', right: 16 },
  top: { top: 16 },
}));
