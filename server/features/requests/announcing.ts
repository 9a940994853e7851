import { RequestStatus } from '@protocol/constants';
import type { Context } from '../../context';
import { later } from '../../lib/clock';
import type { StoredRequest } from '../../store';
import { notify } from '../notifications';
import { titleOf } from './changing';
import { publishedAt } from './rights';
import { write } from './texts';

/** Of a series people hear of one occurrence at a time. */
const waitsForEarlier = (open: StoredRequest[], { repeatId, expiry }: StoredRequest) =>
  repeatId !== null && open.some((other) => other.repeatId === repeatId && other.expiry < expiry);

/** Tells those who may help, each unit once its own delay is over. */
export function announceRequests(context: Context) {
  const { db, now } = context;
  const open = [RequestStatus.OPEN, RequestStatus.IN_DIALOG]
    .flatMap((status) => db.requests.find({ status }))
    .filter((request) => publishedAt(request) <= now && request.expiry > now);

  for (const request of open) {
    const { _id, groupId, createdBy, announcedTeamIds } = request;
    if (waitsForEarlier(open, request)) continue;
    const reached = db.collaborations
      .find({ groupId, canContribute: true })
      .filter(({ teamId, requestDelay }) => {
        const delay = Math.max(requestDelay, 0) * 1000;
        return !announcedTeamIds.includes(teamId) && later(publishedAt(request), delay) <= now;
      })
      .map(({ teamId }) => teamId);
    if (reached.length === 0) continue;

    db.requests.update(_id, { announcedTeamIds: [...announcedTeamIds, ...reached] });
    const members = reached.flatMap((teamId) => db.groupMemberships.find({ groupId, teamId }));
    notify(
      context,
      members.map(({ userId }) => userId),
      {
        kind: 'request',
        fromUserId: createdBy,
        fromTeamId: request.asTeamProfile ? request.authorTeamId : null,
        title: db.groups.require(groupId).title,
        body: (locale, name) => write(locale, 'needsHelp', { name, title: titleOf(request) }),
        href: `/requests/${_id}`,
        item: { itemType: 'Requests', itemId: _id },
        groupIds: [groupId],
      },
    );
  }
}
