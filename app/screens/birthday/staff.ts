import type { Look } from '@/screens/avatarStudio';

export interface StaffMember {
  name: string;
  role: string;
  description: string;
  look: Look;
}

/** Whose mouth is drawn darker has a dark beard colour, also without a beard. */
const DARK = 7;

export const staff = [
  {
    name: 'Odin',
    role: 'Founder',
    description:
      'Had the idea for Tuvo while carrying a sofa up four flights of stairs, alone. He has never moved house without the app since, and the sofa has a name.',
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
    name: 'Torbjorn',
    role: 'Backend developer',
    description:
      'Keeps the servers awake so that you can sleep. His beard has been in production longer than most of our code, and it has seen fewer restarts.',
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
    name: 'Gunnar',
    role: 'Chief of finance',
    description:
      'Knows what everything costs, the coffee machine above all. He smiles with his eyes closed when the numbers add up, which is why we think they always do.',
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
    name: 'Mikkel',
    role: 'App developer 🇩🇰',
    description:
      'Writes small functions and long birthday songs. If a button feels just right under your thumb, he has probably pressed it four thousand times.',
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
    name: 'Felix',
    role: 'Head of sales',
    description:
      'Wears sunglasses indoors, in November, in Norway. He has never lost a customer, but he has lost eleven umbrellas and one rental car.',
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
    name: 'Samir',
    role: 'Security engineer',
    description:
      'Trusts nobody, and is loved by everybody. His own password is so good that he has only ever typed it correctly twice, both times on a Friday.',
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
    name: 'Birger',
    role: 'Adviser to towns and councils',
    description:
      'Has met every mayor between here and the North Cape, and remembers what they had for lunch. Ask him about the ferry. Bring time.',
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
    name: 'Silje',
    role: 'Designer',
    description:
      'Moves things by one pixel, looks at them for an hour, and moves them back. She drew every face in this app, including the one you are wearing.',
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
    name: 'Jonatan',
    role: 'Data analyst',
    description:
      'Can turn anything into a chart, and has. According to his latest one, our Friday cake is eaten 14 % faster when he brings the plates.',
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
    name: 'Runa',
    role: 'Quality and testing',
    description:
      'Finds the one thing that nobody thought of, usually before breakfast. She once crashed a toaster, and filed a very polite report about it.',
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
    name: 'Elin',
    role: 'Community manager 🇸🇪',
    description:
      'Answers your messages faster than you can write them. She knows the names of all our volunteers, and those of most of their dogs.',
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
    name: 'Mei',
    role: 'Translator',
    description:
      'Says good morning in five languages and means it in all of them. She is the reason why no text in the app is longer than its button.',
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
    name: 'Astrid',
    role: 'Product owner',
    description:
      'Carries the plan in her head and a spare one in her bag. When she ties up her hair, a release is near; when she lets it down, there is cake.',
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
    name: 'Linnea',
    role: 'Customer support',
    description:
      'Has never met a problem that a cup of tea could not make smaller. Her record is nine solved questions during a single fire drill.',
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
    name: 'Hedda',
    role: 'Office manager and keeper of the plants',
    description:
      'Runs the office, the calendar and a small jungle by the window. If you ever wonder where something is, it is where she said it would be.',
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
].map((member): StaffMember => ({ ...member, look: { skinTone: 1, ...member.look } }));
