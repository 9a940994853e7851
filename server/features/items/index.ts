// What can be done with an item of any kind. Each kind says in its feature's `items` who sees one.
import type { ItemReference } from '@protocol';
import type { Feature, UserContext } from '../../context';
import { invalid, notAllowed, notFound } from '../../lib/errors';
import type { StoredMark } from '../../store';
import { addMark, findItem, requireItem } from './marks';

export { addMark, findItem, hasSeen, requireItem, sightOf } from './marks';
export { type Circle, seenByPage, whoHasSeen } from './seenBy';

/**
 * Builds a method that puts one kind of mark on an item for the current user. A mark that exists
 * already ends it with true; otherwise the item must be one that the user can find, or requireItem
 * throws.
 */
const marking =
  (kind: StoredMark['kind']) =>
  (context: UserContext, item: ItemReference): true => {
    const mark = { kind, userId: context.user._id, ...item };
    // Asked first, since an item that is blocked can no longer be found.
    if (context.db.marks.has(mark)) return true;
    requireItem(context, item);
    addMark(context, mark);
    return true;
  };

const report = marking('report');
const block = marking('blocked');
/**
 * Not used as a method by itself, unlike report: v2:users.like checks the type of the item and
 * isReadOnly first.
 */
const like = marking('like');

function likeable(item: ItemReference) {
  // Refuses other kinds before the item is looked up, so the error is the same whether or not it
  // exists.
  if (item.itemType !== 'Notices' && item.itemType !== 'Groups') {
    throw invalid('Only posts and groups can be liked');
  }
  return item;
}

export const items: Feature = {
  methods: {
    'v2:users.itemsSeenBy'(context, { items }) {
      const userId = context.user._id;
      for (const reference of items) {
        // An item that this person can't find is skipped, so that one of them does not fail the
        // whole batch. Authors get no mark on their own items, since hasSeen counts them as having
        // seen these anyway.
        const item = findItem(context, reference, userId);
        if (item && item.createdBy !== userId)
          addMark(context, { kind: 'seen', userId, ...reference });
      }
      return true;
    },

    'v2:users.like'(context, item) {
      if (requireItem(context, likeable(item)).isReadOnly) throw notAllowed();
      return like(context, item);
    },
    'v2:users.unlike'(context, item) {
      // isReadOnly is not asked for here, so a like can be taken back where a new one would be
      // refused.
      requireItem(context, likeable(item));
      context.db.marks.removeAll({ kind: 'like', userId: context.user._id, ...item });
      return true;
    },

    'v2:users.reportContent': report,
    'v2:requests.report': (context, { requestId }) =>
      report(context, { itemType: 'Requests', itemId: requestId }),
    'v2:notices.report': (context, { noticeId }) =>
      report(context, { itemType: 'Notices', itemId: noticeId }),
    'v2:events.report': (context, { eventId }) =>
      report(context, { itemType: 'Events', itemId: eventId }),
    'v2:messages.report': (context, { messageId }) =>
      report(context, { itemType: 'Messages', itemId: messageId }),
    'v2:users.report'(context, { userId }) {
      // People are looked up directly and not through requireItem. A repeated report passes as
      // well, because addMark ignores a mark that is there already.
      if (!context.db.users.get(userId)) throw notFound();
      addMark(context, {
        kind: 'report',
        userId: context.user._id,
        itemType: 'Users',
        itemId: userId,
      });
      return true;
    },

    'v2:requests.block': (context, { requestId }) =>
      block(context, { itemType: 'Requests', itemId: requestId }),
    'v2:notices.block': (context, { noticeId }) =>
      block(context, { itemType: 'Notices', itemId: noticeId }),
    'v2:events.block': (context, { eventId }) =>
      block(context, { itemType: 'Events', itemId: eventId }),
  },
};
