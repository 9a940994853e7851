/*
 * Answers the reading methods: one post, the lists, and who has or has not seen or liked it. A
 * method given a post id passes through `requirePost` first, so names are gathered after access is
 * settled. The ordinary list and the archive share one function and differ by a flag.
 */
import type { MethodHandlers, UserContext } from '../../context';
import { pageOf } from '../../lib/paging';
import { personOf, verificationsOf } from '../../lib/people';
import type { StoredNotice } from '../../store';
import { type Circle, hasSeen, seenByPage, whoHasSeen } from '../items';
import { administers } from '../units';
import { audienceOf, listedPosts, requirePost } from './audience';
import { postRecord } from './record';

/**
 * For a post in a group, owning the group decides and the units are not asked. Outside a group,
 * administering one of its units is enough, even if it went to several.
 */
const circleOf = ({ db, user }: UserContext, { groupId, teamIds }: StoredNotice): Circle => ({
  groupId,
  teamIds,
  seesEverybody: groupId
    ? db.groupOwners.has({ userId: user._id, groupId })
    : teamIds.some((teamId) => administers(db, user._id, teamId)),
});

const list =
  (archived: boolean): MethodHandlers['v2:notices.list'] =>
  (context, { groupIds, ...paging }) =>
    pageOf(listedPosts(context, context.user._id, { groupIds, archived }), paging, (post) =>
      postRecord(context, post),
    );

export const readingMethods: MethodHandlers = {
  'v2:notices.single': (context, { noticeId }) =>
    postRecord(context, requirePost(context, noticeId)),
  'v2:notices.list': list(false),
  'v2:notices.listHidden': list(true),

  'v2:notices.listSeenBy'(context, { noticeId, ...paging }) {
    const post = requirePost(context, noticeId);
    return seenByPage(context, whoHasSeen(context, noticeId), circleOf(context, post), paging);
  },

  'v2:notices.listNotSeen'(context, { noticeId, ...paging }) {
    const post = requirePost(context, noticeId);
    const rest = audienceOf(context.db, post).filter((id) => !hasSeen(context, post, id));
    return seenByPage(context, rest, circleOf(context, post), paging);
  },

  'v2:notices.listLikes'(context, { noticeId, ...paging }) {
    const { db } = context;
    const likes = db.marks.find({ kind: 'like', itemId: requirePost(context, noticeId)._id });
    // Reversed to put the newest first: likes by Kari and then Omar are listed as Omar, Kari.
    return pageOf(likes.reverse(), paging, ({ userId }) => {
      const person = db.users.require(userId);
      return { ...personOf(person), ...verificationsOf(person) };
    });
  },
};
