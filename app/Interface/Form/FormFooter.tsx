/*
 * Draws the centred bar at the foot of a form and passes its layout events to the handler from
 * useFootBar. The bottom padding grows with the safe area, so an inset of 34 gives 58.
 */
import { View, type ViewProps } from 'react-native';
import { useFootBar } from '@/Interface/Snackbar';
import { createStyles, useStyles } from '@/Interface/Theme';

/** The foot of a form, for its main button. */
export function FormFooter({ style, ...props }: ViewProps) {
  const styles = useStyles(themed);
  // Props are spread after onLayout, so an onLayout from the caller takes the place of the
  // handler, while style is merged over the footer's own.
  return <View onLayout={useFootBar()} {...props} style={[styles.footer, style]} />;
}

const themed = createStyles(({ theme, insets }) => ({
  footer: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    paddingBottom: insets.bottom + 24,
    backgroundColor: theme.main.backgroundColor,
  },
}));
