/*
 * Takes in what people write, opens conversations for it, and changes the caller's own read and
 * archive flags. A message passes the checks first, on presence, on repetition and on blocks, and
 * only then reaches `sendMessage`, which stores it, updates each present place and pushes to the
 * others. The client chooses the message id, and that id is what makes sending again harmless.
 * Repetition is tested before blocks, so a retry still succeeds when a block has come in between.
 */
import type { NewMessage } from '@protocol';
import type { Context, MethodHandlers, UserContext } from '../../context';
import { invalid, notAllowed, notFound } from '../../lib/errors';
import { readLocale } from '../../lib/language';
import { ownPicture } from '../../lib/pictures';
import type { MessageContent, StoredThread } from '../../store';
import { isBlockedBetween } from '../accounts';
import { push } from '../notifications';
import { texts } from './texts';
import {
  addMessage,
  createThread,
  findOneToOne,
  groupChatsOf,
  placeIn,
  presentIn,
  requireThread,
} from './threads';
import { othersIn, shortText, titleFor } from './trees';

/** A message that the others are told of. It brings the conversation out of everybody's archive. */
export function sendMessage(
  context: Context,
  thread: StoredThread,
  from: string,
  content: MessageContent,
  _id?: string,
) {
  const { db } = context;
  // Stored before anybody is told, since the pushes are composed from the stored message.
  const message = addMessage(context, thread, from, content, _id);
  for (const place of presentIn(db, thread._id)) {
    const isOwn = place.userId === from;
    // The sender's place leaves the archive too, but its `unread` is not touched. A message from
    // SYSTEM is nobody's own, so it becomes unread for everyone present.
    db.participants.update(place._id, { archived: false, ...(!isOwn && { unread: true }) });
    if (isOwn) continue;
    // Title and text are composed as the recipient sees them: in their language, and with a title
    // that names the others rather than themselves.
    const reader = { ...context, user: db.users.require(place.userId) };
    push(context, place.userId, {
      kind: 'message',
      fromUserId: from,
      title: thread.isGroupChat ? titleFor(reader, thread) : null,
      // The locale handed in is not needed, because `reader` has its own. In a group chat the text
      // starts with the sender, as in “Kari: Hello”; between two people it is the text alone.
      body: (_locale, name) => (thread.isGroupChat ? `${name}: ` : '') + shortText(reader, message),
      href: `/messages/${thread._id}`,
    });
  }
}

/** Whether it is stored already: a message that was sent again after its answer was lost. */
function isRepeated({ db, user }: UserContext, messageId: string, threadId: string | undefined) {
  // An id that belongs to another sender or another conversation is refused and not taken for a
  // repetition.
  const known = db.messages.get(messageId);
  if (known && (known.from !== user._id || known.threadId !== threadId)) throw notAllowed();
  return known !== undefined;
}

/** Two people write to each other only for as long as neither has blocked the other. */
export function requireOpenTo({ db, user }: UserContext, thread: StoredThread) {
  if (thread.isGroupChat) return;
  const locale = readLocale(user.locale);
  // With the other person gone from the conversation this loop has nothing to test, and writing is
  // allowed.
  for (const { _id, deletedBy } of othersIn(db, thread._id, user._id)) {
    // The result is `deleted`, `blocked` or false, and a deleted account is reported ahead of a
    // block. The same word picks the explanation, given in the writer's language.
    const reason = deletedBy ? 'deleted' : isBlockedBetween(db, user._id, _id) && 'blocked';
    if (reason) throw notAllowed(undefined, { description: texts[reason][locale] });
  }
}

function contentOf(context: UserContext, given: NewMessage): MessageContent {
  if ('text' in given) return { kind: 'text', text: given.text };
  // Only the first picture is used; an empty list is refused as invalid.
  const [image] = given.images;
  if (!image) throw invalid();
  return { kind: 'picture', image: ownPicture(context, image) };
}

/** Refuses people to whom somebody may not write. */
export function requireReachable({ db, user }: UserContext, userIds: string[]) {
  for (const userId of userIds) {
    // Only null passes. For an unknown id the optional chain gives undefined, so unknown and
    // deleted people are both answered with not found.
    if (db.users.get(userId)?.deletedBy !== null) throw notFound();
    if (isBlockedBetween(db, user._id, userId)) {
      throw notAllowed(undefined, { description: texts.blocked[readLocale(user.locale)] });
    }
  }
}

export const writingMethods: MethodHandlers = {
  'message.create2'(context, threadId, given, messageId) {
    const { thread } = requireThread(context, threadId);
    if (isRepeated(context, messageId, threadId)) return true;
    requireOpenTo(context, thread);
    sendMessage(context, thread, context.user._id, contentOf(context, given), messageId);
    return true;
  },

  'contacts.startChannel'(context, userId, text, messageId) {
    const { db, user } = context;
    if (userId === user._id) throw invalid('Nobody can write to themselves');
    const known = findOneToOne(db, user._id, userId);
    // When the two have no conversation yet, the thread id is undefined and a known message id is
    // refused inside `isRepeated`. The second test is there to narrow the type of `known`.
    if (isRepeated(context, messageId, known?._id) && known) return known._id;
    requireReachable(context, [userId]);
    // Created only after the person has proved reachable, so a refusal leaves no empty
    // conversation behind.
    const thread = known ?? createThread(context, [user._id, userId]);
    sendMessage(context, thread, user._id, { kind: 'text', text }, messageId);
    return thread._id;
  },

  'channel.create'(context, userIds) {
    const { db, user } = context;
    // Duplicates and the caller are dropped, so a list of only the caller's own id ends up empty
    // and is refused.
    const others = [...new Set(userIds)].filter((id) => id !== user._id);
    if (others.length === 0) throw invalid('A chat needs somebody else');
    requireReachable(context, others);
    // One that is still without a message is left over from a first try.
    const unused = groupChatsOf(db, [user._id, ...others]).find(
      ({ _id, lastMessageId }) => !lastMessageId && placeIn(db, _id, user._id)?.isModerator,
    );
    // The caller comes first and so enters an empty group chat, which makes them its moderator.
    // That is what the search above relies on to find the chat again when the request is repeated
    // before the first message.
    return (unused ?? createThread(context, [user._id, ...others], { isGroupChat: true }))._id;
  },

  'v2:threads.read'(context, { threadId }) {
    const { place } = requireThread(context, threadId);
    context.db.participants.update(place._id, { unread: false });
    return true;
  },

  'v2:threads.unread'(context, { threadId }) {
    const { place } = requireThread(context, threadId);
    context.db.participants.update(place._id, { unread: true });
    return true;
  },

  'v2:threads.archive'(context, { threadId, archive }) {
    const { place } = requireThread(context, threadId);
    // This holds until the next message, since `sendMessage` clears `archived` for everyone
    // present.
    context.db.participants.update(place._id, { archived: archive });
    return true;
  },
};
