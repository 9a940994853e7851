/*
 * Lists the requests to join a group and lets those who manage them accept or decline. Listing
 * turns the filter into a status, takes the matching requests from requestsToAnswer and builds a
 * row for each one on the page. Both answers pass requireAnswerable first, and accepting settles
 * the request before letIn puts the person into the group. letIn needs nothing but the stored
 * request, so it can also be called on its own at a later time.
 */
import type { JoinRequestRow } from '@protocol';
import { GroupInviteStatus } from '@protocol/constants';
import type { Context, MethodHandlers, UserContext } from '../../context';
import { conflict, notAllowed } from '../../lib/errors';
import { by, pageOf } from '../../lib/paging';
import { personWithId } from '../../lib/people';
import type { Store, StoredInvite } from '../../store';
import { enterGroup, requestsToAnswer } from '../groups';
import { notify } from '../notifications';
import { shortUnit } from '../units';
import { acceptedNews } from './news';
import { placeOf, receiverOf, requireInvite, settleInvite } from './record';

const { NEW_INVITE, ACCEPTED, REJECTED } = GroupInviteStatus;

const filters = {
  NEW_INVITES: NEW_INVITE,
  ACCEPTED_INVITES: ACCEPTED,
  REJECTED_INVITES: REJECTED,
} as const;

function requestRow(db: Store, request: StoredInvite): JoinRequestRow {
  const { groupId, teamId } = placeOf(request);
  const { _id, message, createdAt, authorizedAt, authorizedBy } = request;
  return {
    _id,
    ...receiverOf(db, request),
    team: shortUnit(db.units.require(teamId)),
    group: { _id: groupId, title: db.groups.require(groupId).title },
    message: message || undefined,
    createdAt,
    authorizedAt: authorizedAt ?? undefined,
    authorizedBy: authorizedBy ? personWithId(db, authorizedBy) : undefined,
  };
}

function requireAnswerable(context: UserContext, id: string) {
  const { invite, manages } = requireInvite(context, id, ['requestToJoin']);
  if (!manages) throw notAllowed();
  return invite;
}

/** Lets in whoever asked. For a number without an account this happens once it has one. */
export function letIn(context: Context, request: StoredInvite) {
  const { userId, createdAt } = request;
  const place = placeOf(request);
  // Passes silently over a request without an account, or one whose unit is no longer in the
  // group; the caller is not told.
  if (!userId || !context.db.collaborations.has(place)) return;
  // Terms that have not changed since somebody asked are those that they agreed to.
  const terms = context.db.units.require(place.teamId).terms;
  // Terms changed on Monday and a request from Tuesday give true, the other way round false. The
  // same moment counts as agreed, and a unit without terms gives false.
  const acceptsTerms = terms !== null && terms.changedAt <= createdAt;
  enterGroup(context, { ...place, userId }, { acceptsTerms });
}

export const requestMethods: MethodHandlers = {
  'v2:groups.listRequestsToJoin'({ db, user }, { groupId, filter, ...paging }) {
    const group = db.groups.get(groupId);
    const requests = group ? requestsToAnswer(db, group, user._id, filters[filter]) : [];
    // Sorts by the name of the unit, then by the negated time, so that the newest request of a
    // unit comes first.
    const byUnit = by<StoredInvite>(
      (request) => db.units.require(placeOf(request).teamId).name,
      ({ createdAt }) => -createdAt.getTime(),
    );
    return pageOf(requests.sort(byUnit), paging, (request) => requestRow(db, request));
  },

  'v2:groups.acceptRequestToJoin'(context, { inviteId }) {
    const { db, user } = context;
    const request = requireAnswerable(context, inviteId);
    // A second tap ends here, before anybody is notified again. A declined request does go on, so
    // a refusal can still be turned into an acceptance.
    if (request.status === ACCEPTED) return true;
    const place = placeOf(request);
    if (!db.collaborations.has(place)) throw conflict('The unit is no longer in the group');

    settleInvite(context, request, ACCEPTED, user._id);
    letIn(context, request);
    // Without an account there is nobody to notify yet, and letIn has done nothing either.
    if (request.userId) {
      notify(context, [request.userId], acceptedNews(db, place.groupId, user._id));
    }
    return true;
  },

  'v2:groups.declineRequestToJoin'(context, { inviteId }) {
    const request = requireAnswerable(context, inviteId);
    if (request.status === ACCEPTED) throw conflict('The person has been let in');
    // Declining twice settles once: the second call finds REJECTED and only returns true.
    if (request.status === NEW_INVITE) settleInvite(context, request, REJECTED, context.user._id);
    return true;
  },
};
