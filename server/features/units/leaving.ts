import type { Context } from '../../context';

/** For a deleted account. Its only admin leaves a unit to the member who has been there longest. */
export function leaveAllUnits({ db }: Context, userId: string) {
  const without = (userIds: string[]) => ({ userIds: userIds.filter((id) => id !== userId) });
  for (const tag of db.tags.find({ userIds: userId }))
    db.tags.update(tag._id, without(tag.userIds));
  for (const { _id, userIds } of db.organisations.find({ userIds: userId })) {
    db.organisations.update(_id, without(userIds));
  }

  for (const { _id, teamId, isAdmin } of db.unitMemberships.find({ userId })) {
    db.unitMemberships.remove(_id);
    if (!isAdmin || db.unitMemberships.has({ teamId, isAdmin: true })) continue;
    const [heir] = db.unitMemberships.find({ teamId }).sort(bySeniority);
    if (heir) db.unitMemberships.update(heir._id, { isAdmin: true });
  }
}

/** Of two who joined at one moment, the one who was entered first stays first. */
export const bySeniority = (a: { joinedAt: Date }, b: { joinedAt: Date }) =>
  a.joinedAt.getTime() - b.joinedAt.getTime();
