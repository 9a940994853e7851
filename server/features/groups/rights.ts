import type { InviteStatus, Verification } from '@protocol';
import { GroupInviteStatus, GroupMemberAccess } from '@protocol/constants';
import type { Store, StoredCollaboration, StoredGroup, StoredUser } from '../../store';
import { administers, seesMembersOf } from '../units';

/** The groups that a person is in, through a unit or as owner. */
export function groupIdsOf(db: Store, userId: string) {
  const places = [...db.groupMemberships.find({ userId }), ...db.groupOwners.find({ userId })];
  return [...new Set(places.map(({ groupId }) => groupId))];
}

export const groupsOf = (db: Store, userId: string) =>
  groupIdsOf(db, userId)
    .map((id) => db.groups.require(id))
    .filter(({ removed }) => !removed);

/** The one place that says who a person is in a group and what they may do there. */
export function rightsIn(db: Store, group: StoredGroup, userId: string) {
  const groupId = group._id;
  const memberships = group.removed ? [] : db.groupMemberships.find({ userId, groupId });
  const through = memberships.flatMap(({ teamId }) => db.collaborations.find({ groupId, teamId }));
  const isOwner = !group.removed && db.groupOwners.has({ userId, groupId });
  const isAdmin = through.some(({ teamId }) => administers(db, userId, teamId));
  const manages = isOwner || isAdmin;
  const requestsOn = group.enabledFeatures.includes('TASK_SHARING');
  const eventsOn = group.enabledFeatures.includes('EVENTS');

  return {
    /** The entries of the units through which the person is in. */
    through,
    isMember: isOwner || through.length > 0,
    isOwner,
    isAdmin,
    /** Of all its posts, help requests and events. */
    manages,
    canRequest: requestsOn && through.some((unit) => unit.canRequest),
    canContribute: requestsOn && through.some((unit) => unit.canContribute),
    canCreateEvent: eventsOn && (manages || through.some((unit) => unit.canCreateEvents)),
    canCreateNotice: manages || through.some((unit) => unit.canCreateNotices),
  };
}

/** What a unit's people may do with help requests in a group. */
export function unitRightsIn(group: StoredGroup, unit: StoredCollaboration | undefined) {
  const requestsOn = group.enabledFeatures.includes('TASK_SHARING');
  return {
    canRequest: requestsOn && Boolean(unit?.canRequest),
    canContribute: requestsOn && Boolean(unit?.canContribute),
  };
}

export type GroupRights = ReturnType<typeof rightsIn>;

const OPEN = GroupInviteStatus.NEW_INVITE;

/** The group itself. Its feed and its people are for members. */
export function seesGroup(db: Store, group: StoredGroup, userId: string) {
  const groupId = group._id;
  if (group.removed) return false;
  return (
    !group.isPrivate ||
    rightsIn(db, group, userId).isMember ||
    db.collaborations.find({ groupId }).some(({ teamId }) => administers(db, userId, teamId)) ||
    db.invites.has({ userId, groupId, kind: 'toGroup', status: OPEN }) ||
    db.invites.has({ userId, groupId, kind: 'requestToJoin', status: OPEN })
  );
}

/** A unit may hide its people from all members but the owners and those who see them in the unit. */
export const seesPeopleOf = (
  db: Store,
  unit: StoredCollaboration,
  viewer: GroupRights,
  userId: string,
) =>
  viewer.isOwner ||
  (viewer.isMember &&
    (unit.showMembers || seesMembersOf(db, db.units.require(unit.teamId), userId)));

const userIdsOf = (places: readonly { userId: string }[]) => [
  ...new Set(places.map(({ userId }) => userId)),
];

/** Everybody in a group, the owners first. */
export const memberIdsOf = (db: Store, groupId: string) =>
  userIdsOf([...db.groupOwners.find({ groupId }), ...db.groupMemberships.find({ groupId })]);

