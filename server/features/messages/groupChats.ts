/*
 * Lets the moderators of a group chat change its people, its moderators and its subject, and lets
 * anybody in it leave. Every change except leaving starts at requireModerated. The four methods
 * that take user ids narrow them down to those for whom something changes, apply the change and
 * hand just these to tell. So a repeated call adds no second line to the chat.
 */
import type { MethodHandlers, UserContext } from '../../context';
import { conflict, notAllowed } from '../../lib/errors';
import type { LineContent } from '../../store';
import {
  addLine,
  enterThread,
  leaveThread,
  placeIn,
  presentIn,
  requireThread,
  setModerator,
  userIdsIn,
} from './threads';
import { requireReachable } from './writing';

function requireModerated(context: UserContext, threadId: string) {
  const { thread, place } = requireThread(context, threadId);
  // requireThread comes first and deals with outsiders. A participant without the role, or anybody
  // in a conversation that is no group chat, gets notAllowed.
  if (!thread.isGroupChat || !place.isModerator) throw notAllowed();
  return thread;
}

/** A line in the chat about those whom the change still concerned, if there were any. */
function tell(
  context: UserContext,
  threadId: string,
  kind: Exclude<LineContent['kind'], 'renamed'>,
  otherUserIds: string[],
): true {
  const thread = context.db.threads.require(threadId);
  const userId = context.user._id;
  if (otherUserIds.length > 0) addLine(context, thread, { kind, userId, otherUserIds });
  return true;
}

export const groupChatMethods: MethodHandlers = {
  'channel.addUsers'(context, threadId, userIds) {
    const { db, user } = context;
    const thread = requireModerated(context, threadId);
    // Only newcomers have to be reachable; an id that has a place already can't make the call
    // fail.
    const missing = userIds.filter((id) => !placeIn(db, threadId, id));
    requireReachable(context, missing);
    // The filter does the work too: enterThread runs once for each id, and its result decides who
    // is named in the line.
    const added = missing.filter((id) => enterThread(context, thread, id, user._id));
    return tell(context, threadId, 'added', added);
  },

  'channel.removeUsers'(context, threadId, userIds) {
    const { db, user } = context;
    const thread = requireModerated(context, threadId);
    // Whoever wants to go themselves leaves, and the chat says so.
    const removed = userIdsIn(db, threadId).filter((id) => id !== user._id && userIds.includes(id));
    for (const id of removed) leaveThread(context, thread, id);
    return tell(context, threadId, 'removed', removed);
  },

  'channel.addModerators'(context, threadId, userIds) {
    const { db } = context;
    requireModerated(context, threadId);
    const promoted = presentIn(db, threadId)
      .filter(({ userId, isModerator }) => !isModerator && userIds.includes(userId))
      .map(({ userId }) => userId);
    for (const id of promoted) setModerator(db, threadId, id, true);
    return tell(context, threadId, 'promoted', promoted);
  },

  'channel.removeModerators'(context, threadId, userIds) {
    const { db } = context;
    requireModerated(context, threadId);
    const moderators = presentIn(db, threadId)
      .filter(({ isModerator }) => isModerator)
      .map(({ userId }) => userId);
    const demoted = moderators.filter((id) => userIds.includes(id));
    // With two moderators, naming both gives 2 of 2 and is refused before anything is written;
    // naming one gives 1 of 2 and passes.
    if (demoted.length === moderators.length) throw conflict('A chat needs an administrator');
    for (const id of demoted) setModerator(db, threadId, id, false);
    return tell(context, threadId, 'demoted', demoted);
  },

  'channel.updateSubject'(context, threadId, text) {
    const { db, user } = context;
    const thread = requireModerated(context, threadId);
    const subject = text.trim();
    if (subject === thread.subject) return true;
    db.threads.update(threadId, { subject });
    addLine(context, thread, { kind: 'renamed', userId: user._id, subject });
    return true;
  },

  'channel.leave'(context, threadId) {
    const { db, user } = context;
    // A second tap finds the person gone.
    if (db.participants.has({ threadId, userId: user._id, hasLeft: true })) return true;
    const { thread } = requireThread(context, threadId);
    if (!thread.isGroupChat) throw notAllowed();
    // Written before leaveThread, so that a line about a new administrator, which leaving can
    // bring about, stands after this one.
    addLine(context, thread, { kind: 'left', userId: user._id, otherUserIds: [] });
    leaveThread(context, thread, user._id);
    return true;
  },
};
