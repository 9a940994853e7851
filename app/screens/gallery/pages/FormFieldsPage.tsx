/*
 * Shows a phone number step that checks its input, followed by text fields in various states. The
 * phone step keeps the typed value apart from the question whether it has been checked, so a
 * half-typed number is not reported as wrong. Each text field holds its own text, so typing in one
 * leaves the others alone.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import {
  FormFooter,
  FormPhoneNumberInput,
  FormTextInput,
  noPhoneNumber,
  useFormPhoneNumberInputProcess,
  type FormTextInputProps,
} from '@/Interface/Form';
import { Section } from '../kit';

export function FormFieldsPage() {
  return (
    <>
      <Section title="Phone number" note="It starts with the country of the device." bleed>
        <PhoneStep />
      </Section>
      <Section title="Text" bleed>
        <View>
          <Field label="Name" required placeholder="Anna Maria" />
          <Field
            label="Title"
            maxLength={60}
            description="Keep it short."
            value="A lift to the doctor"
          />
          <Field label="Description" optional numberOfLines={5} placeholder="What is it about?" />
          <Field label="Code" recommended size="Large" inputMode="numeric" placeholder="1234" />
          <Field label="E-mail" value="anna@" error="The address is not complete." />
          <Field label="Organisation" value="Fjordby Volunteers" disabled />
        </View>
      </Section>
    </>
  );
}

function PhoneStep() {
  const [value, setValue] = useState(noPhoneNumber);
  // Records that a check was asked for, not how it went. The outcome comes from isValid, which is
  // derived from the current value.
  const [isChecked, setIsChecked] = useState(false);
  const { phoneNumber, isValid } = useFormPhoneNumberInputProcess(value);
  // Shared by the button and the submit key of the keyboard, so both lead to the same result.
  const check = () => setIsChecked(true);

  return (
    <View>
      <FormPhoneNumberInput
        label="Mobile number"
        size="Large"
        value={value}
        onChange={(next) => {
          setValue(next);
          // Any edit withdraws the verdict. After a failed check, the next keystroke takes the
          // error away until somebody checks again.
          setIsChecked(false);
        }}
        onSubmitEditing={check}
        alwaysShowError
        error={isChecked && !isValid && __('system.phone_input_error')}
        description={isChecked && isValid ? `A code would go to ${phoneNumber}.` : undefined}
      />
      <FormFooter style={{ paddingTop: 0 }}>
        <Button variant="Primary" onPress={check}>
          Next
        </Button>
      </FormFooter>
    </View>
  );
}

/** Trims what it is told, as most forms do. */
function Field({ value = '', ...props }: FormTextInputProps) {
  // The value passed in is just the starting text; a later change of that prop has no effect.
  // Below, margin stands before the spread so a caller can replace it, while value and
  // onChangeText stand after it so that this state stays in charge.
  const [text, setText] = useState(value);
  return (
    <FormTextInput
      margin="Small"
      {...props}
      value={text}
      onChangeText={(next) => setText(next.trim())}
    />
  );
}
