/*
 * Joins the parts that deal with help requests into one Feature for the server. Reading a single
 * request and looking one up as an item both ask roleIn, so they agree on who has a part in it.
 * The method tables are spread into one object, where a later table would win if two shared a
 * name. The handlers for people and units that go pass the work on with the ids they get, and the
 * state they change lies in the database of the context.
 */
import { RequestStatus } from '@protocol/constants';
import type { Feature } from '../../context';
import { notAllowed, notFound } from '../../lib/errors';
import { agreementMethods, withdrawOffers } from './agreeing/agreements';
import { threadTopics } from './agreeing/conversation';
import { groupChatMethods } from './agreeing/groupChat';
import { possibleHelperMethods } from './agreeing/possibleHelpers';
import { announceRequests } from './asking/callingHelpers';
import { publishingMethods } from './asking/publishing';
import { continueSeries, seriesMethods } from './asking/series';
import { tipMethods } from './asking/tips';
import { askForHours, hoursMethods } from './hours/registering';
import { passOn, removeOwn, stopAsking } from './leaving';
import { listMethods } from './reading/lists';
import { myTimeMethods } from './reading/myTime';
import { requestRecord } from './reading/records';
import { seenByMethods } from './reading/seenBy';
import { activeRequests, roleIn } from './rights';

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

export const requests: Feature = {
  publications: {
    'v2:requests.single'(context, { requestId }) {
      const { db, user } = context;
      const request = db.requests.get(requestId);
      // A removed request answers just like one that does not exist, whatever the role of whoever
      // asks.
      if (!request || request.status === RequestStatus.REMOVED) throw notFound();
      if (!roleIn(context, request, user._id)) throw notAllowed();
      return requestRecord(context, request);
    },
  },
  methods: {
    ...listMethods,
    ...publishingMethods,
    ...agreementMethods,
    ...seriesMethods,
    ...hoursMethods,
    ...myTimeMethods,
    ...groupChatMethods,
    ...possibleHelperMethods,
    ...tipMethods,
    ...seenByMethods,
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
        // The result is falsy for a missing request as well as for a person without a role, and
        // otherwise carries just the author.
        return request && roleIn(context, request, userId) && { createdBy: request.createdBy };
      },
      countIn: (context, groupId, userId) => activeRequests(context, userId, groupId).length,
    },
  },
  on: {
    leftGroup(context, { groupId, teamId, userId }) {
      // Without a unit there is nobody to inherit, so nothing happens here. What people asked for
      // themselves is ended by goneFromGroup.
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
      // Open requests published for a unit with other members survive this step, since removeOwn
      // takes those along only where the person was the unit's sole member.
      removeOwn(context, userId);
      withdrawOffers(context, userId);
    },
  },
};
