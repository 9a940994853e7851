/*
 * Offers help when no code came: ask for another or write to support. `CodeHelpDrawer` takes the
 * request as a function and knows nothing of phones; `PhoneVerifyDrawer` fills it in for one
 * number. Both choices pass their action to `Drawer.close`, and the lock on resending belongs to
 * the caller, since it outlasts the drawer.
 */
import { accountActions } from '@/core/session';
import { Snackbar } from '@/core/store';
import { useUnmount } from '@/hooks';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';

import { contactSupport } from '../kit/contactSupport';

interface CodeHelpDrawerProps {
  /**
   * Its outcome picks the message: resolving confirms the new code, rejecting reports an error.
   */
  requestCode: () => Promise<unknown>;
  setLockResend?: (isLocked: boolean) => void;
  /** Called whatever closed it. */
  onClose?: () => void;
}

const RESEND_PAUSE = 4000;

export function PhoneVerifyDrawer({
  phoneNumber,
  ...props
}: Omit<CodeHelpDrawerProps, 'requestCode'> & { phoneNumber: string }) {
  const requestCode = () => accountActions.requestPhoneVerification(phoneNumber);
  return <CodeHelpDrawer {...props} requestCode={requestCode} />;
}

/** For a code that did not come: a new one, or a word with support. */
export function CodeHelpDrawer({ requestCode, setLockResend, onClose }: CodeHelpDrawerProps) {
  useUnmount(() => onClose?.());

  function resend() {
    // Set before the request goes out, so the caller can keep its button shut while the answer is
    // pending.
    setLockResend?.(true);
    requestCode().then(
      () => {
        Snackbar.add({ body: __('onboarding.verify.resend_confirmation') });
        // After a success the lock stays for another 4000 ms, counted from the answer. A failure
        // unlocks at once, so the person can try again.
        setTimeout(() => setLockResend?.(false), RESEND_PAUSE);
      },
      () => {
        Snackbar.add({ body: __('onboarding.verify.resend_error'), variant: 'Error' });
        setLockResend?.(false);
      },
    );
  }

  return (
    <ActionDrawer title={__('onboarding.verify.support_action')} titleVariant="Small">
      <ActionDrawerOption leftComponent={<Icons.Refresh />} onPress={() => Drawer.close(resend)}>
        {__('onboarding.verify.resend_label')}
      </ActionDrawerOption>
      <ActionDrawerOption
        leftComponent={<Icons.Message />}
        onPress={() => Drawer.close(() => contactSupport())}
      >
        {__('onboarding.verify.contact_support_label')}
      </ActionDrawerOption>
    </ActionDrawer>
  );
}
