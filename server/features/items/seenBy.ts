import type { Paging, PersonInGroup, SeenByPage } from '@protocol';
import type { UserContext } from '../../context';
import { pageOf } from '../../lib/paging';
import { peopleByName, personOf, verificationsOf } from '../../lib/people';
import type { StoredUser } from '../../store';
import { phoneFor } from '../accounts';
import { seesMembersOf, shortUnit } from '../units';

/** Where an item was published, and who gets to know every name. */
export interface Circle {
  groupId: string | null;
  /** The units of an item outside any group. */
  teamIds: string[];
  seesEverybody: boolean;
}

/** Who does not see everybody gets the people of units whose members they see, and the rest as a number. */
export function seenByPage(
  { db, user }: UserContext,
  userIds: string[],
  { groupId, teamIds, seesEverybody }: Circle,
  paging: Paging,
): SeenByPage {
  const unitsOf = (userId: string) =>
    groupId
      ? db.groupMemberships.find({ userId, groupId }).map(({ teamId }) => teamId)
      : teamIds.filter((teamId) => db.unitMemberships.has({ userId, teamId }));
  const isKnown = (userId: string) =>
    unitsOf(userId).some((teamId) => seesMembersOf(db, db.units.require(teamId), user._id));

  function rowOf(person: StoredUser): PersonInGroup {
    const userId = person._id;
    return {
      ...personOf(person),
      ...verificationsOf(person),
      phone: phoneFor(db, user._id, person),
      teams: unitsOf(userId).map((teamId) => ({
        ...shortUnit(db.units.require(teamId)),
        isAdmin: db.unitMemberships.has({ userId, teamId, isAdmin: true }),
      })),
      isOwner: groupId !== null && db.groupOwners.has({ userId, groupId }),
    };
  }

  const shown = seesEverybody ? userIds : userIds.filter(isKnown);
  return {
    ...pageOf(peopleByName(db, shown, paging.keyword), paging, rowOf),
    data: { isGroupOwner: seesEverybody, hiddenMembersCount: userIds.length - shown.length },
  };
}

export const whoHasSeen = ({ db }: UserContext, itemId: string) =>
  db.marks.find({ kind: 'seen', itemId }).map(({ userId }) => userId);
