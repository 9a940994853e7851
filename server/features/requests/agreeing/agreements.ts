// Answering a help request, and agreeing on it.
import { OfferStatus, RequestStatus } from '@protocol/constants';
import type { Context, MethodHandlers, UserContext } from '../../../context';
import { conflict, invalid, notAllowed } from '../../../lib/errors';
import type { StoredOffer, StoredRequest } from '../../../store';
import { isBlockedBetween, withinReachOf } from '../../accounts';
import { rightsIn } from '../../groups';
import { addMessage, createThread, requireOpenTo, sendMessage, SYSTEM } from '../../messages';
import { changeRequest } from '../changing';
import { keepWork } from '../hours/doneWork';
import { tellSides } from '../news';
import {
  isAhead,
  isUnsolved,
  offersOn,
  requireHelp,
  requireManaged,
  requireRequest,
} from '../rights';
import { explained, type TextKey } from '../texts';
import { viewOf } from '../view';

/** A person's answer with its conversation, made where it is missing. */
function answerOf(context: UserContext, request: StoredRequest, userId: string) {
  const { db, now } = context;
  const { _id: requestId, createdBy } = request;
  // An offer found without a thread isn't reused: the person then gets a new thread and a new
  // offer. The isNew flag tells addOffer to post the 'ask' card as well.
  const known = offersOn(db, requestId).find((offer) => offer.userId === userId);
  if (known?.threadId) {
    return { offer: known, thread: db.threads.require(known.threadId), isNew: false };
  }

  // The thread has to exist first because the offer stores its id. The request card is added in
  // the asker's name, ahead of whatever the callers write into the conversation.
  const thread = createThread(context, [userId, createdBy], { requestId });
  addMessage(context, thread, createdBy, { kind: 'request', requestId });
  const offer = db.offers.insert({
    requestId,
    userId,
    threadId: thread._id,
    status: OfferStatus.IN_DIALOG,
    createdAt: now,
    agreedAt: null,
    time: null,
  });
  const status = isUnsolved(request) ? RequestStatus.IN_DIALOG : undefined;
  changeRequest(context, requestId, { status });
  return { offer, thread, isNew: true };
}

/** Nobody is added unless there is a place for all of them. */
function agree(context: UserContext, requestId: string, userIds: string[]) {
  const { db, now, user } = context;
  const request = db.requests.require(requestId);
  const { agreements } = viewOf(context, request);
  // People who already have an agreement are dropped, so naming them again takes no second place
  // and writes no second card. When nobody is left, the call passes quietly even on a closed or
  // full request.
  const added = withinReachOf(db, user._id, userIds).filter(
    (id) => !agreements.some(({ userId }) => userId === id),
  );
  if (added.length > 0 && !isUnsolved(request))
    throw conflict('closed', explained(context, 'isClosed'));
  // With maxAgreements 3, two agreements and two people added, taken is 4 and the call fails
  // before the loop, so neither of them gets the one free place. A maxAgreements of null sets no
  // limit.
  const taken = agreements.length + added.length;
  if (request.maxAgreements !== null && added.length > 0 && taken > request.maxAgreements) {
    throw conflict('full', explained(context, 'isFull'));
  }
  for (const userId of added) {
    // Somebody picked without having answered gets their conversation here, which the 'agreed'
    // card below needs.
    const { offer, thread } = answerOf(context, request, userId);
    db.offers.update(offer._id, { status: OfferStatus.AGREED, agreedAt: now });
    addMessage(context, thread, SYSTEM, { kind: 'agreed', offerId: offer._id });
    // The request's log names the other side. If B agrees for themselves on A's request,
    // withUserId is A; if A or another manager agrees with B, it is B.
    const withUserId = userId === user._id ? request.createdBy : userId;
    changeRequest(context, requestId, {}, { kind: 'agreed', userId: user._id, withUserId });
    tellSides(context, request, offer, 'youAgreedWith', user._id);
  }
}

