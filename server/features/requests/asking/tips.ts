// A help request is shown to somebody who may know a way.
import type { MethodHandlers } from '../../../context';
import { notAllowed } from '../../../lib/errors';
import { pageOf } from '../../../lib/paging';
import { peopleByName, personOf } from '../../../lib/people';
import { isBlockedBetween } from '../../accounts';
import { memberIdsOf, requireMembership, rightsIn, visibleMemberIds } from '../../groups';
import { createThread, findOneToOne, sendMessage } from '../../messages';
import { shortUnit } from '../../units';
import { requireRequest, roleIn } from '../rights';
import { explained } from '../texts';

/**
 * The first method offers people to pick from, the second passes the request on to those picked
 * and checks them again by itself.
 */
export const tipMethods: MethodHandlers = {
  'v2:groups.listMembersForTipRequest'(context, { groupId, requestId, exclude, ...paging }) {
    const { db, user } = context;
    const group = requireMembership(context, groupId);
    const request = requestId ? requireRequest(context, requestId).request : undefined;
    const left = new Set([...(exclude ?? []), user._id]);
    const receivers = visibleMemberIds(db, group, user._id).filter((id) => {
      if (left.has(id) || isBlockedBetween(db, user._id, id)) return false;
      // With a request at hand, its own roles decide. Without one, the rights in the group have to
      // do.
      if (request) return roleIn(context, request, id) !== undefined;
      const { manages, canContribute } = rightsIn(db, group, id);
      return manages || canContribute;
    });
    return pageOf(peopleByName(db, receivers, paging.keyword), paging, (person) => {
      // The first unit through which somebody belongs to the group; without one, fromUnit holds no
      // unit.
      const unit = db.units.get(rightsIn(db, group, person._id).through[0]?.teamId);
      return { ...personOf(person), fromUnit: unit && shortUnit(unit) };
    });
  },

  'v2:requests.suggest'(context, { requestId, userIds, message }) {
    const { db, newId, user } = context;
    const { request, mayTip } = requireRequest(context, requestId);
    if (!mayTip) throw notAllowed();
    const members = memberIdsOf(db, request.groupId);
    const sees = (id: string) => members.includes(id) && roleIn(context, request, id);
    // One person who may not see the request refuses the whole call, and this happens before the
    // first message goes out.
    if (!userIds.every(sees)) throw notAllowed(undefined, explained(context, 'tipUnseen'));
    // The set keeps somebody named twice from getting two cards.
    for (const userId of new Set(userIds)) {
      // Whoever has blocked the sender hears nothing, and the sender nothing of that.
      if (userId === user._id || isBlockedBetween(db, user._id, userId)) continue;
      // Made from receiver and message, so that a repeated try arrives at the id of the card
      // already sent.
      const cardId = newId('card', userId, message);
      // An earlier try has reached them.
      if (db.messages.get(cardId)) continue;
      const thread =
        findOneToOne(db, user._id, userId) ?? createThread(context, [user._id, userId]);
      // The card follows the text and carries the id looked up above, so it is the card that marks
      // a receiver as reached. A message of blanks sends the card alone.
      if (message.trim()) sendMessage(context, thread, user._id, { kind: 'text', text: message });
      sendMessage(context, thread, user._id, { kind: 'request', requestId }, cardId);
    }
    return true;
  },
};
