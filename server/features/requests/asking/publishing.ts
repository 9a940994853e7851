/*
 * Takes a request from its creation through edits and closing to being asked again or removed.
 * Creation runs through makeOnce, whose callbacks publish, edit or delete, so a repeated try lands
 * in the same functions as a plain update or delete. Chosen dates pass through datesFrom before
 * the request is written, and expiryOf then turns them into the moment at which it lapses.
 * Publishing, updating and reposting call announceRequests after their writes, because it is
 * handed the context alone and no request.
 */
import type { MethodArgs, NewRequest } from '@protocol';
import { DeleteRequest, RequestStatus } from '@protocol/constants';
import type { MethodHandlers, UserContext } from '../../../context';
import { notAllowed } from '../../../lib/errors';
import { zoneOf } from '../../../lib/localTime';
import { makeOnce } from '../../../lib/makeOnce';
import { by, pageOf } from '../../../lib/paging';
import { defined, isSame } from '../../../lib/values';
import type { StoredGroup, StoredRequest } from '../../../store';
import { groupsOf, requireMembership, rightsIn } from '../../groups';
import { startNewRound } from '../agreeing/agreements';
import { changeRequest, editRequest, removeRequest } from '../changing';
import { keepWork, registerOwnWork } from '../hours/doneWork';
import { callOff, tell, tellAuthor } from '../news';
import {
  agreementsOn,
  isExpired,
  isQueued,
  isUnsolved,
  offersOn,
  requireManaged,
  requireRequest,
} from '../rights';
import { announceRequests } from './callingHelpers';
import { createRequest, expiryOf, refuse, requireWords } from './newRequest';
import { leaveSeries, startSeries, stopSeries } from './series';

type Dates = Pick<StoredRequest, 'startDate' | 'endDate' | 'publishDate'>;

/** The dates that a request gets from what was chosen. One to publish at counts while it lies ahead. */
function datesFrom(context: UserContext, given: Partial<Dates>): Dates {
  const { startDate = null, endDate = null, publishDate = null } = given;
  // An end equal to the start passes, while a publish date ahead of now has to lie strictly before
  // the start.
  if (startDate && endDate && endDate < startDate) throw refuse(context, 'endsTooEarly');
  const isAhead = publishDate && publishDate > context.now;
  if (isAhead && startDate && publishDate >= startDate) throw refuse(context, 'publishedTooLate');
  // An end without a start is dropped. A publish date that has passed becomes null, which expiryOf
  // counts as now.
  return { startDate, endDate: startDate && endDate, publishDate: isAhead ? publishDate : null };
}

/** The dates after an edit, and until when the request is open with them. */
function datesAfter(context: UserContext, before: StoredRequest, given: Partial<Dates>) {
  const { db, now } = context;
  const group = db.groups.require(before.groupId);
  const isOut = !isQueued(context, before);
  const wanted = { ...before, ...defined(given) };
  const { startDate, publishDate } = wanted;
  // Where nobody can choose a publish date any more, an old one gives way to an earlier start.
  const givesWay =
    !group.requestOptions.allowPublishDate && startDate && publishDate && publishDate >= startDate;
  // With null in place of the publish date, the check against the start cannot refuse an edit of a
  // request that is already out.
  const chosen = datesFrom(context, {
    ...wanted,
    publishDate: isOut || givesWay ? null : publishDate,
  });
  // What is out keeps the moment at which it came out.
  const dates = {
    ...chosen,
    publishDate: isOut ? before.publishDate : (chosen.publishDate ?? now),
  };
  // Unchanged dates keep the stored expiry, so a new title does not prolong a request. Changed
  // ones count afresh: with an expiryDuration of 604800, taking the start away on day 5 from a
  // request that is out gives day 12, because chosen holds no publish date and expiryOf counts
  // from now.
  const isChanged = !isSame({ ...before, ...dates }, before);
  return { ...dates, expiry: isChanged ? expiryOf(context, group, chosen) : before.expiry };
}

/** The unit as which the caller publishes. A copy cannot ask: where its model's may not, another does. */
function publisherIn({ db, user }: UserContext, group: StoredGroup, given: NewRequest) {
  const { canRequest, through } = rightsIn(db, group, user._id);
  const allowed = canRequest ? through.filter((unit) => unit.canRequest) : [];
  // The unit named by the caller has to be one through which they may ask. The fallback takes the
  // first in the order that rightsIn gives.
  const chosen =
    allowed.find(({ teamId }) => teamId === given.authorTeamId) ??
    (given.parentRequestId ? allowed[0] : undefined);
  // An empty list of allowed units ends here too, with or without a parent request.
  if (!chosen) throw notAllowed();
  return chosen.teamId;
}

