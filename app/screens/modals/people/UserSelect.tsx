import type { PersonInGroup } from '@protocol';
import { useState } from 'react';

import { defineList, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { AvatarPair } from '@/Interface/Avatar';
import { RadioButton } from '@/Interface/Controls';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { ListItemPlaceholder, ListUserItem } from '@/Interface/ListItem';
import { MainView, MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { SearchHeader } from '@/Interface/Table';
import { Typography } from '@/Interface/Typography';
import { type ScreenProps, useLeave } from '@/navigation';
import { displayName } from '@/utils';

const groupMembers = defineList({
  key: 'GroupMembers.List.Members',
  name: 'v2:groups.listMembers',
  params: (props: { groupId: string; keyword: string }) => props,
  pageSize: 40,
});

/** Picks one member of a group. */
export function UserSelectScreen({ route }: ScreenProps<'UserSelect'>) {
  const { groupId = '', initialUser, onChange } = route.params ?? {};
  const [keyword, setKeyword] = useState('');
  const list = useDataFetch(groupMembers, { groupId, keyword });
  const leave = useLeave();
  return (
    <MainView>
      <StackHeader
        alwaysHideTitle
        rightComponent={
          <StackHeaderAction onPress={leave}>{__('system.cancel')}</StackHeaderAction>
        }
      >
        <SearchHeader placeholder={__('system.search_user_placeholder')} onSearch={setKeyword} />
      </StackHeader>
      <MainViewStaticDataList
        skipHeader
        list={list}
        data={list.data.map((member) => ({ ...member, selected: member._id === initialUser }))}
        keyboardShouldPersistTaps="handled"
        ItemComponent={Member}
        ItemPlaceholderComponent={ListItemPlaceholder}
        onPress={(member) => {
          onChange?.(member);
          leave();
        }}
        emptyState={{
          title: __('system.no_results'),
          body: keyword
            ? __('form.user_select.empty_state_body_search', { searchValue: keyword })
            : __('form.user_select.empty_state_body'),
        }}
      />
    </MainView>
  );
}

function Member({
  selected,
  index,
  onPress,
  ...person
}: RowProps<PersonInGroup & { selected: boolean }>) {
  const isAdmin = person.teams.some((unit) => unit.isAdmin);
  const role = person.isOwner
    ? __('system.group_owner')
    : isAdmin
      ? __('system.unit_admin')
      : undefined;
  return (
    <ListUserItem
      user={person}
      variant="Table"
      first={index === 0}
      leftComponent={<AvatarPair sources={[person, person.teams[0]]} />}
      rightComponent={
        <RadioButton
          indicator="Checkmark"
          aria-label={displayName(person)}
          value={selected}
          onPress={onPress}
        />
      }
      onPress={onPress}
    >
      {role && (
        <Typography variant="Description" color="SecondaryGrey">
          {role}
        </Typography>
      )}
    </ListUserItem>
  );
}
