/*
 * Fills the tables with conversations: one thread for each offer that has a thread id, four group
 * chats, a long talk between two people, and thirteen short ones. Offers, requests and groups have
 * to be stored first, because the threads about help requests are read from them. The helpers
 * share one pattern: they open a thread in a context set to an earlier moment, then write each
 * message in a context set to that message's own moment. Times are counted back from the context's
 * now or taken from the stored rows. The unread and archived flags come last, since they change
 * participant rows that the threads bring with them.
 */
import { OfferStatus } from '@protocol/constants';
import type { Context } from '../context';
import {
  addLine,
  addMessage,
  createThread,
  enterThread,
  leaveThread,
  setModerator,
  SYSTEM,
} from '../features/messages';
import { DAY, HOUR, later, MINUTE } from '../lib/clock';
import type { LineContent, StoredOffer, StoredThread } from '../store';
import { demoId, demoIds } from './ids';
import { demoPicture } from './pictures';
import { inTurn } from './pictures/shapes';
import { at, between, earliest } from './times';

/** Nine days of Anna and Kari, a line each: who writes, and what. */
const annaAndKari = `
K Hi Anna! Are you coming to the choir's open evening?
A I would love to. When does it start?
K At seven, in the rehearsal room.
A I will be there 😊
K 👍
A Shall I bring something?
K Cake is always welcome.
A Then it is the apple one.
K The whole choir thanks you already.
A picture garden
K Are the apples from there?
A All of them. Those for the first cake, too.
K What happened to the first cake?
A We do not speak of it.
K 😂
A See you at seven.
K The door is open, just come in.
A What an evening! Thank you.
K You should sing with us.
A You have not heard me sing.
K We heard you in the last song.
A Oh no.
K It was lovely, honestly.
A Let me think about it.
K Good morning! Have you slept on it?
A I have, and the answer is maybe.
K That is nearly a yes.
A It is nearly a no, too.
K We practise on Tuesdays.
A I have the harbour office on Tuesdays.
K Every Tuesday?
A Every other one.
K Then you sing every other one.
A You are good at this.
K I have had practice 😄
A Do you know a good song book for beginners?
K There is one here: https://example.org/songs
A Thank you, I have ordered it.
K Page twelve is what we sing now.
A It has four voices!
K You take the second from the top.
A Is that the easy one?
K It is the one where nobody hears you.
A Perfect.
K Are you at the harbour today?
A Until four. Why?
K I left my umbrella there last week, a blue one.
A I will have a look.
K It has a wooden handle.
A Not in the office.
K Maybe on the bench outside?
A Not there either, sorry.
K Then I ask the neighbours.
A Good idea. Somebody always knows.
K picture park
A The new benches! Where is that?
K By the playground. I walked past this morning.
A We should have our coffee there.
K On Saturday, if it stays dry?
A And if it does not, we have no umbrella.
K Very funny.
A Eleven o'clock?
K Eleven is good.
A I bring the coffee.
K And I bring the cups.
A The book has come, by the way.
K And?
A I have sung page twelve to the cat.
K What did the cat say?
A She wants the second voice from the top.
`;

/** Each with one person: what they write, what Anna answers, what they write then. */
const shortTalks = [
  [
    'Do you still have the big ladder?',
    'Yes, in the shed. Take it whenever you like.',
    'Thank you!',
  ],
  [
    'Was that your bicycle by the gate?',
    'It was. Is it in the way?',
    'Not at all, it just looks new 🙂',
  ],
  [
    'Can you water my tomatoes next week?',
    'Of course. Is the key in the usual place?',
    'It is. You are an angel!',
  ],
  [
    'We have far too many plums.',
    'That is a problem I can help with.',
    'I put a bag outside your door.',
  ],
  ['Are you at the meeting tonight?', 'I am, but a little late.', 'We keep a chair for you.'],
  ['Thank you for the lift yesterday!', 'Any time. It was on my way.', 'Next time I drive.'],
] as const;

/**
 * Picked by the offer's place in the table, so neighbouring offers get different replies.
 */
const answers = [
  'Hi! I can help with this.',
  'I would be glad to lend a hand.',
  'I have time then. What should I bring?',
  'Happy to help. Where do we meet?',
] as const;

/**
 * Makes C1, spreading the lines evenly from nine days ago to one hour ago. A line added to the
 * text moves the others closer together instead of making the talk longer.
 */
