import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { GroupMemberAccess } from '@protocol/constants';

import { compareNames } from '@/i18n';
import { letsAdminIn } from '@/screens/groups';

const byName = (a: GroupCollaboratorRecord, b: GroupCollaboratorRecord) =>
  compareNames(a.team.name, b.team.name);

/** The units through which the person could come in. */
export const joinableUnits = ({ sharedWithGroups }: GroupRecord) =>
  sharedWithGroups.filter((unit) => unit.canRequestToJoin || unit.canJoinAsAdmin).sort(byName);

export const isPending = (group: GroupRecord, { teamId }: GroupCollaboratorRecord) =>
  group.userPendingRequestsToJoin.some(({ team }) => team._id === teamId);

export const asksForIdentity = (unit: GroupCollaboratorRecord) =>
  unit.verifyByEntraRequired || unit.verifyByIdPortenRequired;

/** A unit's own admins come in at once, whatever it asks of others. */
export const needsApproval = ({ access, canJoinAsAdmin }: GroupCollaboratorRecord) =>
  access === GroupMemberAccess.PUBLIC_CLOSED && !canJoinAsAdmin;

/** While nobody leads the group, nobody could answer a request to join. */
export const takesNobody = ({ leadersCount }: GroupRecord, unit: GroupCollaboratorRecord) =>
  leadersCount === 0 && needsApproval(unit);

/** The only unit of a group, when nothing stands between the person and the group. */
export function openDoor(group: GroupRecord) {
  const [unit, ...others] = joinableUnits(group);
  const isOpen =
    unit?.access === GroupMemberAccess.PUBLIC_OPEN &&
    !unit.team.customAgreementRequired &&
    !asksForIdentity(unit);
  return isOpen && others.length === 0 ? unit : undefined;
}

export const joinsAsAdmin = (group: GroupRecord) => joinableUnits(group).some(letsAdminIn);
