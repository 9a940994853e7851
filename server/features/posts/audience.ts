import type { Context, UserContext } from '../../context';
import { notFound } from '../../lib/errors';
import { by } from '../../lib/paging';
import { once } from '../../lib/values';
import type { Store, StoredGroup, StoredMark, StoredNotice } from '../../store';
import { hasBlocked, isBlockedBetween } from '../accounts';
import { groupIdsOf, memberIdsOf, rightsIn } from '../groups';
import { administers, unitIdsOf } from '../units';

/** Outside any group a post stands for the first unit that it addresses. */
export const ownerTeamId = ({ groupId, teamIds }: StoredNotice) =>
  groupId ? undefined : teamIds[0];

/**
 * Whether a post is meant for a person, whether they look after the place where it stands, and whether
 * they may change and delete it.
 */
export function placeIn(
  db: Store,
  post: StoredNotice,
  userId: string,
  rightsOf = (group: StoredGroup) => rightsIn(db, group, userId),
) {
  const { teamIds, onlyForUserId } = post;
  const isAuthor = post.createdBy === userId;
  const group = db.groups.get(post.groupId);
  if (!group) {
    const teamId = ownerTeamId(post);
    const isAddressed = teamIds.some((id) => db.unitMemberships.has({ userId, teamId: id }));
    const leads = teamId !== undefined && administers(db, userId, teamId);
    return { isAddressed, leads, manages: leads || (isAuthor && isAddressed) };
  }
  const { isMember, through, manages: leads } = rightsOf(group);
  if (onlyForUserId) {
    return { isAddressed: isMember && onlyForUserId === userId, leads: false, manages: false };
  }
  return {
    isAddressed:
      teamIds.length > 0 ? through.some(({ teamId }) => teamIds.includes(teamId)) : isMember,
    leads,
    // Who has left a group no longer speaks in it, not even through an old post.
    manages: leads || (isAuthor && isMember),
  };
}

const markedBy = (db: Store, userId: string, kind: StoredMark['kind']) =>
  new Set(db.marks.find({ userId, kind }).map(({ itemId }) => itemId));

/**
 * The one place that says who sees a post: it gives their place, as above, or nothing. Whoever asks about
 * many keeps the answer's function.
 */
export function sightOf(db: Store, userId: string) {
  const hidden = markedBy(db, userId, 'blocked');
  const isBlocked = once((authorId: string) => isBlockedBetween(db, userId, authorId));
  const rightsOf = once((group: StoredGroup) => rightsIn(db, group, userId));
  return (post: StoredNotice) => {
    if (post.removed || hidden.has(post._id)) return undefined;
    const place = placeIn(db, post, userId, rightsOf);
    const isMeant = place.isAddressed || place.manages;
    // Nobody posts behind the backs of those who look after the place, by blocking them.
    return place.leads || (isMeant && !isBlocked(post.createdBy)) ? place : undefined;
  };
}

export const seesPost = (db: Store, post: StoredNotice, userId: string) =>
  sightOf(db, userId)(post);

/** Looks after the place of somebody who has blocked them: they may delete the post, and add nothing. */
export const isReadOnlyFor = (db: Store, { createdBy }: StoredNotice, userId: string) =>
  hasBlocked(db, createdBy, userId);

export function requirePost({ db, user }: UserContext, noticeId: string) {
  const post = db.notices.get(noticeId);
  if (!post || !seesPost(db, post, user._id)) throw notFound();
  return post;
}

/** The people a post is meant for, its author apart. */
export function audienceOf(db: Store, post: StoredNotice) {
  const { groupId, teamIds, onlyForUserId, createdBy } = post;
  const inUnit = (teamId: string) =>
    groupId ? db.groupMemberships.find({ groupId, teamId }) : db.unitMemberships.find({ teamId });
  const userIds =
    groupId && teamIds.length === 0
      ? memberIdsOf(db, groupId)
      : [...new Set(teamIds.flatMap((teamId) => inUnit(teamId).map(({ userId }) => userId)))];
  return userIds.filter((id) => id !== createdBy && (!onlyForUserId || id === onlyForUserId));
}

export const hasArchived = (db: Store, post: StoredNotice, userId: string) =>
  db.marks.has({ kind: 'archived', itemId: post._id, userId });

interface Selection {
  /** None means all of the person's groups and units. */
  groupIds?: string[] | null;
  archived?: boolean;
  /** The search ends with so many. */
  limit?: number;
}

const newestFirst = by(({ createdAt }: StoredNotice) => -createdAt.getTime());
const postsInGroup = (db: Store, groupId: string) =>
  db.notices.find({ groupId, removed: false }).sort(newestFirst);
const postsToUnit = (db: Store, teamIds: string) =>
  db.notices.find({ groupId: null, teamIds, removed: false }).sort(newestFirst);

/** These lists as one, of which only so much is put together as is looked at. */
function* merged(lists: StoredNotice[][]) {
  const heads = lists.map((posts) => ({ posts, next: 0 }));
  for (;;) {
    let newest: { post: StoredNotice; head: (typeof heads)[number] } | undefined;
    for (const head of heads) {
      const post = head.posts[head.next];
      if (post && (!newest || newestFirst(post, newest.post) < 0)) newest = { post, head };
    }
    if (!newest) return;
    newest.head.next++;
    yield newest.post;
  }
}

/** What lists, feeds and counts hold for a person, newest first. */
export function listedPosts(
  { db }: Context,
  userId: string,
  { groupIds, archived = false, limit = Infinity }: Selection = {},
) {
  const inGroups = groupIdsOf(db, userId)
    .filter((id) => !groupIds?.length || groupIds.includes(id))
    .map((groupId) => db.remember(postsInGroup, groupId));
  const toUnits = groupIds?.length
    ? []
    : unitIdsOf(db, userId).map((teamId) => db.remember(postsToUnit, teamId));

  const sees = sightOf(db, userId);
  const inArchive = markedBy(db, userId, 'archived');
  // One that is addressed to several units stands in several lists.
  const listed = new Set<StoredNotice>();
  for (const post of merged([...inGroups, ...toUnits])) {
    if (listed.size >= limit) break;
    if (inArchive.has(post._id) === archived && sees(post)) listed.add(post);
  }
  return [...listed];
}

export function countUnseen({ db }: Context, posts: StoredNotice[], userId: string) {
  const seen = markedBy(db, userId, 'seen');
  return posts.filter(({ _id, createdBy }) => createdBy !== userId && !seen.has(_id)).length;
}
