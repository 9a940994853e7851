/*
 * Shows the first few notes that a unit's admins keep on one person, with a button for writing
 * another and one for the full list. The unit id and the person's ids are merged into one subject,
 * which parameterises the fetch and travels as route params to both screens. The list state then
 * decides between nothing at all, a retry row and the notes.
 */
import { StyleSheet, View } from 'react-native';

import { isRefusal, useDataFetch } from '@/api';
import { __, __markup, escapeMarkup } from '@/i18n';
import { Button } from '@/Interface/Button';
import { FormItemFailed } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { MemberSection } from '../MemberSection';
import { noteList, type NotesSubject } from './data';
import { MemberNote } from './MemberNote';

/**
 * Both the fetch limit and the threshold for the last button: a total of 5 gives four notes and
 * the button, a total of 4 gives four notes alone.
 */
const SHOWN = 4;

interface NotesSectionProps {
  /** The unit whose admins read and write here. */
  unit: { _id: string; name: string };
  person: Omit<NotesSubject, 'unitId'>;
}

/** What the admins of a unit have noted about a person. Nobody else sees this part. */
export function NotesSection({ unit, person }: NotesSectionProps) {
  const subject = { unitId: unit._id, ...person };
  const notes = useDataFetch(noteList, { ...subject, limit: SHOWN });
  // A total below zero means that no count has arrived. Together with an error or a reconnection
  // this counts as a failure. A later error with a total of 0 or more leaves the loaded notes in
  // place without the retry row.
  const hasFailed = notes.total < 0 && (notes.isReconnecting || !!notes.error);
  // A refusal hides the section even if notes were loaded before. A first load still under way
  // shows nothing either, while a total of 0 passes and leaves the button and hint without notes.
  if (isRefusal(notes.error) || (notes.total < 0 && !hasFailed)) return null;

  return (
    <MemberSection label={__('notes.title')}>
      <Button
        leftComponent={<Icons.Pencil />}
        onPress={() => Navigate.to('MemberNoteCreate', subject)}
      >
        {__('notes.add_note')}
      </Button>
      <TypographyMarkup
        tags={{ main: { variant: 'Small', color: 'SecondaryGrey' } }}
        style={styles.hint}
      >
        {__markup('notes.only_visible_for_unit_admins', { unitName: escapeMarkup(unit.name) })}
      </TypographyMarkup>
      {hasFailed && (
        <View style={styles.failure}>
          <FormItemFailed onRetry={() => notes.fetch({ reload: true, background: true })} />
        </View>
      )}
      {notes.data.map((note) => (
        <MemberNote key={note._id} {...note} />
      ))}
      {notes.total > SHOWN && (
        <Button onPress={() => Navigate.to('MemberNotes', subject)}>{__('system.see_all')}</Button>
      )}
    </MemberSection>
  );
}

const styles = StyleSheet.create({
  hint: { margin: 8 },
  // The row brings a margin of its own.
  failure: { marginHorizontal: -16 },
});
