/*
 * Asks for an email address during registration and moves on to the location step. What is typed
 * lives in the shared draft, not in this component, while the error and the progress are local.
 * Saving checks the address, stores it, and only then navigates; the header's skip action
 * navigates straight away.
 */
import { useState } from 'react';

import { serverClient } from '@/api';
import { accountActions } from '@/core/session';
import { useProcessing } from '@/hooks';
import { __, __markup } from '@/i18n';
import { FormTextInput } from '@/Interface/Form';
import { StackHeaderAction } from '@/Interface/Header';
import { Navigate, type ScreenProps } from '@/navigation';
import { validateEmail } from '@/utils';

import { CircleButton } from '../kit/CircleButton';
import { Screen } from '../kit/Screen';
import { useStepTracking } from '../kit/tracking';
import { emailError } from './rules';
import { isMember, saveStep, stepOptions, useDraft } from './steps';

/** A member's address is saved at once too: only that tells whether another account has it. */
const saveEmail = (email: string) =>
  isMember()
    ? serverClient.call('user.settings', { email }, serverClient.userId())
    : saveStep({ email });

/**
 * Shared by saving and skipping, so both lead to the same step.
 */
const moveOn = ({ navigation }: ScreenProps<'Email'>) =>
  Navigate.immediate('Location', { dismissKeyboard: true }, navigation);

export function Email(props: ScreenProps<'Email'>) {
  const [{ email = '' }, change] = useDraft();
  const [processing, run] = useProcessing();
  const [error, setError] = useState<string>();
  useStepTracking('Email');

  // The local check comes first, so a malformed address costs no call to the server. A refusal by
  // either check gives the same message and leaves the person here.
  async function save() {
    const isValid = validateEmail(email) && (await accountActions.validateEmail(email)).isValid;
    if (!isValid) return setError(__('onboarding.register.email.email_error'));
    await saveEmail(email);
    setError(undefined);
    await moveOn(props);
  }

  // An empty field does nothing, not even show an error; whoever has no address to give uses the
  // skip action. Failures from the checks or the save are turned into the field's text by
  // emailError.
  function next() {
    if (email) void run(save, (failure) => setError(emailError(failure)));
  }

  return (
    <Screen
      label={__('onboarding.register.email.label')}
      description={__markup('onboarding.register.email.description')}
      footer={<CircleButton processing={processing} onPress={next} />}
    >
      <FormTextInput
        placeholder={__('onboarding.register.email.email_placeholder')}
        value={email}
        error={error}
        alwaysShowError
        autoFocus
        selectTextOnFocus
        autoCorrect={false}
        autoCapitalize="none"
        autoComplete="email"
        inputMode="email"
        enterKeyHint="go"
        onSubmitEditing={next}
        onChangeText={(text) => {
          // Normalised on each change, so the checks and the save see one spelling, without outer
          // spaces or capitals.
          change({ email: text.trim().toLowerCase() });
          setError(undefined);
        }}
      />
    </Screen>
  );
}

// Skipping saves nothing and leaves the draft as it is.
Email.navigationOptions = (props: ScreenProps<'Email'>) => ({
  ...stepOptions(2),
  rightComponent: (
    <StackHeaderAction onPress={() => moveOn(props)}>{__('system.skip')}</StackHeaderAction>
  ),
});
