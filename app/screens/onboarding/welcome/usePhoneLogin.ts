/*
 * Turns a typed phone number into a request for a code. The number is normalized and checked
 * first; one that fails the check shows a message and puts the person back in the field. One that
 * passes is sent to the server, and the answer travels to the verification screen.
 */
import { useState } from 'react';

import { accountActions } from '@/core/session';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { noPhoneNumber } from '@/Interface/Form';
import { Navigate } from '@/navigation';
import { isValidPhoneNumber, normalizePhone } from '@/utils';

import { showFailure } from '../kit/outcomes';
import { rememberNumber } from '../kit/rememberNumber';
import { trackAction } from '../kit/tracking';

/** The number that is being typed, and the request for its code. `typeOn` goes back to the field. */
export function usePhoneLogin(typeOn: () => void) {
  const [value, setValue] = useState(noPhoneNumber);
  const [processing, run] = useProcessing();

  async function requestCode() {
    const number = normalizePhone(value.prefix, value.number);
    // The test number skips the validity check, so it gets through even if isValidPhoneNumber
    // would refuse it.
    if (number !== accountActions.TEST_NUMBER && !isValidPhoneNumber(number)) {
      typeOn();
      return showFailure(__('system.phone_input_error'));
    }
    trackAction('EnterPhone');
    const answer = await accountActions.requestPhoneVerification(number);
    // The answer is spread last, so its fields win over remembered ones of the same name.
    await Navigate.immediate('VerifyPhone', { ...rememberNumber(value.prefix, number), ...answer });
  }

  return { value, setValue, processing, submit: () => run(requestCode, showFailure) };
}
