/*
 * Puts the terms to the person with a button to agree and one to decline. It does not know what
 * agreeing leads to: `onAgree` comes from the screen around it, which in registration saves a step
 * and moves on, and for a member only accepts the new terms. The link in the text opens the terms
 * within the app.
 */
import { StyleSheet } from 'react-native';

import { NativeAlert } from '@/core/store';
import { useProcessing } from '@/hooks';
import { __, __markup, escapeMarkup } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Illustration } from '@/Interface/Illustrations';
import { TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { contactSupport } from '../kit/contactSupport';
import { showFailure } from '../kit/outcomes';
import { PictureScreen } from '../kit/PictureScreen';

/**
 * Declining stores nothing and leads nowhere. The person can close the alert and still agree, or
 * get in touch with support.
 */
function refuse() {
  NativeAlert.alert(
    __('onboarding.register.terms.alert.title'),
    __('onboarding.register.terms.alert.body'),
    [
      { text: __('system.cancel'), style: 'cancel' },
      { text: __('onboarding.register.terms.alert.contact'), onPress: () => contactSupport() },
    ],
  );
}

/** Asks a newcomer, or a member after a change, to accept the terms. */
export function TermsQuestion({ onAgree }: { onAgree: () => Promise<unknown> }) {
  // Only the agreeing button shows this flag. If `onAgree` rejects, `showFailure` takes the error
  // and the question stays on screen.
  const [processing, run] = useProcessing();
  // Escaped because it is put into a translated text that is then read as markup. The press
  // handler does not look at this address: any link in the text opens TermsPrivacy.
  const termsUri = escapeMarkup('tuvo://TermsPrivacy');

  return (
    <PictureScreen
      Picture={Illustration.BigHug}
      footer={
        <>
          <Button
            variant="Primary"
            size="Large"
            testID="ActionButton-Agree"
            processing={processing}
            onPress={() => run(onAgree, showFailure)}
          >
            {__('onboarding.register.terms.agree')}
          </Button>
          <Button variant="Transparent" testID="ActionButton-DontAgree" onPress={refuse}>
            {__('onboarding.register.terms.dont_agree')}
          </Button>
        </>
      }
    >
      <TalkBubble direction="Up">
        <TypographyMarkup
          mainStyle={styles.text}
          onLinkPress={() => Navigate.immediate('TermsPrivacy')}
        >
          {__markup('onboarding.register.terms.description', { termsUri })}
        </TypographyMarkup>
      </TalkBubble>
    </PictureScreen>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
