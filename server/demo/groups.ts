/*
 * Creates the demo groups from a table, with the units that take part in each and the people who
 * entered through them. A group takes its number from its place in the table, so a row in the
 * middle would shift the ids that descriptions, events and tests refer to. Units and their
 * memberships have to be stored first, since the contact person of a unit is looked up among its
 * admins. Groups, collaborations and memberships are written in a context set to an earlier time.
 * The descriptions are filled in by a separate function that needs the groups to exist.
 */
import type { GroupAccess } from '@protocol';
import { GroupMemberAccess } from '@protocol/constants';
import type { Context } from '../context';
import { addCollaboration, addOwner, createGroup, enterGroup } from '../features/groups';
import type { StoredCollaboration, StoredGroup } from '../store';
import { demoId, demoIds } from './ids';
import { demoPlace } from './locations';
import { aYearBefore } from './people';

/**
 * Renamed after how somebody gets in: by invitation, after approval, or straight away.
 */
const { PRIVATE: INVITED, PUBLIC_CLOSED: APPROVED, PUBLIC_OPEN: AT_ONCE } = GroupMemberAccess;

/** `may`: w write help requests, a answer them, e create events, p create posts. */
type UnitRow = [
  unit: string,
  may: string,
  access: GroupAccess,
  people: string,
  more?: Partial<StoredCollaboration>,
];
/**
 * The last place holds group fields that replace the defaults in addGroups.
 */
type GroupRow = [title: string, units: UnitRow[], more?: Partial<StoredGroup>];

const byAnna = { createdBy: demoId('Anna') };
const closed = { isPrivate: true };

/**
 * The text runs over two lines, so it is split at any run of white space; a split at single spaces
 * would leave the line break inside a name. The eleven words become G24 to G34.
 */
const driverTimes = `Monday Tuesday Wednesday Thursday Friday Saturday Sunday Morning Evening Summer
  Winter`.split(/\s+/);

/** G1, G2 and so on. */
const groups: GroupRow[] = [
  [
    'Woodside Neighbours',
    [
      ['T1', 'wap', APPROVED, 'Anna, P1, Omar, P5-P43'],
      ['T3', 'wap', APPROVED, 'Anna, P5, P47-P51, Ingrid, Emil'],
      ['T5', 'wa', INVITED, 'Kari, P65-P68', { showMembers: false }],
    ],
    { ...byAnna, location: demoPlace('L1'), contactId: demoId('Anna'), trackRequestDuration: true },
  ],
  ['Forest Food rescue', [], { ...byAnna, ...closed, enabledFeatures: [] }],
  [
    'Garden Football',
    [['T3', 'p', INVITED, 'Anna, P5']],
    { ...byAnna, accountId: demoId('O2'), enabledFeatures: ['EVENTS'] },
  ],
  [
    'Harbour Seniors',
    [
      ['T1', 'wap', INVITED, 'Anna, P1, P4-P12'],
      ['T3', 'wa', INVITED, 'Anna, P5, P47', { canRequestAsTeamProfile: true }],
    ],
    closed,
  ],
  [
    'Harbour Neighbours',
    [
      ['T1', 'wa', INVITED, 'Anna, P1, P5-P9'],
      ['T3', 'a', INVITED, 'Anna, P5, P48'],
    ],
    { trackRequestDuration: true, allowSelfRegistration: true },
  ],
  [
    'Cliffside Walkers',
    [['T4', 'wa', INVITED, 'P57, P58, Anna']],
    {
      placeholderText: '<p>Tell us <b>where</b> you want to walk, and how far.</p>',
      requestOptions: {
        allowAgreementLimit: false,
        allowStartDate: false,
        allowPublishDate: false,
        allowRepeats: false,
        allowDirectAgreements: false,
      },
    },
  ],
  ['Otter Swimmers', [['T4', 'a', INVITED, 'P57, P58, Anna, David']]],
  ['Harbour Football', [['T4', 'a', INVITED, 'P57, P58, Anna, Maria']]],
  ...['Morning Yoga', 'Lantern Walk', 'Harvest Market', 'Photo Walk'].map((title): GroupRow => [
    title,
    [['T4', 'a', INVITED, 'P57, P59, Anna, Ali']],
  ]),
  ['Harbour Book circle', [['T11', 'wa', APPROVED, 'P72']]],
  ['Greenhouse Choir', [['T12', 'wa', AT_ONCE, 'P72']]],
  ['Garden Circle', [['T11', 'wa', APPROVED, 'P72']]],
  [
    'Two Banks',
    [
      ['T11', 'wa', APPROVED, 'P72'],
      ['T12', 'wa', AT_ONCE, 'P72'],
    ],
    { location: demoPlace('L11') },
  ],
  ['River Swimmers', [['T13', 'wa', AT_ONCE, 'P72']], { location: demoPlace('L11') }],
  ['Open Kitchen', [['T3', 'wa', INVITED, 'P5, P47']], { location: null }],
  ...['Hospital visits', 'Evening visits'].map((title): GroupRow => [
    title,
    [['T10', 'wa', AT_ONCE, 'P62-P64, Tor', { idVerifications: ['ID_PORTEN_NO'] }]],
    { createdBy: demoId('P62') },
  ]),
  ['Locked Room', [['T11', 'wa', INVITED, 'P72']], closed],
  ['Winter Garden', [['T12', 'wa', INVITED, 'P72']], closed],
  ['Summer Theatre', [['T12', 'wa', INVITED, 'P72']], closed],
  ...driverTimes.map((time, index): GroupRow => {
    const drivers: UnitRow = ['T6', 'wap', INVITED, 'Erik, P76-P78'];
    const gardeners: UnitRow = ['T7', 'wa', INVITED, 'Erik, P76'];
    // The first three, Monday to Wednesday, have the gardeners as a second unit. The other eight
    // have the drivers alone.
    return [`${time} Drivers`, index < 3 ? [drivers, gardeners] : [drivers], closed];
  }),
];

