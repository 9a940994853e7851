import { RequestStatus } from '@protocol/constants';
import type { Feature, UserContext } from '../../context';
import { notAllowed, notFound } from '../../lib/errors';
import { memberIdsOf } from '../groups';
import { seenByPage } from '../items';
import { announceRequests } from './asking/callingHelpers';
import { askForHours, chatMethods } from './agreeing/groupChat';
import { passOn, removeOwn, stopAsking } from './leaving';
import { offerMethods, withdrawOffers } from './agreeing/agreements';
import { peopleMethods } from './reading/people';
import { readingMethods } from './reading/lists';
import { readersOf, requestRecord } from './reading/records';
import { activeRequests, roleIn } from './rights';
import { threadTopics } from './agreeing/conversation';
import { continueSeries, seriesMethods } from './asking/series';
import { timeMethods } from './hours/registering';
import { writingMethods } from './asking/publishing';

export { createRequest } from './asking/newRequest';
export { requestRow } from './reading/records';
export {
  activeRequests,
  isExpired,
  isQueued,
  isUnsolved,
  publishedAt,
  requestsForFeed,
  roleIn,
} from './rights';
export { removeUnsolved } from './leaving';
export { contentOf } from './asking/series';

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
  publications: {
    'v2:requests.single'(context, { requestId }) {
      const { db, user } = context;
      const request = db.requests.get(requestId);
      if (!request || request.status === RequestStatus.REMOVED) throw notFound();
      if (!roleIn(context, request, user._id)) throw notAllowed();
      return requestRecord(context, request);
    },
  },
  methods: {
    ...readingMethods,
    ...peopleMethods,
    ...writingMethods,
    ...offerMethods,
    ...seriesMethods,
    ...timeMethods,
    ...chatMethods,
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
  },
  threadTopics,
  everyMinute(context) {
    continueSeries(context);
    announceRequests(context);
    askForHours(context);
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
    leftGroup(context, { groupId, teamId, userId }) {
      if (teamId) passOn(context, { groupId, teamId, userId });
    },
    leftUnit(context, { teamId, userId }) {
      // Its admins speak for it also from outside the group.
      for (const { groupId } of context.db.collaborations.find({ teamId })) {
        passOn(context, { groupId, teamId, userId });
      }
    },
    goneFromGroup: (context, { groupId, userId }) =>
      stopAsking(context, { groupId, createdBy: userId }),
    personDeleted(context, { userId }) {
      removeOwn(context, userId);
      withdrawOffers(context, userId);
    },
  },
};
