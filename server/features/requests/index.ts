import { RequestStatus } from '@protocol/constants';
import type { Feature, UserContext } from '../../context';
import { notAllowed, notFound } from '../../lib/errors';
import { memberIdsOf } from '../groups';
import { hasSeen, seenByPage, whoHasSeen } from '../items';
import { withdrawNews } from '../notifications';
import { activeRequests, isUnsolved, roleIn } from './rights';

export { createRequest } from './create';
export { requestRow } from './record';
export {
  activeRequests,
  isExpired,
  isQueued,
  publishedAt,
  requestsForFeed,
  roleIn,
} from './rights';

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

export const requests: Feature = {
  methods: {
    'v2:requests.listSeenBy'(context, { requestId, ...paging }) {
      const { circle } = requireSeenBy(context, requestId);
      return seenByPage(context, whoHasSeen(context, requestId), circle, paging);
    },

    'v2:requests.listNotSeen'(context, { requestId, ...paging }) {
      const { request, circle } = requireSeenBy(context, requestId);
      const rest = memberIdsOf(context.db, request.groupId).filter(
        (id) => !hasSeen(context, request, id) && roleIn(context, request, id),
      );
      return seenByPage(context, rest, circle, paging);
    },
  },
  items: {
    Requests: {
      find(context, requestId, userId) {
        const request = context.db.requests.get(requestId);
        return request && roleIn(context, request, userId) && { createdBy: request.createdBy };
      },
      countIn: (context, groupId, userId) => activeRequests(context, userId, groupId).length,
    },
  },
  on: {
    personDeleted({ db, now }, { userId }) {
      for (const { _id } of db.requests.find({ createdBy: userId }).filter(isUnsolved)) {
        db.requests.update(_id, { status: RequestStatus.REMOVED, updatedAt: now });
        withdrawNews(db, _id);
      }
      for (const { _id, content } of db.series.find({ stopped: false })) {
        if (content.createdBy === userId) db.series.update(_id, { stopped: true });
      }
    },
  },
};
