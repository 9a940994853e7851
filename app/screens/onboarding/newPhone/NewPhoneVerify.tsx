import type { NumberTakenDetails } from '@protocol';

import { CallError, Tracking } from '@/api';
import { accountActions } from '@/core/session';
import { __ } from '@/i18n';
import type { ScreenProps } from '@/navigation';

import { CodeScreen } from '../code/CodeScreen';
import { useOnboardingInternalTracking } from '../kit/tracking';

function holderOfNumber(failure: unknown) {
  const details: Partial<NumberTakenDetails> = Object(
    failure instanceof CallError && failure.details,
  );
  return details.existingUser;
}

/** Once the number is stored, the shell leads on to whatever the account still lacks. */
export function NewPhoneVerify({ route, navigation }: ScreenProps<'NewPhoneVerify'>) {
  const { phoneNumber } = route.params;
  useOnboardingInternalTracking('StepNewPhoneVerify');

  function onRefused(failure: unknown) {
    const user = holderOfNumber(failure);
    // The code is spent, so every way back leads past this screen.
    if (user) return navigation.replace('ExistingUser', { user });

    throw __('onboarding.register.new_phone.verify.error');
  }

  async function onCode(code: string) {
    Tracking.OnboardingViewed({ step: 'VerifyPhone' });
    await accountActions.verifyPhoneCodeAlternativeLogin(phoneNumber, code);
    await accountActions.updatePhone(phoneNumber).catch(onRefused);
  }

  return <CodeScreen phoneNumber={phoneNumber} format="INTERNATIONAL" onCode={onCode} />;
}
