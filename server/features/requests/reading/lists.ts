/*
 * Answers the list, calendar and single-request methods for help requests. A selection first picks
 * a source, then narrows it by series and status; this scope feeds both the page of rows and the
 * counts beside it. Dates and keyword are applied to the rows afterwards, so the counts describe
 * the whole scope and not the page shown. The calendar method takes the same scope, groups it by
 * local day and weighs each day's requests from the viewer's side.
 */
import type {
  RequestFilter,
  RequestListData,
  RequestSelection,
  StatusByDateRecord,
} from '@protocol';
import { OfferStatus, RequestStatus } from '@protocol/constants';
import type { MethodHandlers, UserContext } from '../../../context';
import { dayIn, zoneOf } from '../../../lib/localTime';
import { by, matching, pageOf } from '../../../lib/paging';
import type { StoredRequest } from '../../../store';
import {
  isExpired,
  isUnsolved,
  listedRequests,
  publishedAt,
  requireRequest,
  roleIn,
} from '../rights';
import { titleOf } from '../texts';
import { viewOf } from '../view';
import { requestRecord, requestRow } from './records';

type Source = 'list' | 'author' | 'agreements';

/**
 * The 'author' and 'agreements' sources pass through visible, which applies the group and drops
 * requests that the viewer has no role in; 'list' hands both matters to listedRequests. forUserId
 * counts for 'author' alone, as agreements are always the viewer's own.
 */
function requestsFrom(
  context: UserContext,
  source: Source,
  { groupId, forUserId }: RequestSelection,
) {
  const { db, user } = context;
  const visible = (requests: StoredRequest[]) =>
    requests.filter(
      (request) => (!groupId || request.groupId === groupId) && roleIn(context, request, user._id),
    );
  if (source === 'author') return visible(db.requests.find({ createdBy: forUserId ?? user._id }));
  if (source === 'list') return listedRequests(context, user._id, groupId ?? undefined);
  const agreements = db.offers.find({ userId: user._id, status: OfferStatus.AGREED });
  return visible(agreements.map(({ requestId }) => db.requests.require(requestId)));
}

/**
 * Any filter besides the three named here asks for unsolved requests that have not expired.
 */
function passes(context: UserContext, filter: RequestFilter, request: StoredRequest) {
  if (filter === 'all') return true;
  if (filter === 'closed') return request.status === RequestStatus.SOLVED;
  return isUnsolved(request) && isExpired(context, request) === (filter === 'expired');
}

/** What a list is about, whatever days it shows. */
const inScope = (context: UserContext, source: Source, selection: RequestSelection) =>
  requestsFrom(context, source, selection)
    .filter(({ repeatId }) => !selection.repeatId || repeatId === selection.repeatId)
    .filter((request) => passes(context, selection.filter ?? 'all', request));

/**
 * Both bounds are inclusive, and either may be missing. As soon as one is given, requests without
 * a start date drop out; with neither, they pass.
 */
const startsWithin =
  ({ fromDate, toDate }: RequestSelection) =>
  ({ startDate }: StoredRequest) =>
    (!fromDate && !toDate) ||
    (startDate !== null &&
      (!fromDate || startDate >= fromDate) &&
      (!toDate || startDate <= toDate));

function listData(
  context: UserContext,
  scope: StoredRequest[],
  { toDate, repeatId }: RequestSelection,
): RequestListData {
  // An empty array in place of null makes flatMap leave undated requests out.
  const starts = scope.flatMap(({ startDate }) => startDate ?? []);
  // With starts on the 3rd, 9th and 12th and a toDate of the 5th, the 9th is the next date to jump
  // to.
  const next = toDate ? starts.filter((start) => start > toDate).map(Number) : [];
  const series = repeatId ? context.db.requests.find({ repeatId }) : [];
  // The title is looked up in the whole series and not in the scope, so it is there even when the
  // filters leave no rows.
  const one = series.find((request) => roleIn(context, request, context.user._id));
  return {
    requestsCount: scope.length,
    withStartDate: starts.length,
    withoutStartDate: scope.length - starts.length,
    ...(next.length > 0 && { nextListingStartDate: new Date(Math.min(...next)) }),
    ...(one && { filter: { repeat: { title: titleOf(one) } } }),
  };
}

function listFrom(source: Source) {
  return (context: UserContext, selection: RequestSelection) => {
    const scope = inScope(context, source, selection);
    // Dated requests come first, the earliest start on top. Undated ones follow, newest first,
    // because their publishing time is negated.
    const found = scope
      .filter(startsWithin(selection))
      .filter(({ startDate }) => selection.withStartDate !== false || !startDate)
      .filter(matching(selection.keyword, ({ title, description }) => [title, description]))
      .sort(
        by(
          ({ startDate }) => (startDate ? 0 : 1),
          (request) => Number(request.startDate ?? -publishedAt(request)),
        ),
      );
    return {
      ...pageOf(found, selection, (request) => requestRow(context, request)),
      data: listData(context, scope, selection),
    };
  };
}

/**
 * The status is -1 when the viewer manages none of the day's requests, otherwise 0, 1 or 2 for
 * none, some or all of them settled. A request with no place left counts as settled too: of three
 * managed, one full and two open give 1.
 */
function dayStatus(
  context: UserContext,
  _id: string,
  requests: StoredRequest[],
): StatusByDateRecord {
  const views = requests.map((request) => viewOf(context, request));
  const managed = views.filter(({ manages }) => manages);
  const solved = managed.filter(({ request, hasPlace }) => !isUnsolved(request) || !hasPlace);
  const shade = solved.length === 0 ? 0 : solved.length < managed.length ? 1 : 2;
  return {
    _id,
    open: views.filter(({ takesAnswers }) => takesAnswers).length,
    userAgreements: views.filter(({ own }) => own?.status === OfferStatus.AGREED).length,
    status: managed.length === 0 ? -1 : shade,
  };
}

const single = (context: UserContext, { requestId }: { requestId: string }) =>
  requestRecord(context, requireRequest(context, requestId).request);

export const listMethods: MethodHandlers = {
  'v2:requests.single': single,
  'v2:requests.list': listFrom('list'),
  'v2:requests.listByAuthor': listFrom('author'),
  'v2:requests.listAgreements': listFrom('agreements'),

  'v2:requests.listStatusByDate'(context, { by: source, ...selection }) {
    const zone = zoneOf(context, selection.timezone);
    const days = new Map<string, StoredRequest[]>();
    for (const request of inScope(context, source ?? 'list', selection)) {
      if (!request.startDate || !startsWithin(selection)(request)) continue;
      const day = dayIn(zone, request.startDate);
      days.set(day, [...(days.get(day) ?? []), request]);
    }
    // The day leads each entry and occurs once, so the default text sort puts the days in order.
    return [...days].sort().map(([day, requests]) => dayStatus(context, day, requests));
  },

  'v2:requests.hasOffer'(context, { requestId }) {
    const { offer } = requireRequest(context, requestId);
    // The id is read from the thread that was found, so an offer without an existing thread
    // answers undefined.
    return { threadId: context.db.threads.get(offer?.threadId)?._id };
  },
};
