/*
 * Edits one text in one of three forms: a rich editor, a single form field or a full-page text
 * area. All of them report to the same value, from which the header's save button and the question
 * about unsaved changes are derived. The caller steers the screen through route params: it
 * receives the text in onSave, can show its own progress with processing and can shut the screen
 * with close.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, Platform, TextInput, View } from 'react-native';

import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { FormTextInput } from '@/Interface/Form';
import { FormHeader } from '@/Interface/Header';
import { KeyboardAvoidingContainer } from '@/Interface/MainView';
import { ConfirmChanges } from '@/Interface/Overlays';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { useTypography } from '@/Interface/Typography';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';

import { RichTextInput } from './RichTextInput';

const isIos = Platform.OS === 'ios';

/** A whole screen for writing one text, which it hands to its caller. */
export function LongTextScreen({ route }: ScreenProps<'LongTextInputForm'>) {
  const { initialValue = '', onSave, closeOnSave, processing, allowEmpty, close } = route.params;
  const { title, subtitle, rich, placeholder = __('form.placeholder.write_here') } = route.params;
  // Rich wins when both are set.
  const isSimple = !!route.params.simple && !rich;
  const label = title || placeholder;

  const theme = useTheme();
  const styles = useStyles(themed, { isSimple });
  const font = useTypography({ variant: 'Paragraph' });
  const richText = useRef<{ blur: () => void }>(null);
  // Only the simple field is controlled by this value. The other two start from initialValue and
  // then keep their own text, so setting the value here would not change what they show.
  const [value, setValue] = useState(initialValue);
  // A browser would put the caret before the text.
  const [caret] = useState(Platform.OS === 'web' ? { start: initialValue.length } : undefined);
  const [isSaving, runSaving] = useProcessing();
  // Busy covers both the save awaited here and one that the caller reports through its params.
  const isBusy = isSaving || !!processing;
  const hasChanges = value !== initialValue;
  // With 'Tea' as the initial text, neither 'Tea' nor '  ' can be saved, but 'Tea 2' can.
  // allowEmpty lifts both limits, so an unchanged text passes as well.
  const canSave = !isBusy && (!!allowEmpty || (hasChanges && value.trim() !== ''));

  const removeRoute = useLeave();
  function hideKeyboard() {
    // The rich editor may have its focus inside a web view, so it is asked to blur itself; in the
    // other forms this ref is null.
    richText.current?.blur();
    Keyboard.dismiss();
  }
  function leave() {
    hideKeyboard();
    removeRoute();
  }

  // A failure is the caller's to report; the text stays here for another try.
  const saveAndLeave = () =>
    void runSaving(async () => {
      await onSave?.(value);
      // Reached only when onSave has resolved; a rejection skips it and the screen stays open.
      leave();
    });

  // The simple field's submit key also ends up here, past the disabled button, hence the check.
  // Without closeOnSave the screen stays until the caller sets close.
  function save() {
    if (!canSave) return;
    if (closeOnSave) return saveAndLeave();
    void onSave?.(value);
  }

  function onCancel() {
    if (!hasChanges) return leave();
    hideKeyboard();
    // Saving is offered only when the text may be saved, so a text that was wiped can only be
    // dropped or kept in editing. This save also leaves, even without closeOnSave, since the user
    // was on the way out.
    ConfirmChanges({ onBack: leave, onSave: canSave ? saveAndLeave : undefined });
  }

  // As an effect event it sees the latest leave, while the effect itself runs again only when
  // close changes.
  const onClose = useEffectEvent(leave);
  useEffect(() => {
    if (close) onClose();
  }, [close]);

  const cancelling = useCancel({ hasChanges, isSending: !!processing, onCancel });

  return (
    <View style={styles.screen}>
      <KeyboardAvoidingContainer keyboardVerticalOffset={isIos ? 20 : 0} style={styles.fill}>
        <FormHeader
          {...{ title, subtitle }}
          isModal
          scheme={isSimple ? 'Default' : 'White'}
          border={!isSimple}
          cancelling={cancelling}
          action={__('system.save')}
          disabled={!canSave}
          processing={isBusy}
          onAction={save}
        />
        {rich ? (
          <RichTextInput
            ref={richText}
            {...{ initialValue, label, placeholder }}
            onChange={setValue}
          />
        ) : isSimple ? (
          <View style={styles.form}>
            <FormTextInput
              label={title}
              {...{ value, placeholder }}
              onChangeText={setValue}
              onSubmitEditing={save}
            />
          </View>
        ) : (
          <TextInput
            multiline
            autoFocus
            allowFontScaling={false}
            aria-label={label}
            placeholder={placeholder}
            placeholderTextColor={theme.textInput.placeholder}
            keyboardAppearance={theme.name === 'dark' ? 'dark' : 'light'}
            spellCheck={!isIos}
            contextMenuHidden={isIos}
            defaultValue={initialValue}
            selection={caret}
            onChangeText={setValue}
            style={[font, styles.page]}
          />
        )}
      </KeyboardAvoidingContainer>
    </View>
  );
}

const themed = createStyles(({ theme, insets }, { isSimple }: { isSimple: boolean }) => ({
  screen: {
    flex: 1,
    paddingBottom: insets.bottom,
    backgroundColor: isSimple ? theme.main.backgroundColor : theme.textInput.backgroundColor,
  },
  fill: { flex: 1 },
  form: { paddingVertical: 16 },
  page: { flex: 1, padding: 16, paddingTop: 16, textAlignVertical: 'top' },
}));