/** What an edit can change. A try with other changes takes the place of the first. */
const editable = new Set([
  'title',
  'description',
  'startDate',
  'endDate',
  'publishDate',
  'maxAgreements',
  'allowMultipleAgreements',
  'allowDirectAgreements',
]);

/**
 * Stores what the caller asks for, in one of two ways. Work of their own is stored as solved,
 * together with its hours, and returns without an announcement; anything else is stored open,
 * perhaps as the first of a series, and announced.
 */
function publish(context: UserContext, given: NewRequest, _id: string) {
  const { now, user } = context;
  const group = requireMembership(context, given.groupId);
  // Called for its check alone; the result is not used.
  if (given.parentRequestId) requireRequest(context, given.parentRequestId);
  const options = group.requestOptions;
  const isOwnWork = given.allowSelfRegistration ?? false;
  if (isOwnWork && !group.allowSelfRegistration) throw notAllowed();

  // What the group has switched off is dropped without a refusal. Where start dates are off the
  // end goes as well, since datesFrom keeps none without a start.
  const startDate = options.allowStartDate ? given.startDate : null;
  const dates = datesFrom(context, {
    startDate,
    endDate: given.endDate,
    publishDate: options.allowPublishDate ? given.publishDate : null,
  });
  const usual = given.allowMultipleAgreements ? null : 1;
  // Undefined and null differ here: undefined falls back to the usual limit, null is a choice and
  // stays. With allowMultipleAgreements false and maxAgreements 3, the result is 3 where the group
  // allows limits and 1 where it does not.
  const chosen = options.allowAgreementLimit ? given.maxAgreements : undefined;
  const fields = {
    _id,
    groupId: group._id,
    createdBy: user._id,
    authorTeamId: publisherIn(context, group, given),
    title: given.title?.trim() ?? '',
    description: requireWords(context, given.description),
    timezone: zoneOf(context, given.timezone),
    parentRequestId: given.parentRequestId ?? null,
  };

  // The dates checked above are not stored in this case. The day of the work goes into the time of
  // the offer that registerOwnWork inserts.
  if (isOwnWork) {
    const solved = { status: RequestStatus.SOLVED, allowSelfRegistration: true };
    const request = createRequest(context, { ...fields, ...solved });
    registerOwnWork(context, request, {
      duration: given.duration ?? null,
      date: given.durationDate ?? now,
      message: given.message?.trim() ?? '',
    });
    return;
  }

  const repeat = options.allowRepeats ? given.repeat : null;
  if (repeat && !dates.startDate) throw refuse(context, 'repeatNeedsStart');
  const request = createRequest(context, {
    ...fields,
    ...dates,
    maxAgreements: chosen === undefined ? usual : chosen,
    allowDirectAgreements: options.allowDirectAgreements && (given.allowDirectAgreements ?? false),
  });
  // Stores further occurrences, so it stands before the announcement.
  if (repeat) startSeries(context, request, repeat);
  announceRequests(context);
}

/**
 * Edits a single request. Whoever changes its start or end also takes it out of its series, since
 * it no longer follows the rule; independent does the same without a new time.
 */
function updateRequest(
  context: UserContext,
  { requestId, independent, timezone: _, ...given }: MethodArgs<'v2:requests.update'>[0],
) {
  const { db, user } = context;
  const before = requireManaged(context, requestId);
  const { title, description, maxAgreements, allowDirectAgreements } = given;
  const dates = datesAfter(context, before, given);
  // The publish date is left out on purpose of this comparison: moving it alone neither breaks the
  // series nor sends word to those who agreed.
  const isMoved =
    !isSame(dates.startDate, before.startDate) || !isSame(dates.endDate, before.endDate);
  editRequest(context, before, {
    ...dates,
    title: title?.trim(),
    description: description === undefined ? undefined : requireWords(context, description),
    maxAgreements,
    allowDirectAgreements,
  });
  if (independent || isMoved) leaveSeries(context, requestId);
  if (isMoved) {
    const agreed = agreementsOn(db, requestId).map(({ userId }) => userId);
    tell(context, agreed, before, 'newTime', user._id);
  }
  announceRequests(context);
  return requestId;
}