/**
 * Takes an agreement back to dialogue and keeps the conversation, so the two can agree again
 * later. Offers in any other status are left alone, which lets callers pass them unchecked. The
 * acting person is a parameter because withdrawOffers has only a plain Context.
 */
function undo(
  context: Context,
  offer: StoredOffer,
  byUserId: string,
  news: TextKey = 'agreementEnded',
) {
  const { db } = context;
  if (offer.status !== OfferStatus.AGREED) return;
  const request = db.requests.require(offer.requestId);
  db.offers.update(offer._id, { status: OfferStatus.IN_DIALOG, agreedAt: null });
  // Without a thread there is no card, but the status, the request's log and the news still
  // follow.
  const thread = db.threads.get(offer.threadId);
  if (thread) addMessage(context, thread, SYSTEM, { kind: 'undone', offerId: offer._id });
  const withUserId = offer.userId === byUserId ? request.createdBy : offer.userId;
  const line = { kind: 'agreementRemoved', userId: byUserId, withUserId } as const;
  changeRequest(context, request._id, {}, line);
  tellSides(context, request, offer, news, byUserId);
}

/** Whoever deletes their account leaves their places in what is still to come to others. */
export function withdrawOffers(context: Context, userId: string) {
  const { db } = context;
  // Offers with a registered time aren't selected, and those whose request is no longer ahead are
  // skipped, so both keep their status.
  for (const offer of db.offers.find({ userId, time: null })) {
    if (!isAhead(context, db.requests.require(offer.requestId))) continue;
    // The undoing must come before the status is set to REMOVED, since undo returns at once for an
    // offer that isn't AGREED and nobody would be told. An offer still in dialogue just becomes
    // REMOVED.
    undo(context, offer, userId, 'helperDeleted');
    db.offers.update(offer._id, { status: OfferStatus.REMOVED });
  }
}

/**
 * Loads the offer that helpId names and checks the caller's access to its request too. The named
 * offer comes after the spread and so replaces the caller's own one from requireRequest, while
 * manages still speaks of the caller.
 */
function requireOffer(context: UserContext, helpId: string) {
  const offer = requireHelp(context, helpId);
  const isOwn = offer.userId === context.user._id;
  return { ...requireRequest(context, offer.requestId), offer, isOwn };
}

const idsOf = (users: (string | { _id: string })[]) =>
  users.map((each) => (typeof each === 'string' ? each : each._id));

