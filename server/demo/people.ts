/*
 * Creates the accounts everything else in the demo hangs on: the named people from demoPeople,
 * then P1 to P80, then three temporary users known by phone number. Accounts are dated a year
 * back, while presence is counted from the context's own time. Identities and blocks come last, as
 * they point at accounts made before them.
 */
import type { Context } from '../context';
import { createAccount, removePersonalData, tempUserFor } from '../features/accounts';
import { DAY, HOUR, later } from '../lib/clock';
import type { StoredUser } from '../store';
import { demoPeople } from './demoPeople';
import { demoId, demoIds } from './ids';
import { demoPlace } from './locations';

/**
 * Split on any white space, because the list runs over two lines. Twenty first names against nine
 * last names share no factor, so the 80 pairs all differ: P1 is Ada Aas, P21 is Ada Dalen.
 */
const firstNames = `Ada Arne Bente Camilla Daniel Eva Finn Grete Hassan Ida Jon Karin Lars Mona Nils
  Olga Petter Ragnhild Stian Tuva`.split(/\s+/);
const lastNames = 'Aas Bakke Dalen Eide Foss Haugen Lien Myhre Strøm'.split(' ');

/** The people, their units and their groups have all been there for a year. */
export const aYearBefore = (context: Context) => ({
  ...context,
  now: later(context.now, -365 * DAY),
});

export function addPeople(context: Context) {
  const { db, now } = context;
  const past = aYearBefore(context);
  const settled = { locale: 'en', enableTracking: true, agreedToTermsAt: past.now } as const;
  // Keyed by first name for the named people and by short name for the numbered ones. These fields
  // are spread last and so replace the usual ones.
  const exceptions: Record<string, Partial<StoredUser>> = {
    Anna: {
      verifyByIdPorten: past.now,
      bio: 'I look after the volunteers at the harbour. Happiest with a paintbrush or a pot of soup.',
    },
    Per: { agreedToTermsAt: null },
    Nora: { firstname: '', lastname: '', requireNewName: true },
    Jonas: { verifyByEntra: past.now },
    Sara: { enableTracking: null },
    Ingrid: { beta: true },
    Emil: { verifyByIdPorten: past.now, verifyByEntra: past.now },
    Sofie: { locale: 'nb' },
    P42: { phone: null },
    P43: { firstname: '', lastname: '' },
    P62: { verifyByIdPorten: past.now },
    P63: { verifyByIdPorten: past.now },
    P64: { verifyByIdPorten: past.now },
  };

  for (const { _id, name, phone } of demoPeople) {
    const [firstname = '', lastname] = name.split(' ');
    // Built from the name in the list, so Nora keeps an address although her stored name is
    // emptied.
    const email = `${firstname.toLowerCase()}@example.org`;
    const own = { _id, firstname, lastname, phone, email, location: demoPlace('Oslo'), test: true };
    createAccount(past, { ...settled, ...own, ...exceptions[firstname] });
    db.presence.insert({ _id, online: false, lastSeenAt: now });
  }

  for (let n = 1; n <= 80; n++) {
    const { _id } = createAccount(past, {
      ...settled,
      _id: demoId(`P${n}`),
      firstname: firstNames[(n - 1) % firstNames.length],
      lastname: lastNames[(n - 1) % lastNames.length],
      phone: `+47${40001000 + n}`,
      ...exceptions[`P${n}`],
    });
    // P1 was last seen one hour ago and P80 eighty hours ago; P3 has no presence record at all.
    if (n !== 3) db.presence.insert({ _id, online: false, lastSeenAt: later(now, -n * HOUR) });
  }
  // Takes the present context, not the past one: the account is a year old, its removal is not.
  removePersonalData(context, demoId('P79'));

  tempUserFor(context, '+4740000097', { _id: demoId('X1'), firstname: 'Bjørn' });
  tempUserFor(context, '+4740000098', { _id: demoId('X2') });
  tempUserFor(context, '+4740000099', { _id: demoId('X3'), firstname: 'Ola' });

  db.identities.insert({ provider: 'entra', subject: 'jonas', userId: demoId('Jonas') });
  db.identities.insert({ provider: 'idPorten', subject: 'emil', userId: demoId('Emil') });
  for (const blockedUserId of demoIds('P58, P59')) {
    db.blocks.insert({ userId: demoId('Maria'), blockedUserId, at: past.now });
  }
}
