/*
 * Fills the store with demo posts, together with their comments and the marks of who has seen,
 * liked or archived them. A table holds one row per post, with times written relative to the first
 * start, and addPosts turns each row into a post under a context whose clock stands at that row's
 * time. The post has to be made first, because its id ties the comments and marks to it. Comments
 * are then spread over the hours that follow, measured against the real clock so that none lies in
 * the future.
 */
import type { CommentedItem } from '@protocol';
import type { Context } from '../context';
import { addMark } from '../features/items';
import { createComment, createPost } from '../features/posts';
import { DAY, later } from '../lib/clock';
import { demoId, demoIds } from './ids';
import { demoPicture } from './pictures';
import { at, between, earliest } from './times';

type Remark = [author: string, text: string];

interface More {
  /**
   * Left out, the post goes to G1. An explicit null means no group, since a destructuring default
   * replaces only undefined.
   */
  group?: string | null;
  units?: string;
  picture?: Parameters<typeof demoPicture>[1];
  /**
   * Left out, the post gets the two remarks in `thanks`. An empty list adds no remarks but leaves
   * commenting enabled, while 'off' disables it.
   */
  comments?: Remark[] | 'off';
  /**
   * Replaces the default list as a whole, so a row that sets it must name Anna again if she has
   * seen the post.
   */
  seenBy?: string;
  likedBy?: string;
}

const thanks: Remark[] = [
  ['P5', 'Thank you for letting us know.'],
  ['P6', 'Good to hear! 👍'],
];

/**
 * Twelve remarks on a post that is a day old split its 24 hours into thirteen gaps, so they come
 * about 1 hour 51 minutes apart.
 */
const aboutTrees: Remark[] = [
  ['P7', 'Apples! They keep all winter.'],
  ['P8', 'The birds will take every cherry before we do.'],
  ['P9', 'But think of the blossom in May 🌸'],
  ['P10', 'Is there room for both?'],
  ['P11', 'I measured: four trees fit along the fence.'],
  ['P12', 'Two of each, then.'],
  ['P13', 'Cherries need a sunny corner. The south end would do.'],
  ['P14', 'My uncle has young apple trees to give away.'],
  ['P15', 'I can bring a spade and a wheelbarrow.'],
  ['P16', 'Who waters them in the holidays?'],
  ['P17', 'I am home all summer and happy to.'],
  ['P79', 'Then it is settled. Looking forward to the first pie!'],
];

const dugnad = `Til alle som vil være med på dugnad

Lørdag om to uker møtes vi ved inngangen klokka ti. Vi skal rake løv, male benkene og rydde i sykkelboden, og det finnes oppgaver for alle, både tunge og lette.

Ta gjerne med egne hansker og en rive hvis du har. Maling, koster og søppelsekker ordner vi. De som ikke kan løfte, er hjertelig velkomne til å koke kaffe og steke vafler.

Vi regner med å være ferdige til klokka to. Etterpå blir det suppe i fellesrommet. Si fra i kommentarfeltet om du kommer, så vet vi hvor mye vi skal handle inn.`;

/**
 * Takes the place of the default list, which includes Anna, so that these posts get no seen mark
 * from her.
 */
const notByAnna = { seenBy: 'P5-P9' };