/** The members whom this person may see. */
export function visibleMemberIds(db: Store, group: StoredGroup, userId: string) {
  const groupId = group._id;
  const viewer = rightsIn(db, group, userId);
  if (!viewer.isMember) return [];
  const inOpenUnits = db.collaborations
    .find({ groupId })
    .filter((unit) => seesPeopleOf(db, unit, viewer, userId))
    .flatMap(({ teamId }) => db.groupMemberships.find({ groupId, teamId }));
  const own = db.groupMemberships.find({ groupId, userId });
  return userIdsOf([...db.groupOwners.find({ groupId }), ...inOpenUnits, ...own]);
}

export const openRequestsOf = (db: Store, groupId: string, userId: string) =>
  db.invites.find({ userId, groupId, kind: 'requestToJoin', status: OPEN });

/** Is in the group through a unit that they administer, and so looks after its part there. */
export const isGroupAdminOf = (
  db: Store,
  { groupId, teamId }: { groupId: string; teamId: string | null },
  userId: string,
) =>
  teamId !== null &&
  administers(db, userId, teamId) &&
  db.groupMemberships.has({ groupId, teamId, userId });

/**
 * Somebody else has ended their place in the group or the unit, and nobody has let them in since. Owners
 * would answer their own request.
 */
export const wasRemoved = (
  db: Store,
  { groupId, teamId }: { groupId: string; teamId: string },
  userId: string,
) =>
  !db.groupOwners.has({ groupId, userId }) &&
  [groupId, teamId].some((from) => db.removals.has({ userId, from }));

/** How a person comes in through a unit without an invitation. Who was removed has to ask. */
export function roadThrough(db: Store, unit: StoredCollaboration, userId: string) {
  const mustAsk = wasRemoved(db, unit, userId);
  const { PUBLIC_OPEN, PUBLIC_CLOSED } = GroupMemberAccess;
  return {
    asAdmin: administers(db, userId, unit.teamId) && !isGroupAdminOf(db, unit, userId) && !mustAsk,
    access: mustAsk && unit.access === PUBLIC_OPEN ? PUBLIC_CLOSED : unit.access,
  };
}

/** Everybody who looks after a group, or after a unit's part of it: the owners, then the group admins. */
export function managerIdsOf(db: Store, place: { groupId: string; teamId?: string }) {
  const { groupId } = place;
  const units = place.teamId === undefined ? db.collaborations.find({ groupId }) : [place];
  const admins = units
    .flatMap(({ teamId }) => db.unitMemberships.find({ teamId, isAdmin: true }))
    .filter(({ teamId, userId }) => isGroupAdminOf(db, { groupId, teamId }, userId));
  return userIdsOf([...db.groupOwners.find({ groupId }), ...admins]);
}

/** The requests to join that a person may answer: owners all, group admins their unit's. */
export function requestsToAnswer(
  db: Store,
  { _id: groupId }: StoredGroup,
  userId: string,
  status: InviteStatus = OPEN,
) {
  const isOwner = db.groupOwners.has({ groupId, userId });
  return db.invites
    .find({ groupId, kind: 'requestToJoin', status })
    .filter(({ teamId }) => isOwner || isGroupAdminOf(db, { groupId, teamId }, userId));
}

/** What waits in a person's list of invitations, their own requests to join included. */
export const receivedInvites = (db: Store, userId: string) =>
  db.invites.find({ userId, status: OPEN });

/** The unit demands this identity check, and the person has not passed it. */
export const lacksCheck = (user: StoredUser, unit: StoredCollaboration, check: Verification) =>
  unit.idVerifications.includes(check) &&
  !(check === 'ID_PORTEN_NO' ? user.verifyByIdPorten : user.verifyByEntra);

export const lacksAnyCheck = (user: StoredUser, unit: StoredCollaboration) =>
  unit.idVerifications.some((check) => lacksCheck(user, unit, check));
