// Comments on posts and on events; the item says who may read, write and moderate them.
import type { CommentedItem, CommentRecord, MethodArgs } from '@protocol';
import type { Context, Item, MethodHandlers, UserContext } from '../../context';
import { invalid, notAllowed, notFound } from '../../lib/errors';
import type { Translated } from '../../lib/language';
import { makeOnce } from '../../lib/makeOnce';
import { startOf } from '../../lib/markup';
import { pageOf } from '../../lib/paging';
import { personWithId } from '../../lib/people';
import { ownPicture } from '../../lib/pictures';
import type { Store, StoredComment } from '../../store';
import { isBlockedBetween } from '../accounts';
import { addMark, findItem, requireItem } from '../items';
import { type News, notify, withdrawNews } from '../notifications';

type Discussion = NonNullable<Item['comments']>;

interface Reader {
  userId: string;
  /** Looks after the place where the comments stand, so that no block hides anything there. */
  leads: boolean;
}

/**
 * A block counts in both directions, whichever of the two set it.
 */
const reads = (db: Store, { userId, leads }: Reader, { createdBy }: StoredComment) =>
  leads || !isBlockedBetween(db, userId, createdBy);

/** In the order in which they arrived, which is the same for everybody whatever the clocks say. */
export const commentsOn = (db: Store, itemId: string, reader: Reader) =>
  db.comments.find({ itemId, removed: false }).filter((comment) => reads(db, reader, comment));

/**
 * Checks neither rights nor content; that is up to the caller. The given fields come last, so that
 * a createdAt or image among them wins over the default.
 */
export const createComment = (
  { db, now }: Context,
  fields: Pick<StoredComment, 'itemType' | 'itemId' | 'createdBy' | 'message'> &
    Partial<StoredComment>,
) => db.comments.insert({ createdAt: now, image: null, removed: false, ...fields });

const commented: Translated = {
  en: 'commented',
  nb: 'kommenterte',
  sv: 'kommenterade',
  da: 'kommenterede',
  de: 'hat kommentiert',
};

/**
 * Through item, notify passes over those who cannot find the post or event; through the comment's
 * id in aboutIds, withdrawNews can take back the news of this comment alone.
 */
export function commentNews(
  comment: StoredComment,
  { title, href }: Pick<Discussion, 'title' | 'href'>,
): News {
  const { _id, itemType, itemId, createdBy, message } = comment;
  return {
    kind: 'comment',
    fromUserId: createdBy,
    title,
    // A comment that is only a picture has no words to quote and shows the camera instead.
    body: (locale, name) => `${name} ${commented[locale]}: ${startOf(message) || '📷'}`,
    href: `${href}/comments/${_id}`,
    item: { itemType, itemId },
    aboutIds: [_id],
  };
}

/**
 * The result holds this person's rights and the item's author as createdBy. With userId and leads
 * it also serves as the Reader for commentsOn and reads.
 */
function requireDiscussion(context: UserContext, { itemType, itemId }: CommentedItem) {
  const { comments, createdBy, isReadOnly } = requireItem(context, { itemType, itemId });
  if (!comments?.canView) throw notAllowed();
  return { ...comments, createdBy, isReadOnly, userId: context.user._id };
}

/** Also one that is removed, so that a second "delete" can succeed. */
function requireComment(context: UserContext, id: string) {
  const { db } = context;
  const comment = db.comments.get(id);
  const discussion = comment && requireDiscussion(context, comment);
  // An unknown id and a comment hidden by a block get the same answer.
  if (!discussion || !reads(db, discussion, comment)) throw notFound();
  return { comment, ...rightsOn(comment, discussion) };
}

/**
 * Whoever is read-only there can still delete their own comment, but not change it. A moderator
 * can delete the comments of others, not edit them.
 */
function rightsOn(
  { createdBy }: StoredComment,
  { canModerate, isReadOnly, userId }: ReturnType<typeof requireDiscussion>,
) {
  const isOwn = createdBy === userId;
  return { canEdit: isOwn && !isReadOnly, canDelete: isOwn || canModerate };
}

function requireContent({ message, image }: Pick<StoredComment, 'message' | 'image'>) {
  if (!message && !image) throw invalid('The comment is empty');
}

function updateComment(
  context: UserContext,
  { commentMsgId, message, image, delete: remove }: MethodArgs<'comments.update'>[0],
): true {
  const { db } = context;
  const { comment, canEdit, canDelete } = requireComment(context, commentMsgId);
  if (!(remove ? canDelete : canEdit)) throw notAllowed();
  if (remove) {
    // The record stays and is only marked, which lets requireComment find it on a second delete.
    db.comments.update(commentMsgId, { removed: true });
    withdrawNews(db, commentMsgId);
    return true;
  }
  // Has to stand after the branch above; before it, a repeated delete would fail.
  if (comment.removed) throw notFound();
  const words = { message, image: ownPicture(context, image) };
  // Judges the comment as it is after the change, since a call may give one field only: the
  // picture can go if words remain. The throw follows the update and relies on a failed call being
  // undone as a whole.
  requireContent(db.comments.update(commentMsgId, words));
  return true;
}

export const commentMethods: MethodHandlers = {
  'v2:comments.list'(context, { itemType, itemId, commentMsgId, ...paging }) {
    const { db } = context;
    const discussion = requireDiscussion(context, { itemType, itemId });
    const recordOf = (comment: StoredComment): CommentRecord => ({
      _id: comment._id,
      message: comment.message,
      image: comment.image,
      author: personWithId(db, comment.createdBy),
      createdBy: comment.createdBy,
      createdAt: comment.createdAt,
      ...rightsOn(comment, discussion),
    });
    // commentsOn ends in a filter, so the array reversed here is not the store's own.
    const comments = commentsOn(db, itemId, discussion).reverse();
    // Searches all that this reader sees of the discussion, not just the page; an id from another
    // item finds nothing.
    const selected = comments.find(({ _id }) => _id === commentMsgId);
    return {
      ...pageOf(comments, paging, recordOf),
      data: { selectedComment: selected && recordOf(selected) },
    };
  },

  'v2:comments.create'(context, given) {
    const { db, user } = context;
    const { itemType, itemId, message } = given;
    // A new comment is made under the id that make is handed. For an existing one, change goes
    // through updateComment, with the same checks as any edit.
    return makeOnce(context, db.comments, given, {
      place: itemId,
      make(_id) {
        const discussion = requireDiscussion(context, given);
        if (!discussion.canWrite) throw notAllowed();
        const image = ownPicture(context, given.image ?? null);
        requireContent({ message, image });

        // Read before the insert and without regard to blocks; notify leaves out the sender and
        // whoever has a block between them.
        const earlier = db.comments.find({ itemId, removed: false });
        const fields = { _id, itemType, itemId, message, image, createdBy: user._id };
        const comment = createComment(context, fields);
        // A post by Kari with two comments by Omar and one by Emil gives three people, not four.
        // Those who can no longer view the comments drop out.
        const involved = [
          ...new Set([discussion, ...earlier].map(({ createdBy }) => createdBy)),
        ].filter((userId) => findItem(context, { itemType, itemId }, userId)?.comments?.canView);
        notify(context, involved, commentNews(comment, discussion));
      },
      change: (commentMsgId, words) => updateComment(context, { commentMsgId, ...words }),
    });
  },

  'comments.update': updateComment,

  'comments.report'(context, itemId) {
    // requireComment also returns removed ones, which can be deleted again but not reported.
    if (requireComment(context, itemId).comment.removed) throw notFound();
    addMark(context, { kind: 'report', userId: context.user._id, itemType: 'Comments', itemId });
    return true;
  },
};
