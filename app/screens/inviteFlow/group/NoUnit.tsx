/*
 * Offers one way on, chosen from the group's units and the viewer's rights: joining as an admin,
 * adding a unit, or turning to others. The name of the way picks both the button and the body
 * text, so a new way needs an action and a translation.
 */
import type { GroupRecord } from '@protocol';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { EmptyState } from '@/Interface/MainView';
import { Navigate } from '@/navigation';
import { groupServerActions, letsAdminIn } from '@/screens/groups';

export interface NoUnitProps {
  group: GroupRecord;
  /** Leaves the invitation for another screen of the group. */
  onLeave: (open: () => unknown) => void;
}

/** Stands in place of the ways to invite for an owner who acts for none of the group's units. */
export function NoUnit({ group, onLeave }: NoUnitProps) {
  const { _id, canAddOwnUnit, sharedWithGroups } = group;
  const [isJoining, run] = useProcessing();
  const own = sharedWithGroups.filter(({ canJoinAsAdmin }) => canJoinAsAdmin);
  // Joining comes before adding: one unit that can be joined gives 'join' even where canAddOwnUnit
  // is true. With none to join and no right to add, it is 'others'.
  const way = own.length > 0 ? 'join' : canAddOwnUnit ? 'add' : 'others';

  // Joins directly if letsAdminIn holds for at least one of the units, and otherwise opens the
  // screen for joining.
  const join = () =>
    void run(
      () =>
        own.some(letsAdminIn)
          ? groupServerActions.joinAsUnitAdmin(_id, own)
          : Navigate.to('GroupJoin', { _id }),
      alreadyTold,
    );

  const addUnit = {
    children: __('system.add_collaborating_units'),
    leftComponent: <Icons.Add />,
    onPress: () => onLeave(() => Navigate.to('GroupAddCollaborator', { _id })),
  };
  const seeAdmins = {
    children: __('groups.invite_member.no_unit.see_admins'),
    onPress: () => onLeave(() => Navigate.to('GroupMembers', { _id, filter: 'ADMINS' })),
  };
  // For 'others', a group that has units points to its admins, and one without any falls back to
  // adding a unit.
  const actions = {
    join: {
      children: __('groups.general.join_group_as_admin'),
      processing: isJoining,
      onPress: join,
    },
    add: addUnit,
    others: sharedWithGroups.length > 0 ? seeAdmins : addUnit,
  };

  return (
    <EmptyState
      title={__('groups.invite_member.no_unit.title')}
      body={__(`groups.invite_member.no_unit.${way}`)}
      action={actions[way]}
    />
  );
}
