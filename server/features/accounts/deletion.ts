/*
 * Deletes an account once a code sent to its own number is confirmed. deleteAccount itself asks
 * for no code, so its callers must settle beforehand that the deletion is wanted.
 */
import { announce, type Context, type MethodHandlers } from '../../context';
import { conflict } from '../../lib/errors';
import type { StoredUser } from '../../store';
import { leaveGroup } from '../groups';
import { leaveAllUnits } from '../units';
import { forgetCodes, redeemCode, sendCode } from './codes';
import { removePersonalData } from './people';

/** What the person wrote for others stays, under a tombstone; what is about them goes. */
export function deleteAccount(context: Context, userId: string) {
  const { db } = context;
  // Announced before anything is removed, while the person's rows are still there.
  announce(context, 'personDeleted', { userId });
  // Units first: whoever takes over a unit may be the one to take over its group.
  leaveAllUnits(context, userId);
  for (const { groupId } of db.groupOwners.find({ userId })) {
    leaveGroup(context, { groupId, userId, teamId: null });
  }
  for (const table of [db.notifications, db.blocks, db.notes, db.customFields]) {
    table.removeAll({ userId });
  }
  // The loop above removed the blocks this person made; these are the ones others made against
  // them.
  db.blocks.removeAll({ blockedUserId: userId });
  // Reports stay after the person who made them has gone.
  for (const { _id, kind } of db.marks.find({ userId }))
    if (kind !== 'report') db.marks.remove(_id);
  removePersonalData(context, userId);
}

function requireNumber({ phone }: StoredUser) {
  if (!phone) throw conflict('The account has no number');
  return phone;
}

export const deletionMethods: MethodHandlers = {
  'v2:users.requestDeleteCode'(context) {
    sendCode(context, 'deletion', requireNumber(context.user), context.user.locale);
    return true;
  },

  'v2:users.confirmDelete'(context, { code }) {
    // Read up front, because forgetCodes needs the number after the personal data is removed.
    const phone = requireNumber(context.user);
    redeemCode(context, 'deletion', phone, code);
    deleteAccount(context, context.user._id);
    forgetCodes(context, phone);
    return true;
  },
};
