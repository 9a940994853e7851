/*
 * Asks for the first and last name as step 1 of registration. What is typed goes straight into the
 * shared draft, while the errors belong to this screen and are worked out only when the person
 * submits. `next` checks both names, hands them to `saveStep` and then opens Email. For a member
 * `saveStep` sends nothing, and the names stay in the draft until the registration is finished.
 */
import { useRef, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

import { ErrorAlert } from '@/api';
import { accountActions } from '@/core/session';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { type FormInputHandle, FormTextInput } from '@/Interface/Form';
import { StackHeaderBackButton } from '@/Interface/Header';
import { Navigate, type ScreenProps } from '@/navigation';

import { CircleButton } from '../kit/CircleButton';
import { showFailure } from '../kit/outcomes';
import { Screen } from '../kit/Screen';
import { useStepTracking } from '../kit/tracking';
import { nameError } from './rules';
import { isMember, saveStep, stepOptions, useDraft } from './steps';

export function Name({ navigation }: ScreenProps<'Name'>) {
  const [draft, change] = useDraft();
  const [processing, run] = useProcessing();
  const [errors, setErrors] = useState<{ firstname?: string; lastname?: string }>({});
  const lastField = useRef<FormInputHandle>(null);
  // A name not given yet counts as an empty text, which `nameError` reports as required.
  const names = {
    firstname: draft.firstname?.trim() ?? '',
    lastname: draft.lastname?.trim() ?? '',
  };
  useStepTracking('Name');

  // Both names are checked before anything returns, so both fields can show an error at once. With
  // "Ann" and an empty last name, only `lastname` gets one, and the step stops there.
  function next() {
    const found = { firstname: nameError(names.firstname), lastname: nameError(names.lastname) };
    setErrors(found);
    // A field tells its error only once it is left.
    if (found.firstname || found.lastname) return Keyboard.dismiss();
    // Email opens only after the save has succeeded. A failure goes to `showFailure`, and the
    // person stays here with the draft intact.
    void run(async () => {
      await saveStep(names);
      await Navigate.immediate('Email', {}, navigation);
    }, showFailure);
  }

  // The props that both fields share. The key serves the draft, the error and the translation
  // alike, so it must be the same word in all three.
  const field = (name: keyof typeof names) => ({
    placeholder: __(`form.${name}`),
    value: names[name],
    error: errors[name],
    autoCorrect: false,
    onChangeText(text: string) {
      change({ [name]: text });
      // Typing takes away the error of this field alone. Emptying the field leaves its error
      // standing.
      if (text) setErrors({ ...errors, [name]: undefined });
    },
  });

  return (
    <Screen
      label={__('onboarding.register.name.label')}
      footer={<CircleButton processing={processing} onPress={next} />}
    >
      <FormTextInput
        {...field('firstname')}
        autoFocus={Platform.OS !== 'android'}
        autoComplete="given-name"
        enterKeyHint="next"
        submitBehavior="submit"
        onSubmitEditing={() => lastField.current?.focus()}
      />
      <FormTextInput
        {...field('lastname')}
        ref={lastField}
        autoComplete="family-name"
        enterKeyHint="done"
        onSubmitEditing={next}
      />
    </Screen>
  );
}

// For a member nothing lies beneath this step but the way out.
Name.navigationOptions = () => ({
  ...stepOptions(1),
  leftComponent: isMember() && (
    <StackHeaderBackButton onPress={() => accountActions.logout().catch(ErrorAlert)} />
  ),
});
