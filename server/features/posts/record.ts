/*
 * Builds the record of a post as one viewer gets it, so the result must not be reused for somebody
 * else. The viewer's place in the audience, their marks and their read-only state decide the
 * counts and the `can` flags. Faces are gathered for managers alone.
 */
import type { NoticeRecord } from '@protocol';
import type { UserContext } from '../../context';
import { personWithId } from '../../lib/people';
import type { Store, StoredNotice } from '../../store';
import { shortGroup, visibleMemberIds } from '../groups';
import { hasSeen, whoHasSeen } from '../items';
import { shortUnit } from '../units';
import { audienceOf, hasArchived, isReadOnlyFor, ownerTeamId, placeIn } from './audience';
import { commentsOn } from './comments';

const FACES = 3;

/** Without the people of a unit that hides them from the viewer. */
function facesOf(db: Store, post: StoredNotice, viewerId: string) {
  const group = db.groups.get(post.groupId);
  // Stays undefined for a post outside a group, and the filter below then lets everybody through.
  const visible = group && new Set(visibleMemberIds(db, group, viewerId));
  // Filtering comes before cutting to three: if the first two of five people are hidden, the other
  // three are still shown.
  return audienceOf(db, post)
    .filter((id) => visible?.has(id) ?? true)
    .slice(0, FACES)
    .map((id) => personWithId(db, id));
}

export function postRecord(context: UserContext, post: StoredNotice): NoticeRecord {
  const { db, user } = context;
  const { _id, commentsEnabled } = post;
  const { leads, manages } = placeIn(db, post, user._id);
  const group = db.groups.get(post.groupId);
  const ownerTeam = db.units.get(ownerTeamId(post));
  // The count depends on the viewer, so two people may get different numbers for one post.
  const commentsCount = commentsOn(db, _id, { userId: user._id, leads }).length;
  const likes = db.marks.find({ kind: 'like', itemId: _id });
  const seenByUser = hasSeen(context, post, user._id);
  // Read-only takes away editing, commenting and liking, but a manager may still delete, just as
  // `deletePost` does not ask for it.
  const isReadOnly = isReadOnlyFor(db, post, user._id);
  return {
    _id,
    createdAt: post.createdAt,
    author: personWithId(db, post.createdBy),
    message: post.message,
    image: post.image,
    group: group ? shortGroup(group) : null,
    teams: post.teamIds.map((id) => ({ _id: id, name: db.units.require(id).name })),
    ownerTeam: ownerTeam ? shortUnit(ownerTeam) : null,
    commentsEnabled,
    comments: { count: commentsCount },
    commentsCount,
    likesCount: likes.length,
    userLiked: likes.some(({ userId }) => userId === user._id),
    seenBy: { facesCount: whoHasSeen(context, _id).length, seenByUser },
    seenByUser,
    faces: manages ? facesOf(db, post, user._id) : [],
    canEdit: manages && !isReadOnly,
    canDelete: manages,
    canViewRecipients: manages,
    canComment: commentsEnabled && !isReadOnly,
    canHide: !hasArchived(db, post, user._id),
    canLike: !isReadOnly,
    canListLikes: true,
  };
}
