/*
 * Draws a square mark from the value it is given and leaves changing that value to the caller's
 * press handler. An empty ring and a filled square with a check mark lie in the same box, and Fade
 * shows one as it hides the other.
 */
import { StyleSheet } from 'react-native';
import { Icons } from '@/Interface/Icons';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { markStyles, useRingColor, type MarkProps } from './mark';

/** The square selection mark. It holds no state: the caller says whether it is on. */
export function Checkbox({ value, variant, style, ...props }: MarkProps) {
  const { radioButton, typography } = useTheme();
  const borderColor = useRingColor(variant);
  // A disabled box turns grey as well as half transparent, so a checked one stands apart from an
  // active one.
  const fill = props.disabled ? typography.SecondaryGrey : radioButton.markerBackgroundColor;
  const isOn = !!value;

  // Props from the caller come after the defaults and can replace the role, scale or hit area.
  return (
    <TouchablePush
      role="checkbox"
      aria-checked={isOn}
      scale={0.9}
      hitSlop={10}
      {...props}
      style={[markStyles.box, styles.square, props.disabled && styles.disabled, style]}
    >
      <Fade
        shown={!isOn}
        hiddenScale={0.35}
        style={[markStyles.ring, styles.square, { borderColor }]}
      />
      <Fade
        appear={isOn}
        shown={isOn}
        hiddenScale={0.75}
        style={[markStyles.fill, styles.square, { backgroundColor: fill }]}
      >
        <Fade appear={isOn} shown={isOn} hiddenScale={1.25}>
          <Icons.Checkmark size={16} color={radioButton.markerColor} />
        </Fade>
      </Fade>
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  square: { borderRadius: 4 },
  disabled: { opacity: 0.5 },
});
