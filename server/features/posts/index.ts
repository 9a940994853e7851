import type { Feature } from '../../context';
import { countUnseen, listedPosts, placeIn, seesPost } from './audience';
import { commentMethods } from './comments';
import { readingMethods } from './reading';
import { whereIs, writingMethods } from './writing';

export { countUnseen, listedPosts } from './audience';
export { commentNews, createComment } from './comments';
export { postRecord } from './record';
export { createPost, postNews, whereIs } from './writing';

export const posts: Feature = {
  methods: { ...readingMethods, ...writingMethods, ...commentMethods },
  items: {
    Notices: {
      find({ db }, noticeId, userId) {
        const post = db.notices.get(noticeId);
        if (!post || !seesPost(db, post, userId)) return undefined;
        const { leads, manages } = placeIn(db, post, userId);
        return {
          createdBy: post.createdBy,
          comments: {
            ...whereIs(db, post),
            canView: true,
            canWrite: post.commentsEnabled,
            canModerate: manages,
            leads,
          },
        };
      },
      countIn: (context, groupId, userId) =>
        countUnseen(context, listedPosts(context, userId, { groupIds: [groupId] }), userId),
    },
  },
};
