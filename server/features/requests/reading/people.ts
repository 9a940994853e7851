// The people of a group, as far as its help requests concern them.
import type { MethodHandlers } from '../../../context';
import { by, pageOf } from '../../../lib/paging';
import { peopleByName, personOf } from '../../../lib/people';
import { isBlockedBetween, withinReachOf } from '../../accounts';
import { groupsOf, memberIdsOf, requireMembership, rightsIn, visibleMemberIds } from '../../groups';
import { shortUnit } from '../../units';
import { requireRequest } from './lists';
import { roleIn } from '../rights';
import { viewOf } from '../view';

export const peopleMethods: MethodHandlers = {
  'v2:groups.listForNewRequests'({ db, user }, paging) {
    // Belonging to a group is not enough: it is offered where the user's rights there include
    // asking for help.
    const groups = groupsOf(db, user._id)
      .filter((group) => rightsIn(db, group, user._id).canRequest)
      .sort(by(({ title }) => title));
    // The page size of 0 is a default that a pageSize in the call replaces, because paging is
    // spread after it.
    return pageOf(groups, { pageSize: 0, ...paging }, ({ _id, title, coverImage }) => ({
      _id,
      title,
      coverImage,
      avatar: coverImage,
    }));
  },

  'v2:groups.listCanContributeMembers'(context, { groupId, authorId, requestId, ...paging }) {
    const { db, user } = context;
    // Without a requestId there is no view: nobody counts as having answered, blocks with the
    // author are not checked, and the group comes from groupId.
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
    // Whoever has answered stays eligible even if hidden in the group, without the right to
    // contribute or blocked with the author. Others must pass all three checks. Either way, they
    // must be members within the viewer's reach and not the author.
    const helpers = withinReachOf(db, user._id, memberIdsOf(db, group._id)).filter(
      (id) =>
        id !== authorId &&
        (hasAnswered({ _id: id }) ||
          (visible.includes(id) && rightsIn(db, group, id).canContribute && !isApart(id))),
    );
    const people = peopleByName(db, helpers, paging.keyword);
    // Those who have answered move to the top, and both parts keep the order of peopleByName.
    // Paging comes after this, so they are on the first pages.
    const inOrder = [...people.filter(hasAnswered), ...people.filter((one) => !hasAnswered(one))];
    return pageOf(inOrder, paging, (person) => {
      const { isOwner, isAdmin, through } = rightsIn(db, group, person._id);
      const teams = through.map(({ teamId }) => shortUnit(db.units.require(teamId)));
      return { ...personOf(person), isOwner, isAdmin, teams };
    });
  },

  'v2:groups.listMembersForTipRequest'(context, { groupId, requestId, exclude, ...paging }) {
    const { db, user } = context;
    const group = requireMembership(context, groupId);
    const request = requestId ? requireRequest(context, requestId).request : undefined;
    // The viewer is always left out, along with those the app names.
    const left = new Set([...(exclude ?? []), user._id]);
    // With a request, a role in it decides who can receive the tip. Without one, as for a request
    // not yet saved, the right to manage or contribute in the group stands in.
    const receivers = visibleMemberIds(db, group, user._id).filter((id) => {
      if (left.has(id) || isBlockedBetween(db, user._id, id)) return false;
      if (request) return roleIn(context, request, id) !== undefined;
      const { manages, canContribute } = rightsIn(db, group, id);
      return manages || canContribute;
    });
    return pageOf(peopleByName(db, receivers, paging.keyword), paging, (person) => {
      // Of several units that bring somebody into the group, the first is named; a person who is
      // in it directly has none.
      const unit = db.units.get(rightsIn(db, group, person._id).through[0]?.teamId);
      return { ...personOf(person), fromUnit: unit && shortUnit(unit) };
    });
  },
};
