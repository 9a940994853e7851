import type { CommentedItem, CommentRecord, UploadedImage } from '@protocol';

import { type CacheName, defineList, type PickedImage } from '@/api';

/** The ground of a comment section: the screen's usual one, or the alternate. */
export type CommentsVariant = 'Default' | 'White';

export type CommentsCache = CacheName<'v2:comments.list'>;

/** A comment as a section holds it. */
export interface CommentRow extends CommentRecord {
  cacheName?: CommentsCache;
  /** Sent from this device since the list was last loaded. */
  justAdded?: boolean;
}

/** A comment's picture: on the image service, or only chosen so far. */
export type CommentPicture = UploadedImage | PickedImage;

export const commentsList = defineList({
  key: 'Comments.List',
  name: 'v2:comments.list',
  params: (item: CommentedItem & { commentMsgId?: string }) => item,
  pageSize: 10,
});

/** Stands in where the person may not read the comments, so that the server is not asked. */
export const closedCommentsList: typeof commentsList = {
  key: 'Comments.Closed.List',
  name: 'v2:comments.list',
  dummy: { items: [] },
};
