/*
 * Turns a stored help request into what one viewer receives, either as a card or as the request's
 * own screen. Both ways begin with viewOf, which works out the request as that viewer may see it,
 * and pass the result to baseOf for the fields they share. They then differ in their two headings
 * and in the status part, a summary for the card and full details for the screen. Access is not
 * refused here: callers hand over a request they have already looked up. Nothing is written to the
 * store.
 */
import type { OfferRecord, RequestRecord, RequestRow } from '@protocol';
import type { UserContext } from '../../../context';
import { by } from '../../../lib/paging';
import { personWithId } from '../../../lib/people';
import type { Store, StoredOffer, StoredRequest } from '../../../store';
import { shortUnit } from '../../units';
import { helpIdOf, roleIn } from '../rights';
import { type RequestView, viewOf } from '../view';
import { changesOf } from './history';
import { statusDetails, statusSummary } from './page';
import { readersOf } from './seenBy';

/**
 * The channel is the conversation's id or, where there is none, the offer's own id; requireHelp
 * accepts either when the app sends it back. Help without registered time leaves the four duration
 * fields undefined.
 */
const offerRecord = (db: Store, offer: StoredOffer): OfferRecord => ({
  status: offer.status,
  author: personWithId(db, offer.userId),
  channelId: helpIdOf(offer),
  duration: offer.time?.duration,
  durationDate: offer.time?.date,
  durationCreatedAt: offer.time?.createdAt,
  durationUpdatedAt: offer.time?.updatedAt,
});

/** The occurrences before and after this one, among those that the viewer sees. */
function neighboursOf(context: UserContext, { _id, repeatId }: StoredRequest) {
  // This request stays in the series even if the viewer has no role in it, since its position is
  // needed below. Hidden occurrences are skipped: if the second of three is hidden, the first has
  // the third as its next.
  const series = (repeatId ? context.db.requests.find({ repeatId }) : [])
    .filter((each) => each._id === _id || roleIn(context, each, context.user._id))
    .sort(by(({ startDate }) => Number(startDate)));
  // Without a repeatId the series is empty and the index is -1. Positions -2 and 0 then hold
  // nothing, so both neighbours become null, as they do at either end of a series.
  const index = series.findIndex((each) => each._id === _id);
  return {
    previousInstanceId: series[index - 1]?._id ?? null,
    nextInstanceId: series[index + 1]?._id ?? null,
  };
}

/** What cards and the request's own screen have in common. */
function baseOf(view: RequestView) {
  // offers holds all answers and feeds the counts, while view.shownOffers holds those this viewer
  // may look at. Swapping them would either give away dialogues or make the counts depend on who
  // asks.
  const { context, request, group, offers, agreements } = view;
  const readers = readersOf(context, request);
  const { db, user } = context;
  const { _id, maxAgreements } = request;
  const unit = db.units.get(request.authorTeamId);
  // With a maximum of 3 and 1 agreement, 2 places remain; more agreements than places still gives
  // 0. A maximum of null means no limit, yet remainingAgreements is 0 then too, so read it
  // together with maxAgreements. Agreements without registered time add 0 to the total.
  return {
    _id,
    title: request.title,
    description: request.description,
    author: personWithId(db, request.createdBy),
    authorTeam: unit ? shortUnit(unit) : null,
    group: { _id: group._id, title: group.title },
    account: { name: db.organisations.require(group.accountId).name },
    createdAt: request.createdAt,
    updatedAt: request.updatedAt,
    publishDate: request.publishDate,
    isQueued: view.isQueued,
    startDate: request.startDate,
    endDate: request.endDate,
    expiry: request.expiry,
    isRepeating: request.repeatId !== null,
    repeatId: request.repeatId,
    ...neighboursOf(context, request),
    newRequestId: request.replacedById ? { replace: request.replacedById } : null,
    offers: view.shownOffers.map((offer) => offerRecord(db, offer)),
    offersCount: offers.length,
    agreementsCount: agreements.length,
    maxAgreements,
    remainingAgreements: Math.max((maxAgreements ?? 0) - agreements.length, 0),
    allowMultipleAgreements: maxAgreements !== 1,
    allowDirectAgreements: request.allowDirectAgreements,
    allowSelfRegistration: request.allowSelfRegistration,
    totalDuration: agreements.reduce((sum, { time }) => sum + (time?.duration ?? 0), 0),
    seenByUser: request.createdBy === user._id || readers.includes(user._id),
    seenBy: { facesCount: readers.length },
    canListSeenBy: view.canListSeenBy,
    changes: changesOf(context, request),
    status: request.status,
  };
}

/** A help request on a card, headed by its group. */
export function requestRow(context: UserContext, request: StoredRequest): RequestRow {
  const view = viewOf(context, request);
  const base = baseOf(view);
  // From here on _id is the group's. The request's own id is already in base.
  const { _id, title, coverImage } = view.group;
  // The unit takes the second heading if the request was made in its name and the unit still
  // exists; otherwise the person does.
  return {
    ...base,
    majorTitle: { _id, title, avatar: coverImage, href: `/groups/${_id}` },
    minorTitle: (request.asTeamProfile && base.authorTeam) || base.author,
    statusSummary: statusSummary(view),
  };
}

/** A help request on its own screen, headed by who asks. */
export function requestRecord(context: UserContext, request: StoredRequest): RequestRecord {
  const view = viewOf(context, request);
  const base = baseOf(view);
  // The link leads to the person as a member of this group, not to a general profile.
  const person = {
    ...base.author,
    href: `/groups/${request.groupId}/member/${request.createdBy}`,
  };
  const unit = base.authorTeam && { ...base.authorTeam, href: `/units/${base.authorTeam._id}` };
  // A request made in a unit's name is headed by the unit, with the person below. In other cases
  // the person comes first, and the second heading is the unit or null. If the unit can no longer
  // be found, the person moves up.
  const [majorTitle, minorTitle] = request.asTeamProfile && unit ? [unit, person] : [person, unit];
  return { ...base, majorTitle, minorTitle, statusDetails: statusDetails(view) };
}
