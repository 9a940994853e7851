/*
 * Keeps series of requests: a rule, the content that occurrences share, and the moment up to which
 * they are made. startSeries turns a stored request into the first one, and makeOccurrences adds
 * later ones, both then and when continueSeries finds a series that reaches less than 90 days
 * ahead. madeUntil moves along with what is made, which keeps a day from being made twice.
 * Occurrences are ordinary requests tied together by repeatId; leaveSeries moves that id to
 * formerRepeatId.
 */
import { DeleteRequest } from '@protocol/constants';
import {
  countingStart,
  createRecurrenceString,
  datesOf,
  parseRecurrenceString,
} from '@protocol/recurrence';
import type { Context, MethodHandlers, UserContext } from '../../../context';
import { DAY, later } from '../../../lib/clock';
import { clockIn } from '../../../lib/localTime';
import { readRepetition } from '../../../lib/repetition';
import { defined } from '../../../lib/values';
import type { StoredRequest, StoredSeries } from '../../../store';
import { editRequest, removeRequest } from '../changing';
import { tellAuthor } from '../news';
import { isUnsolved, offersOn, requireManaged } from '../rights';
import { createRequest, refuse, requireWords } from './newRequest';

/** How far ahead occurrences are made, and how many at once at most. */
const AHEAD = 90 * DAY;
const MOST_AT_ONCE = 100;

/**
 * From 10:00 to 11:30 gives 5400. Null stands for a date that is not set, and makeOccurrences
 * passes it on as such.
 */
const secondsBetween = (from: Date | null, to: Date | null) =>
  from && to ? (to.getTime() - from.getTime()) / 1000 : null;

function readRule(context: UserContext, text: string, start: Date) {
  try {
    return { ...readRepetition(text, start), start };
  } catch {
    throw refuse(context, 'repeatUnreadable');
  }
}

/** What all occurrences of a series begin with. */
export function contentOf(request: StoredRequest): StoredSeries['content'] {
  // Dates and expiry stay out, because each occurrence gets its own.
  const { groupId, createdBy, authorTeamId, asTeamProfile, title, description } = request;
  const { timezone, maxAgreements, allowDirectAgreements } = request;
  return {
    groupId,
    createdBy,
    authorTeamId,
    asTeamProfile,
    title,
    description,
    timezone,
    maxAgreements,
    allowDirectAgreements,
  };
}

/** The request becomes the first of a series, also when the rule passes its day by. */
export function startSeries(context: UserContext, first: StoredRequest, repeat: string) {
  const { db } = context;
  const { startDate, endDate, publishDate, timezone } = first;
  if (!startDate) return;
  const rule = countingStart(readRule(context, repeat, startDate), clockIn(timezone));
  // madeUntil begins at the first start, so the first is not made again. For one from 10:00 to
  // 12:00, published a day before, length is 7200 and publishAhead 86400.
  const series = db.series.insert({
    rule: createRecurrenceString(rule),
    content: contentOf(first),
    length: secondsBetween(startDate, endDate),
    publishAhead: secondsBetween(publishDate, startDate),
    madeUntil: startDate,
    stopped: false,
  });
  db.requests.update(first._id, { repeatId: series._id });
  makeOccurrences(context, series);
}

