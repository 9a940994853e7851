/*
 * Fills Anna's inbox with news built from stored posts and comments, followed by news written out
 * by hand. Each item is paired with its date, the whole list is put in order of time, and only
 * then is it stored, one item after another. Posts and Omar's comments are read from the store, so
 * they must be there first. Short names become full ids on the way, inside addresses too:
 * /requests/R14 turns into /requests/r0000000000000014.
 */
import type { ItemReference } from '@protocol';
import type { Context } from '../context';
import { addInboxItem, type News } from '../features/notifications';
import { commentNews, postNews, whereIs } from '../features/posts';
import { demoId, demoIds } from './ids';
import { at, demoTime } from './times';

const UNREAD = 3;

/** NAME in the text is the speaker's. */
const news = (
  kind: News['kind'],
  from: string,
  title: string,
  text: string,
  href: string,
): News => ({
  kind,
  fromUserId: demoId(from),
  title,
  body: (_locale, name) => text.replace('NAME', name),
  href: href.replace(/\b[A-Z]\d+\b/g, demoId),
});

const about = (itemType: ItemReference['itemType'], name: string) => ({
  item: { itemType, itemId: demoId(name) },
});

/** One of every kind for Anna, behind enough old ones for a second page. */
export function addInbox(context: Context) {
  const { db } = context;
  const time = (text: string) => demoTime(context, text);
  const laundry = db.notices.require(demoId('N4'));
  const main = 'Woodside Neighbours';

  // N15 to N30 give sixteen posts and N1 one more, each dated by its own creation. Entries can be
  // listed in any order here, since they are sorted below.
  const items: [Date, News][] = [
    ...demoIds('N15-N30, N1').map((id): [Date, News] => {
      const post = db.notices.require(id);
      return [post.createdAt, postNews(db, post)];
    }),
    ...db.comments
      .find({ itemId: laundry._id, createdBy: demoId('Omar') })
      .map((comment): [Date, News] => [
        comment.createdAt,
        commentNews(comment, whereIs(db, laundry)),
      ]),
    [
      time('-23h'),
      {
        ...news('request', 'Kari', main, 'NAME needs help: Carry the piano', '/requests/R14'),
        ...about('Requests', 'R14'),
        fromTeamId: demoId('T5'),
      },
    ],
    [
      time('-24h'),
      news('membership', 'P73', main, 'NAME wants to join', '/groups/G1/membershipRequests/I17'),
    ],
    [time('-24h'), news('membership', 'P72', 'Winter Garden', 'NAME invited you', '/invites/I11')],
    [time('-24h'), news('membership', 'P57', 'Photo Walk', 'NAME added you', '/groups/G12')],
    [
      time('-25h'),
      news(
        'agreement',
        'Omar',
        'Put up a fence',
        'You have an agreement with NAME',
        '/requests/R3',
      ),
    ],
    [
      time('-27h'),
      news('event', 'P1', 'Summer party', 'NAME invites you to an event', '/events/E6'),
    ],
    [time('-3d'), news('event', 'Omar', 'Plant swap', 'NAME is going', '/events/E32')],
    [
      time('-5d'),
      news(
        'membership',
        'P71',
        'Garden Circle',
        'Weekend Helpers is no longer in the group',
        '/groups',
      ),
    ],
  ];

  // Oldest first, because the unread items are counted from the end. Items of the same moment keep
  // their listed order, as the sort is stable.
  items
    .sort(([a], [b]) => a.getTime() - b.getTime())
    .forEach(([date, each], index) => {
      const { _id } = addInboxItem(at(context, date), demoId('Anna'), each);
      // With 25 items, indexes 0 to 21 are marked as read at the moment they came, and 22 to 24
      // stay unread.
      if (index < items.length - UNREAD) db.notifications.update(_id, { readAt: date });
    });
}
