/*
 * Builds the action drawer for one member of a unit. The member's own flags decide whether
 * promoting and demoting are offered, while contact and removal are left out when members look at
 * themselves. Choices that navigate and choices that call the server both hand their work to the
 * closing of the drawer.
 */
import type { UnitMemberRecord } from '@protocol';

import { alreadyTold } from '@/api';
import { useUserId } from '@/core/store';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import {
  ActionDrawer,
  ActionDrawerOption,
  ActionDrawerUserHeader,
  Drawer,
} from '@/Interface/Overlays';
import { Navigate } from '@/navigation';
import { ContactOptions } from '@/screens/members';
import { unitServerActions } from '@/screens/units';

interface MemberDrawerProps {
  unitId: string;
  member: UnitMemberRecord;
}

/** What can be done with somebody who is in the unit. */
export function MemberDrawer({ unitId, member }: MemberDrawerProps) {
  const { _id, canBePromoted, canBeDemoted } = member;
  // Promoting and demoting are not tied to this, so a member who can be demoted is offered that
  // for themselves too, though not their own removal.
  const isSelf = useUserId() === _id;
  const viewProfile = () => Drawer.close(() => void Navigate.to('Member', { _id, unitId }));
  // It takes a function and not a promise, so the request starts when the drawer runs the callback
  // and not when the options are rendered. A rejection goes to the shared handler, as nothing else
  // waits for the promise.
  const andThen = (action: () => Promise<unknown>) => () =>
    Drawer.close(() => void action().catch(alreadyTold));

  return (
    <ActionDrawer>
      <ActionDrawerUserHeader user={member} onPress={viewProfile} />
      <ActionDrawerOption leftComponent={<Icons.User />} onPress={viewProfile}>
        {__('system.view_profile')}
      </ActionDrawerOption>
      {!isSelf && <ContactOptions person={member} phone={member.phone} />}
      <ActionDrawerOption
        leftComponent={<Icons.Add />}
        onPress={() => Drawer.close(() => void Navigate.to('UnitAddToGroups', { _id, unitId }))}
      >
        {__('units.invite_member.groups.title')}
      </ActionDrawerOption>
      {canBePromoted && (
        <ActionDrawerOption
          leftComponent={<Icons.UnitAdmin />}
          onPress={andThen(() => unitServerActions.promoteUserToAdmin({ user: member, unitId }))}
        >
          {__('units.server_actions.promote.label')}
        </ActionDrawerOption>
      )}
      {canBeDemoted && (
        <ActionDrawerOption
          variant="Destructive"
          leftComponent={<Icons.UnitAdmin />}
          onPress={andThen(() => unitServerActions.demoteUserFromAdmin({ user: member, unitId }))}
        >
          {__('units.server_actions.demote.label')}
        </ActionDrawerOption>
      )}
      {!isSelf && (
        <ActionDrawerOption
          variant="Destructive"
          leftComponent={<Icons.Exit />}
          onPress={andThen(() => unitServerActions.removeMember(unitId, _id, { user: member }))}
        >
          {__('units.members.actions.remove_from_your_unit')}
        </ActionDrawerOption>
      )}
    </ActionDrawer>
  );
}
