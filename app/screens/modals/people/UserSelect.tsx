/*
 * Searches the members of a group and hands the one who is pressed to the caller. The search text
 * goes from `SearchHeader` into state, and from there both into the `members` request and to the
 * list of choices. No selection is kept here: `initialUser` marks the earlier pick, and a press
 * ends the screen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { defineList, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { KeyboardAvoidingContainer, MainView, useOwnScrollValue } from '@/Interface/MainView';
import { PeopleChoice, roleInGroup, SearchHeader } from '@/Interface/People';
import { type ScreenProps, useLeave } from '@/navigation';

const members = defineList({
  key: 'GroupMembers.List.Members',
  name: 'v2:groups.listMembers',
  params: ({ groupId, keyword }: { groupId: string; keyword?: string }) => ({ groupId, keyword }),
  pageSize: 40,
});

/** Picks one member of a group for the screen that opened it. */
export function UserSelectScreen({ route: { params } }: ScreenProps<'UserSelect'>) {
  const { groupId = '', initialUser, onChange } = params;
  const [search, setSearch] = useState('');
  // An empty search becomes undefined, so the full list is asked for without a keyword and not
  // with a blank one.
  const list = useDataFetch(members, { groupId, keyword: search || undefined });
  const animatedValue = useOwnScrollValue();
  const leave = useLeave();

  return (
    <MainView skipHeader>
      <StackHeader
        alwaysShowTitle
        title={__('system.search_user_placeholder')}
        animatedValue={animatedValue}
        rightComponent={
          <StackHeaderAction onPress={leave}>{__('system.cancel')}</StackHeaderAction>
        }
      >
        <SearchHeader placeholder={__('system.search_user_placeholder')} onSearch={setSearch} />
      </StackHeader>
      <KeyboardAvoidingContainer style={styles.list}>
        <PeopleChoice
          isMultiple={false}
          animatedValue={animatedValue}
          list={list}
          search={search}
          isSelected={({ _id }) => _id === initialUser}
          describe={roleInGroup}
          onPress={(member) => {
            // The caller hears of the choice before the screen goes; without `onChange` the press
            // simply closes it.
            onChange?.(member);
            leave();
          }}
        />
      </KeyboardAvoidingContainer>
    </MainView>
  );
}

// Turns off the navigator's own header, since the screen draws a `StackHeader` itself and would
// otherwise show two.
UserSelectScreen.navigationOptions = { headerShown: false };

const styles = StyleSheet.create({ list: { flex: 1 } });
