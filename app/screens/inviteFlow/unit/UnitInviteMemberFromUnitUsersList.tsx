/*
 * Shows the members of one unit with a search field and hands the one pressed back to the screen
 * that opened it. The answer goes through the onChange function in the route params and not
 * through a store. Each change of the search changes the params of the fetch, and so the list.
 */
import type { ShortUnit } from '@protocol';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { defineList, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { FormHeader } from '@/Interface/Header';
import { KeyboardAvoidingContainer, MainView, useOwnScrollValue } from '@/Interface/MainView';
import { PeopleChoice, roleInGroup, SearchHeader } from '@/Interface/People';
import { type ScreenProps, useLeave } from '@/navigation';

import type { Invitee } from '../InviteFlow';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    UnitInviteMemberFromUnitUsersList: {
      /** Whose members there are to choose from. */
      unit: Pick<ShortUnit, '_id' | 'name'>;
      /**
       * The person chosen before, who is marked in the list; missing while there is none.
       */
      member?: Invitee;
      /**
       * Called with the person pressed, just before the screen is left. It may set state in the
       * screen that opened this one, which therefore has to stay mounted.
       */
      onChange: (member: Invitee) => void;
    };
  }
}

const members = defineList({
  key: 'UnitMembers.List.Members',
  name: 'v2:teams.listMembers',
  // An empty search becomes undefined. Admins are listed too, unlike where members are picked for
  // promotion.
  params: ({ teamId, keyword }: { teamId: string; keyword: string }) => ({
    teamId,
    keyword: keyword || undefined,
  }),
});

/** Picks one member of a unit for the screen that opened it. */
export function UnitInviteMemberFromUnitUsersList({
  route: { params },
}: ScreenProps<'UnitInviteMemberFromUnitUsersList'>) {
  const { unit, member, onChange } = params;
  const [keyword, setKeyword] = useState('');
  const list = useDataFetch(members, { teamId: unit._id, keyword });
  // Given to both the header and the list, which ties the header to the list's scrolling.
  const animatedValue = useOwnScrollValue();
  const leave = useLeave();

  return (
    <MainView skipHeader>
      <FormHeader
        title={__('units.invite_member.from_unit.list.title')}
        subtitle={unit.name}
        animatedValue={animatedValue}
        cancelling={{ onPress: leave }}
      >
        <SearchHeader placeholder={__('system.search')} onSearch={setKeyword} />
      </FormHeader>
      <KeyboardAvoidingContainer style={styles.list}>
        <PeopleChoice
          isMultiple={false}
          animatedValue={animatedValue}
          list={list}
          search={keyword}
          emptyState={{
            title: __('system.no_members'),
            body: __('units.invite_member.from_unit.list.empty.body'),
          }}
          isSelected={({ _id }) => _id === member?._id}
          describe={roleInGroup}
          onPress={(person) => {
            // Moves the nested phone number to where an invitee has it, undefined if there is no
            // phone.
            onChange({ ...person, phoneNumber: person.phone?.number });
            leave();
          }}
        />
      </KeyboardAvoidingContainer>
    </MainView>
  );
}

// FormHeader draws the title, the cancel button and the search, so the navigator's own header is
// off.
UnitInviteMemberFromUnitUsersList.navigationOptions = { headerShown: false };

const styles = StyleSheet.create({ list: { flex: 1 } });
