/*
 * Lists the notes of one unit about a person, loaded by the ids in the route.
 */
import { StyleSheet } from 'react-native';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { MainViewStaticDataList } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';

import { noteList } from './data';
import { MemberNote } from './MemberNote';

/** All notes of a unit about a person. */
export function MemberNotes({ route }: ScreenProps<'MemberNotes'>) {
  // The person comes as _id or userId, and _id wins if both are there. Somebody without an account
  // is found by tempUserId.
  const { _id, userId, tempUserId, unitId } = route.params ?? {};
  const notes = useDataFetch(noteList, { unitId, userId: _id ?? userId, tempUserId });
  return (
    <MainViewStaticDataList
      list={notes}
      data={notes.data}
      ItemComponent={MemberNote}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={notes.data.length > 0}
    />
  );
}

// A function, so the title is translated when the options are asked for, not when the module
// loads.
MemberNotes.navigationOptions = () => ({ title: __('notes.title'), alwaysShowTitle: true });

const styles = StyleSheet.create({ content: { paddingTop: 16, paddingHorizontal: 16 } });
