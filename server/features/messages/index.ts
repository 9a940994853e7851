/*
 * Puts the messages feature together from its reading, writing and group chat methods, and adds
 * the threads badge, the lookup of a single message and the handling of a deleted person.
 */
import type { Feature } from '../../context';
import { groupChatMethods } from './groupChats';
import { readingMethods, threadPublications, unreadPlaces } from './reading';
import { addLine, leaveThread, placeIn, SYSTEM, touchThread } from './threads';
import { writingMethods } from './writing';

export {
  addLine,
  addMessage,
  createThread,
  enterThread,
  findOneToOne,
  isKeptOut,
  leaveThread,
  placeIn,
  setModerator,
  SYSTEM,
  takePlace,
  touchThread,
} from './threads';
export { requireOpenTo, sendMessage } from './writing';

export const messages: Feature = {
  methods: { ...readingMethods, ...writingMethods, ...groupChatMethods },
  publications: threadPublications,
  badges: {
    threads({ db, user }) {
      const threads = unreadPlaces(db, user._id).map(({ threadId }) => threadId);
      // A thread without any message adds nothing to the list. A further message in a thread that
      // is unread already changes this list while the count stays the same.
      const lastMessages = threads.flatMap((id) => db.threads.require(id).lastMessageId ?? []);
      return { new: threads.length, threads, lastMessages };
    },
  },
  items: {
    Messages: {
      find({ db }, messageId, userId) {
        const message = db.messages.get(messageId);
        // Lines written by SYSTEM count as not found, so they can't be reported like a person's
        // message.
        if (!message || message.from === SYSTEM) return undefined;
        // Without a place in the thread the result is falsy, which requireItem turns into
        // notFound.
        return placeIn(db, message.threadId, userId) && { createdBy: message.from };
      },
    },
  },
  on: {
    // Who is left of two keeps the conversation, with a person called "Deleted" in it.
    personDeleted(context, { userId }) {
      const { db } = context;
      for (const { threadId } of db.participants.find({ userId, hasLeft: false })) {
        const thread = db.threads.require(threadId);
        if (thread.isGroupChat) {
          // The line goes first, as in channel.leave.
          addLine(context, thread, { kind: 'left', userId, otherUserIds: [] });
          leaveThread(context, thread, userId);
        } else touchThread(context, thread);
      }
    },
  },
};
