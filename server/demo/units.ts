/*
 * Builds the demo organisations and units, and lets people join the units as admins or members.
 * Both tables name only what differs from the defaults, and a row's position gives its id. Units
 * are created and entered under a context set in the past. Afterwards two of them get newer terms,
 * which one admin accepts at the present time.
 */
import type { Context } from '../context';
import { createUnit, enterUnit } from '../features/units';
import { DAY, later } from '../lib/clock';
import { randomId } from '../lib/secrets';
import type { StoredOrganisation, StoredUnit } from '../store';
import { demoId, demoIds } from './ids';
import { aYearBefore } from './people';

/**
 * One word per organisation, since the text is split at single spaces. The nine names become O3 to
 * O11.
 */
const ordinaryOrganisations = 'Library Schools Museum Harbour Parks Theatre Market Ferries Housing';

/**
 * What a row gives replaces a default as a whole and is not merged with it: Sports has events
 * only, and Archive has no features at all.
 */
const organisations: [name: string, more?: Partial<StoredOrganisation>][] = [
  [
    'Council',
    {
      enabledVerifications: ['ID_PORTEN_NO', 'ENTRA_ID_PER_ACCOUNT'],
      isPublic: true,
      userIds: demoIds('Sofie, Erik'),
    },
  ],
  ['Sports', { enabledFeatures: ['EVENTS'] }],
  ...ordinaryOrganisations.split(' ').map((name): [string] => [name]),
  ['Archive', { enabledFeatures: [] }],
];

export function addOrganisations({ db }: Context) {
  organisations.forEach(([name, more], index) =>
    db.organisations.insert({
      _id: demoId(`O${index + 1}`),
      name: `Marlhaven ${name}`,
      avatar: null,
      enabledFeatures: ['EVENTS', 'TASK_SHARING'],
      enabledVerifications: [],
      isPublic: false,
      userIds: [demoId('Erik')],
      ...more,
    }),
  );
}

/**
 * Splitting at a comma and any white space after it also swallows the line breaks and indentation.
 * The sixteen clubs become T15 to T30.
 */
const clubs = `Bridge Walkers, Bird Watchers, Tool Library, Vegetable Patch, Model Railway,
  Board Games, Stamp Collectors, Sewing Room, Chess Corner, Bread Bakers, Kite Flyers, Lake Rowers,
  Map Makers, Night Skaters, Pottery Shed, Quilt Makers`.split(/,\s+/);

/** T1, T2 and so on. */
const units: [name: string, admins: string, members?: string][] = [
  ['Harbour Volunteers', 'Anna, P1, P2', 'Omar, P3-P43'],
  ['Weekend Helpers', 'Anna', 'P44-P46'],
  ['Woodside Volunteers', 'Anna, P47', 'P5, P48-P56, Ingrid, Emil'],
  ['Hilltop Repair café', 'P57', 'P58-P64, Anna, David, Maria, Ali'],
  ['Park Choir', 'Kari', 'P65-P70'],
  ['Station Drivers', 'Erik', 'P76-P78'],
  ['Garden Helpers', 'Erik', 'P76'],
  ['Lakeside Homework help', 'P72', 'Hanna'],
  ['Evening Listeners', 'P72', 'Hanna'],
  ['Hospital Visitors', 'P62', 'P63, P64, Tor'],
  ['Market Traders', 'P72'],
  ['Market Singers', 'P72'],
  ['Riverside Lifeguards', 'P72'],
  ['Toy Library', '', 'P75'],
  ...clubs.map((name): [string, string] => [name, 'P72']),
];

const harbourDescription = `We are the neighbours who keep the harbour quarter going. We carry, drive, mend and bake, and we make sure that nobody has to eat Sunday lunch alone.

Everybody is welcome, whether you have an hour a month or a day a week. New volunteers get a companion for their first tasks.

Read more at https://example.org/harbour-volunteers`;

const termsText = `<h2>Membership terms</h2><p>As a member you promise to:</p><ul><li>keep to yourself what you learn about the people you help</li><li>say so <b>in good time</b> when you cannot come</li><li>never take payment for your help</li></ul>`;

export function addUnits(context: Context) {
  const { db, now } = context;
  const past = aYearBefore(context);
  // Each call draws a new version, so units with the same text still have separate versions.
  const terms = (changedAt: Date, text = termsText) => ({
    text,
    required: true,
    version: randomId(),
    changedAt,
  });
  // Keyed by the position in the table above, so moving a row there hands these settings to
  // another unit. For T1 and T3 the list of organisations replaces the plain O1.
  const exceptions: Record<string, Partial<StoredUnit>> = {
    T1: { accountIds: demoIds('O1, O2'), description: harbourDescription, terms: terms(past.now) },
    T3: { accountIds: demoIds('O1, O2') },
    T8: { terms: terms(past.now) },
    T9: { terms: terms(past.now) },
    T13: { terms: terms(past.now) },
  };

  units.forEach(([name, admins, members = ''], index) => {
    const key = `T${index + 1}`;
    const teamId = demoId(key);
    createUnit(past, { _id: teamId, name, accountIds: [demoId('O1')], ...exceptions[key] });
    // Admins and members enter with the terms accepted, at the same past moment from which the
    // first terms date.
    for (const userId of demoIds(admins)) {
      enterUnit(past, { teamId, userId }, { asAdmin: true, acceptsTerms: true });
    }
    for (const userId of demoIds(members)) {
      enterUnit(past, { teamId, userId }, { acceptsTerms: true });
    }
  });

  // Only their admin knows the present terms of Hanna's units.
  demoIds('T8, T9').forEach((teamId, index) => {
    const text = `${termsText}<p>New: never meet a child without a second adult nearby.</p>`;
    // The terms of T8 changed two days ago and those of T9 one day ago. The update has to come
    // before the admin enters again, or the acceptance would concern the old version; Hanna does
    // not enter again and keeps her earlier one.
    db.units.update(teamId, { terms: terms(later(now, (index - 2) * DAY), text) });
    enterUnit(context, { teamId, userId: demoId('P72') }, { acceptsTerms: true });
  });
}
