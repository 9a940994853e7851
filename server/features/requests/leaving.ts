// What becomes of help requests when somebody goes, or a unit.
import { OfferStatus, RequestStatus } from '@protocol/constants';
import type { Context } from '../../context';
import { isSame } from '../../lib/values';
import type { RequestContent, Store } from '../../store';
import { successorOf } from '../groups';
import { addLine, isKeptOut, leaveThread, placeIn, takePlace } from '../messages';
import { administers, bySeniority } from '../units';
import { changeRequest, removeRequest } from './changing';
import { callOff } from './news';
import { isAhead, isExpired, isQueued, isUnsolved, offersOn } from './rights';

type Whose = ({ groupId: string } | { createdBy: string }) &
  Partial<Pick<RequestContent, 'authorTeamId' | 'asTeamProfile'>>;

const runningSeries = (db: Store, whose: Whose) =>
  db.series
    .find({ stopped: false })
    .filter(({ content }) => isSame(content, { ...content, ...whose }));

/** Ends their series, and gives what is still open, apart from what is kept. */
function endSeries({ db }: Context, whose: Whose, isKept = (_: RequestContent) => false) {
  for (const { _id, content } of runningSeries(db, whose)) {
    if (!isKept(content)) db.series.update(_id, { stopped: true });
  }
  return db.requests.find(whose).filter((request) => isUnsolved(request) && !isKept(request));
}

/** Takes along what is still open of somebody, of a group or of a unit in it. */
export function removeUnsolved(context: Context, whose: Whose, byUserId: string) {
  for (const { _id } of endSeries(context, whose)) removeRequest(context, _id, byUserId);
}

/** For a deleted account. What it published for a unit is left to the unit, if anybody is. */
export function removeOwn(context: Context, userId: string) {
  const { db } = context;
  removeUnsolved(context, { createdBy: userId, asTeamProfile: false }, userId);
  for (const { teamId } of db.unitMemberships.find({ userId })) {
    const isAlone = db.unitMemberships.find({ teamId }).length === 1;
    if (isAlone) removeUnsolved(context, { createdBy: userId, authorTeamId: teamId }, userId);
  }
}

/**
 * Who has left a group asks for nothing there any more, and whoever waits for an answer is told. What was
 * agreed on stands, but takes no more helpers.
 */
export function stopAsking(context: Context, whose: { groupId: string; createdBy: string }) {
  const { db } = context;
  const userId = whose.createdBy;
  // The only admin of a unit goes on speaking for it from outside.
  const speaksFor = ({ asTeamProfile, authorTeamId }: RequestContent) =>
    asTeamProfile && authorTeamId !== null && administers(db, userId, authorTeamId);
  for (const request of endSeries(context, whose, speaksFor)) {
    if (isExpired(context, request)) continue;
    const { _id, repeatId } = request;
    const offers = offersOn(db, _id);
    // People have heard of the next date of a series at most.
    if (offers.length === 0 && (repeatId || isQueued(context, request))) {
      removeRequest(context, _id, userId);
      continue;
    }
    const waiting = offers.filter(({ status }) => status === OfferStatus.IN_DIALOG);
    if (isAhead(context, request)) callOff(context, request, 'askerGone', userId, waiting);
    const isAgreed = offers.length > waiting.length;
    if (isAgreed) {
      for (const offer of waiting) db.offers.update(offer._id, { status: OfferStatus.REMOVED });
    }
    const end = isAgreed ? { closedToNewOffers: true } : { status: RequestStatus.SOLVED };
    changeRequest(context, _id, end, { kind: 'askerGone', userId });
  }
}

/**
 * What a unit has published stays with it when whoever typed it has gone: somebody else speaks for it then,
 * also in the conversations about it, if possible somebody whom no block keeps out of them. Work that the
 * person has registered remains theirs.
 */
export function passOn(
  context: Context,
  { groupId, teamId, userId }: { groupId: string; teamId: string; userId: string },
) {
  const { db } = context;
  const successor = successorOf(db, { groupId, teamId }, userId);
  if (!successor || !db.collaborations.has({ groupId, teamId })) return;
  const admins = db.unitMemberships.find({ teamId, isAdmin: true }).sort(bySeniority);
  const heirs = [successor, ...admins.map((admin) => admin.userId)].filter((id) => id !== userId);
  const whose = { groupId, authorTeamId: teamId, asTeamProfile: true, createdBy: userId };
  for (const { _id, content } of runningSeries(db, whose)) {
    db.series.update(_id, { content: { ...content, createdBy: successor } });
  }
  for (const request of db.requests.find({ ...whose, allowSelfRegistration: false })) {
    const threads = db.threads.find({ requestId: request._id });
    const isWelcome = (id: string) => !threads.some(({ _id }) => isKeptOut(db, _id, id, userId));
    const createdBy = heirs.find(isWelcome) ?? successor;
    changeRequest(context, request._id, { createdBy });
    for (const thread of threads) {
      const answer = db.offers.findOne({ threadId: thread._id });
      // A group chat that a block keeps from the new author can go to another admin.
      const inTurn = thread.isGroupChat ? [createdBy, ...heirs] : [createdBy];
      // Whoever has answered keeps that conversation with whom they had it.
      const isPassedOn =
        (!answer || ![userId, createdBy].includes(answer.userId)) &&
        inTurn.some((by) =>
          takePlace(context, thread, { of: userId, by, isNews: isUnsolved(request) }),
        );
      // If no admin can have it, the helpers keep it.
      if (thread.isGroupChat && placeIn(db, thread._id, userId)) {
        addLine(context, thread, { kind: 'left', userId, otherUserIds: [] });
        leaveThread(context, thread, userId);
      }
      // Nobody is in dialogue with themselves or across a block, but what was agreed on stands.
      if (!isPassedOn && answer?.status === OfferStatus.IN_DIALOG) {
        db.offers.update(answer._id, { status: OfferStatus.REMOVED });
      }
    }
  }
}
