/*
 * Lists the members, admins and owners of a group as a given viewer may see them, adds group
 * admins, and removes people. The lists of members and admins share one path: visible people are
 * found first, then filtered, sorted and cut to a page, and each row is built with what the viewer
 * may do to that person. The offer in a row and the check in the removal follow the same rights,
 * so a change to one needs a matching change to the other.
 */
import type { GroupMemberRecord, MemberSort, Paging } from '@protocol';
import type { MethodHandlers, UserContext } from '../../context';
import { conflict, invalid, notAllowed } from '../../lib/errors';
import { pageOf } from '../../lib/paging';
import { personOf, personWithId, sortedPeople, verificationsOf } from '../../lib/people';
import type { StoredCollaboration, StoredGroup, StoredUnit, StoredUser } from '../../store';
import { phoneFor } from '../accounts';
import {
  endPlaces,
  isGroupAdminOf,
  memberIdsOf,
  rememberRemoval,
  requireGroup,
  rightsIn,
  seesPeopleOf,
  visibleMemberIds,
} from '../groups';
import { addToGroup } from '../invites';
import { administers, shortUnit } from '../units';
import { requireManagedUnit } from './rights';

type Filter = Paging & {
  groupId: string;
  sort?: MemberSort | null;
  permissions?: ('CAN_REQUEST' | 'CAN_CONTRIBUTE')[] | null;
  teams?: string[] | null;
};

const named = ({ _id, name }: StoredUnit) => ({ _id, name });

/** What the viewer may take away from a person in the group, and through which units. */
function removeOptions(
  { db, user }: UserContext,
  group: StoredGroup,
  person: StoredUser,
): GroupMemberRecord['removeUserOptions'] {
  const { through, isOwner } = rightsIn(db, group, person._id);
  const viewer = rightsIn(db, group, user._id);
  // An owner manages every unit the person came through, anyone else just those where they are a
  // group admin.
  const managed = through.filter((unit) => viewer.isOwner || isGroupAdminOf(db, unit, user._id));
  // Nobody is offered their own removal here. Without a managed unit something is left to offer in
  // one case: an owner looking at another owner.
  if (person._id === user._id || (managed.length === 0 && !(viewer.isOwner && isOwner))) {
    return { permissions: [], teams: [] };
  }
  const teams = managed.map(({ teamId }) => named(db.units.require(teamId)));
  // A group admin cannot end the whole stay of an owner, nor of somebody who is also in through a
  // unit they do not manage. For a person in T1 and T3 and an admin of T1, one managed unit is
  // fewer than two, so the offer is partial.
  if (!viewer.isOwner && (isOwner || managed.length < through.length)) {
    return { permissions: ['RemovePermitted'], teams };
  }
  // If the person is an owner, the viewer is one as well at this point, because the branch above
  // has returned for everybody else.
  const ofOwner = isOwner ? (['RemoveOwner'] as const) : [];
  const ofMember = through.length > 0 ? (['RemoveAll'] as const) : [];
  return { permissions: [...ofOwner, ...ofMember], teams };
}

/**
 * The units shown in a row are cut to those whose people the viewer may see, while removeOptions
 * works on the person's full list of units and makes its own choice.
 */
function memberRow(
  context: UserContext,
  group: StoredGroup,
  person: StoredUser,
  isShown: (unit: StoredCollaboration) => boolean,
): GroupMemberRecord {
  const { db, user } = context;
  const { through, isOwner, isAdmin } = rightsIn(db, group, person._id);
  return {
    ...personOf(person),
    ...verificationsOf(person),
    phone: phoneFor(db, user._id, person),
    teams: through.filter(isShown).map(({ teamId }) => ({
      ...shortUnit(db.units.require(teamId)),
      isAdmin: administers(db, person._id, teamId),
    })),
    isOwner,
    isAdmin,
    removeUserOptions: removeOptions(context, group, person),
  };
}

