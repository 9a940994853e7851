/*
 * Creates, edits, archives and deletes posts, and sends or withdraws the news about them. Changes
 * to an existing post first require that the user sees it and then that they manage it, so an
 * invisible post gives "not found" and not a refusal. Creating checks the address before the text
 * and tells the audience once the post is stored. A deleted post stays in the store with a flag.
 */
import type { MethodArgs } from '@protocol';
import type { Context, MethodHandlers, UserContext } from '../../context';
import { isDoubleTap } from '../../lib/doubleTap';
import { invalid, notAllowed } from '../../lib/errors';
import { makeOnce } from '../../lib/makeOnce';
import { excerpt, withoutScripts } from '../../lib/markup';
import { by, pageOf } from '../../lib/paging';
import { ownPicture } from '../../lib/pictures';
import { isSame } from '../../lib/values';
import type { Store, StoredNotice } from '../../store';
import { groupsOf, requireMembership, rightsIn, shortGroup } from '../groups';
import { addMark } from '../items';
import { type News, notify, withdrawNews } from '../notifications';
import { administers } from '../units';
import { audienceOf, isReadOnlyFor, ownerTeamId, placeIn, requirePost } from './audience';

/**
 * Checks no rights and tells nobody; that is left to the caller. The given fields come last and
 * replace the defaults, so a key passed as undefined would also overwrite its default.
 */
export function createPost(
  { db, now }: Context,
  fields: Pick<StoredNotice, 'createdBy' | 'groupId' | 'message'> & Partial<StoredNotice>,
) {
  return db.notices.insert({
    createdAt: now,
    teamIds: [],
    onlyForUserId: null,
    image: null,
    commentsEnabled: true,
    editedAt: null,
    removed: false,
    ...fields,
  });
}

/** The heading and the address of news about a post. */
export const whereIs = (db: Store, post: StoredNotice) => ({
  title: db.groups.get(post.groupId)?.title ?? db.units.get(ownerTeamId(post))?.name ?? null,
  href: `/posts/${post._id}`,
});

export function postNews(db: Store, post: StoredNotice, fromUserId = post.createdBy): News {
  const words = excerpt(post.message);
  return {
    ...whereIs(db, post),
    kind: 'post',
    fromUserId,
    // The excerpt is taken when the news is made, while the name is filled in when the text is
    // asked for.
    body: (_locale, name) => `${name}: ${words}`,
    item: { itemType: 'Notices', itemId: post._id },
  };
}

/** From whoever wrote these words; an author hears of it when somebody else has changed theirs. */
function tellAudience(context: UserContext, post: StoredNotice) {
  const people = [post.createdBy, ...audienceOf(context.db, post)];
  notify(context, people, postNews(context.db, post, context.user._id));
}

/**
 * Outside a group, at least one unit is needed and the user must administer all of them: T1 and T4
 * fail together if only T1 is theirs. Within a group, the right to write there comes first, and
 * naming units also takes managing the group and a collaboration between it and each unit.
 */
function mayAddress({ db, user }: UserContext, groupId: string | null, teamIds: string[]) {
  if (groupId === null) {
    return teamIds.length > 0 && teamIds.every((teamId) => administers(db, user._id, teamId));
  }
  const group = db.groups.get(groupId);
  const rights = group && rightsIn(db, group, user._id);
  if (!rights?.canCreateNotice) return false;
  // An empty list passes, so a member who may write but does not manage can still address the
  // whole group.
  return teamIds.every((teamId) => rights.manages && db.collaborations.has({ groupId, teamId }));
}

function storable(text: string) {
  const message = withoutScripts(text);
  // Tested after stripping, so a message that was nothing but a script is refused as empty, while
  // a single space is accepted.
  if (!message) throw invalid('The post is empty');
  return message;
}

function requireManaged(context: UserContext, noticeId: string) {
  const post = requirePost(context, noticeId);
  if (!placeIn(context.db, post, context.user._id).manages) throw notAllowed();
  return post;
}

function updatePost(
  context: UserContext,
  { noticeId, message, image, commentsEnabled, notify }: MethodArgs<'v2:notices.update'>[0],
): true {
  const { db, now } = context;
  // Kept from before the update, as both the comparison and the double-tap check need the old
  // values.
  const before = requireManaged(context, noticeId);
  if (isReadOnlyFor(db, before, context.user._id)) throw notAllowed();
  // Fields the caller left out arrive as undefined and keep their stored values; a null picture
  // clears it.
  const post = db.notices.update(noticeId, {
    message: message && storable(message),
    image: ownPicture(context, image),
    commentsEnabled,
  });
  if (isSame(post, before) && isDoubleTap(before.editedAt, now)) return true;

  // Written separately and after the comparison: with the new time in the first update, a repeated
  // edit would differ from `before` and tell the audience twice.
  db.notices.update(noticeId, { editedAt: now });
  if (notify) tellAudience(context, post);
  return true;
}

function deletePost(context: UserContext, { noticeId }: { noticeId: string }): true {
  const { db, user } = context;
  const known = db.notices.get(noticeId);
  // Has to come before `requireManaged`, which no longer finds a removed post. A manager who
  // deletes twice gets true both times.
  if (known?.removed && placeIn(db, known, user._id).manages) return true;

  const { _id: itemId } = requireManaged(context, noticeId);
  db.notices.update(itemId, { removed: true });
  for (const { _id } of db.comments.find({ itemId })) db.comments.update(_id, { removed: true });
  // Reports stay: the moderators still want to hear of them.
  for (const { _id, kind } of db.marks.find({ itemId }))
    if (kind !== 'report') db.marks.remove(_id);
  withdrawNews(db, itemId);
  return true;
}

export const writingMethods: MethodHandlers = {
  'v2:groups.listForNewNotices'({ db, user }, paging) {
    // Uses the same rights as `mayAddress`, so the chooser does not offer a group that creating
    // would refuse.
    const groups = groupsOf(db, user._id)
      .filter((group) => rightsIn(db, group, user._id).canCreateNotice)
      .sort(by(({ title }) => title));
    return pageOf(groups, paging, (group) => ({
      ...shortGroup(group),
      canCreateNoticeForTeams: rightsIn(db, group, user._id).manages,
    }));
  },

  'v2:notices.create'(context, given) {
    const { db, user } = context;
    const { groupId = null, teamIds, image = null, commentsEnabled } = given;
    return makeOnce(context, db.notices, given, {
      make(_id) {
        // Goes first so that somebody who has left the group hears exactly that, not the general
        // refusal below.
        if (groupId) requireMembership(context, groupId);
        if (!mayAddress(context, groupId, teamIds)) throw notAllowed();
        // Repeated units are dropped on the way in: T1, T3, T1 is stored as T1, T3.
        const post = createPost(context, {
          _id,
          createdBy: user._id,
          groupId,
          teamIds: [...new Set(teamIds)],
          message: storable(given.message),
          image: ownPicture(context, image),
          commentsEnabled,
        });
        tellAudience(context, post);
      },
      change(noticeId, { groupId: otherGroup, teamIds: otherUnits, ...words }) {
        // Another audience gets a post of its own.
        if (otherGroup !== undefined || otherUnits) deletePost(context, { noticeId });
        else updatePost(context, { noticeId, ...words });
      },
    });
  },

  'v2:notices.update': updatePost,

  'v2:notices.hide'(context, { noticeId }) {
    const { _id } = requirePost(context, noticeId);
    addMark(context, {
      kind: 'archived',
      userId: context.user._id,
      itemType: 'Notices',
      itemId: _id,
    });
    return true;
  },

  'v2:notices.delete': deletePost,
};
