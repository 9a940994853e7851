// The conversations themselves and who is in them.
import type { Context, UserContext } from '../../context';
import { later } from '../../lib/clock';
import { notFound } from '../../lib/errors';
import type {
  LineContent,
  MessageContent,
  Store,
  StoredParticipant,
  StoredThread,
} from '../../store';
import { isBlockedBetween } from '../accounts';

export const SYSTEM = 'SYSTEM';

export const placeIn = (db: Store, threadId: string, userId: string) =>
  db.participants.findOne({ threadId, userId, hasLeft: false });

export const presentIn = (db: Store, threadId: string) =>
  db.participants.find({ threadId, hasLeft: false });

export const userIdsIn = (db: Store, threadId: string) =>
  presentIn(db, threadId).map(({ userId }) => userId);

/** The conversation and the caller's place in it. */
export function requireThread({ db, user }: UserContext, threadId: string) {
  const thread = db.threads.get(threadId);
  const place = thread && placeIn(db, threadId, user._id);
  if (!place) throw notFound();
  return { thread, place };
}

/** Now, but always later than what came before, however quickly things follow each other. */
const nextMoment = (now: Date, last: Date | undefined) =>
  last && last >= now ? later(last, 1) : now;

/** Has every open chat fetch its newest messages again and take over what else is new. */
export function touchThread({ db, now }: Context, { _id }: StoredThread) {
  const { updatedAt } = db.threads.require(_id);
  db.threads.update(_id, { updatedAt: nextMoment(now, updatedAt) });
}

/** The first of the people has started it. Lists show it from its first message on. */
export function createThread(
  context: Context,
  userIds: readonly [string, ...string[]],
  fields: Partial<StoredThread> = {},
) {
  const { db, now } = context;
  const thread = db.threads.insert({
    createdAt: now,
    updatedAt: now,
    lastMessageId: null,
    isGroupChat: false,
    subject: '',
    requestId: null,
    ...fields,
  });
  const [founder] = userIds;
  for (const userId of new Set(userIds)) enterThread(context, thread, userId, founder);
  return thread;
}

/** Says whether they have come in. Whoever finds nobody in a group chat looks after it. */
export function enterThread(
  { db, now }: Context,
  { _id: threadId, isGroupChat }: StoredThread,
  userId: string,
  addedBy: string,
  more: Partial<Pick<StoredParticipant, 'unread' | 'archived'>> = {},
) {
  const before = db.participants.findOne({ threadId, userId });
  if (before && !before.hasLeft) return false;
  db.participants.put({
    _id: before?._id ?? `${threadId}:${userId}`,
    threadId,
    userId,
    addedAt: now,
    addedBy,
    hasLeft: false,
    isModerator: isGroupChat && presentIn(db, threadId).length === 0,
    unread: false,
    archived: false,
    ...more,
  });
  return true;
}

export function setModerator(db: Store, threadId: string, userId: string, isModerator: boolean) {
  const place = placeIn(db, threadId, userId);
  if (place) db.participants.update(place._id, { isModerator });
}

/** A group chat whose last moderator goes passes to whoever has been in it longest. */
export function leaveThread(context: Context, thread: StoredThread, userId: string) {
  const { db } = context;
  const place = placeIn(db, thread._id, userId);
  if (!place) return;
  db.participants.update(place._id, { hasLeft: true, isModerator: false, unread: false });

  const rest = presentIn(db, thread._id).sort((a, b) => Number(a.addedAt) - Number(b.addedAt));
  const [longest] = rest;
  if (!longest || rest.some(({ isModerator }) => isModerator)) return;
  db.participants.update(longest._id, { isModerator: true });
  addLine(context, thread, { kind: 'tookOver', userId: longest.userId, otherUserIds: [] });
}

/** Nobody inherits a conversation with somebody when one of the two has blocked the other. */
export const isKeptOut = (db: Store, threadId: string, userId: string, leaverId: string) =>
  !placeIn(db, threadId, userId) &&
  userIdsIn(db, threadId).some((id) => id !== leaverId && isBlockedBetween(db, id, userId));

/**
 * Somebody takes the place of a person who has gone. Where it `isNews` to the others, a line tells them. A
 * conversation from which a block keeps them out stays as it is.
 */
export function takePlace(
  context: Context,
  thread: StoredThread,
  { of: leaverId, by: userId, isNews }: { of: string; by: string; isNews: boolean },
) {
  const { db } = context;
  const place = placeIn(db, thread._id, leaverId);
  if (!place || isKeptOut(db, thread._id, userId, leaverId)) return false;
  const { isModerator, archived } = place;
  // What leads there from the leaver's inbox is an unread conversation for whoever takes over.
  const inboxItems = { userId: leaverId, href: `/messages/${thread._id}` };
  const unread = place.unread || db.notifications.has({ ...inboxItems, readAt: null });
  db.notifications.removeAll(inboxItems);
  db.participants.update(place._id, { hasLeft: true, isModerator: false, unread: false });
  enterThread(context, thread, userId, leaverId, { unread, archived });
  if (isModerator) setModerator(db, thread._id, userId, true);
  if (isNews) addLine(context, thread, { kind: 'left', userId: leaverId, otherUserIds: [] });
  else touchThread(context, thread);
  return true;
}

/** Stores a message; nobody is told of it. */
export function addMessage(
  { db, now }: Context,
  { _id: threadId }: StoredThread,
  from: string,
  content: MessageContent,
  _id?: string,
) {
  const { lastMessageId, updatedAt } = db.threads.require(threadId);
  const createdAt = nextMoment(now, db.messages.get(lastMessageId)?.createdAt);
  const message = db.messages.insert({ ...(_id && { _id }), threadId, createdAt, from, content });
  db.threads.update(threadId, {
    lastMessageId: message._id,
    updatedAt: nextMoment(createdAt, updatedAt),
  });
  return message;
}

export const addLine = (context: Context, thread: StoredThread, content: LineContent) =>
  addMessage(context, thread, SYSTEM, content);

/** The conversation of two people, whatever help requests they also talk about. */
export function findOneToOne(db: Store, userId: string, otherUserId: string) {
  return db.participants
    .find({ userId, hasLeft: false })
    .map(({ threadId }) => db.threads.require(threadId))
    .find(
      ({ _id, isGroupChat, requestId }) =>
        !isGroupChat && !requestId && placeIn(db, _id, otherUserId),
    );
}

/** Conversations of exactly these people that are about no help request. */
export function groupChatsOf(db: Store, userIds: readonly string[]) {
  const wanted = new Set(userIds);
  const [first = ''] = wanted;
  return db.participants
    .find({ userId: first, hasLeft: false })
    .map(({ threadId }) => db.threads.require(threadId))
    .filter(({ _id, isGroupChat, requestId }) => {
      if (!isGroupChat || requestId) return false;
      const present = userIdsIn(db, _id);
      return present.length === wanted.size && present.every((id) => wanted.has(id));
    });
}
