// The group chat of a help request's helpers, tips to others, and the question for the hours.
import { OfferStatus } from '@protocol/constants';
import type { Context, MethodHandlers } from '../../../context';
import { notAllowed } from '../../../lib/errors';
import { isBlockedBetween } from '../../accounts';
import { memberIdsOf } from '../../groups';
import {
  addLine,
  addMessage,
  createThread,
  enterThread,
  findOneToOne,
  sendMessage,
  SYSTEM,
} from '../../messages';
import { changeRequest } from '../changing';
import { requireRequest } from '../reading/lists';
import { roleIn } from '../rights';
import { explained } from '../texts';
import { mayGather, viewOf } from '../view';
import { awaitedSince } from '../hours/doneWork';

/** Once the work is over, its conversation asks for the hours. */
export function askForHours(context: Context) {
  const { db, now } = context;
  for (const offer of db.offers.find({ status: OfferStatus.AGREED, time: null })) {
    const { startDate, endDate } = db.requests.require(offer.requestId);
    const end = endDate ?? startDate;
    const thread = db.threads.get(offer.threadId);
    if (!thread || !end || end > now || !awaitedSince(context, offer)) continue;
    const isAsked = db.messages
      .find({ threadId: thread._id })
      .some(({ content }) => content.kind === 'timePrompt' && content.offerId === offer._id);
    if (!isAsked) addMessage(context, thread, SYSTEM, { kind: 'timePrompt', offerId: offer._id });
  }
}

export const chatMethods: MethodHandlers = {
  'v2:requests.createGroupChat'(context, { requestId, users }) {
    const { db, user } = context;
    const { request } = requireRequest(context, requestId);
    const view = viewOf(context, request);
    const { inChat, shownOffers } = view;
    const isIn = (id: string) => inChat.some(({ userId }) => userId === id);
    if (!mayGather(view)) throw notAllowed();

    const answered = shownOffers.map(({ userId }) => userId);
    const mayEnter = (id: string) =>
      isIn(id) || answered.includes(id) || roleIn(context, request, id)?.manages;
    if (!users.every(mayEnter)) throw notAllowed();

    const known = db.threads.findOne({ requestId, isGroupChat: true });
    const people = [user._id, ...users] as const;
    if (!known) {
      const thread = createThread(context, people, { requestId, isGroupChat: true });
      changeRequest(context, requestId, {});
      return thread._id;
    }
    const added = people.filter((id) => enterThread(context, known, id, user._id));
    if (added.length > 0) {
      addLine(context, known, { kind: 'added', userId: user._id, otherUserIds: added });
      changeRequest(context, requestId, {});
    }
    return known._id;
  },

  'v2:requests.suggest'(context, { requestId, userIds, message }) {
    const { db, newId, user } = context;
    const { request, mayTip } = requireRequest(context, requestId);
    if (!mayTip) throw notAllowed();
    const members = memberIdsOf(db, request.groupId);
    const sees = (id: string) => members.includes(id) && roleIn(context, request, id);
    if (!userIds.every(sees)) throw notAllowed(undefined, explained(context, 'tipUnseen'));
    for (const userId of new Set(userIds)) {
      // Whoever has blocked the sender hears nothing, and the sender nothing of that.
      if (userId === user._id || isBlockedBetween(db, user._id, userId)) continue;
      const cardId = newId('card', userId, message);
      // An earlier try has reached them.
      if (db.messages.get(cardId)) continue;
      const thread =
        findOneToOne(db, user._id, userId) ?? createThread(context, [user._id, userId]);
      if (message.trim()) sendMessage(context, thread, user._id, { kind: 'text', text: message });
      sendMessage(context, thread, user._id, { kind: 'request', requestId }, cardId);
    }
    return true;
  },
};
