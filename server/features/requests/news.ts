// Who hears of what becomes of a help request.
import type { Context } from '../../context';
import type { StoredOffer, StoredRequest } from '../../store';
import { addMessage, placeIn, SYSTEM } from '../messages';
import { type News, notify } from '../notifications';
import { offersOn, roleIn } from './rights';
import { type TextKey, titleOf, write } from './texts';

type Speaker = Pick<News, 'fromUserId' | 'fromTeamId'>;

/** The side that asks, which is a unit where it does so under its profile. */
export const askerOf = ({ createdBy, asTeamProfile, authorTeamId }: StoredRequest): Speaker => ({
  fromUserId: createdBy,
  fromTeamId: asTeamProfile ? authorTeamId : null,
});

/** Whoever acts for the side that asks does so in its name, and anybody else in their own. */
const speakerFor = (context: Context, request: StoredRequest, fromUserId: string): Speaker =>
  roleIn(context, request, fromUserId)?.asks ? { ...askerOf(request), fromUserId } : { fromUserId };

const newsOf = (request: StoredRequest, text: TextKey, speaker: Speaker): News => ({
  ...speaker,
  kind: 'agreement',
  title: titleOf(request),
  body: (locale, name) => write(locale, text, { name }),
  href: `/requests/${request._id}`,
  item: { itemType: 'Requests', itemId: request._id },
});

/** Tells people of a change to something that they have agreed on. */
export const tell = (
  context: Context,
  userIds: string[],
  request: StoredRequest,
  text: TextKey,
  byUserId: string,
) => notify(context, userIds, newsOf(request, text, speakerFor(context, request, byUserId)));

/** Tells both sides of an agreement about each other. Whoever made the change knows of it. */
export function tellSides(
  context: Context,
  request: StoredRequest,
  { userId, threadId }: StoredOffer,
  text: TextKey,
  byUserId: string,
) {
  const { createdBy } = request;
  if (createdBy !== byUserId) {
    notify(context, [createdBy], newsOf(request, text, { fromUserId: userId }));
  }
  if (userId === byUserId) return;
  const news = newsOf(request, text, askerOf(request));
  // Who has left the group sees the request only while the agreement holds, but keeps the conversation.
  const inChat = { ...news, href: `/messages/${threadId}`, item: undefined };
  notify(context, [userId], roleIn(context, request, userId) ? news : inChat);
}

/** Tells whoever has asked what somebody else, maybe of their own unit, has done with the request. */
export const tellAuthor = (
  context: Context,
  request: StoredRequest,
  text: 'closed' | 'deleted' | 'reposted',
  fromUserId: string,
) =>
  notify(context, [request.createdBy], {
    ...newsOf(request, text, { fromUserId }),
    ...(text === 'deleted' && { href: '/requests', item: undefined }),
  });

/**
 * The help will not take place as planned. Whoever has answered is told, and their conversation ends with
 * it. The news leads there, and so outlasts the request. Answers whether its author has one to be told in.
 */
export function callOff(
  context: Context,
  request: StoredRequest,
  kind: 'closedEarly' | 'deleted' | 'askerGone',
  byUserId: string,
  offers = offersOn(context.db, request._id),
) {
  const { db } = context;
  const speaker = speakerFor(context, request, byUserId);
  const { createdBy } = request;
  // One word is enough for the author of a request with many helpers, in a conversation that they are in.
  const first = offers.find(({ threadId }) => threadId && placeIn(db, threadId, createdBy));
  offers.forEach((offer) => {
    const thread = db.threads.get(offer.threadId);
    if (!thread) return;
    addMessage(context, thread, SYSTEM, { kind, offerId: offer._id });
    notify(context, offer === first ? [createdBy, offer.userId] : [offer.userId], {
      ...newsOf(request, kind, speaker),
      href: `/messages/${thread._id}`,
      item: undefined,
    });
  });
  return first !== undefined;
}
