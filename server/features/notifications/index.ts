/*
 * Serves a person's inbox: listing it, marking news as read, and the badge for what is new. The
 * list and the count pass through the same filter, shownTo, so that the badge never counts an item
 * that the list leaves out. The date of the last visit is stored apart and changes no item. Items
 * come in through notify and inform, which are re-exported here.
 */
import type { NotificationRecord } from '@protocol';
import type { Feature, UserContext } from '../../context';
import { notFound } from '../../lib/errors';
import { pageOf } from '../../lib/paging';
import { personWithId } from '../../lib/people';
import { once } from '../../lib/values';
import type { Store, StoredNotification } from '../../store';
import { isBlockedBetween } from '../accounts';
import { sightOf } from '../items';
import { shortUnit } from '../units';

export { addInboxItem, inform, type News, notify, push, sendSms, withdrawNews } from './notify';

/** Unread news goes with the right to see what it is about. */
function shownTo(context: UserContext) {
  const userId = context.user._id;
  const sees = sightOf(context, userId);
  const isBlocked = once((id: string) => isBlockedBetween(context.db, userId, id));
  return ({ readAt, fromUserId, item }: StoredNotification) =>
    readAt !== null || (!isBlocked(fromUserId) && (!item || sees(item)));
}

const unread = (context: UserContext) =>
  context.db.notifications
    .find({ userId: context.user._id, readAt: null })
    .filter(shownTo(context));

/**
 * A unit found under fromTeamId takes the place of the person as avatar; without one the sender is
 * shown.
 */
function notificationRecord(db: Store, notification: StoredNotification): NotificationRecord {
  const { _id, createdAt, readAt, title, body, href, fromUserId, fromTeamId } = notification;
  const unit = db.units.get(fromTeamId);
  return {
    _id,
    createdAt,
    status: readAt ? 'READ' : 'NEW',
    readAt: readAt ?? undefined,
    title: title === null ? undefined : { body: title },
    body: { body },
    avatar: unit ? unit.avatar : personWithId(db, fromUserId),
    teamObj: unit && shortUnit(unit),
    payload: { href },
  };
}

export const notifications: Feature = {
  methods: {
    'notifications.list'(context, paging) {
      const { db, user } = context;
      const inbox = db.notifications.find({ userId: user._id }).filter(shownTo(context));
      // The store gives the oldest first. The filter has made a new array, so reversing it in
      // place leaves the store's order alone.
      return pageOf(inbox.reverse(), paging, (each) => notificationRecord(db, each));
    },

    'notifications.read'({ db, now, user }, id) {
      const notification = db.notifications.get(id);
      // An unknown id and somebody else's item get the same answer.
      if (notification?.userId !== user._id) throw notFound();
      // A second call keeps the time of the first reading.
      db.notifications.update(id, { readAt: notification.readAt ?? now });
      return true;
    },

    'v2:notifications.readAll'(context) {
      // News that is hidden now, such as that from a blocked person, stays unread and counts as
      // new if it comes into sight again.
      for (const { _id } of unread(context))
        context.db.notifications.update(_id, { readAt: context.now });
      return true;
    },

    'notifications.seen'({ db, now, user }) {
      db.badgeDates.update(user._id, { notificationsVisitedAt: now });
      return true;
    },
  },
  on: {
    // Their name stands in the texts that others have of them.
    personDeleted: ({ db }, { userId }) => db.notifications.removeAll({ fromUserId: userId }),
  },
  badges: {
    notifications: (context) => ({
      new: unread(context).length,
      lastVisited: context.db.badgeDates.require(context.user._id).notificationsVisitedAt,
    }),
  },
};
