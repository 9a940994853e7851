import type { Context } from '../../context';
import type { Store } from '../../store';
import { bySeniority } from '../units/leaving';
import { addOwner } from './membership';
import { groupIdsOf } from './rights';

/** The group admin who has been in the group longest, of all or of one unit. */
function seniorAdmin(db: Store, among: { groupId: string; teamId?: string }) {
  return db.groupMemberships
    .find(among)
    .sort(bySeniority)
    .find(({ teamId, userId }) => db.unitMemberships.has({ teamId, userId, isAdmin: true }))
    ?.userId;
}

/** For a deleted account. Group admins follow the person as last owner and as contact of a unit. */
export function leaveAllGroups(context: Context, userId: string) {
  const { db } = context;
  for (const groupId of groupIdsOf(db, userId)) {
    const wasOwner = db.groupOwners.has({ groupId, userId });
    db.groupMemberships.removeAll({ groupId, userId });
    db.groupOwners.removeAll({ groupId, userId });
    const heir = wasOwner && !db.groupOwners.has({ groupId }) && seniorAdmin(db, { groupId });
    if (heir) addOwner(context, { groupId, userId: heir });
  }
  for (const { _id, groupId, teamId } of db.collaborations.find({ contactId: userId })) {
    db.collaborations.update(_id, { contactId: seniorAdmin(db, { groupId, teamId }) ?? null });
  }
  for (const { _id } of db.groups.find({ contactId: userId })) {
    db.groups.update(_id, { contactId: null });
  }
}
