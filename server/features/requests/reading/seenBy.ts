// Who has seen a help request, for those who answer for it.
import type { MethodHandlers, UserContext } from '../../../context';
import { notAllowed, notFound } from '../../../lib/errors';
import { memberIdsOf } from '../../groups';
import { seenByPage } from '../../items';
import { roleIn } from '../rights';
import { readersOf } from './records';

function requireSeenBy(context: UserContext, requestId: string) {
  const { db, user } = context;
  const request = db.requests.get(requestId);
  const role = request && roleIn(context, request, user._id);
  if (!role) throw notFound();
  if (!role.canListSeenBy) throw notAllowed();
  const { groupId } = request;
  const seesEverybody = db.groupOwners.has({ userId: user._id, groupId });
  return { request, circle: { groupId, teamIds: [], seesEverybody } };
}

export const seenByMethods: MethodHandlers = {
  'v2:requests.listSeenBy'(context, { requestId, ...paging }) {
    const { request, circle } = requireSeenBy(context, requestId);
    return seenByPage(context, readersOf(context, request), circle, paging);
  },

  'v2:requests.listNotSeen'(context, { requestId, ...paging }) {
    const { request, circle } = requireSeenBy(context, requestId);
    const readers = [request.createdBy, ...readersOf(context, request)];
    const rest = memberIdsOf(context.db, request.groupId).filter(
      (id) => !readers.includes(id) && roleIn(context, request, id),
    );
    return seenByPage(context, rest, circle, paging);
  },
};
