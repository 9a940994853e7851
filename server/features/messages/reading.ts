/*
 * Answers the questions a reader asks about conversations: which there are, what was said in one,
 * which one fits a set of people, and what a single one looks like now. The list handlers pick the
 * caller's places and hand them to one routine that filters by keyword, finds the last news, sorts
 * and pages. Handlers that take a thread id go through `requireThread` first, so somebody who is
 * not present gets not found. Records are composed for `context.user`, so two people can get
 * different titles and texts for the same conversation.
 */
import type { MessageRecord, Paging, ThreadRecord, ThreadRow } from '@protocol';
import {
  type MethodHandlers,
  type PublicationHandlers,
  threadTopicsOf,
  type UserContext,
} from '../../context';
import { by, matching, pageOf } from '../../lib/paging';
import { fullName, personWithId } from '../../lib/people';
import { tree } from '../../lib/trees';
import type { Store, StoredMessage, StoredParticipant, StoredThread } from '../../store';
import { findOneToOne, groupChatsOf, requireThread, SYSTEM } from './threads';
import { messageBody, othersIn, subjectThread, subjectTitle } from './trees';

function threadRecord(context: UserContext, thread: StoredThread): ThreadRecord {
  const { db } = context;
  const { _id, updatedAt, isGroupChat } = thread;
  // Leaving only sets `hasLeft` on the row, so this one query yields both the present and the past
  // participants.
  const places = db.participants.find({ threadId: _id });
  const present = places.filter(({ hasLeft }) => !hasLeft);
  const peopleOf = (some: StoredParticipant[]) =>
    some.map(({ userId }) => personWithId(db, userId));
  // Without topics, or when none fits the conversation, this is undefined, and both `subjectBar`
  // and `boardTemplate` become null.
  const topic = threadTopicsOf(context)?.find(context, thread);
  return {
    _id,
    updatedAt,
    isGroupChat,
    subjectTitle: subjectTitle(context, thread),
    subjectBar: topic ? tree(topic.bar) : null,
    subject: { text: thread.subject },
    users: peopleOf(present),
    pastParticipants: peopleOf(places.filter(({ hasLeft }) => hasLeft)),
    participants: present.map(({ userId, addedAt, addedBy }) => ({ userId, addedAt, addedBy })),
    moderators: present.filter(({ isModerator }) => isModerator).map(({ userId }) => ({ userId })),
    boardTemplate: topic ? { _id: topic.groupId } : null,
  };
}

function messageRecord(
  context: UserContext,
  thread: StoredThread,
  message: StoredMessage,
): MessageRecord {
  const { _id, createdAt, from } = message;
  // For a message from SYSTEM the spread of false adds nothing, so the record has no `fromUser`
  // key at all and no person is looked up.
  return {
    _id,
    createdAt,
    from,
    ...(from !== SYSTEM && { fromUser: personWithId(context.db, from) }),
    ...messageBody(context, thread, message),
  };
}

/** Newest first. */
function messagePage(context: UserContext, thread: StoredThread, paging: Paging) {
  // Reversing is the only ordering done here, so it relies on the store giving the messages oldest
  // first.
  const messages = context.db.messages.find({ threadId: thread._id }).reverse();
  return pageOf(messages, paging, (message) => messageRecord(context, thread, message));
}

/** The cards that only ask, or repeat what the request beside them shows. */
const ASIDES = new Set(['ask', 'agreed', 'timePrompt', 'timeUpdate']);
const WORDS = new Set(['text', 'picture']);
const ENDS = new Set(['undone', 'closedEarly', 'deleted', 'askerGone']);

