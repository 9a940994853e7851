import type { FeedItem } from '@protocol';
import { hasPassed, type UserContext } from '../../context';
import { DAY, later } from '../../lib/clock';
import { by } from '../../lib/paging';
import type { StoredRequest } from '../../store';
import { eventRecord, upcomingEvents } from '../events';
import { listedPosts, postRecord } from '../posts';
import { isExpired, isQueued, publishedAt, requestRow, requestsForFeed, roleIn } from '../requests';

const FEED_LENGTH = 30;
const REMINDER = 7 * DAY;

interface Entry {
  _id: string;
  date: Date;
  /** Keeps its place however many are newer. */
  isReminder?: boolean;
  /** The item itself, without the marks and comments that hang on it. */
  stored: object;
  compose(): FeedItem;
}

/** Who asked for help should learn that nobody came. */
const isReminder = (context: UserContext, request: StoredRequest) =>
  isExpired(context, request) &&
  !hasPassed(context, later(request.expiry, REMINDER)) &&
  roleIn(context, request, context.user._id)?.asks;

const newestFirst = ({ date }: Entry) => -date;

/** The latest items of all kinds, newest first: of all the person's groups and units, or of one group. */
export function feedEntries(context: UserContext, groupId?: string) {
  const userId = context.user._id;
  const entries: Entry[] = [
    ...requestsForFeed(context, userId, groupId).map((request): Entry => ({
      _id: request._id,
      date: isQueued(context, request) ? request.createdAt : publishedAt(request),
      isReminder: isReminder(context, request),
      stored: request,
      compose: () => ({ ...requestRow(context, request), feedItemType: 'Requests' }),
    })),
    ...upcomingEvents(context, userId, groupId).map((event): Entry => ({
      _id: event._id,
      date: event.createdAt,
      stored: event,
      compose: () => ({ ...eventRecord(context, event), feedItemType: 'Events' }),
    })),
    ...listedPosts(context, userId, {
      groupIds: groupId ? [groupId] : null,
      limit: FEED_LENGTH,
    }).map((post): Entry => ({
      _id: post._id,
      date: post.createdAt,
      stored: post,
      compose: () => ({ ...postRecord(context, post), feedItemType: 'Notices' }),
    })),
  ];
  return entries
    .sort(by((entry) => (entry.isReminder ? 0 : 1), newestFirst))
    .slice(0, FEED_LENGTH)
    .sort(by(newestFirst));
}

export function feedOf(context: UserContext, groupId?: string) {
  const items = feedEntries(context, groupId).map((entry) => entry.compose());
  return { items, total: items.length };
}
