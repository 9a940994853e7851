/*
 * Creates the demo events from a table, then their tickets, two check-ins and the comments on one
 * of them. Each row gives a start and a few extras as short texts, which are turned into dates
 * around the context's now. An event takes its number from its place in the table, and tickets,
 * check-ins and comments find it by that number, so new rows belong at the end. Units, groups and
 * people are referred to by their demo ids. Tickets are added after their event, because their
 * times begin at its creation.
 */
import type { MongoLocation } from '@protocol';
import type { Context } from '../context';
import { tempUserFor } from '../features/accounts';
import { addTicket, createEvent } from '../features/events';
import { DAY, later } from '../lib/clock';
import { randomId } from '../lib/secrets';
import type { StoredEvent } from '../store';
import { demoId, demoIds } from './ids';
import { demoPlace } from './locations';
import { demoPicture } from './pictures';
import { addComments } from './posts';
import { at, between, demoTime, earliest, firstDay, recurrence } from './times';

/**
 * Event fields given here replace the defaults in addEvents. The four named below are not stored
 * as they stand: they are taken out first and turned into tickets or dates.
 */
interface More extends Partial<StoredEvent> {
  /**
   * People who get a ticket, as a list with ranges such as "Anna, P5-P7".
   */
  going?: string;
  /** The few that are news; the others have been known for a week and more. */
  published?: string;
  /**
   * The deadline for signing up, written like the start. Without it the event has no deadline.
   */
  rsvp?: string;
  /**
   * A recurrence rule that is combined with the start date. A row can also set repeat directly, as
   * the knitting evening does, and that value then wins.
   */
  rule?: string;
}

/**
 * The start is an offset from now such as "+2h", or a number of days with a time of day such as
 * "+12d 10:00".
 */
type Row = [name: string, start: string, description: string, more?: More];

/**
 * Durations are in seconds, so 72 * HOURS is 259200, three days.
 */
const HOURS = 3600;
/**
 * Weekdays as getUTCDay counts them, with Sunday as 0.
 */
const MONDAY = 1;
const FRIDAY = 5;

/**
 * A place that is only a text, or a link to an online meeting. The text serves as both id and
 * address.
 */
const freeText = (text: string): MongoLocation => ({
  _id: text,
  formattedAddress: text,
  custom: true,
});
const place = (name: string) => ({ location: demoPlace(name) });
const byAnna = { createdBy: demoId('Anna') };

/**
 * Days until the next Monday, as an offset text. A Wednesday gives (1 - 3 + 7) % 7 = 5 and a
 * Sunday gives 1. On a Monday the sum is 0, and the fallback makes it a week, so the series starts
 * after today.
 */
const nextMonday = (today: Date) => `+${(MONDAY - today.getUTCDay() + 7) % 7 || 7}d`;

/**
 * Gives an offset text too. The day passed in has to be a UTC midnight, or the division at the end
 * leaves a fraction of a day.
 */
function lastFridayOfNextMonth(today: Date) {
  // Day 0 of a month is the last day of the month before, so two months on gives the end of next
  // month. In December the month number runs over into the new year, which Date.UTC allows.
  const lastDay = new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + 2, 0));
  // Steps back to the Friday on or before that day. If the month ends on a Sunday, (0 - 5 + 7) % 7
  // = 2 days are taken off; if it ends on a Friday, none.
  const friday = later(lastDay, -((lastDay.getUTCDay() - FRIDAY + 7) % 7) * DAY);
  return `+${(friday.getTime() - today.getTime()) / DAY}d`;
}

/**
 * The one description with markup. It also holds a phone number in running text and a bare video
 * link on a line of its own.
 */
const townWalk = `<p>Two easy hours through the <b>old town</b>, with a story at every corner.</p><ul><li>Good shoes are enough</li><li>Children and dogs are welcome</li></ul><p>Questions? Call +47 400 01 001.</p>
https://www.youtube.com/watch?v=oldTownWalk`;

