/*
 * Leads the viewer out of a group chat, or on to the screen for adding people to it. Both ways
 * start from the member list of the thread. A sole moderator among others is sent to the choosing
 * screen, whose action appoints the successors before it leaves.
 */
import type { ThreadRecord } from '@protocol';

import { alreadyTold } from '@/api';
import { appStore } from '@/core/store';
import { Navigate } from '@/navigation';

import { threadServerActions } from '../actions';
import { type ChatMember, membersOf, requestIdOf } from './members';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    ChatSettingsChooseModerator: {
      users: ChatMember[];
      /** A rejection keeps the choice open. */
      action: (chosen: ChatMember[]) => Promise<unknown>;
    };
    AddChatMembers: { participants?: ChatMember[] };
    RequestGroupChat: { participants?: ChatMember[] };
  }
}

async function leaveNow(threadId: string) {
  // The settings and the chat.
  if (await threadServerActions.leave(threadId)) await Navigate.pop(2);
}

/** The last moderator names a successor first, if there is anybody left to be one. */
export async function leaveChat(thread: ThreadRecord) {
  const userId = appStore.getState().user?._id;
  const members = membersOf(thread);
  const moderators = members.filter(({ isModerator }) => isModerator);
  // In a chat of Ada, who moderates, and Bo, this is true for Ada, who has to choose, and false
  // for Bo, who leaves at once. A chat with one member skips the choice.
  const isLast = moderators.length === 1 && moderators[0]?._id === userId;
  if (!isLast || members.length === 1) return leaveNow(thread._id).catch(alreadyTold);

  await Navigate.immediate('ChatSettingsChooseModerator', {
    users: members.filter(({ isModerator }) => !isModerator),
    async action(chosen) {
      // A falsy result stops here, with the choice still open and the user still in the chat.
      // Afterwards the modal must close before leaveNow, whose pop of two screens counts on the
      // settings being on top.
      if (!(await threadServerActions.addModerators(thread._id, chosen))) return;
      await Navigate.closeModal();
      await leaveNow(thread._id).catch(alreadyTold);
    },
  });
}

export function addPeople(thread: ThreadRecord) {
  const { _id: threadId } = thread;
  const participants = membersOf(thread);
  const requestId = requestIdOf(thread);
  if (requestId) void Navigate.to('RequestGroupChat', { _id: requestId, threadId, participants });
  else void Navigate.to('AddChatMembers', { addChatMembers: true, threadId, participants });
}
