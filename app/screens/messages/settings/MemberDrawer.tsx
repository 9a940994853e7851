/*
 * Draws the drawer of actions for one member of a group chat. The profile can be opened by whoever
 * looks, while changing the role and removing are offered only to a moderator, and not for their
 * own entry. Every option goes through the same wrapper, which closes the drawer first, and a
 * failed server action ends in alreadyTold.
 */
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

import { threadServerActions } from '../actions';
import type { ChatMember } from './members';

interface MemberDrawerProps {
  member: ChatMember;
  threadId: string;
  /** Whether the person who looks is one. */
  isModerator: boolean;
}

/** What can be done with somebody in a group chat. */
export function MemberDrawer({ member, threadId, isModerator }: MemberDrawerProps) {
  // Compared with the member's id below, so that moderators are not offered to demote or remove
  // themselves.
  const ownId = useUserId();
  // Turns a step into a press handler that closes the drawer and passes the step along as the
  // callback. The step's result is dropped, so one that returns a promise has to catch its own
  // rejection, as the three server actions do.
  const after = (step: () => unknown) => () => Drawer.close(() => void step());
  const openProfile = after(() => Navigate.to('Member', { _id: member._id, fromChat: true }));
  // addModerators takes a list, hence the single member in brackets below; the other two take one
  // member.
  const { addModerators, removeModerator, removeUser } = threadServerActions;

  return (
    <ActionDrawer>
      <ActionDrawerUserHeader user={member} onPress={openProfile} />
      <ActionDrawerOption leftComponent={<Icons.User />} onPress={openProfile}>
        {__('system.view_profile')}
      </ActionDrawerOption>
      {isModerator &&
        member._id !== ownId && [
          member.isModerator ? (
            <ActionDrawerOption
              key="moderator"
              variant="Destructive"
              leftComponent={<Icons.GroupOwner variant="Remove" />}
              onPress={after(() => removeModerator(threadId, member).catch(alreadyTold))}
            >
              {__('messages.group.settings.remove_as_administrator.label')}
            </ActionDrawerOption>
          ) : (
            <ActionDrawerOption
              key="moderator"
              leftComponent={<Icons.GroupOwner />}
              onPress={after(() => addModerators(threadId, [member]).catch(alreadyTold))}
            >
              {__('messages.group.settings.set_as_administrator.label')}
            </ActionDrawerOption>
          ),
          <ActionDrawerOption
            key="remove"
            variant="Destructive"
            leftComponent={<Icons.User variant="Remove" />}
            onPress={after(() => removeUser(threadId, member).catch(alreadyTold))}
          >
            {__('messages.group.settings.remove_from_messages.label')}
          </ActionDrawerOption>,
        ]}
    </ActionDrawer>
  );
}
