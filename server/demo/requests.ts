/*
 * Fills the store with demo requests, the offers people made on them, the history those offers
 * leave and one weekly series. Each row of a table gives a title, an author, a compact time and
 * optional extras, some of which are fields of the request while others only tell how its offers
 * went. For each row the dates are worked out first, then the moment of writing, and the request
 * is created at that moment. Offers follow because they need its id and creation time, and their
 * history is written back to the request. The series comes last, as it copies its content from a
 * finished request.
 */
import { OfferStatus, RequestStatus } from '@protocol/constants';
import type { Context } from '../context';
import { contentOf, createRequest } from '../features/requests';
import { DAY, later, MINUTE } from '../lib/clock';
import { randomId } from '../lib/secrets';
import type { RequestChange, StoredRequest } from '../store';
import { demoId, demoIds } from './ids';
import { at, between, demoTime, earliest, recurrence, timeToday } from './times';

/**
 * The fields taken from StoredRequest go into the request as they are and win over the defaults.
 * The ones declared here are instructions for addOffers and addRequests and are taken out before
 * the request is created.
 */
interface More extends Partial<StoredRequest> {
  /**
   * People whose offer is still a conversation. A name in `withdrew` has to stand here too,
   * because addOffers goes only through `dialogue` and `agreed`.
   */
  dialogue?: string;
  agreed?: string;
  /** In dialogue again after an agreement. */
  withdrew?: string;
  /** Registered by who agreed; null is the report "No duration". */
  hours?: number | null;
  /**
   * Becomes the publish date. It also makes `uncalledIds` null, where a request without it starts
   * with an empty list.
   */
  queuedUntil?: string;
}

/**
 * `when` is "flexible", or a start like "+1d 10:00", perhaps with "-12:00" for the end, or "today +3h"
 * for one that stays within the day.
 */
type Row = [title: string, author: string, when: string, description: string, more?: More];

const one = { maxAgreements: 1 };
const solved = { status: RequestStatus.SOLVED };
const asChoir = { authorTeamId: demoId('T5') };
/**
 * The hours are passed on even when null, which still leaves a time report, only without a
 * duration. Leaving `hours` out altogether leaves no report.
 */
const byOmar = (hours: number | null) => ({ ...solved, agreed: 'Omar', hours });

/**
 * Shared by the coffee rows, as their `repeatId`, and by the series record, so that both sides
 * point at each other.
 */
const COFFEE_SERIES = demoId('S1');
/**
 * The days used below run from -7d to +21d in steps of a week. They have to match the rule in
 * addCoffeeSeries, which counts five occurrences from -7d 17:00.
 */
const coffee = (day: string, more?: More): Row => [
  'Coffee for the seniors',
  'Anna',
  `${day} 17:00-18:00`,
  'Make coffee, cut the cake and keep our oldest neighbours company for an hour.',
  { repeatId: COFFEE_SERIES, ...more },
];

const chores = [
  ['Mow the lawn', 'A small lawn behind the house. The mower is in the shed.'],
  ['Drive to the doctor', 'There and back again, with a short wait in between.'],
  ['Fix a lamp', 'The lamp over the kitchen table has started to flicker.'],
  ['Fold chairs', 'Forty chairs have to go back into the store room.'],
] as const;
/**
 * How many days ago each chore took place. The twenty entries become R34 to R53, written by P13 to
 * P32, and the gaps widen towards the past.
 */
const choreDays = [9, 11, 12, 14, 16, 19, 21, 24, 28, 33, 38, 44, 50, 57, 65, 74, 84, 95, 110, 125];

