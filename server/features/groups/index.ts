/*
 * Puts the groups feature together and is the place from which other features import its
 * functions. Requests come in through the publication and the methods, and requireGroup or
 * requireMembership decides whether somebody may go on. The handlers under on keep the stored
 * places and removals in step when people enter or leave a unit or become or cease to be its
 * admin.
 */
import type { Feature, UserContext } from '../../context';
import { notAllowed, notFound } from '../../lib/errors';
import { readLocale, type Translated } from '../../lib/language';
import { groupBadges } from './badges';
import { leaveGroup, leavingMethods, replaceContact } from './leaving';
import { groupLists } from './lists';
import { adoptGroup } from './membership';
import { groupRecord } from './record';
import { rightsIn, seesGroup } from './rights';

export { endPlaces, leaveGroup, rememberRemoval, successorOf } from './leaving';
export { visibleGroups } from './lists';
export { addCollaboration, addOwner, createGroup, enterGroup } from './membership';
export { groupRow, isOpenTo, organisationOf, shortGroup } from './record';
export {
  groupIdsOf,
  groupsOf,
  isGroupAdminOf,
  lacksAnyCheck,
  lacksCheck,
  managerIdsOf,
  memberIdsOf,
  receivedInvites,
  requestsToAnswer,
  rightsIn,
  roadThrough,
  seesPeopleOf,
  unitRightsIn,
  visibleMemberIds,
  wasRemoved,
} from './rights';

export function requireGroup({ db, user }: UserContext, groupId: string) {
  const group = db.groups.get(groupId);
  // A removed group answers just like one that never existed; only a group that is there but
  // hidden from the person gives notAllowed.
  if (!group || group.removed) throw notFound();
  if (!seesGroup(db, group, user._id)) throw notAllowed();
  return group;
}

const notInGroup: Translated = {
  en: 'You are no longer in this group.',
  nb: 'Du er ikke lenger med i denne gruppen.',
  sv: 'Du är inte längre med i den här gruppen.',
  da: 'Du er ikke længere med i denne gruppe.',
  de: 'Sie sind nicht mehr in dieser Gruppe.',
};

/** Tells somebody who was in the group when they began why they can't go on. */
export function requireMembership({ db, user }: UserContext, groupId: string) {
  const group = db.groups.get(groupId);
  if (!group) throw notFound();
  if (!rightsIn(db, group, user._id).isMember) {
    // The text is chosen by the user's stored locale.
    throw notAllowed(undefined, { description: notInGroup[readLocale(user.locale)] });
  }
  return group;
}

/**
 * Serves as publication and as method, so a followed page and a single call give the same record
 * after the same check.
 */
const single = (context: UserContext, { groupId }: { groupId: string }) =>
  groupRecord(context, requireGroup(context, groupId));

export const groups: Feature = {
  publications: { 'v2:groups.single': single },
  methods: {
    'v2:groups.single': single,
    ...groupLists,
    ...leavingMethods,
  },
  items: {
    Groups: {
      find({ db }, groupId, userId) {
        const group = db.groups.get(groupId);
        // An unknown group and one that the person can't see both give undefined, so the answer
        // does not reveal which it was.
        return group && seesGroup(db, group, userId) ? { createdBy: group.createdBy } : undefined;
      },
    },
  },
  badges: groupBadges,
  on: {
    // Coming in again wipes the remembered removal, which would otherwise go on barring the person
    // after a later, voluntary leaving. The from field holds a group id here and a unit id in the
    // next handler.
    enteredGroup: ({ db }, { groupId, userId }) => db.removals.removeAll({ userId, from: groupId }),
    enteredUnit: ({ db }, { teamId, userId }) => db.removals.removeAll({ userId, from: teamId }),
    leftUnit(context, { teamId, userId, isRemoved }) {
      // Only the places held through this unit end. Somebody who is also in a group through
      // another unit, or as owner, stays in it.
      for (const { groupId } of context.db.groupMemberships.find({ teamId, userId })) {
        leaveGroup(context, { groupId, userId, teamId }, { isRemoved });
      }
    },
    adminChanged(context, { teamId, userId }) {
      for (const place of context.db.groupMemberships.find({ teamId, userId })) {
        adoptGroup(context, place);
        // Does nothing for a person who still looks after both the unit's part and the group, so
        // it can run whichever way the admin role changed.
        replaceContact(context, place);
      }
    },
  },
};