function makeOccurrences(context: Context, series: StoredSeries) {
  const { db, now } = context;
  const { _id: repeatId, content, length, publishAhead, madeUntil } = series;
  const rule = parseRecurrenceString(series.rule);
  const clock = clockIn(content.timezone);
  // A millisecond past the last start, so that the search does not find that one again.
  const from = later(madeUntil, 1);
  // Asked without an end, to learn whether the rule has any date left. If not, the series is
  // stopped and continueSeries no longer picks it up.
  const [next] = datesOf(rule, clock, { from, limit: 1 });
  if (!next) {
    db.series.update(repeatId, { stopped: true });
    return;
  }
  // Where the cap cuts a batch short, madeUntil stays at its last start and the next run goes on
  // from there.
  const soon = datesOf(rule, clock, { from, to: later(now, AHEAD), limit: MOST_AT_ONCE });
  // There is always one ahead, however rare they are.
  const starts = soon.length === 0 && madeUntil <= now ? [next] : soon;
  for (const startDate of starts) {
    // A publish date that has already passed becomes null. With publishAhead 86400 and a start in
    // 20 hours, it would lie four hours back.
    const publishDate = publishAhead === null ? null : later(startDate, -publishAhead * 1000);
    createRequest(context, {
      ...content,
      repeatId,
      startDate,
      endDate: length === null ? null : later(startDate, length * 1000),
      publishDate: publishDate && publishDate > now ? publishDate : null,
    });
  }
  db.series.update(repeatId, { madeUntil: starts.at(-1) });
}

export function continueSeries(context: Context) {
  for (const series of context.db.series.find({ stopped: false })) {
    if (series.madeUntil < later(context.now, AHEAD)) makeOccurrences(context, series);
  }
}

/** The occurrence stands alone from now on; its neighbours follow each other. */
export function leaveSeries({ db }: Context, requestId: string) {
  // Written straight to the store, so the history gets no line for it.
  const { repeatId } = db.requests.require(requestId);
  if (repeatId) db.requests.update(requestId, { repeatId: null, formerRepeatId: repeatId });
}

/**
 * The check of repeatId inside the filter matters: for a request outside any series the search is
 * for null, and whatever it finds is dropped.
 */
const laterOnes = ({ db }: Context, { repeatId, startDate }: StoredRequest) =>
  db.requests
    .find({ repeatId })
    .filter((other) => repeatId && startDate && other.startDate && other.startDate > startDate);

export function stopSeries(
  context: UserContext,
  { requestId, deleteInstances }: { requestId: string; deleteInstances?: number },
): true {
  const { db, user } = context;
  const request = requireManaged(context, requestId);
  const { repeatId } = request;
  if (!repeatId) return true;
  db.series.update(repeatId, { stopped: true });
  if (deleteInstances === DeleteRequest.ALL) {
    const dates = db.requests.find({ repeatId });
    // Mapped before the answers are searched, because a search that ended at the first true would
    // leave the other occurrences in place.
    const isTold = dates.map(({ _id }) => removeRequest(context, _id, user._id)).includes(true);
    if (!isTold) tellAuthor(context, request, 'deleted', user._id);
    return true;
  }
  // Read before leaveSeries takes away the repeatId by which the others are found.
  const rest = laterOnes(context, request);
  leaveSeries(context, requestId);
  for (const other of rest) {
    // An occurrence that has an offer or is no longer unsolved stays, as a request of its own.
    const isUntouched = isUnsolved(other) && offersOn(db, other._id).length === 0;
    if (isUntouched) removeRequest(context, other._id, user._id);
    else leaveSeries(context, other._id);
  }
  return true;
}

export const seriesMethods: MethodHandlers = {
  'v2:requests.updateRepeat'(context, { requestId, timezone: _, ...given }) {
    const { db } = context;
    const request = requireManaged(context, requestId);
    const { title, description, maxAgreements, allowDirectAgreements } = given;
    const fields = {
      title: title?.trim(),
      description: description === undefined ? undefined : requireWords(context, description),
      maxAgreements,
      allowDirectAgreements,
    };
    // Earlier occurrences keep their words, and so do later ones that are no longer unsolved.
    const open = laterOnes(context, request).filter(isUnsolved);
    for (const each of [request, ...open]) editRequest(context, each, fields);
    // The shared content changes too, or occurrences made from now on would bring back the old
    // text.
    const series = db.series.get(request.repeatId);
    if (series) {
      db.series.update(series._id, { content: { ...series.content, ...defined(fields) } });
    }
    return requestId;
  },

  'v2:requests.stopRepeat': stopSeries,
};