/** R1, R2 and so on. */
const requests: Row[] = [
  [
    'Move a sofa',
    'Anna',
    'flexible',
    'From the living room down one flight of stairs. It takes two of us ten minutes.',
    one,
  ],
  [
    'Carry firewood',
    'Anna',
    '+1d 10:00-12:00',
    'Thirty sacks are coming to the gate and belong in the shed. Bring gloves!',
    { maxAgreements: 2, dialogue: 'Omar, Kari', withdrew: 'Kari' },
  ],
  [
    'Put up a fence',
    'Anna',
    '-1d 09:00-10:30',
    'Six metres along the vegetable beds. I have the posts and the tools.',
    { ...one, agreed: 'Omar' },
  ],
  [
    'Drive to the airport',
    'Anna',
    '+4d 06:00-07:30',
    'One person and one suitcase. I pay for the fuel and the coffee.',
    { ...one, agreed: 'Omar' },
  ],
  [
    'Water the plants',
    'Anna',
    '+2d 18:00',
    'The tomatoes on the balcony get thirsty while I am away.',
    { ...one, agreed: 'P6' },
  ],
  [
    'Hang up curtains',
    'Anna',
    '+5d 17:00-18:00',
    'Three windows with high ceilings. A steady hand on the ladder is all it takes.',
    { allowDirectAgreements: true, dialogue: 'Kari' },
  ],
  [
    'Return library books',
    'Anna',
    '-5d 12:00',
    'A bag of books is due, and I cannot get there before it closes.',
    { dialogue: 'Omar' },
  ],
  [
    'Clean the gutters',
    'Anna',
    '-6d 15:00-17:00',
    'The gutters of the bicycle shed are full of leaves.',
    byOmar(1.5),
  ],
  [
    'Wrap presents',
    'Anna',
    '+9d 16:00',
    'Fifty small parcels for the raffle. Paper and ribbon are ready.',
    { queuedUntil: '+2d 08:00' },
  ],
  [
    'Set up the stage',
    'Anna',
    '+6d 10:00-14:00',
    'Platforms, cables and lights for the concert. Lunch is on us.',
    { dialogue: 'Omar, Kari, P6' },
  ],
  [
    'Translate a letter',
    'Omar',
    'flexible',
    'Two pages from the tax office that I would like to understand properly.',
  ],
  [
    'Empty the cellar',
    'Omar',
    '+1d 14:00-16:00',
    'Old shelves and boxes have to go up to the street. Keep whatever you like.',
    { dialogue: 'P6' },
  ],
  [
    'Repair a chair',
    'Omar',
    '-1d 18:00-19:00',
    'One leg of my grandmother’s chair has come loose.',
    { ...one, agreed: 'Anna' },
  ],
  [
    'Carry the piano',
    'Kari',
    '+8d 11:00-12:00',
    'From the rehearsal room into the hall, on wheels for most of the way.',
    { ...asChoir, maxAgreements: 4, dialogue: 'P7' },
  ],
  [
    'Sell cakes',
    'Kari',
    '-8d 11:00-15:00',
    'The choir has a stall at the market and needs a friendly face behind it.',
    { ...asChoir, ...solved, agreed: 'P8' },
  ],
  [
    'Walk the dog',
    'P5',
    'flexible',
    'Luna is calm and kind, and I have sprained my ankle. Half an hour makes her day.',
  ],
  [
    'Pick up a parcel',
    'P5',
    '+7d 12:00',
    'It waits at the post office and is too large for my bicycle.',
  ],
  [
    'Set up a new phone',
    'P5',
    'today +3h',
    'I would like my pictures and my contacts to come along.',
  ],
  ['Shop for groceries', 'P5', '+4d 15:00', 'A short list, all from the shop on the corner.'],
  coffee('-7d', solved),
  coffee('0d'),
  coffee('+7d', { dialogue: 'P9' }),
  coffee('+14d'),
  coffee('+21d'),
  [
    'Bake for the fair',
    'P1',
    '+8d 09:00',
    'Buns, cakes and biscuits are all welcome.',
    { ...solved, replacedById: demoId('R26') },
  ],
  [
    'Bake for the spring fair',
    'P1',
    '+10d 09:00',
    'The fair has a new date. Buns, cakes and biscuits are all welcome.',
  ],
  [
    'Read the newspaper aloud',
    'Anna',
    '+2d 11:00-12:00',
    'For two residents whose eyes are not what they were.',
    { groupId: demoId('G4'), authorTeamId: demoId('T3') },
  ],
  [
    'Sort old photos',
    'P8',
    'today -2h',
    'Four shoe boxes from sixty years, to be put in order for an album.',
    { agreed: 'Omar' },
  ],
  [
    'Watch the market stalls',
    'P9',
    '-5d 22:00-01:00',
    'Keep an eye on the stalls until the guard arrives.',
    { agreed: 'Omar' },
  ],
  [
    'Clear the party room',
    'P10',
    '0d 00:00-01:00',
    'Stack the tables and sweep the floor when the guests have left.',
    byOmar(1),
  ],
  ['Clear snow', 'P11', '-7d 08:00-09:30', 'From the front door to the street.', byOmar(1.5)],
  [
    'Salt the steps',
    'P11',
    '-7d 10:00-10:30',
    'The steps by the entrance are slippery.',
    byOmar(0.5),
  ],
  [
    'Hold the ladder',
    'P12',
    '-8d 12:00',
    'Only while I change a bulb in the stairwell.',
    byOmar(null),
  ],
  ...choreDays.map((days, index): Row => {
    // The four chores repeat in order, so the fifth day gets the lawn again. The remainder stays
    // between 0 and 3, so the fallback is there for the type alone.
    const [title, description] = chores[index % chores.length] ?? chores[0];
    return [title, `P${13 + index}`, `-${days}d 13:00-14:00`, description, byOmar(1)];
  }),
  [
    'Plant trees',
    'P6',
    '+60d 10:00',
    'Four young fruit trees along the fence. Spades are provided.',
  ],
  [
    'Borrow a trailer',
    'Anna',
    '+1d 09:00',
    'For one trip to the recycling station.',
    { dialogue: 'P20', status: RequestStatus.REMOVED },
  ],
  [
    'Painted the clubhouse',
    'P6',
    'flexible',
    'The south wall got two coats.',
    { ...solved, groupId: demoId('G5'), allowSelfRegistration: true, agreed: 'P6', hours: 2 },
  ],
];

