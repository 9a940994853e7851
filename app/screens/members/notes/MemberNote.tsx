/*
 * Draws one note: its author, its text in a bubble, and its age below. Those who may edit it also
 * get a link that offers editing or removing.
 */
import type { NoteRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useAge } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { askToEditOrRemove } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';
import { Typography, TypographyLinkify } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { displayName } from '@/utils';

import { noteActions } from './actions';

/**
 * The props are the note's own fields, since MemberNotes hands this component to its list as the
 * one for an item. The whole object is kept as well, to be passed on for editing.
 */
export function MemberNote(note: NoteRecord) {
  const { _id, author, message, updatedAt, canEdit } = note;
  const age = useAge(updatedAt);

  const openOptions = () =>
    askToEditOrRemove({
      // The note itself goes along as a route parameter, so the edit screen can fill its form
      // without loading anything.
      onEdit: () => void Navigate.to('MemberNoteEdit', { note }),
      // Nothing awaits the removal, so its rejection has to be caught here.
      onRemove: () => void noteActions.remove(_id).catch(alreadyTold),
    });

  return (
    <View style={styles.note}>
      <Avatar user={author} size={32} />
      <View style={styles.words}>
        <Surface variant="HighElevated" style={styles.bubble}>
          <Typography variant="DescriptionBold">{displayName(author)}</Typography>
          <TypographyLinkify variant="Description">{message}</TypographyLinkify>
        </Surface>
        <View style={styles.foot}>
          <Typography variant="SmallDescription" color="SecondaryGrey">
            {age}
          </Typography>
          {canEdit && (
            <TouchablePush hitSlop={10} onPress={openOptions}>
              <Typography variant="SmallDescription" color="ActionBlue">
                {__('system.edit')}
              </Typography>
            </TouchablePush>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The words take the width left beside the picture, and the foot's left margin of 12 equals the
 * bubble's padding, which lines the age up with the text.
 */
const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: 8, marginBottom: 12 },
  words: { flex: 1 },
  bubble: { padding: 12 },
  foot: { flexDirection: 'row', gap: 12, marginTop: 4, marginLeft: 12 },
});
