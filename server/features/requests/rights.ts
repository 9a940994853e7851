import { OfferStatus, RequestStatus } from '@protocol/constants';
import { type Context, hasPassed, type UserContext } from '../../context';
import { later } from '../../lib/clock';
import { notAllowed, notFound } from '../../lib/errors';
import type {
  Store,
  StoredCollaboration,
  StoredGroup,
  StoredOffer,
  StoredRequest,
} from '../../store';
import { hasBlocked, isBlockedBetween } from '../accounts';
import { groupsOf, rightsIn } from '../groups';
import { administers } from '../units';
import { explained } from './texts';

export const publishedAt = ({ publishDate, createdAt }: StoredRequest) => publishDate ?? createdAt;

export const isQueued = (context: Context, { publishDate }: StoredRequest) =>
  publishDate !== null && !hasPassed(context, publishDate);

/** Neither a draft nor deleted. */
const exists = ({ status }: StoredRequest) => status <= RequestStatus.SOLVED;

export const isUnsolved = ({ status }: StoredRequest) => status < RequestStatus.SOLVED;

/** By what the app names somebody's help: its conversation, where it has one. */
export const helpIdOf = ({ _id, threadId }: StoredOffer) => threadId ?? _id;

/** Somebody's help by what the app names it, which the wire calls `threadId`. */
export function requireHelp({ db }: Context, helpId: string) {
  const offer = db.offers.findOne({ threadId: helpId }) ?? db.offers.get(helpId);
  if (!offer) throw notFound();
  return offer;
}

/** Those in dialogue and those agreed. */
export const offersOn = (db: Store, requestId: string) =>
  db.offers.find({ requestId }).filter(({ status }) => status <= OfferStatus.AGREED);

export const agreementsOn = (db: Store, requestId: string) =>
  db.offers.find({ requestId, status: OfferStatus.AGREED });

/** Whether the help is still to come. What has no end counts until the day after its start. */
export const isAhead = ({ now }: Context, request: StoredRequest) =>
  isUnsolved(request) && (!request.startDate || (request.endDate ?? request.expiry) > now);

const isOverdue = (context: Context, request: StoredRequest) =>
  isUnsolved(request) && hasPassed(context, request.expiry);

export const hasPlace = ({ db }: Context, { _id, maxAgreements }: StoredRequest) =>
  maxAgreements === null || agreementsOn(db, _id).length < maxAgreements;

/** Work that its author did alone never asked for help, and who has left the group asks for none there. */
function mayAsk(db: Store, request: StoredRequest) {
  const { groupId, createdBy, authorTeamId: teamId, asTeamProfile } = request;
  if (request.allowSelfRegistration) return false;
  return asTeamProfile && teamId
    ? db.collaborations.has({ groupId, teamId })
    : rightsIn(db, db.groups.require(groupId), createdBy).isMember;
}

export const takesAnswers = (context: Context, request: StoredRequest) =>
  isUnsolved(request) &&
  !isQueued(context, request) &&
  !request.closedToNewOffers &&
  hasPlace(context, request) &&
  !hasPassed(context, request.expiry) &&
  mayAsk(context.db, request);

/** Its time has run out without an agreement. */
export const isExpired = (context: Context, request: StoredRequest) =>
  isOverdue(context, request) &&
  !context.db.offers.has({ requestId: request._id, status: OfferStatus.AGREED });

const hasRequestsOn = ({ enabledFeatures }: StoredGroup) =>
  enabledFeatures.includes('TASK_SHARING');

/** A unit's people hear of a request, and see it, once their delay is over. */
export const hasWaited = (
  context: Context,
  request: StoredRequest,
  { requestDelay }: StoredCollaboration,
) => hasPassed(context, later(publishedAt(request), Math.max(requestDelay, 0) * 1000));

/** One of a person's units solves requests here, and has waited long enough for this one. */
const hasReached = (
  context: Context,
  request: StoredRequest,
  { canContribute, through }: ReturnType<typeof rightsIn>,
) =>
  canContribute && through.some((unit) => unit.canContribute && hasWaited(context, request, unit));