/**
 * Reads the three forms of `when`. Text that fits neither pattern, such as "flexible", gives a
 * request without dates.
 */
function datesOf(context: Context, when: string) {
  const [, distance] = /^today (.+)$/.exec(when) ?? [];
  // timeToday keeps the result within the local day: with a first start at 22:30, "+3h" gives
  // 23:59 rather than 01:30 on the next day.
  if (distance) return { startDate: timeToday(context, distance), endDate: null };
  // "+1d 10:00-12:00" splits into "+1d", "10:00" and "12:00". Without the part after the hyphen
  // `to` is undefined and the end stays null.
  const [, day, from, to] = /^(\S+) (\d+:\d+)(?:-(.+))?$/.exec(when) ?? [];
  if (!day || !from) return { startDate: null, endDate: null };
  // An end before the start belongs to the next day: "-5d 22:00-01:00" ends at "-4d 01:00". The
  // times are compared as text, which works as long as hours have two digits.
  const lastDay = parseInt(day) + (to && to < from ? 1 : 0);
  return {
    startDate: demoTime(context, `${day} ${from}`),
    endDate: to ? demoTime(context, `${lastDay}d ${to}`) : null,
  };
}

/** Two days ahead, and a day ago at the latest; the rows keep some distance, as real ones would. */
function writtenAt(context: Context, startDate: Date | null, row: number, more: More) {
  // A self-registered request tells of work already done, so it is written two days ago even
  // though it has no start.
  if (more.allowSelfRegistration) return demoTime(context, '-2d');
  if (!startDate) return demoTime(context, '-1h');
  // R10 starts six days ahead, and two days before that would still be in the future. The second
  // date wins instead: one day and nine times 20 minutes, 27 hours ago. For R8, six days back, the
  // first date wins and gives eight days ago.
  return earliest(later(startDate, -2 * DAY), later(demoTime(context, '-1d'), -row * 20 * MINUTE));
}

