import type { Context, UserContext } from '../../context';
import { notFound } from '../../lib/errors';
import { by } from '../../lib/paging';
import type { Store, StoredNotice } from '../../store';
import { isBlockedBetween } from '../accounts';
import { groupIdsOf, memberIdsOf, rightsIn } from '../groups';
import { hasSeen } from '../items';
import { administers, unitIdsOf } from '../units';

/** Outside any group a post stands for the first unit that it addresses. */
export const ownerTeamId = ({ groupId, teamIds }: StoredNotice) =>
  groupId ? undefined : teamIds[0];

/** Whether a post is meant for a person, and whether they may change and delete it. */
export function placeIn(db: Store, post: StoredNotice, userId: string) {
  const { teamIds, onlyForUserId } = post;
  const isAuthor = post.createdBy === userId;
  const group = db.groups.get(post.groupId);
  if (!group) {
    const teamId = ownerTeamId(post);
    return {
      isAddressed: teamIds.some((teamId) => db.unitMemberships.has({ userId, teamId })),
      manages: isAuthor || (teamId !== undefined && administers(db, userId, teamId)),
    };
  }
  const { isMember, through, manages } = rightsIn(db, group, userId);
  if (onlyForUserId) return { isAddressed: isMember && onlyForUserId === userId, manages: false };
  return {
    isAddressed:
      teamIds.length > 0 ? through.some(({ teamId }) => teamIds.includes(teamId)) : isMember,
    manages: manages || (isAuthor && !group.removed),
  };
}

/** The one place that says who sees a post. */
export function seesPost(db: Store, post: StoredNotice, userId: string) {
  if (post.removed || isBlockedBetween(db, userId, post.createdBy)) return false;
  if (db.marks.has({ kind: 'blocked', itemId: post._id, userId })) return false;
  const { isAddressed, manages } = placeIn(db, post, userId);
  return isAddressed || manages;
}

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
}

/** What lists, feeds and counts hold for a person, newest first. */
export function listedPosts(
  { db }: Context,
  userId: string,
  { groupIds, archived = false }: Selection = {},
) {
  const inGroups = groupIdsOf(db, userId)
    .filter((id) => !groupIds?.length || groupIds.includes(id))
    .flatMap((groupId) => db.notices.find({ groupId }));
  const toUnits = groupIds?.length
    ? []
    : unitIdsOf(db, userId).flatMap((teamIds) => db.notices.find({ groupId: null, teamIds }));
  return [...new Set([...inGroups, ...toUnits])]
    .filter((post) => hasArchived(db, post, userId) === archived && seesPost(db, post, userId))
    .sort(by(({ createdAt }) => -createdAt));
}

export const countUnseen = (context: Context, posts: StoredNotice[], userId: string) =>
  posts.filter((post) => !hasSeen(context, post, userId)).length;
