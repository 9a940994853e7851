/*
 * Builds what one viewer is sent about a group: a short form, a row, and a full record with an
 * entry for each collaborating unit. Row and record share the same base and take the viewer's
 * standing from `rightsIn`, so flags and contents follow from the same rights. The record first
 * works out those rights, then the unit entries, and finally picks from these entries the ones
 * that concern the viewer. Nothing is written to the store. What the viewer may not see arrives as
 * null or as an empty list, while the counts of people stay complete.
 */
import type {
  GroupCollaboratorRecord,
  GroupRecord,
  GroupRow,
  ItemType,
  Organisation,
  ShortGroup,
} from '@protocol';
import { GroupMemberAccess } from '@protocol/constants';
import { kindOf, type UserContext } from '../../context';
import { personWithId } from '../../lib/people';
import type { Store, StoredCollaboration, StoredGroup, WelcomePost } from '../../store';
import { administeredUnits, administers, owesTerms, shortUnit } from '../units';
import {
  type GroupRights,
  lacksCheck,
  managerIdsOf,
  memberIdsOf,
  openRequestsOf,
  requestsToAnswer,
  rightsIn,
  roadThrough,
  seesPeopleOf,
  visibleMemberIds,
} from './rights';

/**
 * Limits the faces only; the counts beside them are taken from the full lists.
 */
const FACES = 5;

export const shortGroup = ({ _id, title, coverImage }: StoredGroup): ShortGroup => ({
  _id,
  title,
  coverImage,
});

/**
 * Copies three fields by name, so the rest of the stored organisation stays out of the answer.
 */
export function organisationOf(db: Store, group: StoredGroup): Organisation {
  const { _id, name, avatar } = db.organisations.require(group.accountId);
  return { _id, name, avatar };
}

/** People may come in through this unit without an invitation. */
export const isOpenTo = (group: StoredGroup, unit: StoredCollaboration) =>
  !group.isPrivate && unit.access !== GroupMemberAccess.PRIVATE;

/**
 * Cuts before it looks people up, so the order of `userIds` decides who is shown. Lists from
 * `visibleMemberIds` begin with the owners.
 */
const facesOf = (db: Store, userIds: string[]) =>
  userIds.slice(0, FACES).map((id) => personWithId(db, id));

const personOrNull = (db: Store, userId: string | null | undefined) =>
  userId ? personWithId(db, userId) : null;

/** Only for those who may change it: it greets newcomers with what strangers need not know. */
const welcomeFields = (db: Store, post: WelcomePost | null) => ({
  welcomeNotice: post?.message ?? null,
  welcomeNoticeAuthor: personOrNull(db, post?.authorId),
  welcomeNoticeEnabled: post?.enabled ?? false,
});

/**
 * Takes the rights as an argument, so that `groupRecord` can use one result for the base and for
 * all unit entries.
 */
const baseOf = ({ db, user }: UserContext, group: StoredGroup, rights: GroupRights) => ({
  ...shortGroup(group),
  account: organisationOf(db, group),
  isMember: rights.isMember,
  isOwner: rights.isOwner,
  isAdmin: rights.isAdmin,
  likedByUser: db.marks.has({ kind: 'like', itemId: group._id, userId: user._id }),
});

/**
 * The two request fields look in opposite directions: the first is about the viewer's own open
 * requests, the second about those the viewer may answer. With three open requests, two of them
 * through unit A, an owner gets 3, a group admin of A gets 2 and an ordinary member 0.
 */
export function groupRow(context: UserContext, group: StoredGroup): GroupRow {
  const { db, user } = context;
  return {
    ...baseOf(context, group, rightsIn(db, group, user._id)),
    hasRequestedToJoin: openRequestsOf(db, group._id, user._id).length > 0,
    requestsToJoinCount: requestsToAnswer(db, group, user._id).length,
  };
}

/**
 * `viewer` holds the rights in the whole group, whereas `isIn` and `isUnitAdmin` concern this unit
 * alone. Both are needed: an admin in one unit gains nothing in the entry of another.
 */
