/*
 * Renders the title and description fields of a request. The parent holds both texts, and each
 * keystroke goes up as a patch with one key. The title may stay empty, while a missing description
 * shows the error that was passed in.
 */
import { useRef } from 'react';

import { __ } from '@/i18n';
import { type FormInputHandle, FormTextInput } from '@/Interface/Form';

import type { RequestValues } from './values';

interface RequestFormTextProps {
  value: Pick<RequestValues, 'title' | 'description'>;
  /**
   * Blank text counts as missing, by the same trimmed test as in `flawOf`, so the error goes away
   * with the first visible character.
   */
  onChange: (change: Partial<RequestValues>) => void;
  /** Said of a missing description, once the form was sent. */
  error: string | false;
}

export function RequestFormText({ value, onChange, error }: RequestFormTextProps) {
  // Lets the return key of the title move on to the description; "submit" keeps the title from
  // losing focus by itself first.
  const description = useRef<FormInputHandle>(null);
  return (
    <>
      <FormTextInput
        recommended
        label={__('system.title')}
        placeholder={__('system.request_title')}
        description={__('requests.create_wizard.title.description')}
        maxLength={60}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => description.current?.focus()}
        value={value.title}
        onChangeText={(title) => onChange({ title })}
      />
      <FormTextInput
        ref={description}
        required
        label={__('requests.create_wizard.description.label')}
        placeholder={__('requests.create_wizard.description.placeholder')}
        description={__('requests.create_wizard.description.description')}
        numberOfLines={8}
        error={!value.description.trim() && error}
        value={value.description}
        onChangeText={(text) => onChange({ description: text })}
      />
    </>
  );
}
