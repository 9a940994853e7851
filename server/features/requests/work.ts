// Help that somebody has given. It is theirs whatever becomes of the request: its hours hang on the offer.
import { OfferStatus, RequestStatus } from '@protocol/constants';
import { type Context, hasPassed } from '../../context';
import type { Store, StoredOffer, StoredRequest } from '../../store';
import { isUnsolved, offersOn, publishedAt } from './rights';

/** While a group registers hours, they count for what was asked while it did. */
function countsHours(db: Store, request: StoredRequest) {
  const { trackRequestDuration, timeTrackingSwitchedAt = [] } = db.groups.require(request.groupId);
  const switchedSince = timeTrackingSwitchedAt.filter((at) => at > publishedAt(request));
  return trackRequestDuration && switchedSince.length % 2 === 0;
}

/** Since when the hours of done work are missing. It was agreed on, and began before its request ended. */
export function awaitedSince(context: Context, offer: StoredOffer) {
  const { db } = context;
  const request = db.requests.require(offer.requestId);
  if (offer.time || !countsHours(db, request)) return undefined;
  if (offer.dueSince !== undefined) return offer.dueSince ?? undefined;
  if (offer.status !== OfferStatus.AGREED || request.status === RequestStatus.REMOVED) {
    return undefined;
  }
  const due = request.startDate ?? offer.agreedAt ?? offer.createdAt;
  // In older data files only its history says that a request was closed before its start.
  const closedAt =
    !isUnsolved(request) && request.changes.findLast(({ kind }) => kind === 'closed')?.at;
  return hasPassed(context, due) && !(closedAt && closedAt < due) ? due : undefined;
}

/** Whether hours can be registered or corrected, also for help that was given before its time. */
export function takesHours(db: Store, offer: StoredOffer) {
  const request = db.requests.require(offer.requestId);
  if (offer.time) {
    return request.allowSelfRegistration || db.groups.require(request.groupId).trackRequestDuration;
  }
  return countsHours(db, request) && (offer.status === OfferStatus.AGREED || !!offer.dueSince);
}

/** Before a request ends or is asked anew: what is done by now is noted where neither can touch it. */
export function keepWork(context: Context, requestId: string) {
  const { db } = context;
  for (const offer of offersOn(db, requestId)) {
    if (offer.status !== OfferStatus.AGREED || offer.dueSince !== undefined) continue;
    db.offers.update(offer._id, { dueSince: awaitedSince(context, offer) ?? null });
  }
}
