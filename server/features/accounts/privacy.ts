// What one person may see of another.
import { GroupInviteStatus } from '@protocol/constants';
import type { Store, StoredUser } from '../../store';
import { groupIdsOf } from '../groups';

export const hasBlocked = (db: Store, userId: string, blockedUserId: string) =>
  db.blocks.has({ userId, blockedUserId });

export const isBlockedBetween = (db: Store, a: string, b: string) =>
  hasBlocked(db, a, b) || hasBlocked(db, b, a);

/**
 * Those among `userIds` whom somebody can draw into something. Who has blocked them is passed over
 * without a word, and so looks like somebody who has said no or left at once.
 */
export const withinReachOf = (db: Store, userId: string, userIds: Iterable<string>) =>
  [...new Set(userIds)].filter((id) => !hasBlocked(db, id, userId));

/**
 * Phone and e-mail go only to those who look after the person, or whom the person asks to be let in.
 * An invitation opens nothing: anybody can be invited without a say in it.
 */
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
      .find({ userId: personId, kind: 'requestToJoin', status: GroupInviteStatus.NEW_INVITE })
      .some(
        ({ groupId, teamId }) =>
          owns(groupId) || (administers(teamId) && isInGroup(groupId, teamId)),
      )
  );
}

/** For rows of people: the number, or nothing for viewers who may not have it. */
export const phoneFor = (db: Store, viewerId: string, { _id, phone }: StoredUser) =>
  phone && maySeeContactData(db, viewerId, _id) ? { number: phone } : undefined;
