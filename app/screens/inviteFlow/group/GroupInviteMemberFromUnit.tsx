/*
 * Lets the viewer pick people of one unit of a group and carries them on to the summary. The step
 * frame supplies the group and the invite flow's context, and the list is fetched for the group,
 * the unit and the current search. The people picked are kept in the shared selection and not in
 * the route, so the summary gets only the ids and the invite type.
 */
import type { ShortUnit } from '@protocol';
import { useState } from 'react';

import { defineList, useDataFetch } from '@/api';
import { useMount } from '@/hooks';
import { __ } from '@/i18n';
import { useHeaderAction } from '@/Interface/Header';
import { Navigate, type ScreenProps } from '@/navigation';

import { useInviteFlow } from '../InviteFlow';
import { InviteFlowMemberList } from '../InviteFlowMemberList';
import { GroupInviteStep } from './GroupInviteStep';
import { unitIn } from './units';

const unitPeople = defineList({
  key: 'GroupInviteMemberFromUnit.List.Members',
  name: 'v2:groups.listMembersForInvites',
  // People already in the group are asked for as well, so that isAdded below can mark them in the
  // list.
  params: (search: { groupId: string; teamId: string; keyword: string }) => ({
    ...search,
    includeExisting: true,
  }),
});

/** People of one unit, who are added to the group at once, or invited to own it. */
export function GroupInviteMemberFromUnit({ route }: ScreenProps<'GroupInviteMemberFromUnit'>) {
  const { unitId = '' } = route.params;
  return (
    <GroupInviteStep
      route={route}
      heading={(group) => ({ subtitle: unitIn(group, unitId)?.team.name })}
    >
      {(group) => <Members unitId={unitId} unit={unitIn(group, unitId)?.team} />}
    </GroupInviteStep>
  );
}

GroupInviteMemberFromUnit.navigationOptions = () => ({
  title: __('form.select_member'),
  alwaysShowTitle: true,
});

function Members({ unitId, unit }: { unitId: string; unit?: ShortUnit }) {
  const { entityId: _id, config, count, clear } = useInviteFlow();
  const [keyword, setKeyword] = useState('');
  const list = useDataFetch(unitPeople, { groupId: _id, teamId: unitId, keyword });
  // Runs on mount only, so a visit starts with nobody chosen, while coming back from the summary
  // keeps the choice.
  useMount(clear);

  useHeaderAction({
    label: __('system.next'),
    disabled: count === 0,
    onPress: () =>
      void Navigate.to('GroupInviteMemberSummary', { _id, unitId, inviteType: 'UNIT' }),
  });

  // Who counts as added depends on the role: a member who is no owner is added when members are
  // invited, but can still be picked when owners are.
  return (
    <InviteFlowMemberList
      list={list}
      search={keyword}
      onSearch={setKeyword}
      searchPlaceholder={__('groups.invite_member.from_unit.members.search')}
      isAdded={({ isMember, isOwner }) => (config.role === 'owner' ? isOwner : isMember)}
      toInvitee={(person) => ({ ...person, fromUnit: unit })}
      onPressSelected={() => void Navigate.to('GroupInviteMemberSelected')}
    />
  );
}
