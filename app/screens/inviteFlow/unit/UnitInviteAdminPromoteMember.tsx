/*
 * Lists the members of a unit who are not its admins and carries the chosen ones to the admin
 * summary as a promotion. The frame is given chosenMembers as its list, and the content reads and
 * clears the choice through the invite flow's context. Only the unit's id and the invite type
 * travel in the route.
 */
import { useState } from 'react';

import { defineList, useDataFetch } from '@/api';
import { useMount } from '@/hooks';
import { __ } from '@/i18n';
import { useHeaderAction } from '@/Interface/Header';
import { Navigate, type ScreenProps } from '@/navigation';

import { useInviteFlow } from '../InviteFlow';
import { InviteFlowMemberList } from '../InviteFlowMemberList';
import { chosenMembers } from './chosenMembers';
import { UnitInviteStep } from './UnitInviteStep';

const plainMembers = defineList({
  key: 'UnitMembers.List.Members',
  name: 'v2:teams.listMembers',
  // An empty search becomes undefined, so that no keyword is asked for.
  params: ({ teamId, keyword }: { teamId: string; keyword: string }) => ({
    teamId,
    keyword: keyword || undefined,
    excludeAdmins: true,
  }),
});

type Props = ScreenProps<'UnitInviteAdminPromoteMember'>;

/** Asking members of a unit to run it. */
export const UnitInviteAdminPromoteMember = ({ route }: Props) => (
  <UnitInviteStep route={route} list={chosenMembers}>
    <Members />
  </UnitInviteStep>
);

UnitInviteAdminPromoteMember.navigationOptions = () => ({
  title: __('units.invite_admin.promote_member.single_title'),
  alwaysShowTitle: true,
});

function Members() {
  const { entityId: _id, count, clear } = useInviteFlow();
  const [keyword, setKeyword] = useState('');
  const list = useDataFetch(plainMembers, { teamId: _id, keyword });
  // Clears on mount only, so the choice is still there on coming back from the summary.
  useMount(clear);

  // Disabled while nobody is chosen, so the summary is not opened from here with an empty choice.
  useHeaderAction({
    label: __('system.next'),
    disabled: count === 0,
    onPress: () => void Navigate.to('UnitInviteAdminSummary', { _id, inviteType: 'PROMOTE' }),
  });

  // The phone number is nested in the member's phone, but an invitee carries it flat. Without a
  // phone it is undefined.
  return (
    <InviteFlowMemberList
      list={list}
      search={keyword}
      onSearch={setKeyword}
      searchPlaceholder={__('units.invite_admin.promote_member.search')}
      toInvitee={(member) => ({ ...member, phoneNumber: member.phone?.number })}
      emptyState={{ title: __('system.no_members'), body: __('system.no_members_yet') }}
      onPressSelected={() => void Navigate.to('UnitInviteAdminSelected')}
    />
  );
}