/** What those can read about a group who may join it. */
const descriptions: Record<string, string> = {
  G1: 'We live around Woodside and lend each other a hand: with shopping, a sofa or a broken lamp. Say hello in a post when you are new.',
  G13: 'One book a month, and a long evening to talk about it. We meet at the harbour library on the first Tuesday, and there is always soup.',
  G14: 'We sing among the tomatoes every Thursday at six. Nobody has to read notes. Songs and recordings are at www.example.org/choir.',
  G15: 'A garden for everybody without one. Take a bed of your own, or come on Saturdays and dig where you are needed.',
  G16: 'The people of both river banks plan the summer party and the spring clean together. Two hours a month are plenty.',
  G17: 'We swim in the river all year round, never alone and never far out. Beginners get a wetsuit and somebody at their side.',
  G19: 'We visit people in hospital who have nobody else to come. You choose the days, and we prepare you for the first time.',
  G20: 'An hour of company in the evening for people who live alone: a game of cards, a walk or just a chat.',
};

/**
 * Only fills gaps: a group that has a description keeps it, and one that does not exist is passed
 * over. It can therefore run again without undoing what people wrote, but run before the groups
 * are there it does nothing.
 */
export function describeGroups({ db }: Context) {
  for (const [name, description] of Object.entries(descriptions)) {
    const group = db.groups.get(demoId(name));
    if (group && !group.description) db.groups.update(group._id, { description });
  }
}

/**
 * Lets one unit into a group and then enters the listed people through it. People who belong to
 * two units of a group are entered once for each.
 */
function addUnit(context: Context, groupId: string, [unit, may, access, people, more]: UnitRow) {
  const teamId = demoId(unit);
  const userIds = demoIds(people);
  // Reads the stored memberships, so a unit whose members are not there yet would end up without a
  // contact.
  const administers = (userId: string) =>
    context.db.unitMemberships.has({ teamId, userId, isAdmin: true });
  // The contact is the first listed person who administers the unit, or null if none does. Each
  // right follows from a letter in may: "wap" allows requests, answers and posts, but not events.
  // The extra fields come last and can replace any of this.
  addCollaboration(context, {
    groupId,
    teamId,
    access,
    contactId: userIds.find(administers) ?? null,
    canRequest: may.includes('w'),
    canContribute: may.includes('a'),
    canCreateEvents: may.includes('e'),
    canCreateNotices: may.includes('p'),
    ...more,
  });
  // Comes after the collaboration, which is what connects these people's unit to the group.
  for (const userId of userIds) enterGroup(context, { groupId, teamId, userId });
}

export function addGroups(context: Context) {
  // Used for all the writes below, so the groups are older than the events and conversations set
  // around now.
  const past = aYearBefore(context);
  groups.forEach(([title, units, more], index) => {
    // P71 is the creator unless the row names somebody else.
    const { _id } = createGroup(past, {
      _id: demoId(`G${index + 1}`),
      title,
      accountId: demoId('O1'),
      createdBy: demoId('P71'),
      location: demoPlace('L4'),
      enabledFeatures: ['EVENTS', 'TASK_SHARING'],
      expiryDuration: 2592000,
      ...more,
    });
    // An empty list, as for G2, leaves the group with no units and no members through them.
    units.forEach((unit) => addUnit(past, _id, unit));
  });
  // Anna created G1, so this gives it a second owner.
  addOwner(past, { groupId: demoId('G1'), userId: demoId('P71') });

  // Anna likes two of the groups she belongs to, G7 and G8.
  for (const itemId of demoIds('G7, G8')) {
    const userId = demoId('Anna');
    context.db.marks.insert({ kind: 'like', userId, itemType: 'Groups', itemId, at: past.now });
  }
}
