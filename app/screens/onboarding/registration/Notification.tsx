/*
 * Ends the registration with a single button. Pressing it runs `finishRegistration`, which
 * completes a member's account or logs a new user in, and then clears the draft. `untilReplaced`
 * is chained behind it, so the button stays busy until that has settled as well.
 */
import { StyleSheet } from 'react-native';

import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Illustration } from '@/Interface/Illustrations';
import { Typography } from '@/Interface/Typography';

import { showFailure, untilReplaced } from '../kit/outcomes';
import { PictureScreen } from '../kit/PictureScreen';
import { useStepTracking } from '../kit/tracking';
import { finishRegistration } from './finish';

/** The last step. It prepares for the system's question about push, which the shell then asks. */
export function Notification() {
  // The draft is cleared only after the account calls have succeeded. After a failure the answers
  // are still there, and the button can be pressed again.
  const [processing, run] = useProcessing();
  useStepTracking('Notification');

  return (
    <PictureScreen
      Picture={Illustration.WavingWoman}
      footer={
        <Button
          size="Large"
          testID="ActionButton-Close"
          processing={processing}
          onPress={() => run(() => finishRegistration().then(untilReplaced), showFailure)}
        >
          {__('system.close')}
        </Button>
      }
    >
      <TalkBubble direction="Up">
        <Typography role="heading" variant="HeaderM" style={styles.title}>
          {__('onboarding.register.notification.title')}
        </Typography>
        <Typography style={styles.text}>
          {__('onboarding.register.notification.description')}
        </Typography>
      </TalkBubble>
    </PictureScreen>
  );
}

// No back button: the header's left side is left empty on purpose.
Notification.navigationOptions = { leftComponent: null };

const styles = StyleSheet.create({
  title: { marginBottom: 8, textAlign: 'center' },
  text: { textAlign: 'center' },
});
