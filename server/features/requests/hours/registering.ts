// The hours that help took: registering them, and everybody's own overview.
import type { MyTimeRow } from '@protocol';
import { OfferStatus } from '@protocol/constants';
import type { Context, MethodHandlers, UserContext } from '../../../context';
import { DAY, MINUTE } from '../../../lib/clock';
import { conflict, invalid, notAllowed } from '../../../lib/errors';
import { dayIn, zoneOf } from '../../../lib/localTime';
import { by, pageOf } from '../../../lib/paging';
import { tree } from '../../../lib/trees';
import type { StoredOffer, StoredRequest } from '../../../store';
import { addMessage, SYSTEM } from '../../messages';
import { requireHelp } from '../agreeing/agreements';
import { changeRequest } from '../changing';
import { registerTime } from '../reading/page';
import { requestRow } from '../reading/records';
import { helpIdOf, requireRequest, roleIn } from '../rights';
import { explained } from '../texts';
import { viewOf } from '../view';
import { awaitedSince, takesHours } from './doneWork';

const LONGEST_RANGE = 400 * DAY;

interface Work {
  _id: string;
  offer: StoredOffer;
  request: StoredRequest;
  /** When it was done; of awaited hours the moment since which they are due. */
  date: Date;
}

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

const within =
  ({ fromDate, toDate }: { fromDate: Date; toDate: Date }) =>
  ({ date }: Work) =>
    date >= fromDate && date <= toDate;

function myTimeRow(context: UserContext, { offer, request, date }: Work): MyTimeRow {
  const row = requestRow(context, request);
  const time = offer.time;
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

const newestFirst = by<Work>(({ date }) => -date);

/** Once the work is over, its conversation asks for the hours. */
export function askForHours(context: Context) {
  const { db, now } = context;
  for (const offer of db.offers.find({ status: OfferStatus.AGREED, time: null })) {
    const { startDate, endDate } = db.requests.require(offer.requestId);
    const end = endDate ?? startDate;
    const thread = db.threads.get(offer.threadId);
    if (!thread || !end || end > now || !awaitedSince(context, offer)) continue;
    const isAsked = db.messages
      .find({ threadId: thread._id })
      .some(({ content }) => content.kind === 'timePrompt' && content.offerId === offer._id);
    if (!isAsked) addMessage(context, thread, SYSTEM, { kind: 'timePrompt', offerId: offer._id });
  }
}

export const hoursMethods: MethodHandlers = {
  'v2:requests.updateDuration'(context, { threadId: helpId, duration, durationDate, message }) {
    const { db, now, user } = context;
    const offer = requireHelp(context, helpId);
    // One's own work is there also where the request is not any more.
    const role = offer.userId === user._id ? null : requireRequest(context, offer.requestId);
    if (role && !role.manages) throw notAllowed();
    if (!takesHours(db, offer)) throw conflict('no hours', explained(context, 'takesNoHours'));
    // Typed hours bring fractions along.
    const seconds = duration ? (Math.round((duration * 1000) / MINUTE) * MINUTE) / 1000 : null;
    if (seconds === 0) throw invalid('Less than a minute');

    const readsNote = !role || role.managesGroup;
    const before = offer.time;
    db.offers.update(offer._id, {
      time: {
        duration: seconds,
        date: durationDate ?? before?.date ?? now,
        createdAt: before?.createdAt ?? now,
        updatedAt: now,
        updatedBy: user._id,
        message: (readsNote ? message?.trim() : undefined) ?? before?.message ?? '',
      },
    });
    const thread = db.threads.get(offer.threadId);
    if (thread && before?.duration !== seconds) {
      const update = { offerId: offer._id, userId: user._id, duration: seconds };
      addMessage(context, thread, SYSTEM, { kind: 'timeUpdate', ...update });
    }
    changeRequest(context, offer.requestId, {});
    return true;
  },

  'v2:requests.durationSummary'(context, { period, timezone, ...range }) {
    if (range.toDate.getTime() - range.fromDate.getTime() > LONGEST_RANGE) {
      throw invalid('The range is too long');
    }
    const zone = zoneOf(context, timezone);
    const sums = new Map<string, number>();
    for (const { date, offer } of registered(context).filter(within(range))) {
      const key = dayIn(zone, date).slice(0, period === 'monthly' ? 7 : 10);
      sums.set(key, (sums.get(key) ?? 0) + (offer.time?.duration ?? 0));
    }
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
    const rows = [awaited(context), registered(context)].flatMap((works) =>
      works.filter(inRange).sort(newestFirst),
    );
    return pageOf(rows, paging, (work) => myTimeRow(context, work));
  },

  'v2:requests.listPendingDuration': (context, paging) =>
    pageOf(awaited(context).sort(newestFirst), paging, (work) => myTimeRow(context, work)),
};
