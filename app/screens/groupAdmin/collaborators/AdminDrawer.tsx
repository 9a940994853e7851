/*
 * Shows a drawer of actions for one admin of a unit and leaves out those that don't apply. Two
 * conditions shape it: a contact person can be neither made contact again nor removed, and nobody
 * is offered a chat with themselves. Each press takes the same path, closing the drawer first and
 * then navigating or calling the server.
 */
import type { Person } from '@protocol';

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
import { groupServerActions } from '@/screens/groups';
import { displayName } from '@/utils';

interface AdminDrawerProps {
  admin: Person;
  /** Whoever answers for the unit stays until somebody else does. */
  isContact: boolean;
  /**
   * Spread into the server calls together with userId, so its keys have to match the parameter
   * names those calls expect.
   */
  place: { groupId: string; unitId: string };
}

/** What can be done with somebody who acts for a unit in a group. */
export function AdminDrawer({ admin, isContact, place }: AdminDrawerProps) {
  // Hides only the message option; somebody who isn't the contact can still remove themselves
  // here.
  const isSelf = useUserId() === admin._id;
  const { _id: userId, firstname, lastname, avatar } = admin;
  const { groupId } = place;
  // Wraps an action as a press handler. The action is passed to Drawer.close as a callback instead
  // of being started beside it, and a rejected promise ends in alreadyTold rather than going
  // unhandled.
  const andThen = (action: () => Promise<unknown>) => () =>
    Drawer.close(() => void action().catch(alreadyTold));
  // Shared by the header and the profile option, so both lead to the same place.
  const viewProfile = andThen(() => Navigate.to('Member', { _id: userId, groupId }));

  return (
    <ActionDrawer aria-label={displayName(admin)}>
      <ActionDrawerUserHeader user={{ firstname, lastname, avatar }} onPress={viewProfile} />
      {!isContact && (
        <ActionDrawerOption
          leftComponent={<Icons.UnitAdmin />}
          onPress={andThen(() => groupServerActions.groupSetContact({ ...place, userId }))}
        >
          {__('groups.collaborator_settings.admins_and_roles.actions.make_contact_person')}
        </ActionDrawerOption>
      )}
      <ActionDrawerOption leftComponent={<Icons.User />} onPress={viewProfile}>
        {__('system.view_profile')}
      </ActionDrawerOption>
      {!isSelf && (
        <ActionDrawerOption
          leftComponent={<Icons.Message />}
          onPress={andThen(() =>
            Navigate.to('Chat', {
              newChat: true,
              participants: [{ _id: userId, firstname, lastname, avatar }],
            }),
          )}
        >
          {__('groups.collaborator_settings.admins_and_roles.actions.send_message')}
        </ActionDrawerOption>
      )}
      {!isContact && (
        <ActionDrawerOption
          variant="Destructive"
          leftComponent={<Icons.User variant="Remove" />}
          onPress={andThen(() => groupServerActions.groupRemoveAdmin({ ...place, userId }))}
        >
          {__('system.remove_from_group')}
        </ActionDrawerOption>
      )}
    </ActionDrawer>
  );
}
