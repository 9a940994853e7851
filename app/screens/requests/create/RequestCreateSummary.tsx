/*
 * Draws the closing screen of the wizard, with one button to finish and one to start again. Both
 * close the splash screen and pass what should follow as a callback to that close.
 */
import { StyleSheet } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';
import { SplashScreen } from '@/Interface/Overlays';
import { WizardSummary } from '@/Interface/Wizard';
import { Navigate } from '@/navigation';

/** Celebrates a new request. `onDone` runs once the person has seen it. */
export function RequestCreateSummary({ onDone }: { onDone?: () => void }) {
  useTrackingWhenFocused(() => Tracking.NewRequestViewed({ step: 'NewRequestSuccess' }));

  // Opens the new wizard from the callback of close, so the navigation is left to the splash
  // screen's closing. onDone is not called on this path.
  function createAnother() {
    Tracking.NewRequestViewed({ step: 'CreateMoreRequest' });
    SplashScreen.close(() => void Navigate.to('RequestCreate'));
  }

  return (
    <WizardSummary
      text={__('requests.create_wizard.summary.body')}
      picture={<Illustration.Party width="100%" height="100%" />}
      pictureStyle={styles.picture}
      done={{ label: __('system.done'), onPress: () => SplashScreen.close(onDone) }}
      another={{ label: __('system.create_another_request'), onPress: createAnother }}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', flexShrink: 1, flexBasis: 320 },
});