/** Outsiders get an empty page: the screen of the members asks for everybody. */
function memberPage(context: UserContext, filter: Filter, onlyAdmins = false) {
  // The keyword stays in paging and is applied with the sorting, after the filters on units and
  // permissions.
  const { db, user } = context;
  const { groupId, sort, permissions, teams, ...paging } = filter;
  const group = requireGroup(context, groupId);
  const viewer = rightsIn(db, group, user._id);
  const isShown = (unit: StoredCollaboration) => seesPeopleOf(db, unit, viewer, user._id);
  const rightsOf = (userId: string) => rightsIn(db, group, userId);

  const visible = visibleMemberIds(db, group, user._id);
  // This list, before any filter, is also what visibleMembersCount reports, so the number stays
  // the same while somebody searches.
  const listed = onlyAdmins ? visible.filter((id) => rightsOf(id).manages) : visible;
  const wanted = listed.filter((userId) => {
    // A filter must not tell who is in a unit that hides its people.
    const through = rightsOf(userId).through.filter(isShown);
    // In the list of admins, being in the unit is not enough: the person must administer that same
    // unit.
    const isInTeams = ({ teamId }: StoredCollaboration) =>
      teams?.includes(teamId) && (!onlyAdmins || administers(db, userId, teamId));
    // Each wanted permission must come from some visible unit, but two permissions may come from
    // two different units.
    const may = (permission: string) =>
      through.some((unit) => (permission === 'CAN_REQUEST' ? unit.canRequest : unit.canContribute));
    // No teams, whether null, missing or empty, means no filter on units. Several teams widen the
    // result, several permissions narrow it.
    return (!teams?.length || through.some(isInTeams)) && (permissions ?? []).every(may);
  });
  const isVisible = new Set(visible);
  // Outsiders are not told that anybody is hidden, so for them the list of hiding units stays
  // empty.
  const hidden = viewer.isMember ? memberIdsOf(db, groupId).filter((id) => !isVisible.has(id)) : [];
  // A set, because several hidden people often come through the same unit, which should be named
  // once.
  const hiddenTeamIds = new Set(
    hidden.flatMap((id) => rightsOf(id).through.map(({ teamId }) => teamId)),
  );

  const people = sortedPeople(db, wanted, { sort, keyword: paging.keyword });
  return {
    ...pageOf(people, paging, (person) => memberRow(context, group, person, isShown)),
    data: {
      visibleMembersCount: listed.length,
      hiddenMembersTeams: [...hiddenTeamIds].map((id) => named(db.units.require(id))),
    },
  };
}

export const memberMethods: MethodHandlers = {
  'v2:groups.listMembers': (context, filter) => memberPage(context, filter),
  'v2:groups.listAdmins': (context, filter) => memberPage(context, filter, true),

  'v2:groups.listOwners'(context, { groupId }) {
    const { db, user } = context;
    const { isMember } = rightsIn(db, requireGroup(context, groupId), user._id);
    // Someone who is not in the group gets an empty list, not an error, as with the members.
    const owners = isMember ? db.groupOwners.find({ groupId }) : [];
    return { items: owners.map(({ userId }) => personWithId(db, userId)) };
  },

  'v2:groups.addAdmins'(context, { userIds, ...place }) {
    requireManagedUnit(context, place);
    // Checked for everybody before the first one is added, so a wrong id leaves the group as it
    // was.
    if (!userIds.every((userId) => administers(context.db, userId, place.teamId))) {
      throw invalid('Only admins of the unit can be its group admins');
    }
    // The set keeps an id that was sent twice from being added twice.
    for (const userId of new Set(userIds)) addToGroup(context, { ...place, userId });
    return true;
  },

  'v2:groups.removeUser'(context, { groupId, userId, teamIds, ...ways }) {
    const { db, user } = context;
    const group = requireGroup(context, groupId);
    const units = teamIds ?? [];
    // Owners may remove anyone. Others must name at least one unit, be group admin of each one
    // named, and not touch the owner's role. The explicit length check is needed because every()
    // is true for an empty list.
    const isPermitted =
      db.groupOwners.has({ groupId, userId: user._id }) ||
      (!ways.removeAsOwner &&
        units.length > 0 &&
        units.every((teamId) => isGroupAdminOf(db, { groupId, teamId }, user._id)));
    if (!isPermitted) throw notAllowed();

    const owners = db.groupOwners.find({ groupId });
    // Otherwise the group could lose its last owner through a removal. Other owners can be removed
    // as long as one remains.
    if (ways.removeAsOwner && owners.length === 1 && owners[0]?.userId === userId) {
      throw conflict('The last owner can only leave by themselves');
    }
    endPlaces(context, { groupId, userId }, { teamIds: units, ...ways });
    // An owner may lose the role alone, and stay.
    const isRemoved = units.length > 0 || !rightsIn(db, group, userId).isMember;
    if (isRemoved && userId !== user._id) {
      rememberRemoval(context, { userId, from: groupId });
    }
    return true;
  },
};
