import { z } from 'zod';
import {
  Id,
  Ids,
  LongText,
  Named,
  paged,
  Paging,
  Person,
  ShortGroup,
  ShortUnit,
  UploadedImage,
  verificationMarks,
} from './common';
import { SeenByPage } from './content';
import { Done, method } from './define';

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
  canDelete: z.boolean(),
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

/** A group in which the viewer may write posts. */
export const NoticeGroupRow = ShortGroup.extend({
  /** May address single units. */
  canCreateNoticeForTeams: z.boolean(),
});
export type NoticeGroupRow = z.infer<typeof NoticeGroupRow>;

export const CommentedItem = z.object({ itemType: z.enum(['Notices', 'Events']), itemId: Id });
export type CommentedItem = z.infer<typeof CommentedItem>;

const Notice = z.object({ noticeId: Id });
const NoticeFilter = Paging.extend({ groupIds: z.array(Id).nullish() });
/** In a change: missing means unchanged, null removes the picture. */
const image = UploadedImage.nullish();

export const noticeMethods = {
  'v2:notices.single': method([Notice], NoticeRecord),
  'v2:notices.list': method([NoticeFilter], paged(NoticeRecord)),
  /** The viewer's archive. */
  'v2:notices.listHidden': method([NoticeFilter], paged(NoticeRecord)),
  'v2:groups.listForNewNotices': method([Paging], paged(NoticeGroupRow)),
  'v2:notices.create': method(
    [
      z.object({
        /** Null for a post to units outside any group. */
        groupId: Id.nullish(),
        teamIds: Ids.default([]),
        message: LongText.min(1),
        commentsEnabled: z.boolean(),
        image,
      }),
    ],
    Id,
  ),
  'v2:notices.update': method(
    [
      Notice.extend({
        message: LongText.min(1).optional(),
        commentsEnabled: z.boolean().optional(),
        image,
        notify: z.boolean().optional(),
      }),
    ],
    Done,
  ),
  'v2:notices.hide': method([Notice], Done),
  'v2:notices.delete': method([Notice], Done),

  'v2:notices.listSeenBy': method([Paging.extend(Notice.shape)], SeenByPage),
  'v2:notices.listNotSeen': method([Paging.extend(Notice.shape)], SeenByPage),
  'v2:notices.listLikes': method(
    [Paging.extend(Notice.shape)],
    paged(Person.extend(verificationMarks)),
  ),

  /** Page 0 is the newest, and each page is newest first. */
  'v2:comments.list': method(
    [Paging.extend({ ...CommentedItem.shape, commentMsgId: Id.nullish() })],
    paged(CommentRecord).extend({ data: z.object({ selectedComment: CommentRecord.optional() }) }),
  ),
  'v2:comments.create': method([CommentedItem.extend({ message: LongText, image })], Id),
  'comments.update': method(
    [
      z.object({
        commentMsgId: Id,
        message: LongText.optional(),
        image,
        delete: z.boolean().optional(),
      }),
    ],
    Done,
  ),
  'comments.report': method([Id], Done),
};
