/*
 * Puts together the card of a help request for one viewer, straight from the store. requestRow
 * looks up the viewer's role, the group, the unit and the offers, and lets the role decide which
 * offers are listed. Helper functions add the form of each offer and the neighbours in a series,
 * while rights, items and changes supply the rest. A viewer without a role still gets a row, with
 * the agreements as its offers, so deciding whether to show it at all is up to the caller.
 */
import type { OfferRecord, RequestRow } from '@protocol';
import { OfferStatus } from '@protocol/constants';
import type { UserContext } from '../../context';
import { by } from '../../lib/paging';
import { personWithId } from '../../lib/people';
import type { Store, StoredOffer, StoredRequest } from '../../store';
import { hasSeen, whoHasSeen } from '../items';
import { shortUnit } from '../units';
import { changesOf } from './changes';
import { isQueued, offersOn, roleIn } from './rights';

/**
 * The channel here is the conversation's id as stored. The time of the help is optional, and
 * without it the four duration fields are undefined.
 */
const offerRecord = (db: Store, { status, userId, threadId, time }: StoredOffer): OfferRecord => ({
  status,
  author: personWithId(db, userId),
  channelId: threadId,
  duration: time?.duration,
  durationDate: time?.date,
  durationCreatedAt: time?.createdAt,
  durationUpdatedAt: time?.updatedAt,
});

/** The occurrences before and after this one, among those that the viewer sees. */
function neighboursOf(context: UserContext, { _id, repeatId }: StoredRequest) {
  // A request that does not repeat has no series to search. In a series, occurrences that the
  // viewer has no role in are left out, but this one is kept regardless, so that it can be found
  // again.
  const series = (repeatId ? context.db.requests.find({ repeatId }) : [])
    .filter((each) => each._id === _id || roleIn(context, each, context.user._id))
    .sort(by(({ startDate }) => Number(startDate)));
  // For a request outside a series this is -1, and neither -2 nor 0 is a position in the empty
  // list, so both ids end up null.
  const index = series.findIndex((each) => each._id === _id);
  return {
    previousInstanceId: series[index - 1]?._id ?? null,
    nextInstanceId: series[index + 1]?._id ?? null,
  };
}

/** A help request on a card. */
export function requestRow(context: UserContext, request: StoredRequest): RequestRow {
  const { db, user } = context;
  const { _id, maxAgreements } = request;
  // May be undefined, for someone who does not see the request. The uses below allow for that:
  // such a viewer manages nothing and cannot list who has seen it.
  const role = roleIn(context, request, user._id);
  const group = db.groups.require(request.groupId);
  // A request need not come from a unit. If none is found, authorTeam is null and the second
  // heading falls back to the person, even where asTeamProfile is set.
  const unit = db.units.get(request.authorTeamId);
  const author = personWithId(db, request.createdBy);
  const authorTeam = unit ? shortUnit(unit) : null;
  const offers = offersOn(db, _id);
  // Filtered from offers instead of being fetched again, because the list below tests with
  // includes, which needs the very same objects.
  const agreements = offers.filter(({ status }) => status === OfferStatus.AGREED);
  // Counts and the total duration are taken over all offers or agreements, so they do not vary
  // with the viewer, unlike the offers listed. With a maximum of 2 and no agreements, 2 places
  // remain; with no maximum the figure is 0, and allowMultipleAgreements is true.
  return {
    _id,
    title: request.title,
    description: request.description,
    author,
    authorTeam,
    group: { _id: group._id, title: group.title },
    account: { name: db.organisations.require(group.accountId).name },
    majorTitle: {
      _id: group._id,
      title: group.title,
      avatar: group.coverImage,
      href: `/groups/${group._id}`,
    },
    minorTitle: (request.asTeamProfile && authorTeam) || author,
    createdAt: request.createdAt,
    updatedAt: request.updatedAt,
    publishDate: request.publishDate,
    isQueued: isQueued(context, request),
    startDate: request.startDate,
    endDate: request.endDate,
    expiry: request.expiry,
    isRepeating: request.repeatId !== null,
    repeatId: request.repeatId,
    ...neighboursOf(context, request),
    newRequestId: request.replacedById ? { replace: request.replacedById } : null,
    offers: offers
      .filter((offer) => role?.manages || offer === role?.offer || agreements.includes(offer))
      .map((offer) => offerRecord(db, offer)),
    offersCount: offers.length,
    agreementsCount: agreements.length,
    maxAgreements,
    remainingAgreements: Math.max((maxAgreements ?? 0) - agreements.length, 0),
    allowMultipleAgreements: maxAgreements !== 1,
    allowDirectAgreements: request.allowDirectAgreements,
    allowSelfRegistration: request.allowSelfRegistration,
    totalDuration: agreements.reduce((sum, { time }) => sum + (time?.duration ?? 0), 0),
    seenByUser: hasSeen(context, request, user._id),
    seenBy: { facesCount: whoHasSeen(context, _id).length },
    canListSeenBy: role?.canListSeenBy ?? false,
    changes: changesOf(context, request),
    status: request.status,
    // No chips and no actions, for as long as nobody can answer a request.
    statusSummary: {
      elements: [{ type: 'element', name: 'offers', attributes: {}, elements: [] }],
    },
  };
}