/** N1, N2 and so on. */
const posts: [when: string, author: string, text: string, more?: More][] = [
  ['-30m', 'Kari', 'Who has found a blue umbrella?', { ...notByAnna, comments: [] }],
  [
    '-2h',
    'P1',
    'New benches by the playground',
    {
      ...notByAnna,
      picture: 'park',
      comments: [
        ['P5', 'They look wonderful!'],
        ['P7', 'Tried one this morning. Just the right height.'],
      ],
    },
  ],
  [
    '-5h',
    'P1',
    'The tool shed has a new lock',
    {
      ...notByAnna,
      group: 'G5',
      comments: [
        ['P6', 'Where do I get a key?'],
        ['P1', 'At the harbour office, any weekday before four.'],
      ],
    },
  ],
  [
    '-1d',
    'Anna',
    'The laundry room is open again',
    {
      seenBy: 'Omar, P6, P7, P47-P49, Kari, P65',
      comments: [
        ['P6', 'At last! 🧺'],
        ['Omar', 'Is the dryer working too?'],
      ],
    },
  ],
  ['-1d', 'P6', 'Shall we plant apple trees or cherry trees?', { comments: aboutTrees }],
  [
    '-2d',
    'P1',
    'Thank you all for a great summer party!',
    {
      likedBy: 'P1, P5-P43, Kari',
      comments: [
        ['P8', 'The best one so far 🎉'],
        ['P9', 'Who made the rhubarb cake? I need the recipe.'],
      ],
    },
  ],
  [
    '-2d',
    'P47',
    'Key duty next week',
    {
      units: 'T1, T3',
      comments: [
        ['P5', 'I can take Monday and Tuesday.'],
        ['P7', 'Put me down for Friday.'],
      ],
    },
  ],
  ['-4d', 'P2', 'Rota for the harbour office', { group: null, units: 'T1' }],
  ['-4d', 'P7', 'The lift is being repaired on Friday', { comments: 'off' }],
  [
    '-5d',
    'P79',
    'Moving boxes to give away',
    {
      comments: [
        ['P8', 'I would love five of them.'],
        ['P9', 'I will take the rest.'],
      ],
    },
  ],
  ['-5d', 'P8', 'How to sharpen a kitchen knife\nhttps://www.youtube.com/watch?v=sharpKnife1'],
  ['-6d', 'P9', 'Bus times: https://example.org/bus-times'],
  [
    '-6d',
    'P10',
    dugnad,
    {
      group: 'G4',
      comments: [
        ['P5', 'Jeg kommer!'],
        ['P6', 'Jeg tar med vaffeljern.'],
      ],
    },
  ],
  ['-7d', 'P11', 'Old newspapers'],
  ...Array.from({ length: 16 }, (_, index): [string, string, string, More] => [
    `-${8 + index}d`,
    `P${12 + index}`,
    `Notes from the weekly walk, number ${index + 1}`,
    {
      comments: [
        ['P7', 'Lovely route this time.'],
        ['P8', 'See you next week!'],
      ],
    },
  ]),
];

/** They come in one by one during the item's first day. */
export function addComments(context: Context, item: CommentedItem, from: Date, remarks: Remark[]) {
  // Needs the context of the first start, not the one set to the post's time, or the window would
  // shrink to nothing. For a post from two hours ago the end is now instead of 22 hours ahead, and
  // two remarks land about 40 and 80 minutes after it.
  const to = earliest(later(from, DAY), context.now);
  remarks.forEach(([author, message], index) => {
    const then = at(context, between(from, to, index, remarks.length));
    createComment(then, { ...item, createdBy: demoId(author), message });
  });
}

export function addPosts(context: Context) {
  // The position in the table decides the id: the first row is N1. A row put in the middle
  // renumbers those after it, including the N14 that is archived below.
  posts.forEach(([when, author, message, more = {}], index) => {
    const { group = 'G1', units = '', picture, comments = thanks } = more;
    const { seenBy = 'P5-P9, Anna', likedBy = '' } = more;
    const then = at(context, when);
    const { _id, createdBy } = createPost(then, {
      _id: demoId(`N${index + 1}`),
      createdBy: demoId(author),
      groupId: group && demoId(group),
      teamIds: demoIds(units),
      message,
      image: picture ? demoPicture(context, picture) : null,
      commentsEnabled: comments !== 'off',
    });
    const item = { itemType: 'Notices', itemId: _id } as const;
    if (comments !== 'off') addComments(context, item, then.now, comments);
    // The author gets no seen mark for their own post, even when the default list covers them, as
    // it does for the post by P7 about the lift.
    for (const userId of demoIds(seenBy)) {
      if (userId !== createdBy) addMark(then, { kind: 'seen', userId, ...item });
    }
    // Authors are not left out here: P1 is among those who like P1's own post about the summer
    // party.
    for (const userId of demoIds(likedBy)) addMark(then, { kind: 'like', userId, ...item });
  });
  // N14 is the post about old newspapers from seven days ago, so Anna archives it a day after it
  // appeared.
  addMark(at(context, '-6d'), {
    kind: 'archived',
    userId: demoId('Anna'),
    itemType: 'Notices',
    itemId: demoId('N14'),
  });
}
