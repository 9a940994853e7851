// Everybody's own overview of the hours that their help took.
import type { MyTimeRow } from '@protocol';
import { OfferStatus } from '@protocol/constants';
import type { MethodHandlers, UserContext } from '../../../context';
import { DAY } from '../../../lib/clock';
import { invalid } from '../../../lib/errors';
import { dayIn, zoneOf } from '../../../lib/localTime';
import { by, pageOf } from '../../../lib/paging';
import { tree } from '../../../lib/trees';
import type { StoredOffer, StoredRequest } from '../../../store';
import { awaitedSince } from '../hours/doneWork';
import { registerTime } from '../hours/registering';
import { helpIdOf, roleIn } from '../rights';
import { viewOf } from '../view';
import { requestRow } from './records';

/**
 * Applies to durationSummary; a range of exactly 400 days still passes.
 */
const LONGEST_RANGE = 400 * DAY;

interface Work {
  _id: string;
  offer: StoredOffer;
  request: StoredRequest;
  /** When it was done; of awaited hours the moment since which they are due. */
  date: Date;
}

/**
 * The callback decides both whether an offer counts and under which date: undefined leaves it out.
 * Offers of any status are considered, so removed ones can appear as well.
 */
const ownWork = ({ db, user }: UserContext, toDate: (offer: StoredOffer) => Date | undefined) =>
  db.offers.find({ userId: user._id }).flatMap((offer): Work[] => {
    const date = toDate(offer);
    const { _id, requestId } = offer;
    return date ? [{ _id, offer, request: db.requests.require(requestId), date }] : [];
  });

/** "No duration" is no work to show. */
const registered = (context: UserContext) =>
  ownWork(context, ({ time }) => (time?.duration ? time.date : undefined));

const awaited = (context: UserContext) => ownWork(context, (offer) => awaitedSince(context, offer));

/**
 * Both ends belong to the range.
 */
const within =
  ({ fromDate, toDate }: { fromDate: Date; toDate: Date }) =>
  ({ date }: Work) =>
    date >= fromDate && date <= toDate;

/**
 * Serves registered and awaited hours alike. Where the offer has no time entry, updatedAt falls
 * back to the date since which the hours are due, and hasDuration is 0. The description stays
 * blank for somebody who no longer has a role in the request, while the title and the hours
 * remain.
 */
function myTimeRow(context: UserContext, { offer, request, date }: Work): MyTimeRow {
  const row = requestRow(context, request);
  const time = offer.time;
  // The app gets the same entry twice, as the one item of offers and as offer.
  const own = {
    channelId: helpIdOf(offer),
    duration: time?.duration,
    durationDate: time?.date,
    durationCreatedAt: time?.createdAt,
    durationUpdatedAt: time?.updatedAt,
  };
  return {
    // Hours of an earlier round stand in the same lists as those of the present one.
    _id: offer.status === OfferStatus.REMOVED ? offer._id : row._id,
    requestId: row._id,
    title: row.title,
    description: roleIn(context, request, context.user._id) ? row.description : '',
    createdAt: row.createdAt,
    updatedAt: time ? row.updatedAt : date,
    author: row.author,
    authorTeam: row.authorTeam && { _id: row.authorTeam._id, name: row.authorTeam.name },
    group: row.group,
    offers: [own],
    offer: own,
    hasDuration: time ? 1 : 0,
    duration: time?.duration ?? undefined,
    updateDuration: tree(registerTime(viewOf(context, request), offer)),
  };
}

/**
 * The minus turns the date into a negative number, which puts later dates first.
 */
const newestFirst = by<Work>(({ date }) => -date);

export const myTimeMethods: MethodHandlers = {
  'v2:requests.durationSummary'(context, { period, timezone, ...range }) {
    if (range.toDate.getTime() - range.fromDate.getTime() > LONGEST_RANGE) {
      throw invalid('The range is too long');
    }
    const zone = zoneOf(context, timezone);
    const sums = new Map<string, number>();
    for (const { date, offer } of registered(context).filter(within(range))) {
      // The day is taken in the viewer's zone before it is cut: 2024-03-09 counts under 2024-03
      // for a monthly period and under the full day otherwise.
      const key = dayIn(zone, date).slice(0, period === 'monthly' ? 7 : 10);
      sums.set(key, (sums.get(key) ?? 0) + (offer.time?.duration ?? 0));
    }
    // The total counts all awaited hours, whatever the range, while the days listed beside it are
    // limited to the range. Two pieces of work on one day give one date there but add two to the
    // total.
    const pending = awaited(context);
    const days = pending.filter(within(range)).map(({ date }) => dayIn(zone, date));
    return {
      items: [...sums].sort().map(([_id, duration]) => ({ _id, duration })),
      data: {
        totalPendingDuration: pending.length,
        withoutDurationDates: [...new Set(days)].sort(),
      },
    };
  },

  'v2:requests.listWithDuration'(context, { fromDate, toDate, timezone: _, ...paging }) {
    const inRange = within({ fromDate, toDate });
    // Sorting happens inside the two lists before they are joined, so all awaited hours stand
    // above the registered ones, even above newer ones. Paging runs over the joined list.
    const rows = [awaited(context), registered(context)].flatMap((works) =>
      works.filter(inRange).sort(newestFirst),
    );
    return pageOf(rows, paging, (work) => myTimeRow(context, work));
  },

  'v2:requests.listPendingDuration': (context, paging) =>
    pageOf(awaited(context).sort(newestFirst), paging, (work) => myTimeRow(context, work)),
};
