/*
 * Stores a table of invitations, requests to join and links, all dated one day before the
 * context's time. A row's place in the table gives its id, and its short names are resolved to
 * full ids as it is stored. Other demo data refers to these ids: the inbox links to I11 and I17,
 * so a row put in before them would shift what those links open. New rows belong at the end.
 */
import type { Context } from '../context';
import { addInvite } from '../features/invites';
import type { StoredInvite } from '../store';
import { demoId } from './ids';
import { at } from './times';

type Row = [
  kind: StoredInvite['kind'],
  /** A group and the unit that leads into it, or one of them. */
  into: string,
  who: string | null,
  more?: Partial<StoredInvite>,
];

/**
 * Runs while the table is being built, so a name that demoPeople lacks throws as soon as the
 * module is loaded.
 */
const by = (name: string) => ({ invitedBy: demoId(name) });
const asOwner = { role: 20 } as const;
const asAdmin = { role: 10 } as const;
const byP1 = { authorizedBy: demoId('P1') };

/**
 * What a row passes replaces single defaults: the link called "Come and help" changes title and
 * image but still requires no approval.
 */
const link = (more: Partial<NonNullable<StoredInvite['link']>>) => ({
  status: 30 as const,
  link: {
    title: '',
    requiresApproval: false,
    hideInviteeMessage: false,
    imageRef: 'GROUPS_COVER_IMAGE' as const,
    ...more,
  },
});

const aboutMe =
  'Hello! I moved here in spring and know hardly anybody yet. I am a retired carpenter, own a van and have more time than I need: on weekdays from ten, and on most weekends too. My neighbour in the third floor told me how you carried her piano, and that you could do with a pair of strong arms. I can also mend bicycles, and I bake rather good buns.';

/** I1, I2 and so on. */
const rows: Row[] = [
  ['toGroup', 'G1 T1', 'X2'],
  ['toGroup', 'G1 T1', 'P75'],
  ['toGroup', 'G1 T1', 'X3'],
  ['toGroup', 'G1', 'David', asOwner],
  ['toGroup', 'G1 T5', 'P74', by('Kari')],
  ['toAdministerUnit', 'T1', 'David', asAdmin],
  ['toAdministerUnit', 'T4', 'David', { ...asAdmin, ...by('P57') }],
  ['toGroup', 'G17 T13', 'David', by('P72')],
  ['toGroup', 'G19 T10', 'David', by('P62')],
  ['toGroup', 'G20 T10', 'David', by('P62')],
  ['toGroup', 'G22 T12', 'Anna', by('P72')],
  ['toGroup', 'G23', 'Anna', { ...asOwner, ...by('P71') }],
  ['toAdministerUnit', 'T15', 'Anna', { ...asAdmin, ...by('P72') }],
  ['addedToGroup', 'G12 T4', 'Anna', by('P57')],
  ['unitAdded', 'G18 T3', 'Anna', by('P71')],
  ['requestToJoin', 'G13 T11', 'Anna'],
  ['requestToJoin', 'G1 T1', 'P73', { ...by('P73'), message: aboutMe }],
  ['requestToJoin', 'G1 T3', 'P78', by('P78')],
  ['requestToJoin', 'G1 T1', 'X1'],
  ['requestToJoin', 'G1 T1', 'P41', { ...by('P41'), ...byP1, status: 10 }],
  ['requestToJoin', 'G1 T1', 'P77', { ...by('P77'), ...byP1, status: 20 }],
  ['link', 'G1 T1', null, link({})],
  ['link', 'G1 T1', null, link({ title: 'Come and help', imageRef: 'UNITS_COVER_IMAGE' })],
  ['link', 'G1 T3', null, link({ title: 'Ask us first', requiresApproval: true })],
];

export function addInvites(context: Context) {
  const { db } = context;
  const dayBefore = at(context, '-1d');
  rows.forEach(([kind, into, who, more], index) => {
    const idOf = (letter: string) => {
      // "G1 T5" gives G1 for the letter G and T5 for T. "T1" alone has no part for G, so the group
      // stays null.
      const name = into.split(' ').find((each) => each.startsWith(letter));
      return name ? demoId(name) : null;
    };
    const personId = who && demoId(who);
    // Somebody with an account goes into userId, anybody else, such as X2, into tempUserId. The
    // people must therefore be stored first, or they would all count as temporary. A link has no
    // person, and both fields stay null.
    const isKnown = db.users.get(personId) !== undefined;
    // The row's own fields come last and win: Anna is the inviter unless the row uses by, as P73
    // does for his own request.
    addInvite(dayBefore, {
      _id: demoId(`I${index + 1}`),
      kind,
      groupId: idOf('G'),
      teamId: idOf('T'),
      userId: isKnown ? personId : null,
      tempUserId: isKnown ? null : personId,
      invitedBy: demoId('Anna'),
      authorizedAt: more?.authorizedBy ? dayBefore.now : null,
      ...more,
    });
  });
}
