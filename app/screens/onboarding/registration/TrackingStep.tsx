/*
 * Asks whether analytics may be used and carries the answer to where it counts. It goes into the
 * draft and through `saveStep`, which sends it for a stranger only; a member who says yes is opted
 * in by a call of its own.
 */
import { useEffect } from 'react';
import { Keyboard } from 'react-native';

import { logFailure, serverClient, Tracking } from '@/api';
import { appStore, userActions } from '@/core/store';
import { useProcessing } from '@/hooks';
import { Navigate, type ScreenProps } from '@/navigation';
import { ConfirmTracking } from '@/screens/consent';

import { showFailure } from '../kit/outcomes';
import { useOnboardingInternalTracking } from '../kit/tracking';
import { isMember, saveStep, useDraft } from './steps';

/**
 * The server comes first, so tracking starts only after it has taken the answer. The flag stands
 * behind the spread user and so wins over an older value in it.
 */
async function optIn() {
  await serverClient.call('v2:users.tracking', { optIn: true });
  const { user } = appStore.getState();
  if (user) Tracking.Login({ ...user, enableTracking: true });
}

/** The question about analytics as a step. No other step leads here: it is asked after the login. */
export function TrackingStep({ navigation }: ScreenProps<'Tracking'>) {
  const [, change] = useDraft();
  const [processing, run] = useProcessing();
  useOnboardingInternalTracking('StepTracking');
  useEffect(() => Keyboard.dismiss(), []);

  // A failed opt-in is only logged, and the person still moves on. A failed `saveStep` does stop
  // the step and goes to `showFailure`.
  async function answer(enableTracking: boolean) {
    change({ enableTracking });
    await saveStep({ enableTracking });
    if (isMember() && enableTracking) {
      await optIn().catch((error) => logFailure('Onboarding', 'Unable to store the answer', error));
    }
    appStore.dispatch(userActions.updateUser({ showTrackingConsent: false }));
    await Navigate.immediate('Notification', {}, navigation);
  }

  return (
    <ConfirmTracking
      onboarding
      processing={processing}
      onChoice={(yes) => run(() => answer(yes), showFailure)}
    />
  );
}

TrackingStep.navigationOptions = { headerShown: false };
