// Help that somebody has given. It is theirs whatever becomes of the request: its hours hang on the offer.
import { OfferStatus, RequestStatus } from '@protocol/constants';
import { type Context, hasPassed, type UserContext } from '../../../context';
import type { Store, StoredGroup, StoredOffer, StoredRequest } from '../../../store';
import { agreementsOn } from '../rights';

/** Whether a group registered hours at that moment. Each switch since then has turned it round. */
function registeredHoursAt(moment: Date, group: StoredGroup) {
  let isOn = group.trackRequestDuration;
  for (const switchedAt of group.timeTrackingSwitchedAt ?? []) {
    if (switchedAt > moment) isOn = !isOn;
  }
  return isOn;
}

/** Nothing while it is open. A closing after which it was asked again has ended nothing. */
function closedAt({ changes }: StoredRequest) {
  const last = changes.findLast(({ kind }) => kind === 'closed' || kind === 'reposted');
  return last?.kind === 'closed' ? last.at : undefined;
}

/**
 * Hours count for help that ends while the group registers them. It ends at its date, or with its request if
 * that is closed before; what still goes on counts by how things stand now.
 */
function countsHours(group: StoredGroup, request: StoredRequest) {
  const planned = request.endDate ?? request.startDate;
  const closed = closedAt(request);
  const end = closed && !(planned && planned < closed) ? closed : planned;
  return end ? registeredHoursAt(end, group) : group.trackRequestDuration;
}

/** Since when the hours of done work are due. It was agreed on, and began before its request ended. */
function dueSince(context: Context, offer: StoredOffer) {
  if (offer.dueSince) return offer.dueSince;
  const { db } = context;
  const request = db.requests.require(offer.requestId);
  if (offer.status !== OfferStatus.AGREED || request.status === RequestStatus.REMOVED) {
    return undefined;
  }
  if (!countsHours(db.groups.require(request.groupId), request)) return undefined;
  const due = request.startDate ?? offer.agreedAt ?? offer.createdAt;
  const closed = closedAt(request);
  return hasPassed(context, due) && !(closed && closed < due) ? due : undefined;
}

/** Since when the hours of done work are missing, in a group that registers them. */
export function awaitedSince(context: Context, offer: StoredOffer) {
  const { db } = context;
  const { groupId } = db.requests.require(offer.requestId);
  const isAwaited = !offer.time && db.groups.require(groupId).trackRequestDuration;
  return isAwaited ? dueSince(context, offer) : undefined;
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
  for (const offer of agreementsOn(db, requestId)) {
    db.offers.update(offer._id, { dueSince: dueSince(context, offer) });
  }
}

/** Work that its author did alone, and registers as done. Its conversation does not exist. */
export function registerOwnWork(
  { db, now }: UserContext,
  { _id: requestId, createdBy: userId }: StoredRequest,
  { duration, date, message }: { duration: number | null; date: Date; message: string },
) {
  const time = { duration, date, message, createdAt: now, updatedAt: now, updatedBy: userId };
  const agreed = { status: OfferStatus.AGREED, createdAt: now, agreedAt: now };
  db.offers.insert({ requestId, userId, threadId: null, ...agreed, time });
}
