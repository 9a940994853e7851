import { OfferStatus, RequestStatus } from '@protocol/constants';
import type { Context } from '../../../context';
import { by } from '../../../lib/paging';
import { isSame } from '../../../lib/values';
import type { Store, StoredCollaboration, StoredRequest } from '../../../store';
import { unitRightsIn } from '../../groups';
import { notify } from '../../notifications';
import { askerOf } from '../news';
import { hasWaited, isAhead, offersOn, publishedAt, roleIn, takesAnswers } from '../rights';
import { titleOf, write } from '../texts';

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

const idsOf = (units: StoredCollaboration[]) => units.map(({ teamId }) => teamId);

/** Whoever is in a group through one of these units. */
const peopleIn = (db: Store, groupId: string, teamIds: string[]) =>
  new Set(
    teamIds.flatMap((teamId) =>
      db.groupMemberships.find({ groupId, teamId }).map(({ userId }) => userId),
    ),
  );

/** Whom a request may call as it comes out. Of one in an older data file some have heard already. */
function circleOf(db: Store, request: StoredRequest, teamIds: string[]) {
  const { groupId, uncalledIds, announcedTeamIds = [] } = request;
  const told = peopleIn(db, groupId, uncalledIds === null ? [] : announcedTeamIds);
  return [...peopleIn(db, groupId, teamIds)].filter((id) => !told.has(id));
}

/** Who needs no call: whoever has activated the request for its author, or answered since it came out. */
function whoKnows({ db }: Context, request: StoredRequest) {
  const answers = offersOn(db, request._id).filter(
    ({ status, createdAt }) => status === OfferStatus.AGREED || createdAt >= publishedAt(request),
  );
  const activation = request.changes.findLast(({ kind }) => kind === 'reposted');
  return new Set([activation, ...answers].map((each) => each?.userId));
}

/**
 * Calls those who could help as the request came out: each once, when a unit of theirs has waited long
 * enough and there is still a place. Whoever may help only since then finds it in the lists.
 */
function callHelpers(context: Context, request: StoredRequest) {
  const { db } = context;
  const { _id, groupId } = request;
  const group = db.groups.require(groupId);
  const isOpen = takesAnswers(context, request);
  const units = db.collaborations
    .find({ groupId })
    .filter((unit) => unitRightsIn(group, unit).canContribute)
    .filter(({ teamId }) => request.waitingTeamIds?.includes(teamId) ?? true);
  const reached = units.filter((unit) => isOpen && hasWaited(context, request, unit));
  const waitingTeamIds = idsOf(units.filter((unit) => !reached.includes(unit)));
  // Here the usual minute ends: thousands may wait, and are looked at only when a unit is called.
  if (isSame(waitingTeamIds, request.waitingTeamIds)) return;

  const uncalled = request.uncalledIds ?? circleOf(db, request, idsOf(units));
  const inReach = peopleIn(db, groupId, idsOf(reached));
  const uncalledIds = uncalled.filter((id) => !inReach.has(id));
  db.requests.update(_id, { waitingTeamIds, uncalledIds });
  const knowing = whoKnows(context, request);
  notify(
    context,
    uncalled.filter(
      (id) => inReach.has(id) && !knowing.has(id) && roleIn(context, request, id)?.helps,
    ),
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