/** E1, E2 and so on. */
const eventsFrom = (context: Context): Row[] => [
  [
    'Open workshop',
    '-1h',
    'Bring what is broken, and we mend it together.',
    { duration: 3 * HOURS, ...place('L6') },
  ],
  [
    'Coffee morning',
    '+2h',
    'Fresh waffles and no agenda. Come as you are.',
    { going: 'Anna, P5', published: '-3h' },
  ],
  [
    'Summer camp',
    '+12d 10:00',
    'Three days by the sea with tents, canoes and a campfire.',
    { duration: 72 * HOURS, ...place('Stavanger') },
  ],
  [
    'Quiz evening',
    '-6d 19:00',
    'Teams of four, six rounds and a very small prize.',
    { going: 'Anna, P6' },
  ],
  [
    'Flea market',
    '-13d 11:00',
    'Clear out your attic and fill it with your neighbour’s things.',
    { ...byAnna, going: 'P6, P7' },
  ],
  [
    'Summer party',
    '+20d 16:00',
    'Barbecue, music and games in the courtyard. Bring your family!',
    { maxTickets: 4, going: 'Anna', published: '-27h' },
  ],
  [
    'Harvest dinner',
    '+27d 18:00',
    'One long table with everything that the gardens gave.',
    { maxTickets: 4, going: 'P5' },
  ],
  [
    'Film night',
    '+6d 20:00',
    'A classic on the big screen. The popcorn is on us.',
    { seats: 10, maxTickets: 4, going: 'P21-P29', published: '-9h', ...place('L1') },
  ],
  [
    'First aid course',
    '+8d 17:00',
    'Learn what to do in the first five minutes.',
    { seats: 5, going: 'P13-P17', ...place('L2') },
  ],
  [
    'Bread baking',
    '+9d 17:00',
    'Sourdough for beginners. You go home with a loaf and a starter.',
    { seats: 5, going: 'P18-P20', ...place('L3') },
  ],
  [
    'Boat trip',
    '+15d 12:00',
    'Out to the islands and back. Dress for the wind.',
    { seats: 20, going: 'P5-P12', published: '-31h', ...place('L11') },
  ],
  [
    'Sunday lunch',
    '+2d 13:00',
    'Soup, bread and good company.',
    { going: 'Anna, P8', rsvp: '-1h' },
  ],
  [
    'Language exchange',
    '+4d 18:00',
    'Teach a little of yours and learn a little of theirs.',
    { rsvp: '+36h' },
  ],
  [
    'Open garden',
    '+5d 12:00',
    'See what grows behind the hedge, and take a cutting home.',
    { rsvp: '+60h', ...place('L8') },
  ],
  [
    'Dance course',
    '+18d 19:00',
    'Swing from the very first step. No partner needed.',
    { rsvp: '+10d' },
  ],
  [
    'Picnic',
    '+7d 13:00',
    'Blankets on the big lawn. Everybody brings one dish.',
    { going: 'P9', isCancelled: true },
  ],
  [
    'Morning run',
    `${nextMonday(firstDay(context))} 07:00`,
    'Five kilometres at a pace that lets us talk.',
    { rule: 'FREQ=WEEKLY;INTERVAL=1;COUNT=10;BYDAY=MO,TH' },
  ],
  [
    'Planning day',
    `${lastFridayOfNextMonth(firstDay(context))} 15:00`,
    'We look at the month ahead and share out the work.',
    { rule: 'FREQ=MONTHLY;INTERVAL=1;BYDAY=FR;BYSETPOS=-1' },
  ],
  ['Knitting evening', '+3d 19:00', 'Bring your needles, or borrow ours.', { repeat: 'WEEKLY' }],
  [
    'Town walk',
    '+10d 11:00',
    townWalk,
    {
      going: 'P5-P7',
      image: demoPicture(context, 'street', 150),
      isPublic: true,
      published: '-20h',
      ...place('L12'),
    },
  ],
  [
    'Tax help',
    '+10d 17:00',
    'Two accountants look through your papers, in confidence.',
    { commentsEnabled: false },
  ],
  [
    'Support circle',
    '+11d 18:00',
    'A quiet hour for those who care for somebody at home.',
    { going: 'P10-P12', showParticipants: false },
  ],
  [
    'Evening questions',
    '+1d 20:00',
    'Ask us anything about volunteering, from your own sofa.',
    { location: freeText('https://meet.google.com/abc-defg-hij') },
  ],
  [
    'Compost for beginners',
    '+13d 20:00',
    'From peelings to soil in one season.',
    { location: freeText('https://example.org/live/compost') },
  ],
  [
    'Sledging',
    '+14d 11:00',
    'The long hill, with hot chocolate at the bottom.',
    { location: freeText('The red house by the lake') },
  ],
  [
    'Volunteer fair',
    '+16d 12:00',
    'Meet the units and find the task that suits you.',
    { ...byAnna, groupIds: demoIds('G1, G4, G5') },
  ],
  [
    'Harbour festival',
    '+17d 12:00',
    'Old boats, shanties and fish soup on the quay.',
    { createdBy: demoId('P71'), groupIds: demoIds('G1, G6') },
  ],
  [
    'Spring concert',
    '+21d 19:00',
    'The Park Choir sings the light back.',
    { createdBy: demoId('Kari'), teamId: demoId('T5'), going: 'P65' },
  ],
  [
    "Seniors' lunch",
    '+22d 12:00',
    'Three courses and live accordion.',
    { groupIds: demoIds('G4') },
  ],
  [
    'Choir taster',
    '+23d 18:00',
    'Sing with us for one evening. Nobody has to read music.',
    { createdBy: demoId('P72'), groupIds: demoIds('G14'), isPublic: true },
  ],
  [
    'Board meeting',
    '+24d 18:00',
    'Accounts, stall fees and the plan for next year.',
    { createdBy: demoId('P72'), groupIds: [], teamId: demoId('T11') },
  ],
  [
    'Plant swap',
    '+1h',
    'Bring a seedling and leave with another.',
    { ...byAnna, going: 'Omar, P5-P7' },
  ],
  ['Book swap', '+25d 18:00', 'One book in, one book out.', { ...byAnna, going: 'Omar' }],
  [
    'Midsummer breakfast',
    '+28d 09:00',
    'Strawberries and fresh rolls under the birches.',
    { ...byAnna, maxTickets: 4, going: 'Omar, Kari, P5-P43' },
  ],
];

