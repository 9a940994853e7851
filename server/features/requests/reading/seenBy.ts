// Who has seen a help request, for those who answer for it.
import type { MethodHandlers, UserContext } from '../../../context';
import { notAllowed } from '../../../lib/errors';
import type { StoredRequest } from '../../../store';
import { memberIdsOf } from '../../groups';
import { seenByPage, whoHasSeen } from '../../items';
import { offersOn, requireRequest, roleIn } from '../rights';

/** Its author apart. Whoever has answered has seen it, whether or not their app has said so. */
export function readersOf(context: UserContext, { _id, createdBy }: StoredRequest) {
  // offersOn leaves out offers beyond AGREED, so such a person counts as a reader only if the
  // request was marked as seen.
  const helpers = offersOn(context.db, _id).map(({ userId }) => userId);
  // The set keeps somebody who has both opened and answered the request from counting twice:
  // readers A and B with helpers B and C give A, B, C.
  return [...new Set([...whoHasSeen(context, _id), ...helpers])].filter((id) => id !== createdBy);
}

/**
 * Gate for both lists. A request the person cannot see is reported as missing by requireRequest;
 * one they see without answering for it is refused as not allowed.
 */
function requireSeenBy(context: UserContext, requestId: string) {
  const { db, user } = context;
  const { request, canListSeenBy } = requireRequest(context, requestId);
  if (!canListSeenBy) throw notAllowed();
  const { groupId } = request;
  // Being allowed to open the list is not enough to see everybody on it: that takes ownership of
  // the group. seenByPage receives this as part of the circle.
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
    // readersOf leaves the author out, so they are put back here; otherwise they would be listed
    // as not having seen their own request.
    const readers = [request.createdBy, ...readersOf(context, request)];
    // Members without a role are dropped, for instance those whose unit's delay is still running:
    // they could not have seen the request yet.
    const rest = memberIdsOf(context.db, request.groupId).filter(
      (id) => !readers.includes(id) && roleIn(context, request, id),
    );
    return seenByPage(context, rest, circle, paging);
  },
};
