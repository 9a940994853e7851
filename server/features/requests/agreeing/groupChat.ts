// The chat in which those who ask gather their helpers.
import type { MethodHandlers } from '../../../context';
import { notAllowed } from '../../../lib/errors';
import { isBlockedBetween } from '../../accounts';
import { addLine, createThread, enterThread } from '../../messages';
import { changeRequest } from '../changing';
import { requireRequest, roleIn } from '../rights';
import { mayGather, viewOf } from '../view';

/**
 * Opens the one group chat of a request, or adds people to it if it exists, and returns its thread
 * id. The caller's view of the request decides both whether they may gather people and who may
 * come in. All checks run before the first write.
 */
export const groupChatMethods: MethodHandlers = {
  'v2:requests.createGroupChat'(context, { requestId, users }) {
    const { db, user } = context;
    const { request } = requireRequest(context, requestId);
    const view = viewOf(context, request);
    const { inChat, shownOffers } = view;
    const isIn = (id: string) => inChat.some(({ userId }) => userId === id);
    if (!mayGather(view)) throw notAllowed();

    const answered = shownOffers.map(({ userId }) => userId);
    // Those already in the chat stay acceptable even if their answer is no longer shown, so a
    // client can send the full list again.
    const mayEnter = (id: string) =>
      isIn(id) || answered.includes(id) || roleIn(context, request, id)?.manages;
    if (!users.every(mayEnter)) throw notAllowed();

    const known = db.threads.findOne({ requestId, isGroupChat: true });
    // Those from whom a block parts the caller are passed over without a word.
    const reached = users.filter((id) => !isBlockedBetween(db, user._id, id));
    const people = [user._id, ...reached] as const;
    if (!known) {
      const thread = createThread(context, people, { requestId, isGroupChat: true });
      changeRequest(context, requestId, {});
      return thread._id;
    }
    // The caller is entered as well. If enterThread lets nobody new in, no line is written and the
    // request stays unchanged, so repeating a call just returns the id.
    const added = people.filter((id) => enterThread(context, known, id, user._id));
    if (added.length > 0) {
      addLine(context, known, { kind: 'added', userId: user._id, otherUserIds: added });
      changeRequest(context, requestId, {});
    }
    return known._id;
  },
};