/** The one place that says who sees a help request, and as what. Nothing for those who do not. */
export function roleIn(context: Context, request: StoredRequest, userId: string) {
  const { db } = context;
  const { _id: requestId, createdBy, authorTeamId } = request;
  const group = db.groups.require(request.groupId);
  if (!exists(request) || group.removed) return undefined;
  if (db.marks.has({ kind: 'blocked', itemId: requestId, userId })) return undefined;

  const inGroup = rightsIn(db, group, userId);
  const isAuthor = createdBy === userId;
  const leadsItsUnit =
    authorTeamId !== null &&
    administers(db, userId, authorTeamId) &&
    db.collaborations.has({ groupId: group._id, teamId: authorTeamId });
  const speaksForUnit = request.asTeamProfile && leadsItsUnit;
  const manages = inGroup.manages || speaksForUnit || (isAuthor && inGroup.isMember);

  const own = offersOn(db, requestId).find((each) => each.userId === userId);
  const hasAgreed = own?.status === OfferStatus.AGREED;
  // An agreement outlasts a block and a departure, a mere answer does not.
  const offer = inGroup.isMember || hasAgreed ? own : undefined;
  // Who looks after the group still sees and ends what somebody asks there who has blocked them.
  const isShunned = hasBlocked(db, createdBy, userId) && !speaksForUnit;
  if (isShunned && !manages && !hasAgreed) return undefined;

  const asks = isAuthor || speaksForUnit;
  const isAsked = !asks && hasReached(context, request, inGroup);

  if (!manages && !isAuthor && !isAsked && !offer) return undefined;
  return {
    asks,
    manages: manages && !isShunned,
    managesGroup: inGroup.manages,
    /** To close and delete it. Who has left the group can do no more with what they asked there. */
    mayEnd: manages || isAuthor,
    /** Who tips somebody chooses among the members, whom only a member sees. They must see it too. */
    mayTip: inGroup.isMember && !isShunned && hasRequestsOn(group) && !isQueued(context, request),
    mayAskAgain: manages && !isShunned && hasRequestsOn(group) && mayAsk(db, request),
    /** Work that its author registered asks nobody for help, and a copy of it would. */
    mayCopy: inGroup.canRequest && !request.allowSelfRegistration,
    /** An answer opens a conversation, which a block forbids either way. */
    helps: isAsked && !isBlockedBetween(db, createdBy, userId),
    offer,
    canListSeenBy: manages || leadsItsUnit,
  };
}

/** A request to act on. One that the person may not see counts as missing. */
export function requireRequest(context: UserContext, requestId: string) {
  const request = context.db.requests.get(requestId);
  const role = request && roleIn(context, request, context.user._id);
  if (request?.status === RequestStatus.REMOVED) {
    throw notFound(undefined, explained(context, 'deleted'));
  }
  if (!role) throw notFound();
  return { request, ...role };
}

export function requireManaged(
  context: UserContext,
  requestId: string,
  right: 'manages' | 'mayEnd' | 'mayAskAgain' = 'manages',
) {
  const { request, ...role } = requireRequest(context, requestId);
  if (!role[right]) throw notAllowed();
  return request;
}

/** What the lists hold for a person: of all their groups that have help requests on, or of one. */
export function listedRequests(
  context: Context,
  userId: string,
  groupId?: string,
  isWanted = exists,
) {
  const { db } = context;
  return groupsOf(db, userId)
    .filter((group) => (groupId ?? group._id) === group._id && hasRequestsOn(group))
    .flatMap(({ _id }) => db.requests.find({ groupId: _id }))
    .filter(isWanted)
    .filter((request) => {
      const role = roleIn(context, request, userId);
      return role && (role.manages || role.offer || !isOverdue(context, request));
    });
}

export const activeRequests = (context: Context, userId: string, groupId?: string) =>
  listedRequests(context, userId, groupId, isUnsolved).filter(
    (request) => !isExpired(context, request),
  );

/** What feeds show: nothing solved, nothing overdue but to its managers, of a series the next. */
export function requestsForFeed(context: Context, userId: string, groupId?: string) {
  const open = listedRequests(context, userId, groupId, isUnsolved).filter(
    (request) =>
      !isOverdue(context, request) ||
      (!request.repeatId && roleIn(context, request, userId)?.manages),
  );
  const comesLater = ({ repeatId, expiry }: StoredRequest) =>
    repeatId && open.some((other) => other.repeatId === repeatId && other.expiry < expiry);
  return open.filter((request) => !comesLater(request));
}
