import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { Icons } from '@/Interface/Icons';
import { useDeprecationWarning } from '@/Interface/Legacy';
import { Fade } from '@/Interface/Motion';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';

interface CheckmarkProps extends ViewProps {
  empty?: boolean;
  /** In a disc, with a ring while empty: for where several can be chosen. */
  circle?: boolean;
  /** A grey ring, for a white ground. */
  gray?: boolean;
  /** Draws nothing. */
  disabled?: boolean;
  emptyCircleStyle?: StyleProp<ViewStyle>;
}

/** The older mark. It is only a picture: its row says `aria-checked`. New code takes `Checkbox`. */
export function Checkmark({
  empty,
  circle,
  gray,
  disabled,
  emptyCircleStyle,
  style,
  ...props
}: CheckmarkProps) {
  const styles = useStyles(themed);
  const { name, checkbox, radioButton, typography } = useTheme();
  useDeprecationWarning(
    'Checkmark',
    "Checkmark component is deprecated. Please use the Checkbox from 'Interface/Checkbox' instead.",
  );
  if (disabled) return null;

  const ringOnLight = gray ? checkbox.greyBorderColor : checkbox.borderColor;
  // The dark theme's rings have the colour of a table's rows.
  const borderColor = name === 'dark' ? typography.SecondaryGrey : ringOnLight;
  return (
    <View aria-hidden {...props} style={[styles.box, circle && styles.roomy, style]}>
      {circle && (
        <Fade
          shown={!!empty}
          duration={125}
          style={[styles.circle, styles.ring, { borderColor }, emptyCircleStyle]}
        />
      )}
      <Fade
        shown={!empty}
        duration={125}
        hiddenScale={0.65}
        style={[styles.box, circle && [styles.circle, styles.disc]]}
      >
        <Icons.Checkmark
          size={16}
          color={circle ? radioButton.markerColor : checkbox.markerBackgroundColor}
        />
      </Fade>
    </View>
  );
}

const themed = createStyles(({ theme }) => ({
  box: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  roomy: { width: 36, height: 36 },
  circle: { position: 'absolute', top: 3, left: 3, width: 30, height: 30, borderRadius: 15 },
  ring: { borderWidth: 1 },
  disc: { backgroundColor: theme.checkbox.markerBackgroundColor },
}));
