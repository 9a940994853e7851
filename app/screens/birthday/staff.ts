/*
 * Holds the team members of the birthday screen as fixed data and exports them with a complete
 * look each. The entries are typed against the app's text keys, so a member without a role text
 * does not compile. The raw list stays private to the module; what others import is a mapped copy,
 * built once when the module loads and in the same order.
 */
import type { TextKey } from '@/i18n';
import type { Look } from '@/screens/avatarStudio';

/**
 * Runs over the union of text keys one by one: 'birthday.team.odin.role' gives 'odin', while a key
 * of another shape gives never and drops out of the union. It limits which keys a member may have,
 * but does not demand a member for each role text.
 */
type KeyIn<Text> = Text extends `birthday.team.${infer Key}.role` ? Key : never;

export interface StaffMember {
  /** Names the texts about them. */
  key: KeyIn<TextKey>;
  name: string;
  look: Look;
}

/** Whose mouth is drawn darker has a dark beard colour, also without a beard. */
const DARK = 7;

/**
 * Parts that are left out are simply not set: Torbjorn has neither haircut nor hairColor. A
 * facialHairColor without facialHair is deliberate, as with Odin, so do not tidy it away.
 */
const members: StaffMember[] = [
  {
    key: 'odin',
    name: 'Odin',
    look: {
      body: 'Body2',
      bodyColor: 8,
      headShape: 'HeadShape1',
      eyes: 'Eyes3',
      haircut: 'Haircut5',
      hairColor: 0,
      facialHairColor: DARK,
    },
  },
  {
    key: 'torbjorn',
    name: 'Torbjorn',
    look: {
      body: 'Body2',
      bodyColor: 5,
      headShape: 'HeadShape2',
      eyes: 'Eyes2',
      facialHair: 'FacialHair6',
      facialHairColor: 3,
    },
  },
  {
    key: 'gunnar',
    name: 'Gunnar',
    look: {
      body: 'Body3',
      bodyColor: 2,
      headShape: 'HeadShape3',
      eyes: 'Eyes5',
      haircut: 'Haircut16',
      hairColor: 9,
      glasses: 'Glasses3',
      facialHairColor: DARK,
    },
  },
  {
    key: 'mikkel',
    name: 'Mikkel',
    look: {
      body: 'Body3',
      bodyColor: 1,
      headShape: 'HeadShape2',
      eyes: 'Eyes4',
      facialHair: 'FacialHair6',
      facialHairColor: 0,
    },
  },
  {
    key: 'felix',
    name: 'Felix',
    look: {
      body: 'Body2',
      bodyColor: 8,
      headShape: 'HeadShape2',
      eyes: 'Eyes3',
      haircut: 'Haircut3',
      hairColor: 1,
      glasses: 'Glasses7',
    },
  },
  {
    key: 'samir',
    name: 'Samir',
    look: {
      body: 'Body4',
      bodyColor: 5,
      headShape: 'HeadShape3',
      eyes: 'Eyes5',
      haircut: 'Haircut12',
      hairColor: 7,
      facialHair: 'FacialHair5',
      facialHairColor: DARK,
    },
  },
  {
    key: 'birger',
    name: 'Birger',
    look: {
      body: 'Body3',
      bodyColor: 6,
      headShape: 'HeadShape5',
      eyes: 'Eyes3',
      haircut: 'Haircut16',
      hairColor: 10,
      facialHair: 'FacialHair3',
      facialHairColor: 0,
      glasses: 'Glasses5',
    },
  },
  {
    key: 'silje',
    name: 'Silje',
    look: {
      body: 'Body3',
      bodyColor: 4,
      headShape: 'HeadShape4',
      eyes: 'Eyes4',
      haircut: 'Haircut6',
      hairColor: 5,
    },
  },
  {
    key: 'jonatan',
    name: 'Jonatan',
    look: {
      body: 'Body2',
      bodyColor: 3,
      headShape: 'HeadShape2',
      eyes: 'Eyes2',
      haircut: 'Haircut3',
      hairColor: 7,
    },
  },
  {
    key: 'runa',
    name: 'Runa',
    look: {
      body: 'Body4',
      bodyColor: 7,
      headShape: 'HeadShape4',
      eyes: 'Eyes4',
      haircut: 'Haircut14',
      hairColor: 6,
      glasses: 'Glasses4',
      facialHairColor: DARK,
    },
  },
  {
    key: 'elin',
    name: 'Elin',
    look: {
      body: 'Body3',
      bodyColor: 2,
      headShape: 'HeadShape1',
      eyes: 'Eyes2',
      haircut: 'Haircut6',
      hairColor: 0,
    },
  },
  {
    key: 'mei',
    name: 'Mei',
    look: {
      body: 'Body4',
      bodyColor: 5,
      headShape: 'HeadShape4',
      eyes: 'Eyes5',
      haircut: 'Haircut14',
      hairColor: 7,
      facialHairColor: DARK,
    },
  },
  {
    key: 'astrid',
    name: 'Astrid',
    look: {
      body: 'Body3',
      bodyColor: 8,
      headShape: 'HeadShape1',
      eyes: 'Eyes2',
      haircut: 'Haircut6',
      hairColor: 5,
      facialHairColor: DARK,
    },
  },
  {
    key: 'linnea',
    name: 'Linnea',
    look: {
      body: 'Body1',
      bodyColor: 0,
      headShape: 'HeadShape4',
      eyes: 'Eyes2',
      haircut: 'Haircut14',
      hairColor: 0,
      glasses: 'Glasses5',
      facialHairColor: DARK,
    },
  },
  {
    key: 'hedda',
    name: 'Hedda',
    look: {
      body: 'Body3',
      bodyColor: 4,
      headShape: 'HeadShape1',
      eyes: 'Eyes2',
      haircut: 'Haircut11',
      hairColor: 0,
      facialHairColor: DARK,
    },
  },
];

/**
 * The default skin tone stands before the spread, so that a look with a skinTone of its own would
 * win. No entry above sets one, so all come out with 1. Both levels are spread into new objects,
 * which leaves the entries in members unchanged.
 */
export const staff = members.map((member) => ({
  ...member,
  look: { skinTone: 1, ...member.look },
}));
