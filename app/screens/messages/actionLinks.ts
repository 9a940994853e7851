// What the links in composed trees do with conversations.
import type { MemberProfileRecord } from '@protocol';

import { alreadyTold, MemberProfile, serverClient } from '@/api';
import { appStore } from '@/core/store';
import { ActionDispatcher } from '@/Interface/Composed/ActionDispatcher';
import { Navigate } from '@/navigation';
import { blockUser } from '@/screens/members';

import { threadServerActions } from './actions';
import { askForName } from './settings/askForName';

ActionDispatcher.registerRoute('/threads/:threadId/rename', ({ threadId }) => askForName(threadId));

// `value` is a path segment and therefore text: exactly "true" archives, and anything else moves
// the conversation back. The screen is left only on success, since `alreadyTold` takes the
// rejection instead.
ActionDispatcher.registerRoute('/threads/:threadId/archive/:value', ({ threadId, value }) =>
  threadServerActions.archive(threadId, value === 'true').then(() => Navigate.back(), alreadyTold),
);

ActionDispatcher.registerRoute('/users/:threadId/block/:userId', ({ userId }) =>
  blockUser(userId, () => void Navigate.back()).catch(alreadyTold),
);

ActionDispatcher.registerRoute('/messages/:threadId', ({ threadId }) =>
  Navigate.to('Chat', { _id: threadId }),
);

/** The person's profile, as soon as the server has sent it. */
function findProfile(userId: string) {
  const subscription = serverClient.subscribe('v2:users.single', { userId });
  return new Promise<MemberProfileRecord | undefined>((resolve) => {
    // The listener is registered before the first look, so a change between the two is not missed.
    const stop = subscription.onChange(look);
    function look() {
      const profile = MemberProfile.findOne(userId);
      // Waiting goes on until there is a profile or an error. An error without a profile resolves
      // with undefined, so callers test the result and need no catch for it.
      if (!profile && !subscription.error()) return;
      // Listener and subscription both end before the promise resolves, so a one-time lookup
      // leaves nothing running.
      stop();
      subscription.stop();
      resolve(profile);
    }
    // A profile already in the collection settles this without any change event. The call has to
    // follow the assignment of `stop`, which `look` uses.
    look();
  });
}

ActionDispatcher.registerRoute('/messages/new/:userId', async ({ userId }) => {
  // A link to the viewer's own id does nothing, as there is no chat with oneself.
  if (userId === appStore.getState().user?._id) return;
  const profile = await findProfile(userId);
  if (!profile) return;
  // Just these four fields go into the route params, not the whole record.
  const { _id, firstname, lastname, avatar } = profile;
  const participants = [{ _id, firstname, lastname, avatar }];
  await Navigate.to('Chat', { newChat: true, participants });
});