function addLongTalk(context: Context) {
  // The text begins and ends with a line break. Without the trim, both ends would become empty
  // messages from Kari, since a line that does not match falls through to her.
  const lines = annaAndKari.trim().split('\n');
  const start = later(context.now, -9 * DAY);
  const end = later(context.now, -HOUR);
  const people = { A: demoId('Anna'), K: demoId('Kari') };
  const thread = createThread(at(context, start), [people.K, people.A], { _id: demoId('C1') });
  lines.forEach((line, index) => {
    // "A picture garden" gives who A and picture garden, with text left empty. "K At seven" leaves
    // picture undefined and fills text. A longer sentence that begins with "picture" is still
    // text, because the first branch must reach the end of the line after one word. A single
    // unknown word after "picture" would give an empty text message, so a new picture has to be
    // added to the condition below as well.
    const [, who, picture, text = ''] = /^([AK]) (?:picture (\w+)|(.+))$/.exec(line) ?? [];
    addMessage(
      at(context, between(start, end, index, lines.length)),
      thread,
      who === 'A' ? people.A : people.K,
      picture === 'garden' || picture === 'park'
        ? { kind: 'picture', image: demoPicture(context, picture) }
        : { kind: 'text', text },
    );
  });
}

/**
 * Makes C6 to C18, one thread for each of the thirteen people. There are six talks, so they come
 * round again.
 */
function addShortTalks(context: Context) {
  const anna = demoId('Anna');
  demoIds('P8-P19, P79').forEach((other, index) => {
    // The last message is 40 minutes old in the first thread and 17 hours older in each one after
    // it: index 2 gives 34 hours 40 minutes. This gives the threads a fixed order, newest first.
    const lastAt = later(context.now, -(index * 17 * HOUR + 40 * MINUTE));
    // The thread opens an hour before its last message, which leaves room for the first one 40
    // minutes before the last.
    const thread = createThread(at(context, later(lastAt, -HOUR)), [other, anna], {
      _id: demoId(`C${6 + index}`),
    });
    inTurn(shortTalks, index).forEach((text, step) => {
      // Steps 0, 1 and 2 fall 40, 20 and 0 minutes before lastAt. Anna writes the middle one.
      const then = at(context, later(lastAt, (step - 2) * 20 * MINUTE));
      addMessage(then, thread, step === 1 ? anna : other, { kind: 'text', text });
    });
  });
}

/** What happens in a group chat: a text, or something that its people do to it. */
type Step = [who: string, what: string | ((context: Context, thread: StoredThread) => void)];

/**
 * Builds a step that only writes the line about an event. It does not change who is in the thread,
 * so joining and leaving need their own calls beside it. Renaming is excluded because its line
 * carries a subject, which rename supplies.
 */
const does =
  (kind: Exclude<LineContent['kind'], 'renamed'>, who: string, others = '') =>
  (context: Context, thread: StoredThread) =>
    addLine(context, thread, { kind, userId: demoId(who), otherUserIds: demoIds(others) });

/**
 * Changes the stored subject as well as writing the line about it. The line names Anna, whoever
 * heads the step.
 */
const rename = (subject: string) => (context: Context, thread: StoredThread) => {
  context.db.threads.update(thread._id, { subject });
  addLine(context, thread, { kind: 'renamed', userId: demoId('Anna'), subject });
};

function addGroupChats(context: Context) {
  // The first of the people founds the chat, and the fields in the fourth place are laid over
  // those that createThread is given. The steps run in the order written.
  const chats: [
    id: string,
    people: string,
    daysAgo: number,
    more: Partial<StoredThread>,
    Step[],
  ][] = [
    [
      'C2',
      'Anna, Kari, Omar, P5, P7',
      2,
      {},
      [
        ['Anna', 'Who helps with the summer party?'],
        ['Anna', rename('Summer party')],
        ['Omar', 'I take the grill.'],
        ['Kari', 'And the choir takes the music 🎶'],
        [
          'Anna',
          (then, thread) => {
            // P6 enters first and is then announced, so P6 is already in the chat when the next
            // step has them write.
            enterThread(then, thread, demoId('P6'), demoId('Anna'));
            does('added', 'Anna', 'P6')(then, thread);
          },
        ],
        ['P6', 'Hello all! I can fetch tables and chairs.'],
        [
          'P7',
          (then, thread) => {
            // The reverse of entering: the line is written while P7 is still in the chat, and only
            // then does P7 leave.
            does('left', 'P7')(then, thread);
            leaveThread(then, thread, demoId('P7'));
          },
        ],
        ['P5', 'Then I bring the salads.'],
      ],
    ],
    [
      'C3',
      'Anna, P1, P7',
      3,
      {},
      [
        ['P1', 'The tool shed has a new lock. Do you both have a key?'],
        ['P7', 'Not yet.'],
        ['Anna', 'I have a spare one for you.'],
      ],
    ],
    [
      'C4',
      'P47, P48, Anna',
      4,
      { subject: 'Choir trip' },
      [
        ['P47', 'The bus leaves at nine on Sunday.'],
        ['P48', 'I have the tickets.'],
        ['Anna', 'See you there!'],
      ],
    ],
    [
      'C5',
      'Anna, Omar, Kari',
      1,
      { requestId: demoId('R10') },
      [
        ['Anna', does('created', 'Anna')],
        ['Anna', 'Thank you for helping with the stage! We meet at the side door.'],
        ['Omar', 'I bring my tools.'],
        ['Kari', 'And I bring two strong tenors.'],
      ],
    ],
  ];
  for (const [id, people, daysAgo, more, steps] of chats) {
    const start = later(context.now, -daysAgo * DAY);
    const [founder = '', ...others] = demoIds(people);
    const thread = createThread(at(context, start), [founder, ...others], {
      _id: demoId(id),
      isGroupChat: true,
      ...more,
    });
    steps.forEach(([who, what], index) => {
      // Steps are a quarter of an hour apart, the first one 15 minutes after the start. The eight
      // steps of C2 therefore end two hours after it, well before now.
      const then = at(context, later(start, (index + 1) * 15 * MINUTE));
      // A function does its own writing, and the name beside it in the step is not used.
      if (typeof what === 'function') what(then, thread);
      else addMessage(then, thread, demoId(who), { kind: 'text', text: what });
    });
  }
  // Needs C3 to exist, so it waits until the loop is done.
  setModerator(context.db, demoId('C3'), demoId('P1'), true);
}