/** Adds the offers, and gives the history that they leave. Each has the id of its conversation. */
function addOffers(context: Context, request: StoredRequest, more: More) {
  const { _id: requestId, createdAt, createdBy, startDate, endDate } = request;
  const { dialogue = '', agreed = '', withdrew = '', hours } = more;
  // The end if there is one, else the start, else the creation. The cap at now keeps reports and
  // closings of upcoming requests out of the future.
  const doneAt = earliest(endDate ?? startDate ?? createdAt, context.now);
  // Answers come within a day of the request, but not after the work was done. A request with a
  // single offer gets it halfway through this window.
  const lastAnswer = earliest(later(createdAt, DAY), doneAt);
  const userIds = demoIds(`${dialogue}, ${agreed}`);
  const changes: RequestChange[] = [];

  userIds.forEach((userId, index) => {
    const then = between(createdAt, lastAnswer, index, userIds.length);
    const hasAgreed = demoIds(agreed).includes(userId);
    const hasWithdrawn = demoIds(withdrew).includes(userId);
    // Someone who agrees on their own request, as P6 does for the clubhouse, has nobody to talk to
    // and so gets no conversation. Hours are stored as seconds, 1.5 becoming 5400, and a null
    // duration stays null.
    context.db.offers.insert({
      requestId,
      userId,
      threadId: userId === createdBy ? null : randomId(),
      status: hasAgreed ? OfferStatus.AGREED : OfferStatus.IN_DIALOG,
      createdAt: then,
      agreedAt: hasAgreed ? then : null,
      time:
        hasAgreed && hours !== undefined
          ? {
              duration: hours && hours * 3600,
              date: doneAt,
              createdAt: doneAt,
              updatedAt: doneAt,
              updatedBy: userId,
              message: '',
            }
          : null,
    });
    // Someone who withdrew had agreed before, so the history gets both entries, although their
    // offer is stored as in dialogue again. The removal is dated at the end of the answer window,
    // later than the agreement.
    if (userId !== createdBy && (hasAgreed || hasWithdrawn)) {
      changes.push({ kind: 'agreed', at: then, userId: createdBy, withUserId: userId });
    }
    if (hasWithdrawn)
      changes.push({ kind: 'agreementRemoved', at: lastAnswer, userId, withUserId: createdBy });
  });
  // Applies without any offer too, as for the first coffee. R25 is solved though it starts eight
  // days ahead, so its closing is dated now.
  if (request.status === RequestStatus.SOLVED && !request.allowSelfRegistration) {
    changes.push({ kind: 'closed', at: doneAt, userId: createdBy, withUserId: null });
  }
  return changes;
}

/**
 * Needs R20, the first coffee, in the store already, since its content becomes that of the series.
 * Five weekly occurrences from -7d end at +21d, which is also `madeUntil`, and 3600 seconds match
 * the hour from 17:00 to 18:00.
 */
function addCoffeeSeries(context: Context) {
  context.db.series.insert({
    _id: COFFEE_SERIES,
    rule: recurrence(demoTime(context, '-7d 17:00'), 'FREQ=WEEKLY;INTERVAL=1;COUNT=5'),
    content: contentOf(context.db.requests.require(demoId('R20'))),
    length: 3600,
    publishAhead: null,
    madeUntil: demoTime(context, '+21d 17:00'),
    stopped: false,
  });
}

export function addRequests(context: Context) {
  const { db } = context;
  requests.forEach(([title, author, when, description, more = {}], index) => {
    // Takes the instructions out so that `fields` holds only what belongs in the request. The two
    // underscored names are unused here, as addOffers reads them from `more` itself.
    const {
      dialogue,
      agreed,
      withdrew: _withdrew,
      hours: _hours,
      queuedUntil,
      groupId = demoId('G1'),
      ...fields
    } = more;
    const dates = datesOf(context, when);
    // The row's own fields are spread last, so they override the values above them: R8 has an
    // agreement and would be in dialogue, but `solved` from byOmar wins, and asChoir replaces T1
    // in the same way.
    const request = createRequest(at(context, writtenAt(context, dates.startDate, index, more)), {
      _id: demoId(`R${index + 1}`),
      groupId,
      createdBy: demoId(author),
      authorTeamId: demoId('T1'),
      title,
      description,
      status: dialogue || agreed ? RequestStatus.IN_DIALOG : RequestStatus.OPEN,
      publishDate: queuedUntil ? demoTime(context, queuedUntil) : null,
      uncalledIds: queuedUntil ? null : [],
      ...dates,
      ...fields,
    });
    const changes = addOffers(context, request, more);
    // The last entry of the history also dates the latest update; with no history that value is
    // undefined.
    db.requests.update(request._id, { changes, updatedAt: changes.at(-1)?.at });
  });
  addCoffeeSeries(context);
}
