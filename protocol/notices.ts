import { z } from 'zod';
import { Id, Named, Person, ShortGroup, ShortUnit, UploadedImage } from './common';

/** A post, the same in feeds, lists and on its own screen. */
export const NoticeRecord = z.object({
  _id: Id,
  createdAt: z.date(),
  author: Person,
  message: z.string(),
  image: UploadedImage.nullable(),
  /** Null outside any group. */
  group: ShortGroup.nullable(),
  /** The units addressed; none means the whole group. */
  teams: z.array(Named),
  ownerTeam: ShortUnit.nullable(),
  commentsEnabled: z.boolean(),
  comments: z.object({ count: z.int() }),
  commentsCount: z.int(),
  likesCount: z.int(),
  userLiked: z.boolean(),
  seenBy: z.object({ facesCount: z.int(), seenByUser: z.boolean() }),
  seenByUser: z.boolean(),
  faces: z.array(Person),
  canEdit: z.boolean(),
  canViewRecipients: z.boolean(),
  canComment: z.boolean(),
  canHide: z.boolean(),
  canLike: z.boolean(),
  canListLikes: z.boolean(),
});
export type NoticeRecord = z.infer<typeof NoticeRecord>;

/** A comment on a post or an event. */
export const CommentRecord = z.object({
  _id: Id,
  message: z.string(),
  image: UploadedImage.nullable(),
  author: Person,
  createdBy: Id,
  createdAt: z.date(),
  canEdit: z.boolean(),
  canDelete: z.boolean(),
});
export type CommentRecord = z.infer<typeof CommentRecord>;

export const noticeMethods = {};