/** The help request, the answer to it, and a card for each step since. */
function addAnswer(context: Context, offer: StoredOffer, index: number) {
  const { db, now } = context;
  const { _id: offerId, requestId, userId, threadId, createdAt, agreedAt, time } = offer;
  const request = db.requests.require(requestId);
  // An offer without a thread id gets no conversation.
  if (!threadId) return;
  const thread = createThread(at(context, createdAt), [userId, request.createdBy], {
    _id: threadId,
    requestId,
  });
  // The content type is taken from addMessage itself, so the cards follow any change to it.
  const addCard = (when: Date, content: Parameters<typeof addMessage>[3]) =>
    addMessage(at(context, when), thread, SYSTEM, content);

  // The request, the reply and the first card share one moment, so only the order of these calls
  // says which comes first.
  const then = at(context, createdAt);
  addMessage(then, thread, request.createdBy, { kind: 'request', requestId });
  addMessage(then, thread, userId, { kind: 'text', text: inTurn(answers, index) });
  addCard(createdAt, { kind: 'ask', offerId });

  // Only a removal by the helper counts. If somebody else ended the agreement, no undone card is
  // written here.
  const withdrawal = request.changes.find(
    (change) => change.kind === 'agreementRemoved' && change.userId === userId,
  );
  // A withdrawn offer may have no agreedAt, yet an undone card makes no sense without an agreed
  // one before it. In that case the agreed card takes the time of the offer.
  if (agreedAt ?? withdrawal) addCard(agreedAt ?? createdAt, { kind: 'agreed', offerId });
  if (withdrawal) addCard(withdrawal.at, { kind: 'undone', offerId });

  const end = request.endDate ?? request.startDate;
  const { trackRequestDuration } = db.groups.require(request.groupId);
  // The question about hours comes only for an agreed offer, in a group that tracks them, once the
  // request is over. A request without an end date counts as over at its start; one without either
  // date gets no question.
  if (offer.status !== OfferStatus.AGREED || !trackRequestDuration || !end || end > now) return;
  addCard(end, { kind: 'timePrompt', offerId });
  if (time) {
    const { duration, createdAt: registeredAt } = time;
    // Hours may carry a time later than now, and the card must not lie in the future.
    addCard(earliest(registeredAt, now), { kind: 'timeUpdate', offerId, userId, duration });
  }
}

export function addConversations(context: Context) {
  const { db } = context;
  // The index also counts offers that get no thread, so a new offer early in the table shifts the
  // replies of those after it.
  db.offers.find({}).forEach((offer, index) => addAnswer(context, offer, index));
  addGroupChats(context);
  addLongTalk(context);
  addShortTalks(context);

  // Finds Anna's own participant rows, so the flags below change her view and not that of the
  // other person.
  const atAnnas = (names: string) =>
    demoIds(names).flatMap((threadId) =>
      db.participants.find({ threadId, userId: demoId('Anna') }),
    );
  // The three newest short talks.
  for (const { _id } of atAnnas('C6-C8')) db.participants.update(_id, { unread: true });
  for (const { _id } of atAnnas('C16, C17')) db.participants.update(_id, { archived: true });
}
