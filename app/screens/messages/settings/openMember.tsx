/*
 * Opens a drawer about one chat member, with the options that suit the person who looks. The
 * caller brings the thread id and whether that person moderates, and PersonDrawer gets the entries
 * built from them, with false in the place of an option that is not offered.
 */
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';
import { isSelf, PersonDrawer } from '@/screens/members';

import { threadServerActions } from '../actions';
import type { ChatMember } from './members';

interface Chat {
  threadId: string;
  /** Whether the person who looks is one. */
  isModerator: boolean;
}

/** What can be done with somebody in a group chat. */
export function openMember(member: ChatMember, { threadId, isModerator }: Chat) {
  const { addModerators, removeModerator, removeUser } = threadServerActions;
  // Guards both options at once: moderators who open their own entry get [false, false], like
  // people who do not moderate, and are left with viewing the profile.
  const moderates = isModerator && !isSelf(member._id);
  Drawer.open(
    <PersonDrawer
      user={member}
      onView={() => Navigate.to('Member', { _id: member._id, fromChat: true })}
      options={[
        moderates &&
          (member.isModerator
            ? {
                label: __('messages.group.settings.remove_as_administrator.label'),
                icon: <Icons.GroupOwner variant="Remove" />,
                isDestructive: true,
                // The promise is returned and not caught, so a rejection reaches the drawer that
                // called onPress.
                onPress: () => removeModerator(threadId, member),
              }
            : {
                label: __('messages.group.settings.set_as_administrator.label'),
                icon: <Icons.GroupOwner />,
                onPress: () => addModerators(threadId, [member]),
              }),
        moderates && {
          label: __('messages.group.settings.remove_from_messages.label'),
          icon: <Icons.User variant="Remove" />,
          isDestructive: true,
          onPress: () => removeUser(threadId, member),
        },
      ]}
    />,
  );
}