function deleteRequest(context: UserContext, { requestId }: { requestId: string }): true {
  const { db, user } = context;
  // Somebody else was faster, or it is a second tap.
  if (db.requests.get(requestId)?.status === RequestStatus.REMOVED) return true;
  const request = requireManaged(context, requestId, 'mayEnd');
  // A request that still lies ahead is called off inside removeRequest, which may tell the author
  // already. The answer spares them a second notice.
  const isTold = removeRequest(context, requestId, user._id);
  if (!isTold) tellAuthor(context, request, 'deleted', user._id);
  return true;
}

export const publishingMethods: MethodHandlers = {
  'v2:groups.listForNewRequests'({ db, user }, paging) {
    const groups = groupsOf(db, user._id)
      .filter((group) => rightsIn(db, group, user._id).canRequest)
      .sort(by(({ title }) => title));
    // A page size sent by the caller wins over the one given here, as paging is spread after it.
    return pageOf(groups, { pageSize: 0, ...paging }, ({ _id, title, coverImage }) => ({
      _id,
      title,
      coverImage,
      avatar: coverImage,
    }));
  },

  'v2:requests.create'(context, given) {
    const { db } = context;
    return makeOnce(context, db.requests, given, {
      isRemoved: ({ status }) => status === RequestStatus.REMOVED,
      make: (_id) => publish(context, given, _id),
      // Answers the id where the request is edited and true where it is removed.
      change(requestId, changes) {
        const { repeatId, allowSelfRegistration } = db.requests.require(requestId);
        // A request in a series is not edited here, not even for a new title: its series stops and
        // all its occurrences are removed.
        if (repeatId) {
          const all = { requestId, deleteInstances: DeleteRequest.ALL };
          return stopSeries(context, all);
        }
        // One field outside the set is enough to remove the request: title alone is an edit, title
        // with groupId is not. Own work goes the same way, because its hours sit on an offer that
        // an edit would not reach.
        const isEdit = Object.keys(changes).every((field) => editable.has(field));
        if (!isEdit || allowSelfRegistration) {
          return deleteRequest(context, { requestId });
        }
        // Null turns into undefined, which updateRequest reads as not given.
        return updateRequest(context, {
          ...changes,
          requestId,
          title: changes.title ?? undefined,
          allowDirectAgreements: changes.allowDirectAgreements ?? undefined,
        });
      },
    });
  },

  'v2:requests.update': updateRequest,
  'v2:requests.delete': deleteRequest,

  'v2:requests.close'(context, { requestId }) {
    const { now, user } = context;
    const request = requireManaged(context, requestId, 'mayEnd');
    // A request that is already solved stops here, so a second tap adds no line to the history and
    // sends nothing.
    if (!isUnsolved(request)) return true;
    keepWork(context, requestId);
    const line = { kind: 'closed', userId: user._id } as const;
    changeRequest(context, requestId, { status: RequestStatus.SOLVED }, line);
    // Helpers are called off where the start is still to come. With a start that has passed, or
    // none, the author alone gets word.
    const isToCome = request.startDate && request.startDate > now;
    const isTold = isToCome && callOff(context, request, 'closedEarly', user._id);
    if (!isTold) tellAuthor(context, request, 'closed', user._id);
    return true;
  },

  'v2:requests.repost'(context, { requestId, timezone: _, ...given }) {
    const { db, now, user } = context;
    const before = requireManaged(context, requestId, 'mayAskAgain');
    // Somebody else was faster, or it is a second tap. What was agreed since then stands.
    if (isUnsolved(before) && !isExpired(context, before)) return true;
    // Dates come from this call and not from the earlier round. Sent without any, the request has
    // no start and lapses expiryDuration seconds from now.
    const dates = datesFrom(context, given);
    const group = db.groups.require(before.groupId);
    // Has to run before the offers are counted, so that the status follows what the new round
    // begins with.
    startNewRound(context, requestId);
    const isAnswered = offersOn(db, requestId).length > 0;
    // With both series ids cleared, the request is out of reach of laterOnes and stopSeries, and a
    // later stop of its old series leaves it alone.
    changeRequest(
      context,
      requestId,
      {
        ...dates,
        // It is news again from now on.
        publishDate: dates.publishDate ?? now,
        status: isAnswered ? RequestStatus.IN_DIALOG : RequestStatus.OPEN,
        expiry: expiryOf(context, group, dates),
        closedToNewOffers: false,
        uncalledIds: null,
        waitingTeamIds: null,
        repeatId: null,
        formerRepeatId: null,
      },
      { kind: 'reposted', userId: user._id },
    );
    tellAuthor(context, before, 'reposted', user._id);
    announceRequests(context);
    return true;
  },
};
