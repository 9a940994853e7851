import { RequestStatus } from '@protocol/constants';
import type { MethodHandlers, UserContext } from '../../context';
import type { Translated } from '../../lib/language';
import { personOf } from '../../lib/people';
import type { StoredEvent } from '../../store';
import { expel, leaveBehind, removeEvent } from '../events';
import { leaveGroup, rightsIn } from '../groups';
import { deleteOpenInvites, isNote, openInvites } from '../invites';
import { notify } from '../notifications';
import { isUnsolved, removeUnsolved } from '../requests';
import { requireOwned } from './rights';

interface Place {
  groupId: string;
  teamId: string;
}

const isGone: Translated = {
  en: 'is no longer in the group',
  nb: 'er ikke lenger i gruppen',
  sv: 'är inte längre med i gruppen',
  da: 'er ikke længere i gruppen',
  de: 'ist nicht mehr in der Gruppe',
};

const eventsOf = ({ db }: UserContext, { groupId, teamId }: Place) =>
  db.events.find({ teamId, groupIds: groupId, removed: false });

/** Takes what is still to come out of a group. What is nowhere else does not take place. */
export function endEventsIn(context: UserContext, groupId: string, events: StoredEvent[]) {
  const { db, now } = context;
  for (const event of events) {
    const isToCome = event.startDate > now;
    // The last event of a series has the next one still to come.
    if (!isToCome && !event.repeat) continue;
    const elsewhere = event.groupIds.filter((id) => id !== groupId);
    if (elsewhere.length > 0) {
      db.events.update(event._id, { groupIds: elsewhere });
      leaveBehind(context, event._id, groupId);
    } else if (isToCome) removeEvent(context, event);
    else db.events.update(event._id, { repeat: null });
  }
}

export const removalMethods: MethodHandlers = {
  // Whatever it counts, the removal ends.
  'v2:groups.removeCollabWarning'(context, place) {
    const { db, now, user } = context;
    const { groupId, teamId } = place;
    requireOwned(context, groupId);
    const published = db.requests.find({ groupId, authorTeamId: teamId });
    return {
      membersCount: db.groupMemberships.find({ groupId, teamId }).length,
      unclosedRequestsCount: published.filter(isUnsolved).length,
      closedRequestsCount: published.filter(({ status }) => status === RequestStatus.SOLVED).length,
      invitesCount: openInvites(db, place).filter((invite) => !isNote(invite)).length,
      futureEventsCount: eventsOf(context, place).filter(({ startDate }) => startDate > now).length,
      admin: personOf(user),
    };
  },

  'v2:groups.removeCollab'(context, place) {
    const { db, user } = context;
    const { groupId, teamId } = place;
    const group = requireOwned(context, groupId);
    const unit = db.collaborations.findOne({ groupId, teamId });
    if (!unit) return true;

    deleteOpenInvites(context, place);
    removeUnsolved(context, { groupId, authorTeamId: teamId }, user._id);
    endEventsIn(context, groupId, eventsOf(context, place));

    const members = db.groupMemberships.find({ groupId, teamId }).map(({ userId }) => userId);
    // First the unit: nobody takes over from its people what they have there.
    db.collaborations.remove(unit._id);
    const events = db.events.find({ groupIds: groupId, removed: false });
    // Nobody sent them away: an invitation through another unit still holds, a ticket doesn't. Tickets go
    // first, so that nobody hears who takes over what they are not going to any more.
    for (const userId of members) expel(context, events, userId);
    for (const userId of members) leaveGroup(context, { groupId, teamId, userId });
    const { name } = db.units.require(teamId);
    notify(
      context,
      members.filter((userId) => !rightsIn(db, group, userId).isMember),
      {
        kind: 'membership',
        fromUserId: user._id,
        title: group.title,
        body: (locale) => `${name} ${isGone[locale]}`,
        href: '/groups',
      },
    );
    return true;
  },
};
