// The people with whom an agreement can be made.
import type { MethodHandlers } from '../../../context';
import { pageOf } from '../../../lib/paging';
import { peopleByName, personOf } from '../../../lib/people';
import { isBlockedBetween, withinReachOf } from '../../accounts';
import { memberIdsOf, requireMembership, rightsIn, visibleMemberIds } from '../../groups';
import { shortUnit } from '../../units';
import { requireRequest } from '../rights';
import { viewOf } from '../view';

/**
 * Lists the members of a group with whom an agreement can be made, those who have answered first,
 * one page at a time. With a requestId, the request's view supplies the answers and the block
 * check; without one, only group rights, visibility and reach count.
 */
export const possibleHelperMethods: MethodHandlers = {
  'v2:groups.listCanContributeMembers'(context, { groupId, authorId, requestId, ...paging }) {
    const { db, user } = context;
    const view = requestId
      ? viewOf(context, requireRequest(context, requestId).request)
      : undefined;
    // A unit's admins manage what it asks, also from outside the group.
    const group = view?.manages ? view.group : requireMembership(context, groupId);
    const visible = visibleMemberIds(db, group, user._id);
    const answers = view?.shownOffers ?? [];
    const hasAnswered = ({ _id }: { _id: string }) => answers.some(({ userId }) => userId === _id);
    // An agreement opens a conversation with the author.
    const isApart = (id: string) => !!view && isBlockedBetween(db, view.request.createdBy, id);
    // Having answered stands in for visibility, the right to contribute and the block check, but
    // not for reach or membership. The author is left out in any case.
    const helpers = withinReachOf(db, user._id, memberIdsOf(db, group._id)).filter(
      (id) =>
        id !== authorId &&
        (hasAnswered({ _id: id }) ||
          (visible.includes(id) && rightsIn(db, group, id).canContribute && !isApart(id))),
    );
    const people = peopleByName(db, helpers, paging.keyword);
    // Sorting happens before paging, so that answers lead the whole list and not just their page.
    // Ann, Ben and Cem, with an answer from Cem, become Cem, Ann, Ben.
    const inOrder = [...people.filter(hasAnswered), ...people.filter((one) => !hasAnswered(one))];
    return pageOf(inOrder, paging, (person) => {
      const { isOwner, isAdmin, through } = rightsIn(db, group, person._id);
      const teams = through.map(({ teamId }) => shortUnit(db.units.require(teamId)));
      return { ...personOf(person), isOwner, isAdmin, teams };
    });
  },
};
