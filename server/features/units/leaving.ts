import { announce, type Context } from '../../context';
import type { Store } from '../../store';
import { setAdmin } from './membership';

const without = (userIds: string[], userId: string) => userIds.filter((id) => id !== userId);

/** What hangs on the membership follows by `leftUnit`. Ask first whether the last admin may go. */
export function leaveUnit(
  context: Context,
  { teamId, userId, isRemoved = false }: { teamId: string; userId: string; isRemoved?: boolean },
) {
  const { db } = context;
  const membership = db.unitMemberships.findOne({ teamId, userId });
  if (!membership) return;
  db.unitMemberships.remove(membership._id);
  for (const { _id, userIds } of db.tags.find({ teamId, userIds: userId })) {
    db.tags.update(_id, { userIds: without(userIds, userId) });
  }
  announce(context, 'leftUnit', { teamId, userId, isRemoved });
}

/** The admin who has been in the unit longest. */
export const seniorAdminOf = (db: Store, teamId: string, leaverId: string) =>
  db.unitMemberships
    .find({ teamId, isAdmin: true })
    .sort(bySeniority)
    .find(({ userId }) => userId !== leaverId)?.userId;

/** For a deleted account. Its only admin leaves a unit to the member who has been there longest. */
export function leaveAllUnits(context: Context, userId: string) {
  const { db } = context;
  for (const { _id, userIds } of db.organisations.find({ userIds: userId })) {
    db.organisations.update(_id, { userIds: without(userIds, userId) });
  }
  for (const { teamId, isAdmin } of db.unitMemberships.find({ userId })) {
    const others = db.unitMemberships.find({ teamId }).filter((each) => each.userId !== userId);
    const [heir] = others.sort(bySeniority);
    if (heir && isAdmin && !others.some((each) => each.isAdmin)) {
      setAdmin(context, { teamId, userId: heir.userId }, true);
      announce(context, 'tookOver', { teamId, userId: heir.userId });
    }
    leaveUnit(context, { teamId, userId });
  }
}

/** Of two who joined at one moment, the one who was entered first stays first. */
export const bySeniority = (a: { joinedAt: Date }, b: { joinedAt: Date }) =>
  a.joinedAt.getTime() - b.joinedAt.getTime();
