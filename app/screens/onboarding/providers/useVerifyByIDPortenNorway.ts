/*
 * Verifies the logged-in person's account with ID-porten and tells how it went. The hook prepares
 * discovery ahead of the press, then a press runs authorize, the server call and the caller's
 * callback in that order. Whatever is thrown on the way ends in report, which picks an alert or a
 * snackbar.
 */
import { ErrorCode } from '@protocol/constants';

import { errorCode } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { accountActions } from '@/core/session';
import { appStore, lastUsedLoginOptionActions, NativeAlert, Snackbar } from '@/core/store';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { valueAt } from '@/utils';

import { contactSupport } from '../kit/contactSupport';
import { authorize, NO_DISCOVERY, useDiscovery } from './authorize';
import { useIdPortenAuthConfig } from './providers';

const TEXTS = 'account.server_actions.verify_id_porten';

function alertConflict() {
  NativeAlert.alert(
    __(`${TEXTS}.conflict.error.title`),
    __(`${TEXTS}.conflict.error.description`),
    [
      {
        text: __('onboarding.register.terms.alert.contact'),
        onPress: () => contactSupport('Feedback on Tuvo'),
      },
      { text: __('system.close'), style: 'cancel' },
    ],
    { cancelable: false },
  );
}

/**
 * The result becomes part of a text key, so a new cause needs a text of its own. An unknown code,
 * or none, gives "generic".
 */
function causeOf(code: unknown) {
  if (code === NO_DISCOVERY) return 'service_configuration';
  return code === 'invalid_grant' ? code : 'generic';
}

/**
 * The server's conflict is checked first, because it needs an answer from the person; the other
 * failures are told apart by the code that authorize puts on them.
 */
function report(failure: unknown) {
  VerboseLog.warn('Onboarding', 'The verification with ID-porten failed', failure);
  if (errorCode(failure) === ErrorCode.CONFLICT) return alertConflict();
  const cause = causeOf(valueAt(failure, 'code'));
  Snackbar.add({ body: __(`${TEXTS}.${cause}.error`), variant: 'Error' });
}

interface Verification {
  /** The groups that ask for it. */
  groupIds?: string[];
  onVerified?: () => void;
}

/** Behind every button that verifies the own account with ID-porten. `onVerify` never rejects. */
export function useVerifyByIDPortenNorway({ groupIds = [], onVerified }: Verification = {}) {
  const config = useIdPortenAuthConfig();
  const [processing, run] = useProcessing();
  useDiscovery(config);

  async function verify() {
    // A missing configuration is told in the same words as a failed discovery.
    if (!config) return report({ code: NO_DISCOVERY });
    const token = await authorize(config);
    if (!token) return;
    // The option is remembered and the callback called only after the server has accepted the
    // token.
    await accountActions.verifyViaIDPorten(token, groupIds);
    appStore.dispatch(lastUsedLoginOptionActions.setLastUsedLoginOption('IDporten'));
    onVerified?.();
  }

  return { processing, onVerify: () => run(verify, report) };
}
