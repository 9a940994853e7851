// What one person may see of another.
import { GroupInviteStatus } from '@protocol/constants';
import type { Store, StoredUser } from '../../store';
import { groupIdsOf } from '../groups';

export const hasBlocked = (db: Store, userId: string, blockedUserId: string) =>
  db.blocks.has({ userId, blockedUserId });

export const isBlockedBetween = (db: Store, a: string, b: string) =>
  hasBlocked(db, a, b) || hasBlocked(db, b, a);

/** Phone and e-mail go only to those who look after the person, or decide about their joining. */
export function maySeeContactData(db: Store, viewerId: string, personId: string) {
  const owns = (groupId: string | null) =>
    groupId !== null && db.groupOwners.has({ groupId, userId: viewerId });
  const administers = (teamId: string | null) =>
    teamId !== null && db.unitMemberships.has({ teamId, userId: viewerId, isAdmin: true });
  const isInGroup = (groupId: string | null, teamId: string | null) =>
    groupId !== null &&
    teamId !== null &&
    db.groupMemberships.has({ groupId, teamId, userId: viewerId });

  return (
    viewerId === personId ||
    groupIdsOf(db, personId).some(owns) ||
    db.unitMemberships.find({ userId: personId }).some(({ teamId }) => administers(teamId)) ||
    db.invites
      .find({ userId: personId, status: GroupInviteStatus.NEW_INVITE })
      .some(({ kind, groupId, teamId }) => {
        // Nobody decides about a note such as "your unit was added".
        if (kind === 'addedToGroup' || kind === 'unitAdded') return false;
        const looksAfter = kind !== 'requestToJoin' || isInGroup(groupId, teamId);
        return owns(groupId) || (administers(teamId) && looksAfter);
      })
  );
}

/** For rows of people: the number, or nothing for viewers who may not have it. */
export const phoneFor = (db: Store, viewerId: string, { _id, phone }: StoredUser) =>
  phone && maySeeContactData(db, viewerId, _id) ? { number: phone } : undefined;