/**
 * One remark each from P5 to P16, in this order, so questions and answers come from different
 * people.
 */
const aboutTheWalk = [
  'Where exactly do we meet?',
  'By the fountain, I think.',
  'Is the route fine for a pram?',
  'Yes, there are no stairs at all.',
  'Do we walk if it rains?',
  'We always have so far ☔',
  'May my sister come along?',
  'The more the merrier!',
  'Is there a café on the way?',
  'The bakery by the bridge is open.',
  'I will bring the old map of the town.',
  'Looking forward to it!',
];

/** The tickets that have a name, since they are scanned. */
const knownTickets = new Map([
  [demoId('E32') + demoId('Omar'), demoId('K1')],
  [demoId('E33') + demoId('Omar'), demoId('K2')],
]);

/**
 * Adds tickets for people who are known only by a first name. The events must exist already, and
 * the context's now becomes the moment of signing up.
 */
function addPeopleWithoutAccount(context: Context) {
  // The default id is drawn anew for each call, so two companions of the same person never share
  // one.
  const add = (
    event: string,
    kind: 'named' | 'guest',
    by: string,
    firstname: string,
    userId = randomId(),
  ) =>
    addTicket(context, {
      eventId: demoId(event),
      kind,
      userId,
      guest: { firstname, lastname: '' },
      addedBy: demoId(by),
      addedToEventBy: demoId(by),
    });
  add('E6', 'named', 'Anna', 'Ola');
  add('E34', 'named', 'P5', 'Liv');
  add('E34', 'named', 'P5', 'Max');
  add('E34', 'guest', 'Anna', 'Tove');
  // Birger's ticket belongs to a temporary user tied to a phone number, instead of to a random id.
  add(
    'E34',
    'guest',
    'Anna',
    'Birger',
    tempUserFor(context, '+4740000096', { firstname: 'Birger' })._id,
  );
}

export function addEvents(context: Context) {
  const { db } = context;
  // No ticket is taken later than this, even for events that lie ahead. An event with tickets
  // therefore has to be published more than two hours ago; the newest, at three hours, just fits.
  const lastSignUp = demoTime(context, '-2h');
  eventsFrom(context).forEach(([name, start, description, more = {}], index) => {
    // Without a time of its own, an event was published 8 to 20 days ago: index 0 gives 8 days,
    // index 6 gives 20, and index 7 starts again at 8. For past events the place in the table
    // matters: the flea market at index 4 was published 16 days ago and held 13 days ago, but at
    // index 0 it would be published after it was held.
    const { going = '', published = `-${8 + (index % 7) * 2}d`, rsvp, rule, ...fields } = more;
    const startDate = demoTime(context, start);
    // The defaults come first and the fields of the row last, so a row can replace any of them,
    // even with an empty list of groups as the board meeting does.
    const { _id: eventId, createdAt } = createEvent(at(context, published), {
      _id: demoId(`E${index + 1}`),
      createdBy: demoId('P1'),
      groupIds: demoIds('G1'),
      name,
      description,
      location: freeText('The community house'),
      startDate,
      duration: 2 * HOURS,
      rsvpDate: rsvp ? demoTime(context, rsvp) : null,
      repeat: rule ? recurrence(startDate, rule) : null,
      ...fields,
    });
    demoIds(going).forEach((userId, turn, { length }) => {
      // Sign-ups are spread from publication until the start or until two hours ago, whichever is
      // earlier.
      const then = between(createdAt, earliest(startDate, lastSignUp), turn, length);
      // The key is the event id and the user id joined together. For all but the two known tickets
      // the lookup gives undefined, and addTicket gets no id.
      addTicket(at(context, then), { _id: knownTickets.get(eventId + userId), eventId, userId });
    });
  });
  // Waits for the loop, since E6 and E34 have to be there.
  addPeopleWithoutAccount(at(context, lastSignUp));

  for (const userId of demoIds('P5, P6')) {
    // Finds tickets by the holder's own id. Liv and Max, whom P5 added, have ids of their own and
    // are not checked in along with P5.
    for (const { _id } of db.tickets.find({ eventId: demoId('E34'), userId })) {
      db.tickets.update(_id, { checkinAt: demoTime(context, '-1h'), checkinBy: demoId('Anna') });
    }
  }
  const walk = db.events.require(demoId('E20'));
  // The tuple type is written out because map would otherwise infer plain string arrays.
  const remarks = aboutTheWalk.map((text, index): [string, string] => [`P${5 + index}`, text]);
  addComments(context, { itemType: 'Events', itemId: walk._id }, walk.createdAt, remarks);
}