export const agreementMethods: MethodHandlers = {
  'v2:requests.addOffer'(context, { requestId, body, messageId }) {
    const { db, user } = context;
    const { request, helps, offer: own } = requireRequest(context, requestId);
    const sent = db.messages.get(messageId);
    // A call repeated with the same messageId finds its message already stored and gets the same
    // thread back, with nothing written twice. A messageId that belongs to another person's
    // message or another thread is refused below.
    if (sent && own && sent.from === user._id && sent.threadId === own.threadId) {
      return { threadId: own.threadId };
    }
    if (sent) throw notAllowed();
    // Only a first answer needs the request to be open. Whoever already has an offer can go on
    // writing after it has closed.
    if (!own) {
      if (!helps) throw notAllowed(undefined, explained(context, 'isClosed'));
      if (!viewOf(context, request).takesAnswers) {
        throw conflict('closed', explained(context, 'isClosed'));
      }
    }
    const { offer, thread, isNew } = answerOf(context, request, user._id);
    requireOpenTo(context, thread);
    sendMessage(context, thread, user._id, { kind: 'text', text: body }, messageId);
    // The 'ask' card follows the helper's text and is posted once, with the answer that created
    // the offer.
    if (isNew) addMessage(context, thread, SYSTEM, { kind: 'ask', offerId: offer._id });
    return { threadId: thread._id };
  },

  'v2:requests.addAgreements'(context, { requestId, users, closeToNewOffers }) {
    const { db } = context;
    const request = requireManaged(context, requestId);
    const group = db.groups.require(request.groupId);
    const userIds = idsOf(users);
    const { createdBy } = request;
    // An agreement opens a conversation, which nobody gets from somebody they have blocked.
    const mayHelp = (id: string) =>
      id !== createdBy &&
      ((rightsIn(db, group, id).canContribute && !isBlockedBetween(db, createdBy, id)) ||
        offersOn(db, requestId).some(({ userId }) => userId === id));
    // One unfit id refuses the whole list before anything is written. Somebody who has already
    // answered passes even without the right to contribute, but the asker never does.
    if (!userIds.every(mayHelp)) throw invalid('Somebody among them cannot help here');
    agree(context, requestId, userIds);
    // Closing comes after agree, so a conflict thrown there leaves this setting untouched.
    if (closeToNewOffers) changeRequest(context, requestId, { closedToNewOffers: true });
    return true;
  },

  'v2:requests.removeAgreements'(context, { requestId, users }) {
    const { db, user } = context;
    requireManaged(context, requestId);
    const userIds = idsOf(users);
    // Going through the request's own offers means that ids without one are ignored, and undo
    // skips those that aren't agreed.
    for (const offer of offersOn(db, requestId)) {
      if (userIds.includes(offer.userId)) undo(context, offer, user._id);
    }
    return true;
  },

  'v2:requests.directAgreement'(context, { requestId }) {
    const { request, helps, offer } = requireRequest(context, requestId);
    if (offer?.status === OfferStatus.AGREED) return true;
    if (!request.allowDirectAgreements || !(helps || offer)) throw notAllowed();
    const { takesAnswers, hasPlace } = viewOf(context, request);
    if (!hasPlace) throw conflict('full', explained(context, 'isFull'));
    // An earlier answer lets its author agree although no new answers are taken, but a free place
    // is needed either way.
    if (!offer && !takesAnswers) throw conflict('closed', explained(context, 'isClosed'));
    agree(context, requestId, [context.user._id]);
    return true;
  },

  'v2:requests.nextAgreementStep'(context, { threadId: helpId }) {
    const { offer, request, manages, isOwn } = requireOffer(context, helpId);
    if (!manages && !(isOwn && request.allowDirectAgreements)) throw notAllowed();
    // An older page may still offer it where the two can't agree any more.
    if (offer.status === OfferStatus.REMOVED) throw notAllowed();
    // The agreement is made for the offer's helper, who need not be the caller: a manager confirms
    // somebody else's offer this way.
    agree(context, request._id, [offer.userId]);
    return true;
  },

  'v2:requests.undoAgreementStep'(context, { threadId: helpId }) {
    const { offer, manages, isOwn } = requireOffer(context, helpId);
    // Helpers can always step back from their own agreement, even where allowDirectAgreements is
    // off and they couldn't have made it alone.
    if (!manages && !isOwn) throw notAllowed();
    undo(context, offer, context.user._id);
    return true;
  },
};

/**
 * A request is asked again: its helpers are back in dialogue, if they are still in the group. Work that they
 * have done stays as it is, in an offer of its own that has left the conversation to the new round.
 */
export function startNewRound(context: UserContext, requestId: string) {
  const { db } = context;
  // This runs while the offers still carry their agreed status, which the loop below wipes.
  keepWork(context, requestId);
  const group = db.groups.require(db.requests.require(requestId).groupId);
  // Taking _id and dueSince out of the rest keeps both from being copied into the offer for the
  // new round.
  for (const { _id, dueSince, ...offer } of offersOn(db, requestId)) {
    const inDialogue = { ...offer, status: OfferStatus.IN_DIALOG, agreedAt: null, time: null };
    const isHere = rightsIn(db, group, offer.userId).isMember;
    if (isHere && !offer.time && !dueSince) {
      db.offers.put({ _id, ...inDialogue });
      continue;
    }
    // An offer with time 3600 keeps that time but becomes REMOVED and loses its threadId; a second
    // offer with time null takes over the thread. Clearing the old threadId matters because
    // barAction looks up a single offer by thread. Those who have left the group get no second
    // offer.
    db.offers.update(_id, { status: OfferStatus.REMOVED, threadId: null });
    if (isHere) db.offers.insert(inDialogue);
  }
}
