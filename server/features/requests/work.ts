// Help that somebody has given. It is theirs whatever becomes of the request: its hours hang on the offer.
import { OfferStatus, RequestStatus } from '@protocol/constants';
import { type Context, hasPassed } from '../../context';
import type { Store, StoredGroup, StoredOffer, StoredRequest } from '../../store';
import { isUnsolved, offersOn } from './rights';

/** Whether a group registered hours at that moment. Each switch since then has turned it round. */
function registeredHoursAt(moment: Date, group: StoredGroup) {
  let isOn = group.trackRequestDuration;
  for (const switchedAt of group.timeTrackingSwitchedAt ?? []) {
    if (switchedAt > moment) isOn = !isOn;
  }
  return isOn;
}

const closedAt = (request: StoredRequest) =>
  isUnsolved(request) ? undefined : request.changes.findLast(({ kind }) => kind === 'closed')?.at;

/**
 * Hours count for help that ends while the group registers them. Without dates it goes on until the request
 * is closed, and what still goes on counts by how things stand now.
 */
function countsHours(group: StoredGroup, request: StoredRequest) {
  const end = request.endDate ?? request.startDate ?? closedAt(request);
  return end ? registeredHoursAt(end, group) : group.trackRequestDuration;
}

/** Since when the hours of done work are due. It was agreed on, and began before its request ended. */
function dueSince(context: Context, offer: StoredOffer) {
  if (offer.dueSince !== undefined) return offer.dueSince;
  const { db } = context;
  const request = db.requests.require(offer.requestId);
  if (offer.status !== OfferStatus.AGREED || request.status === RequestStatus.REMOVED) return null;
  if (!countsHours(db.groups.require(request.groupId), request)) return null;
  const due = request.startDate ?? offer.agreedAt ?? offer.createdAt;
  // In older data files only its history says that a request was closed before its start.
  const closed = closedAt(request);
  return hasPassed(context, due) && !(closed && closed < due) ? due : null;
}

/** Since when the hours of done work are missing, in a group that registers them. */
export function awaitedSince(context: Context, offer: StoredOffer) {
  const { db } = context;
  const { groupId } = db.requests.require(offer.requestId);
  const isAwaited = !offer.time && db.groups.require(groupId).trackRequestDuration;
  return (isAwaited && dueSince(context, offer)) || undefined;
}

/** Whether hours can be registered or corrected, also for help that was given before its time. */
export function takesHours(db: Store, offer: StoredOffer) {
  const request = db.requests.require(offer.requestId);
  const group = db.groups.require(request.groupId);
  if (offer.time) return request.allowSelfRegistration || group.trackRequestDuration;
  const counts = offer.status === OfferStatus.AGREED && countsHours(group, request);
  return group.trackRequestDuration && (counts || !!offer.dueSince);
}

/** Before a request ends or is asked anew: what is done by now is noted where neither can touch it. */
export function keepWork(context: Context, requestId: string) {
  const { db } = context;
  for (const offer of offersOn(db, requestId)) {
    if (offer.status !== OfferStatus.AGREED || offer.dueSince !== undefined) continue;
    db.offers.update(offer._id, { dueSince: dueSince(context, offer) });
  }
}
