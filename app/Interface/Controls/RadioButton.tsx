/*
 * Draws a round mark from the value it is given, with a dot or a check mark inside. The ring and
 * the filled circle are both mounted, and Fade swaps their visibility when the value changes. The
 * choice of indicator also decides what a screen reader hears: a check mark is announced as a
 * checkbox, a dot as a radio button.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/Interface/Icons';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { markStyles, useRingColor, type MarkProps } from './mark';

export interface RadioButtonProps extends MarkProps {
  /** A dot for one choice of several, a check mark where several can be chosen. */
  indicator?: 'Dot' | 'Checkmark';
}

/** The round selection mark. It holds no state: the caller says whether it is on. */
export function RadioButton({
  value,
  variant,
  indicator = 'Dot',
  style,
  ...props
}: RadioButtonProps) {
  const { markerBackgroundColor, markerColor } = useTheme().radioButton;
  const borderColor = useRingColor(variant);
  // A missing value counts as off, so aria-checked gets a real boolean.
  const isOn = !!value;

  // The disabled style comes after the caller's, so its opacity of 0.4 wins over one passed in
  // through style. The role, scale and hit area can be replaced through the props.
  return (
    <TouchablePush
      role={indicator === 'Checkmark' ? 'checkbox' : 'radio'}
      aria-checked={isOn}
      scale={0.9}
      hitSlop={10}
      {...props}
      style={[markStyles.box, styles.round, style, props.disabled && styles.disabled]}
    >
      <Fade
        shown={!isOn}
        hiddenScale={0.35}
        style={[markStyles.ring, styles.round, { borderColor }]}
      />
      <Fade
        shown={isOn}
        hiddenScale={0.75}
        style={[markStyles.fill, styles.round, { backgroundColor: markerBackgroundColor }]}
      >
        <Fade shown={isOn} hiddenScale={1.55} duration={180}>
          {indicator === 'Checkmark' ? (
            <Icons.Checkmark size={16} color={markerColor} />
          ) : (
            <View style={[styles.dot, { backgroundColor: markerColor }]} />
          )}
        </Fade>
      </Fade>
    </TouchablePush>
  );
}

/**
 * The dot's radius is half its side of 8, which makes it a circle.
 */
const styles = StyleSheet.create({
  round: { borderRadius: 12 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  disabled: { opacity: 0.4 },
});
