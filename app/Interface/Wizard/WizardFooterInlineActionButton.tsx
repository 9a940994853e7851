import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { useScrolledToEnd } from '@/Interface/MainView';
import { Fade } from '@/Interface/Motion';
import { useFootButton } from '@/Interface/Snackbar';
import { WIZARD_FOOTER_HEIGHT } from './measures';

interface Props extends ButtonProps {
  /** Shows it wherever the screen is scrolled to. */
  scrolledToEnd?: boolean;
}

/** The wide button that ends a wizard's last form, and takes over from the floating one there. */
export function WizardFooterInlineActionButton({ scrolledToEnd, style, ...props }: Props) {
  const shown = useScrolledToEnd() || !!scrolledToEnd;
  const button = useFootButton(shown);
  return (
    <Fade appear shown={shown} duration={200} hiddenScale={0.925} style={[styles.holder, style]}>
      <View ref={button} collapsable={false}>
        <Button variant="Primary" size="Large" rightComponent={<Icons.Publish />} {...props} />
      </View>
    </Fade>
  );
}

const styles = StyleSheet.create({
  holder: {
    width: '100%',
    paddingHorizontal: 16,
    marginTop: 24,
    // Takes back most of the room that the form keeps for the floating footer.
    marginBottom: 48 - WIZARD_FOOTER_HEIGHT,
  },
});
