/*
 * Sends each change of a comment to the server and then carries it over into the cached list, so
 * that the section shows it without loading again. The order matters: a picture is uploaded first,
 * the server is called next and the cache is touched last, so a failure on the way leaves the list
 * as it was. Removing and reporting ask for confirmation first, and reporting changes no cache.
 */
import type { CommentedItem, Person } from '@protocol';

import {
  Cloudinary,
  DataFetch,
  ErrorAlert,
  type PickedImage,
  runAction,
  serverClient,
} from '@/api';
import { NativeAlert } from '@/core/store';
import { __ } from '@/i18n';

import type { CommentPicture, CommentRow, CommentsCache } from './data';

interface NewComment extends CommentedItem {
  /**
   * Stays the same when an unchanged draft is sent again; changed words come with another one.
   */
  seed: string;
  message: string;
  image?: PickedImage;
  author: Person;
  /** The list that is to show it. */
  cacheName: CommentsCache;
}

interface ListedComment {
  itemId: string;
  cacheName?: CommentsCache;
}

/** What is left out stays as it is. */
interface CommentChange extends ListedComment {
  message?: string;
  /** Null removes the picture. */
  image?: CommentPicture | null;
}

/**
 * Every change of a comment. An action resolves with the server's answer, or with nothing when the
 * person said no, and rejects once it has shown why. When an upload fails, nothing is sent.
 */
export const commentServerActions = {
  /** Answers the new comment's id. */
  addComment({ seed, image: picked, author, cacheName, ...fields }: NewComment) {
    return runAction({
      async call() {
        const image = picked && (await Cloudinary.upload(picked));
        const _id = await serverClient.create(seed, 'v2:comments.create', { ...fields, image });
        // Put together on the device from what was sent plus the new id. The time is the device's
        // own, and the rights are set because the person is the author.
        const comment: CommentRow = {
          _id,
          message: fields.message,
          image: image ?? null,
          author,
          createdBy: author._id,
          createdAt: new Date(),
          canEdit: true,
          canDelete: true,
          justAdded: true,
        };
        DataFetch.addItem(cacheName, comment);
        return _id;
      },
      error: ErrorAlert,
    });
  },

  updateComment({ itemId, cacheName, image, ...words }: CommentChange) {
    return runAction({
      async call() {
        // An undefined image is left out of the change, null passes through without an upload, and
        // a picture is replaced by its upload result.
        const change = {
          ...words,
          ...(image !== undefined && { image: image && (await Cloudinary.upload(image)) }),
        };
        const done = await serverClient.call('comments.update', {
          commentMsgId: itemId,
          ...change,
        });
        // The selected comment is held in the list's meta as well as among the items, so both
        // copies need the change.
        if (cacheName) {
          DataFetch.updateItem(cacheName, itemId, change);
          DataFetch.updateMeta(cacheName, ({ selectedComment: selected }) => ({
            selectedComment: selected?._id === itemId ? { ...selected, ...change } : selected,
          }));
        }
        return done;
      },
      error: ErrorAlert,
    });
  },

  async removeComment({ itemId, cacheName }: ListedComment) {
    const removed = await runAction({
      confirm: {
        title: __('comments.remove.confirmation_title'),
        body: __('comments.remove.confirmation_description'),
        action: __('system.confirm'),
      },
      call: () => serverClient.call('comments.update', { commentMsgId: itemId, delete: true }),
      error: ErrorAlert,
    });
    // Nothing was removed when the person said no, so the list must keep its row.
    if (removed && cacheName) {
      DataFetch.removeItem(cacheName, itemId);
      DataFetch.updateMeta(cacheName, (meta) => (meta.selectedComment?._id === itemId ? {} : meta));
    }
    return removed;
  },

  async reportComment(commentId: string) {
    const reported = await runAction({
      confirm: {
        title: __('comments.report.confirmation_title'),
        body: __('comments.report.confirmation_description'),
        action: __('system.confirm'),
      },
      call: () => serverClient.call('comments.report', commentId),
      error: ErrorAlert,
    });
    if (reported) {
      // The button's onPress is the promise's resolve, so the action finishes only after the
      // thanks have been acknowledged.
      await new Promise((onPress) =>
        NativeAlert.alert(
          __('comments.report.thank_you_title'),
          __('comments.report.thank_you_description'),
          [{ text: __('system.ok'), style: 'cancel', onPress }],
        ),
      );
    }
    return reported;
  },
};
