/*
 * Creates and edits notes about a person through one shared form. The two screens differ in where
 * author, unit and text come from and in the action they pass as onSave. The form holds the text,
 * sends it through that action and leaves once it resolves; leaving with changes asks first.
 */
import type { NoteRecord, Person } from '@protocol';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { alreadyTold, MemberProfile, useDocument } from '@/api';
import { useUser } from '@/core/store';
import { useProcessing, useSeed } from '@/hooks';
import { __, __markup, escapeMarkup } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormTextInput } from '@/Interface/Form';
import { FormHeader } from '@/Interface/Header';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { ConfirmChanges } from '@/Interface/Overlays';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';
import { useUnit } from '@/screens/units';
import { displayName } from '@/utils';

import { noteActions } from './actions';

/**
 * Merges the route into the navigation's own types, so that ScreenProps knows that MemberNoteEdit
 * takes a whole note.
 */
declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    MemberNoteEdit: { note: NoteRecord };
  }
}

/** A new note about a person, or about somebody who is only invited. */
export function MemberNoteCreate({ route }: ScreenProps<'MemberNoteCreate'>) {
  // Here userId wins and _id only fills in for it. For somebody who is only invited, tempUserId
  // says whom the note is about.
  const { _id, userId = _id, tempUserId, unitId = '' } = route.params ?? {};
  const [unit] = useUnit(unitId);
  // As the page beneath knows them: another subscription would change what that page shows.
  const person = useDocument(MemberProfile, userId);
  // The viewer is the author of a new note, whereas an edited one keeps the author it came with.
  const author = useUser();
  const seed = useSeed();
  return (
    <NoteEditor
      title={__('notes.create_note.title')}
      subtitle={person && displayName(person)}
      author={author}
      unitName={unit?.name}
      onSave={(message) => noteActions.add(seed, { unitId, userId, tempUserId, message })}
    />
  );
}

/**
 * Everything comes from the note in the route, including the unit's name, so nothing is loaded
 * here.
 */
export function MemberNoteEdit({ route }: ScreenProps<'MemberNoteEdit'>) {
  const { _id, author, message, team } = route.params.note;
  return (
    <NoteEditor
      title={__('notes.edit_note.title')}
      author={author}
      unitName={team.name}
      initial={message}
      onSave={(text) => noteActions.update(_id, text)}
    />
  );
}

interface NoteEditorProps {
  title: string;
  subtitle?: string;
  author: Person | null;
  unitName?: string;
  initial?: string;
  /**
   * Has to reject when saving fails: the form takes a resolved promise as success and closes.
   */
  onSave: (message: string) => Promise<unknown>;
}

function NoteEditor({ title, subtitle, author, unitName, initial = '', onSave }: NoteEditorProps) {
  // The initial text is read into the state on the first render only; later it serves for
  // comparison.
  const [message, setMessage] = useState(initial);
  const [isSending, run] = useProcessing();
  const leave = useLeave();
  const hasChanges = message !== initial;

  function save() {
    Keyboard.dismiss();
    // An untouched note that is being edited has a text, so its save action is enabled. Pressing
    // it just leaves, without a request.
    if (!hasChanges) return leave();
    void run(async () => {
      // Leaving waits for the save. If that rejects, leave is skipped and the text remains in the
      // form.
      await onSave(message);
      leave();
    }, alreadyTold);
  }
  // Emptying an existing note is a change, but an empty note cannot be saved. The question then
  // comes without a way to save, in line with the disabled action in the header.
  const onCancel = () =>
    hasChanges ? ConfirmChanges({ onBack: leave, onSave: message ? save : undefined }) : leave();
  const cancelling = useCancel({ hasChanges, isSending, onCancel });

  return (
    <MainView>
      <FormHeader
        isModal
        {...{ title, subtitle }}
        cancelling={cancelling}
        action={__('system.save')}
        disabled={!message}
        processing={isSending}
        onAction={save}
      />
      <MainViewScroll keyboardShouldPersistTaps="handled">
        <View style={styles.author}>
          <Avatar user={author} size={40} />
          <Typography variant="Labels">{displayName(author)}</Typography>
        </View>
        <FormTextInput
          aria-label={title}
          placeholder={__('form.write_your_note_here')}
          numberOfLines={10}
          value={message}
          onChangeText={setMessage}
        />
        {!!unitName && (
          <TypographyMarkup
            tags={{ main: { variant: 'Small', color: 'SecondaryGrey' } }}
            style={styles.hint}
          >
            {__markup('notes.only_visible_for_unit_admins', { unitName: escapeMarkup(unitName) })}
          </TypographyMarkup>
        )}
      </MainViewScroll>
    </MainView>
  );
}

// NoteEditor draws a FormHeader itself, so the navigator's header is turned off for both screens.
MemberNoteCreate.navigationOptions = { headerShown: false };
MemberNoteEdit.navigationOptions = { headerShown: false };

const styles = StyleSheet.create({
  author: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  hint: { marginHorizontal: 16 },
});
