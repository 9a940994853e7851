/*
 * Lists the people of a unit and changes who administers it or belongs to it. Both lists first
 * choose memberships, then go through the same sorting, paging and row building. The changing
 * methods run their checks before they touch the store. Together they keep two rules: a unit keeps
 * at least one admin, and only an admin changes the standing of others.
 */
import type { MemberSort, Paging, UnitMemberRecord } from '@protocol';
import { GroupMemberRoles } from '@protocol/constants';
import type { MethodHandlers, UserContext } from '../../context';
import { conflict, invalid, notAllowed } from '../../lib/errors';
import { pageOf } from '../../lib/paging';
import { personOf, sortedPeople } from '../../lib/people';
import type { Store, StoredUnit, StoredUnitMembership, StoredUser } from '../../store';
import { phoneFor } from '../accounts';
import { rememberRemoval } from '../groups';
import { administers, leaveUnit, listsMembersOf, ownsAGroup, setAdmin, shortUnit } from '../units';
import { requireAdministered } from './rights';

/** Whoever owns a group of the organisation may be about to add the unit, and needs a contact. */
const mayChooseContact = (db: Store, { accountIds }: StoredUnit, userId: string) =>
  accountIds.some((accountId) =>
    ownsAGroup(
      db,
      userId,
      db.groups.find({ accountId, removed: false }).map(({ _id }) => ({ groupId: _id })),
    ),
  );

/**
 * Builds a row for one viewer: the phone and the two permissions depend on who is looking, not
 * just on the person shown. With a single admin in the unit canBeDemoted is false, which matches
 * the refusal in requireAnotherAdmin.
 */
function memberRow(
  { db, user }: UserContext,
  teamId: string,
  person: StoredUser,
): UnitMemberRecord {
  const userId = person._id;
  const isAdmin = administers(db, userId, teamId);
  const viewerIsAdmin = administers(db, user._id, teamId);
  const isOnlyAdmin = isAdmin && db.unitMemberships.find({ teamId, isAdmin: true }).length === 1;
  return {
    ...personOf(person),
    isAdmin,
    role: isAdmin ? GroupMemberRoles.ADMIN : GroupMemberRoles.MEMBER,
    groupsCount: db.groupMemberships.find({ teamId, userId }).length,
    phone: phoneFor(db, user._id, person),
    units: [shortUnit(db.units.require(teamId))],
    canBePromoted: viewerIsAdmin && !isAdmin,
    canBeDemoted: viewerIsAdmin && isAdmin && !isOnlyAdmin,
    tuvoUserId: userId,
  };
}

/**
 * Keyword and order are applied to all the people before the page is cut, so that pages follow on
 * from each other.
 */
function peoplePage(
  context: UserContext,
  { teamId, sort, ...paging }: Paging & { teamId: string; sort?: MemberSort | null },
  memberships: StoredUnitMembership[],
) {
  const userIds = memberships.map(({ userId }) => userId);
  const people = sortedPeople(context.db, userIds, { sort, keyword: paging.keyword });
  return pageOf(people, paging, (person) => memberRow(context, teamId, person));
}

interface Place {
  teamId: string;
  userId: string;
}

function requireMember({ db }: UserContext, place: Place) {
  if (!db.unitMemberships.has(place)) throw invalid('The person is not in the unit');
}

/** A unit is never left without an admin. */
function requireAnotherAdmin({ db }: UserContext, { teamId, userId }: Place) {
  // Refuses only if the one admin left is this very person. With two admins either may go, and an
  // ordinary member may go even when there is just one.
  const admins = db.unitMemberships.find({ teamId, isAdmin: true });
  if (admins.length === 1 && admins[0]?.userId === userId) {
    throw conflict('The unit needs another admin first');
  }
}

export const peopleMethods: MethodHandlers = {
  'v2:teams.listMembers'(context, { groups, excludeAdmins, ...paging }) {
    const { db, user } = context;
    const { teamId } = paging;
    const unit = db.units.get(teamId);
    // No groups, or an empty list, means no filter. Otherwise one match is enough, and the person
    // must be in that group through this unit.
    const isInGroups = (userId: string) =>
      !groups?.length ||
      groups.some((groupId) => db.groupMemberships.has({ groupId, teamId, userId }));
    // An unknown unit and a hidden list look the same to the caller: an empty page.
    const members =
      unit && listsMembersOf(db, unit, user._id) ? db.unitMemberships.find({ teamId }) : [];
    return peoplePage(
      context,
      paging,
      members.filter(({ isAdmin, userId }) => !(excludeAdmins && isAdmin) && isInGroups(userId)),
    );
  },

  'v2:teams.listAdmins'(context, paging) {
    const { db, user } = context;
    const { teamId } = paging;
    const unit = db.units.get(teamId);
    // Wider than the right to see members: a group owner of the same organisation sees the admins
    // too.
    const maySee =
      unit && (listsMembersOf(db, unit, user._id) || mayChooseContact(db, unit, user._id));
    const admins = maySee ? db.unitMemberships.find({ teamId, isAdmin: true }) : [];
    return peoplePage(context, paging, admins);
  },

  'v2:teams.promoteAdmin'(context, { teamId, userId }) {
    requireAdministered(context, teamId);
    requireMember(context, { teamId, userId });
    setAdmin(context, { teamId, userId }, true);
    return true;
  },

  'v2:teams.demoteAdmin'(context, { teamId, userId }) {
    requireAdministered(context, teamId);
    requireMember(context, { teamId, userId });
    // Must run before setAdmin, while the person still counts among the admins.
    requireAnotherAdmin(context, { teamId, userId });
    setAdmin(context, { teamId, userId }, false);
    return true;
  },

  'v2:teams.removeUser'(context, { teamId, userId }) {
    requireAdministered(context, teamId);
    // Since the caller administers the unit and cannot remove himself here, an admin remains
    // without a further check.
    if (userId === context.user._id) throw notAllowed('People leave by themselves');
    leaveUnit(context, { teamId, userId, isRemoved: true });
    rememberRemoval(context, { userId, from: teamId });
    return true;
  },

  'v2:teams.leave'(context, { teamId }) {
    const place = { teamId, userId: context.user._id };
    // Membership is not required, so leaving a second time passes this check as well.
    requireAnotherAdmin(context, place);
    leaveUnit(context, place);
    return true;
  },
};
