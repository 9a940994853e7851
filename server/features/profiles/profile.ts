/*
 * Puts together the profile of one person as one viewer may see it. The publication lays a group
 * part, a unit part and the person's own data over each other; the first two come back empty when
 * the viewer has no claim to them, and phone and email are held back by a check of their own. The
 * text on presence is added last, after the rest has got its updatedAt, and is kept per stamp in a
 * map that all subscriptions share.
 */
import type { MemberProfileRecord } from '@protocol';
import { GroupInviteStatus, GroupMemberRoles } from '@protocol/constants';
import type { PublicationHandlers, UserContext } from '../../context';
import { notFound } from '../../lib/errors';
import { by } from '../../lib/paging';
import { personOf, verificationsOf } from '../../lib/people';
import type { Store, StoredGroup, StoredUnit } from '../../store';
import { maySeeContactData } from '../accounts';
import { groupRow, rightsIn, seesPeopleOf } from '../groups';
import { activeRequests, requestRow } from '../requests';
import { administers, shortUnit } from '../units';
import { lastSeenText } from './lastSeen';

/**
 * With four matching requests the profile carries three and hasMore is true; with exactly three it
 * is false.
 */
const SHOWN_REQUESTS = 3;

type Fields = Partial<MemberProfileRecord>;

const tagsOf = (db: Store, teamId: string, userId: string) => ({
  items: db.tags
    .find({ teamId, userIds: userId })
    .sort(by(({ label }) => label))
    .map(({ _id, label }) => ({ _id, label })),
});

/** Nothing when the viewer may not see the group, or the person in it. */
function groupFields(context: UserContext, group: StoredGroup, userId: string): Fields {
  const { db, user } = context;
  const groupId = group._id;
  const [viewer, person] = [rightsIn(db, group, user._id), rightsIn(db, group, userId)];
  // A unit stays in the list if the viewer may see its people through the group, or administers
  // it.
  const through = person.through.filter(
    (unit) => seesPeopleOf(db, unit, viewer, user._id) || administers(db, user._id, unit.teamId),
  );
  // An owner may have no unit to be seen through. To a member of the group the owner is shown all
  // the same, with an empty list of units.
  if (through.length === 0 && !(person.isOwner && viewer.isMember)) return {};

  const places = [
    ...db.groupOwners.find({ userId, groupId }),
    ...db.groupMemberships.find({ userId, groupId }),
  ];
  // Somebody can own the group and be in it through several units; the earliest date counts. At
  // least one place is needed here, as Math.min of nothing is Infinity and gives an invalid date.
  const joinedAt = new Date(Math.min(...places.map((place) => place.joinedAt.getTime())));
  // These are the requests that the viewer has access to, narrowed to the person's own and put
  // newest first before the list is cut.
  const requests = activeRequests(context, user._id, groupId)
    .filter(({ createdBy }) => createdBy === userId)
    .sort(by(({ createdAt }) => -createdAt));
  return {
    groupDetails: { _id: groupId, title: group.title, joinedAt },
    groupUserTeams: through.map(({ teamId, canRequest, canContribute }) => {
      // Decided unit by unit: an admin of one unit gets tags and details in that row and not in
      // the next.
      const isOwnUnit = administers(db, user._id, teamId);
      return {
        ...shortUnit(db.units.require(teamId)),
        // People own groups, units never do.
        role: GroupMemberRoles.MEMBER,
        canRequest,
        canContribute,
        canViewDetails: isOwnUnit,
        canCreateInternalNote: isOwnUnit,
        teamUserTags: isOwnUnit ? tagsOf(db, teamId, userId) : undefined,
      };
    }),
    groupUserRequests: {
      items: requests.slice(0, SHOWN_REQUESTS).map((request) => requestRow(context, request)),
      hasMore: requests.length > SHOWN_REQUESTS,
    },
  };
}

/** For the unit's admins, about its members and those who are on their way in. */
function unitFields(context: UserContext, unit: StoredUnit, userId: string): Fields {
  const { db, user } = context;
  const teamId = unit._id;
  if (!administers(db, user._id, teamId)) return {};
  const membership = db.unitMemberships.findOne({ userId, teamId });
  // An open invitation stands in for the membership. In that case joinedAt stays undefined and
  // customFields holds the unit's id alone.
  if (!membership && !db.invites.has({ userId, teamId, status: GroupInviteStatus.NEW_INVITE }))
    return {};

  return {
    teamDetails: { ...shortUnit(unit), joinedAt: membership?.joinedAt },
    teamUserTags: tagsOf(db, teamId, userId),
    teamUserGroups: db.groupMemberships
      .find({ userId, teamId })
      .flatMap(({ groupId }) => db.collaborations.find({ groupId, teamId }))
      .flatMap(({ groupId, canRequest, canContribute }) => {
        const group = db.groups.require(groupId);
        // flatMap turns the empty array into no row, so removed groups vanish, and takes a single
        // object as one row.
        return group.removed ? [] : { ...groupRow(context, group), canRequest, canContribute };
      })
      .sort(by(({ title }) => title)),
    // What was stored about somebody who left comes back only with them.
    customFields: [
      { _id: teamId, ...(membership && db.customFields.findOne({ userId, teamId })?.values) },
    ],
    customFieldConfigs: unit.customFieldConfigs,
  };
}

/** `lastSeen` as it stood at each `updatedAt`: it is no reason to send a profile again. */
const lastSeenAt = new WeakMap<Date, string | null>();

export const profilePublications: PublicationHandlers = {
  'v2:users.single'(context, { userId, groupId, teamId }) {
    const { db, user } = context;
    const person = db.users.get(userId);
    // An unknown person is an error, whereas an unknown group or unit merely leaves its part out.
    if (!person) throw notFound();
    const group = db.groups.get(groupId);
    const unit = db.units.get(teamId);
    const { phone, email } = person;
    const showsContactData = maySeeContactData(db, user._id, userId);

    // Later entries win, so the person's own data overrides the group and unit parts. For emails,
    // null means that the viewer may not see them and an empty list that there is none; for the
    // phone, null covers both.
    const profile = context.withUpdatedAt({
      ...(group && groupFields(context, group, userId)),
      ...(unit && unitFields(context, unit, userId)),
      ...personOf(person),
      ...verificationsOf(person),
      phone: showsContactData && phone ? { number: phone } : null,
      emails: showsContactData ? (email ? [{ address: email }] : []) : null,
      joinedAt: person.createdAt,
      userData: { bio: person.bio || null },
    });
    const { updatedAt } = profile;
    // A WeakMap finds its key by identity, so a hit takes the very same Date object, not an equal
    // one. The test is has and not get because null is a valid remembered text.
    if (!lastSeenAt.has(updatedAt)) lastSeenAt.set(updatedAt, lastSeenText(context, userId));
    return { ...profile, lastSeen: lastSeenAt.get(updatedAt) ?? null };
  },
};
