import { RequestStatus } from '@protocol/constants';
import type { Context } from '../../context';
import { by } from '../../lib/paging';
import type { Store, StoredRequest } from '../../store';
import { memberIdsOf, rightsIn } from '../groups';
import { notify } from '../notifications';
import { askerOf, titleOf } from './changing';
import { hasReached, isAhead, publishedAt, roleIn, takesAnswers } from './rights';
import { write } from './texts';

const seriesOf = ({ repeatId, formerRepeatId }: StoredRequest) => repeatId ?? formerRepeatId;

/** Of a series people hear of one occurrence at a time, also once it has stopped. */
function inTurn(open: StoredRequest[]) {
  const lastFirst = [...open].sort(by(({ expiry }) => -expiry));
  const next = new Map(lastFirst.map((request) => [seriesOf(request), request.expiry]));
  return open.filter((request) => {
    const first = seriesOf(request) && request.startDate && next.get(seriesOf(request));
    return !first || request.expiry <= first;
  });
}

/** Whom a request may call as it comes out. Of one in an older data file some have heard already. */
function circleOf(db: Store, { groupId, uncalledIds, announcedTeamIds = [] }: StoredRequest) {
  const toldUnits = uncalledIds === null ? [] : announcedTeamIds;
  const told = toldUnits.flatMap((teamId) => db.groupMemberships.find({ groupId, teamId }));
  return memberIdsOf(db, groupId).filter((id) => !told.some(({ userId }) => userId === id));
}

/**
 * Calls those who could help as the request came out: each once, when a unit of theirs has waited long
 * enough and there is still a place. Whoever may help only since then finds it in the lists.
 */
function callHelpers(context: Context, request: StoredRequest) {
  const { db } = context;
  const { _id, groupId } = request;
  const group = db.groups.require(groupId);
  const waiting = (request.uncalledIds ?? circleOf(db, request)).filter(
    (id) => rightsIn(db, group, id).canContribute,
  );
  const called = takesAnswers(context, request)
    ? waiting.filter((id) => hasReached(context, request, rightsIn(db, group, id)))
    : [];
  db.requests.update(_id, { uncalledIds: waiting.filter((id) => !called.includes(id)) });
  // Whoever has activated it for its author knows of it.
  const activator = request.changes.findLast(({ kind }) => kind === 'reposted')?.userId;
  notify(
    context,
    called.filter((id) => id !== activator && roleIn(context, request, id)?.helps),
    {
      ...askerOf(request),
      kind: 'request',
      title: group.title,
      body: (locale, name) => write(locale, 'needsHelp', { name, title: titleOf(request) }),
      href: `/requests/${_id}`,
      item: { itemType: 'Requests', itemId: _id },
      groupIds: [groupId],
    },
  );
}

/** Tells those who may help of what has come out. */
export function announceRequests(context: Context) {
  const { db, now } = context;
  const open = [RequestStatus.OPEN, RequestStatus.IN_DIALOG]
    .flatMap((status) => db.requests.find({ status }))
    .filter(
      (request) => publishedAt(request) <= now && request.expiry > now && isAhead(context, request),
    );
  for (const request of inTurn(open)) {
    if (request.uncalledIds?.length !== 0) callHelpers(context, request);
  }
}