/** What a list tells of a conversation: the last words of a person, or that something has ended since. */
function lastNews(db: Store, { _id: threadId, lastMessageId }: StoredThread) {
  // With no last message the result is empty, which is how `withLastMessages` knows to drop the
  // conversation. The full search below runs only when the last message is an aside.
  const last = db.messages.get(lastMessageId);
  if (!last || !ASIDES.has(last.content.kind)) return last;
  const messages = db.messages.find({ threadId });
  // This is -1 when nothing was ever agreed, and then an ending at any position counts as news.
  const begun = messages.findLastIndex(({ content }) => content.kind === 'agreed');
  // An ending counts only after the latest agreement. With text, agreed, undone, agreed,
  // timePrompt at 0 to 4, `begun` is 3, so the undone at 2 is passed over and the text at 0 is
  // told. With text, agreed, undone, ask, `begun` is 1 and the undone at 2 wins.
  const isNews = ({ content: { kind } }: StoredMessage, index: number) =>
    WORDS.has(kind) || (ENDS.has(kind) && index > begun);
  return messages.findLast(isNews) ?? last;
}

/** Conversations with their last messages, the latest first; empty ones are left out. */
function withLastMessages(db: Store, threads: StoredThread[]) {
  return threads
    .flatMap((thread) => {
      // The one-item or empty array lets `flatMap` filter and reshape in one step.
      const last = lastNews(db, thread);
      return last ? { _id: thread._id, thread, last } : [];
    })
    .sort(by(({ last }) => -last.createdAt));
}

function listThreads(context: UserContext, places: StoredParticipant[], paging: Paging) {
  const { db, user } = context;
  // The keyword is held against the subject and the full names of the others; the caller's own
  // name is left out, as it would fit every conversation.
  const threads = places
    .map(({ threadId }) => db.threads.require(threadId))
    .filter(
      matching(paging.keyword, ({ _id, subject }) => [
        subject,
        ...othersIn(db, _id, user._id).map(fullName),
      ]),
    );
  // The row's time is that of the message shown, the same value the sorting used. Touching a
  // thread therefore does not move it in the list.
  return pageOf(withLastMessages(db, threads), paging, ({ _id, thread, last }): ThreadRow => ({
    _id,
    updatedAt: last.createdAt,
    subjectThread: subjectThread(context, thread, last),
  }));
}

/** What the badge counts and the unread list holds. */
export const unreadPlaces = (db: Store, userId: string) =>
  db.participants.find({ userId, unread: true, archived: false });

/**
 * Inbox and archive differ only in `archived`. The unread list does not ask for `hasLeft`, because
 * leaving a conversation or being replaced in it also clears `unread`.
 */
export const readingMethods: MethodHandlers = {
  'v2:threads.list'(context, paging) {
    const { db, user } = context;
    const places = db.participants.find({ userId: user._id, hasLeft: false, archived: false });
    return listThreads(context, places, paging);
  },

  'v2:threads.listArchives'(context, paging) {
    const { db, user } = context;
    const places = db.participants.find({ userId: user._id, hasLeft: false, archived: true });
    return listThreads(context, places, paging);
  },

  'v2:threads.listUnread': (context, paging) =>
    listThreads(context, unreadPlaces(context.db, context.user._id), paging),

  'v2:messages.list': (context, { threadId, ...paging }) =>
    messagePage(context, requireThread(context, threadId).thread, paging),

  'v2:messages.findLatest'(context, { participants, ...paging }) {
    const { db, user } = context;
    // The caller and duplicates are dropped first. For caller A, the people A, B, B leave only B,
    // which means the one-to-one chat; B, C looks for group chats of exactly A, B and C and takes
    // the one with the latest news.
    const [other, ...more] = new Set(participants.filter((id) => id !== user._id));
    const found = !other
      ? undefined
      : more.length === 0
        ? findOneToOne(db, user._id, other)
        : withLastMessages(db, groupChatsOf(db, [user._id, other, ...more]))[0]?.thread;
    // An empty `data` tells the client that no conversation fits, whereas a found one without
    // messages still gives its `threadId`.
    if (!found) return { ...pageOf([], paging, (none) => none), data: {} };
    return { ...messagePage(context, found, paging), data: { threadId: found._id } };
  },

  'contacts.getChannel': ({ db, user }, userId) => findOneToOne(db, user._id, userId)?._id ?? null,
};

export const threadPublications: PublicationHandlers = {
  'v2:threads.single': (context, { threadId }) =>
    threadRecord(context, requireThread(context, threadId).thread),
};