function collaboratorRecord(
  { db, user }: UserContext,
  group: StoredGroup,
  viewer: GroupRights,
  entry: StoredCollaboration,
): GroupCollaboratorRecord {
  const { groupId, teamId } = entry;
  const unit = db.units.require(teamId);
  const people = db.groupMemberships.find({ groupId, teamId }).map(({ userId }) => userId);
  const isIn = people.includes(user._id);
  const isUnitAdmin = administers(db, user._id, teamId);
  // Administering the unit is not enough without being in the group through it. Owners need
  // neither.
  const canUpdateSettings = viewer.isOwner || (isIn && isUnitAdmin);
  // Somebody who was removed sees PUBLIC_OPEN as PUBLIC_CLOSED here, so `access` can differ from
  // the stored value and between viewers.
  const { access, asAdmin } = roadThrough(db, entry, user._id);
  // A unit that hides its 12 people sends no faces but still a `facesCount` of 12.
  // `canInviteMembers` does not extend to owners who are outside the unit, unlike
  // `canUpdateSettings`. `canCreateRequest` also asks the viewer's group rights, because these
  // carry the TASK_SHARING switch that the entry does not know.
  return {
    teamId,
    team: {
      ...shortUnit(unit),
      description: unit.description,
      coverImage: unit.coverImage,
      customAgreementRequired: owesTerms(db, unit, user._id),
    },
    contact: personOrNull(db, entry.contactId),
    canRequest: entry.canRequest,
    canContribute: entry.canContribute,
    canCreateEvents: entry.canCreateEvents,
    canCreateNotices: entry.canCreateNotices,
    idVerifications: entry.idVerifications,
    requestDelay: entry.requestDelay,
    description: entry.description,
    access,
    showMembers: entry.showMembers,
    canRequestAsTeamProfile: entry.canRequestAsTeamProfile,
    ...welcomeFields(db, canUpdateSettings ? entry.welcomePost : null),
    faces: seesPeopleOf(db, entry, viewer, user._id) ? facesOf(db, people) : [],
    facesCount: people.length,

    canRequestToJoin: !isIn && isOpenTo(group, entry),
    canJoinAsAdmin: asAdmin,
    canInviteMembers: isIn && isUnitAdmin,
    canUpdateSettings,
    canCreateRequest: isIn && entry.canRequest && viewer.canRequest,
    verifyByIdPortenRequired: lacksCheck(user, entry, 'ID_PORTEN_NO'),
    verifyByEntraRequired: lacksCheck(user, entry, 'ENTRA_ID_PER_ACCOUNT'),
  };
}

export function groupRecord(context: UserContext, group: StoredGroup): GroupRecord {
  const { db, user } = context;
  const groupId = group._id;
  const rights = rightsIn(db, group, user._id);
  // Owners come first, then the group admins of all units; the choice of `author` relies on this
  // order.
  const leaders = managerIdsOf(db, { groupId });
  const { avatar, enabledFeatures, enabledVerifications } = db.organisations.require(
    group.accountId,
  );
  const units = db.collaborations
    .find({ groupId })
    .map((entry) => collaboratorRecord(context, group, rights, entry));
  // The units that matter to this viewer: already in, able to ask, able to enter as admin, or able
  // to change the settings. For an owner the last holds everywhere, so `sharedWithTeams` then
  // equals `sharedWithGroups`.
  const actsThrough = (unit: GroupCollaboratorRecord) =>
    rights.through.some(({ teamId }) => teamId === unit.teamId) ||
    unit.canRequestToJoin ||
    unit.canJoinAsAdmin ||
    unit.canUpdateSettings;
  // A kind that is not found or has no `countIn` counts as 0.
  const countOf = (type: ItemType) =>
    kindOf(context, type)?.countIn?.(context, groupId, user._id) ?? 0;

  // The fuller `account` must follow the spread of `baseOf`, which would otherwise overwrite it.
  // The creator is the `author` only while still among the leaders: if A created the group and the
  // leaders are now B and C, it is B, and without leaders null. `facesCount` counts a person once
  // even if they are in through two units, so it can be lower than the sum over the units.
  return {
    ...baseOf(context, group, rights),
    account: { ...organisationOf(db, group), logo: avatar, enabledFeatures },
    description: group.description,
    location: group.location,
    author: personOrNull(db, leaders.includes(group.createdBy) ? group.createdBy : leaders[0]),
    leadersCount: leaders.length,
    contact: personOrNull(db, group.contactId),
    userPendingRequestsToJoin: openRequestsOf(db, groupId, user._id).flatMap(({ _id, teamId }) => {
      // Uses `get` where other lookups use `require`: a request whose unit no longer exists is
      // dropped from the list and does not fail the whole record.
      const unit = db.units.get(teamId);
      return unit ? { _id, team: { _id: unit._id, name: unit.name } } : [];
    }),
    canEdit: rights.isOwner,
    canInviteMembers: rights.manages,
    canRemoveMembers: rights.manages,
    canListInvites: rights.manages,
    canAddOwnUnit:
      rights.isOwner &&
      administeredUnits(db, user._id).some(
        ({ _id: teamId, accountIds }) =>
          accountIds.includes(group.accountId) && !db.collaborations.has({ groupId, teamId }),
      ),
    canRequest: rights.canRequest,
    canCreateEvent: rights.canCreateEvent,
    canCreateNotice: rights.canCreateNotice,
    featureRequestsEnabled: group.enabledFeatures.includes('TASK_SHARING'),
    featureEventsEnabled: group.enabledFeatures.includes('EVENTS'),
    featureNoticesEnabled: true,
    isPrivate: group.isPrivate,
    enabledVerifications,
    placeholderText: group.placeholderText,
    expiryDuration: group.expiryDuration,
    trackRequestDuration: group.trackRequestDuration,
    allowSelfRegistration: group.allowSelfRegistration,
    requestOptions: group.requestOptions,
    permissionsLabel: group.permissionsLabel,
    ...welcomeFields(db, rights.isOwner ? group.welcomePost : null),
    faces: facesOf(db, visibleMemberIds(db, group, user._id)),
    facesCount: memberIdsOf(db, groupId).length,
    requestsCount: countOf('Requests'),
    eventsCount: countOf('Events'),
    newNoticesCount: countOf('Notices'),
    sharedWithGroups: units,
    sharedWithTeams: units.filter(actsThrough),
  };
}
