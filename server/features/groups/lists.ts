/*
 * Answers the requests for lists of groups. Each method starts from the groups a person can see,
 * the groups they are in or the entries of one unit, narrows these by its own conditions, then
 * applies the keyword, sorts and cuts out a page. Rows are built with groupRow, to which two of
 * the lists add something about a unit. Apart from the general list, which puts the person's own
 * groups first, the order is by title.
 */
import type { Paging } from '@protocol';
import type { MethodHandlers, UserContext } from '../../context';
import { by, matching, pageOf, wholeUnlessPaged } from '../../lib/paging';
import { lyingIn } from '../../lib/positions';
import type { Store, StoredGroup } from '../../store';
import { administers } from '../units';
import { groupRow, isOpenTo, organisationOf } from './record';
import {
  groupIdsOf,
  groupsOf,
  isGroupAdminOf,
  openRequestsOf,
  rightsIn,
  roadThrough,
  seesGroup,
  unitRightsIn,
} from './rights';

/**
 * Goes through all groups and asks seesGroup about each, so a list built on this needs no further
 * check of what may be shown.
 */
export const visibleGroups = (db: Store, userId: string) =>
  db.groups.find({}).filter((group) => seesGroup(db, group, userId));

/**
 * The keyword may match the title of the group or the name of its organisation.
 */
const withKeyword = (db: Store, groups: StoredGroup[], { keyword }: Paging) =>
  groups.filter(matching(keyword, (group) => [group.title, organisationOf(db, group).name]));

/** The order never changes by itself, since the cards pair up in it. */
const byTitle = (db: Store, groups: StoredGroup[], paging: Paging) =>
  withKeyword(db, groups, paging).sort(by(({ title }) => title));

const pageByTitle = (context: UserContext, groups: StoredGroup[], paging: Paging) =>
  pageOf(byTitle(context.db, groups, paging), paging, (group) => groupRow(context, group));

/**
 * Asks about the group as a whole; for a single unit's part in it, isGroupAdminOf is used instead.
 */
const manages = ({ db, user }: UserContext, group: StoredGroup) =>
  rightsIn(db, group, user._id).manages;

/** Somebody who is not in this group could come in without an invitation, or has asked to. */
const isWithinReach = ({ db, user }: UserContext, group: StoredGroup) =>
  !group.isPrivate &&
  (openRequestsOf(db, group._id, user._id).length > 0 ||
    db.collaborations
      .find({ groupId: group._id })
      .some((unit) => isOpenTo(group, unit) || administers(db, user._id, unit.teamId)));

export const groupLists: MethodHandlers = {
  'v2:groups.list'(context, { ids, excludeForAdmin, excludeForUser, lat, lon, box, ...paging }) {
    const { db, user } = context;
    // Fetched once, as both the filter and the sorting ask for each group whether it is one of the
    // person's own.
    const own = groupIdsOf(db, user._id);
    const isNear = lyingIn({ lat, lon, box });
    // Conditions that were not sent let every group through. An empty ids array was sent, though,
    // and matches none. With excludeForUser a group must be both not the person's own and within
    // reach, so a private group never comes up that way.
    const found = visibleGroups(db, user._id).filter(
      (group) =>
        (!ids || ids.includes(group._id)) &&
        (!excludeForAdmin || !manages(context, group)) &&
        (!excludeForUser || (!own.includes(group._id) && isWithinReach(context, group))) &&
        isNear(group.location),
    );
    // The first key is 0 for own groups and 1 for others, and the title decides within each half.
    const ownFirst = by<StoredGroup>(
      ({ _id }) => (own.includes(_id) ? 0 : 1),
      ({ title }) => title,
    );
    return pageOf(withKeyword(db, found, paging).sort(ownFirst), paging, (group) => {
      // The first unit the person is in through names the team. An owner without a unit, or
      // somebody outside the group, has no such entry, and team is then undefined.
      const unit = db.units.get(rightsIn(db, group, user._id).through[0]?.teamId);
      return { ...groupRow(context, group), team: unit && { name: unit.name } };
    });
  },

  'v2:groups.listLikes'(context, paging) {
    const { db, user } = context;
    // Likes are looked up among the visible groups only, so a liked group that the person can no
    // longer see drops out of the list.
    const liked = visibleGroups(db, user._id).filter(({ _id }) =>
      db.marks.has({ kind: 'like', itemId: _id, userId: user._id }),
    );
    return pageByTitle(context, liked, paging);
  },

  'v2:groups.listForAdmin'(context, paging) {
    const own = groupsOf(context.db, context.user._id);
    const managed = own.filter((group) => manages(context, group));
    return pageByTitle(context, managed, paging);
  },

  'v2:groups.listForUser'(context, { excludeForAdmin, ...paging }) {
    const own = groupsOf(context.db, context.user._id);
    // With excludeForAdmin this is exactly the part of the person's groups that listForAdmin
    // leaves out, so no group is in both lists.
    const wanted = own.filter((group) => !excludeForAdmin || !manages(context, group));
    return pageByTitle(context, wanted, paging);
  },

  'v2:teams.listGroups'(context, { teamId, canInviteMembers, ...paging }) {
    const { db, user } = context;
    // Starts from the unit's entries, because the right to invite belongs to the unit's part in a
    // group. The visibility check still follows, since a unit can be in groups that the person may
    // not see.
    const found = db.collaborations
      .find({ teamId })
      .filter((entry) => !canInviteMembers || isGroupAdminOf(db, entry, user._id))
      .map(({ groupId }) => db.groups.require(groupId))
      .filter((group) => seesGroup(db, group, user._id));
    return pageOf(byTitle(db, found, paging), wholeUnlessPaged(paging), (group) => {
      // Sorting and paging worked on groups alone, so the unit's entry has to be looked up again
      // for its rights.
      const unit = db.collaborations.findOne({ groupId: group._id, teamId });
      return {
        ...groupRow(context, group),
        ...unitRightsIn(group, unit),
        canJoinAsAdmin: unit !== undefined && roadThrough(db, unit, user._id).asAdmin,
      };
    });
  },

  'v2:groups.listForUserPending'(context, paging) {
    const { db, user } = context;
    // Starts from the visible groups and not from the person's own, as somebody who is still
    // waiting for an answer need not be in the group yet.
    const asked = visibleGroups(db, user._id).filter(
      ({ _id }) => openRequestsOf(db, _id, user._id).length > 0,
    );
    return pageByTitle(context, asked, paging);
  },
};
