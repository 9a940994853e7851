import type { Locale } from '@protocol';
import type { groupPushSwitches, pushSwitches } from '@protocol/constants';
import { badgeOf, type Context } from '../../context';
import { readLocale } from '../../lib/language';
import { nameIn } from '../../lib/people';
import { send } from '../../outside/outbox';
import type { NewsSubject, Store } from '../../store';
import { hasBlocked, isBlockedBetween } from '../accounts';
import { groupIdsOf } from '../groups';
import { findItem } from '../items';

type Kind = 'post' | 'request' | 'event' | 'message' | 'comment' | 'agreement' | 'membership';

/** The kinds that people can switch off; the others are always pushed. */
const switches: {
  [Name in Kind]?: {
    all: (typeof pushSwitches)[number];
    group?: (typeof groupPushSwitches)[number];
  };
} = {
  post: { all: 'noticesPushNotifications' },
  request: { all: 'boardPushNotifications', group: 'perChannelPushNotification' },
  event: { all: 'eventsPushNotifications', group: 'perChannelEventsPushNotification' },
  message: { all: 'messagePushNotifications' },
};

/** The newest; everything is in memory. */
const KEPT_FOR_A_PERSON = 500;

export interface News {
  kind: Kind;
  /** Who did it. */
  fromUserId: string;
  /** When a unit speaks for them. */
  fromTeamId?: string | null;
  /** Without one the speaker's name stands there. */
  title: string | null;
  /** Plain text; `name` is the speaker's. */
  body(locale: Locale, name: string): string;
  href: string;
  /** Only those who see it are told. */
  item?: NewsSubject;
  /** Further things whose deletion takes it back, such as a comment or an invitation. */
  aboutIds?: string[];
  /** Where it happened, for the switches of single groups. */
  groupIds?: string[];
}

/** The key of the switch that holds a push back, if one does. */
function holdingSwitch(db: Store, userId: string, { kind, groupIds = [] }: News) {
  const { all, group } = switches[kind] ?? {};
  const isOff = (key: string, groupId: string | null) =>
    db.userSettings.has({ userId, key, groupId, value: false });
  if (all && isOff(all, null)) return all;
  if (!group) return null;
  const own = groupIdsOf(db, userId).filter((id) => groupIds.includes(id));
  return own.length > 0 && own.every((id) => isOff(group, id)) ? group : null;
}

function speakerName(db: Store, { fromUserId, fromTeamId }: News, locale: Locale) {
  return db.units.get(fromTeamId)?.name ?? nameIn(locale, db.users.require(fromUserId));
}

export function addInboxItem({ db, now }: Context, userId: string, news: News) {
  const { title, href, fromUserId, fromTeamId = null, item = null, aboutIds = [] } = news;
  const locale = readLocale(db.users.require(userId).locale);
  const surplus = db.notifications.find({ userId }).slice(0, 1 - KEPT_FOR_A_PERSON);
  surplus.forEach((old) => db.notifications.remove(old._id));
  return db.notifications.insert({
    userId,
    createdAt: now,
    readAt: null,
    title,
    body: news.body(locale, speakerName(db, news, locale)),
    href,
    fromUserId,
    fromTeamId,
    item,
    aboutIds: item ? [item.itemId, ...aboutIds] : aboutIds,
  });
}

/** The larger of the two badges that the person finds in the app, which does the same. */
function numberOnIcon(context: Context, userId: string) {
  const reader = { ...context, user: context.db.users.require(userId) };
  if (reader.user.deletedBy) return 0;
  const counts = [badgeOf(reader, 'notifications'), badgeOf(reader, 'threads')];
  return Math.max(...counts.map((badge) => badge?.new ?? 0));
}

/** A push without an inbox item. */
export function push(context: Context, userId: string, news: News, msgId: string | null = null) {
  const { db } = context;
  const locale = readLocale(db.users.require(userId).locale);
  const name = speakerName(db, news, locale);
  send(context, 'push', {
    userId,
    kind: news.kind,
    title: news.title ?? name,
    alert: news.body(locale, name),
    // Counted when it is read: what happens later in the transaction may take news back, and to go
    // through the inboxes of a whole group would hold up everybody.
    get badge() {
      return numberOnIcon(context, userId);
    },
    tag: news.item?.itemId ?? msgId ?? news.href,
    href: news.href,
    msgId,
    heldBackBy: holdingSwitch(db, userId, news),
  });
}

/** An inbox item and a push for each of these people; their badges follow by themselves. */
export function notify(context: Context, userIds: Iterable<string>, news: News) {
  const { db } = context;
  for (const userId of new Set(userIds)) {
    if (userId === news.fromUserId || db.users.require(userId).deletedBy) continue;
    if (isBlockedBetween(db, userId, news.fromUserId)) continue;
    if (news.item && !findItem(context, news.item, userId)) continue;
    push(context, userId, news, addInboxItem(context, userId, news)._id);
  }
}

/** Word from nobody else, so that no block and no deleted account keeps it from them. */
export function inform(context: Context, userId: string, words: Omit<News, 'fromUserId'>) {
  const news = { ...words, fromUserId: userId };
  push(context, userId, news, addInboxItem(context, userId, news)._id);
}

/** An SMS that one person sends to whoever is behind a number. */
export function sendSms(context: Context, fromUserId: string, phone: string, text: string) {
  const holder = context.db.users.findOne({ phone });
  if (holder && hasBlocked(context.db, holder._id, fromUserId)) return;
  send(context, 'sms', { phone, text });
}

/** For something that is deleted. What was read stays, and leads to the not-found page. */
export const withdrawNews = (db: Store, aboutId: string) =>
  db.notifications.removeAll({ aboutIds: aboutId, readAt: null });
