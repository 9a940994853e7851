/*
 * Takes a phone number for an account that is already logged in, asks for a code to be sent to it,
 * and moves on to the screen that checks the code. The number goes from the field through
 * normalizePhone to the server, then through rememberNumber into the next route's params. Messages
 * about the number appear at the field itself, while the footer also offers a way out by logging
 * out.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorAlert, Tracking } from '@/api';
import { accountActions } from '@/core/session';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { FormPhoneNumberInput, noPhoneNumber } from '@/Interface/Form';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { normalizePhone } from '@/utils';

import { CircleButton } from '../kit/CircleButton';
import { rememberNumber } from '../kit/rememberNumber';
import { Screen } from '../kit/Screen';
import { useOnboardingInternalTracking } from '../kit/tracking';

/** An account that came through an identity provider has yet to get its number. */
export function NewPhone({ navigation }: ScreenProps<'NewPhone'>) {
  const [value, setValue] = useState(noPhoneNumber);
  const [error, setError] = useState<string>();
  const [processing, run] = useProcessing();
  useOnboardingInternalTracking('StepNewPhone');

  // The order matters: a number that cannot be normalised stops here, before anything is tracked
  // or sent. If the request for a code rejects, the lines after it are skipped, so nothing is
  // stored, the screen stays and the typed number is kept.
  async function requestCode() {
    const number = normalizePhone(value.prefix, value.number);
    if (!number) return setError(__('form.validation.phone_input_error'));
    Tracking.OnboardingViewed({ step: 'EnterPhone' });
    await accountActions.verifyPhoneAlternativeLogin(number);
    // The country is looked up from the dial code as entered, while the number that is stored and
    // passed on is the normalised one.
    await Navigate.immediate('NewPhoneVerify', rememberNumber(value.prefix, number), navigation);
    // Whoever comes back wants to give another number.
    setValue({ ...value, number: '' });
  }
  // A failure that is a text becomes the field's error; any other value leaves the field without
  // one.
  const next = () =>
    run(requestCode, (text) => setError(typeof text === 'string' ? text : undefined));

  return (
    <Screen
      footer={
        <>
          <Abort />
          <CircleButton processing={processing} onPress={next} />
        </>
      }
    >
      <TipBubble
        icon="Info"
        header={__('onboarding.register.new_phone.info.title')}
        style={styles.tip}
      >
        {__('onboarding.register.new_phone.info.description')}
      </TipBubble>
      <FormPhoneNumberInput
        size="Large"
        label={__('onboarding.enter_phone_label')}
        value={value}
        error={error}
        alwaysShowError
        onChange={(next) => {
          // An error speaks of the old number, so a change clears it, as does a return to the
          // field.
          setValue(next);
          setError(undefined);
        }}
        onFocus={() => setError(undefined)}
        onSubmitEditing={next}
      />
    </Screen>
  );
}

NewPhone.navigationOptions = () => ({
  title: __('onboarding.register.new_phone.title'),
  alwaysShowTitle: true,
});

/**
 * Gives up the step by ending the session instead of going back. A logout that fails is shown by
 * ErrorAlert.
 */
function Abort() {
  const { typography } = useTheme();
  return (
    <View style={styles.abort}>
      <Button
        size="Small"
        color={typography.Error}
        onPress={() => accountActions.logout().catch(ErrorAlert)}
      >
        {__('onboarding.register.new_phone.abort.title')}
      </Button>
      <Typography variant="Mini" color="SecondaryGrey">
        {__('onboarding.register.new_phone.abort.description')}
      </Typography>
    </View>
  );
}

/**
 * The flex of abort takes the free width of the footer's row and so keeps the circle button at its
 * end.
 */
const styles = StyleSheet.create({
  tip: { marginHorizontal: 16, marginBottom: 24 },
  abort: { flex: 1, alignItems: 'flex-start', gap: 6 },
});
