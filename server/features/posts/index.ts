/*
 * Joins the reading, writing and comment handlers into one feature and answers, for code that
 * handles items in general, whether a user may reach a post. A missing post and one the user
 * cannot see both give undefined from `find`, so a caller cannot tell them apart. What a visible
 * post allows then follows from the user's place in its audience.
 */
import type { Feature } from '../../context';
import { countUnseen, isReadOnlyFor, listedPosts, seesPost, sightOf } from './audience';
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
        const place = post && seesPost(db, post, userId);
        if (!place) return undefined;
        const { leads, manages } = place;
        const isReadOnly = isReadOnlyFor(db, post, userId);
        return {
          createdBy: post.createdBy,
          isReadOnly,
          comments: {
            ...whereIs(db, post),
            canView: true,
            canWrite: post.commentsEnabled && !isReadOnly,
            canModerate: manages,
            leads,
          },
        };
      },
      // Works out the user's sight once and returns a test for single ids, so checking a long list
      // does not repeat that work.
      sight({ db }, userId) {
        const sees = sightOf(db, userId);
        return (noticeId) => {
          const post = db.notices.get(noticeId);
          return post !== undefined && sees(post) !== undefined;
        };
      },
      countIn: (context, groupId, userId) =>
        countUnseen(context, listedPosts(context, userId, { groupIds: [groupId] }), userId),
    },
  },
};
