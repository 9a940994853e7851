/*
 * Computes two badges for the signed-in person from the groups they are in: the requests to join
 * that wait for their answer, and the identity checks they still owe. Groups with nothing to
 * report are left out of both.
 */
import { Verification } from '@protocol';
import type { Feature } from '../../context';
import { organisationOf, shortGroup } from './record';
import { groupsOf, lacksCheck, requestsToAnswer, rightsIn } from './rights';

export const groupBadges: Feature['badges'] = {
  groupsRequestsToJoin({ db, user }) {
    const groups = groupsOf(db, user._id)
      .map((group) => ({
        groupId: group._id,
        requestsToJoinCount: requestsToAnswer(db, group, user._id).length,
      }))
      .filter(({ requestsToJoinCount }) => requestsToJoinCount > 0);
    return { total: groups.reduce((sum, group) => sum + group.requestsToJoinCount, 0), groups };
  },

  userVerifications({ db, user }) {
    const own = groupsOf(db, user._id).map((group) => ({
      group,
      ...rightsIn(db, group, user._id),
    }));
    // An empty array vanishes in flatMap, so a check is listed only when a group calls for it.
    return Verification.options.flatMap((check) => {
      // One unit that the person is in through and whose check they lack is enough to list the
      // group.
      const groups = own
        .filter(({ through }) => through.some((unit) => lacksCheck(user, unit, check)))
        .map(({ group }) => ({ ...shortGroup(group), account: organisationOf(db, group) }));
      return groups.length > 0 ? { _id: check, groups } : [];
    });
  },
};
