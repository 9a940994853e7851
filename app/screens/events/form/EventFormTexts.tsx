/*
 * Lays out the picture, title and description of an event, with room for the caller's own content
 * between the two texts. What is typed or picked goes straight to `change`, and focusing a text
 * clears its error through `forgive`. The two texts also report where they stand, so that a failed
 * check can scroll to them. The picture has neither, as the form's check asks nothing of it.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { __, __markup } from '@/i18n';
import { plainText } from '@/Interface/Embeds';
import { FormImage, type FormInputHandle, FormTextInput } from '@/Interface/Form';
import { TypographyMarkup } from '@/Interface/Typography';

import type { EventFormProps } from './useEventForm';
import type { MeasureField } from './useFieldTops';

interface EventFormTextsProps extends EventFormProps {
  /**
   * Given a field's name it returns an `onLayout` handler that stores the field's y. That y counts
   * from the parent view, and the fragment below adds none, so these fields must lie directly in
   * the content whose offsets the scroll view uses.
   */
  measure: MeasureField;
  /** Stands between the title and the description. */
  children?: ReactNode;
}

/** What people see first of an event: its picture, title and description. */
export function EventFormTexts({ event, measure, children }: EventFormTextsProps) {
  const { form, errors, change, forgive } = event;
  // Lets the return key in the title move on to the description. With `submitBehavior="submit"`
  // the title keeps its focus until then, so the keyboard need not close in between.
  const description = useRef<FormInputHandle>(null);
  return (
    <>
      <FormImage
        uploadLabel={__('events.create_wizard.image.label_upload')}
        changeLabel={__('events.create_wizard.image.label_edit')}
        value={form.image}
        onChange={(image) => change({ image })}
      >
        <TypographyMarkup
          tags={{
            main: { variant: 'Description', color: 'SecondaryGrey' },
            a: { variant: 'Paragraph', color: 'ActionBlue' },
          }}
          style={styles.tip}
        >
          {__markup('events.create_wizard.image.tip')}
        </TypographyMarkup>
      </FormImage>
      <View onLayout={measure('title')}>
        <FormTextInput
          required
          label={__('system.title')}
          placeholder={__('system.event_title')}
          description={__('events.create_wizard.title.description')}
          value={form.title}
          error={errors.title}
          onFocus={() => forgive('title')}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => description.current?.focus()}
          onChangeText={(title) => change({ title })}
        />
      </View>
      {children}
      <View onLayout={measure('description')}>
        <FormTextInput
          required
          ref={description}
          numberOfLines={8}
          label={__('events.create_wizard.description.label')}
          placeholder={__('events.create_wizard.description.placeholder')}
          description={__('events.create_wizard.description.description')}
          // Elsewhere a text may have got tags; it keeps them until somebody writes in it.
          value={plainText(form.description)}
          error={errors.description}
          onFocus={() => forgive('description')}
          onChangeText={(text) => change({ description: text })}
        />
      </View>
    </>
  );
}

/** Those of its fields that must be filled in. */
export const requiredTexts = ['title', 'description'] as const;

const styles = StyleSheet.create({ tip: { marginHorizontal: 8 } });
