import type { UploadedImage } from '@protocol';

import { Cloudinary, DataFetch, ErrorAlert, promiseOnline, runAction, serverClient } from '@/api';
import { __ } from '@/i18n';
import { askWhetherToNotify } from '@/Interface/Overlays';

import { allLists, currentLists } from './data';

/** A stored picture, or the address of one that is still on the device. */
type Picture = UploadedImage | string | null;

interface NewNotice {
  message: string;
  /** None means the whole group. */
  teamIds: string[];
  commentsEnabled: boolean;
  image: Picture;
}

/** What is left out stays as it is. */
interface NoticeChange {
  message?: string;
  /** Null removes the picture. */
  image?: Picture;
  commentsEnabled?: boolean;
}

/**
 * Every change of a post. An action resolves with the server's answer, or with nothing when the
 * person said no, and rejects once it has shown why. It keeps the lists true and never navigates.
 */
export const noticeServerActions = {
  /** Without a group the post goes to the units alone. Answers its id. */
  create: (seed: string, groupId: string | null, { image, ...fields }: NewNotice) =>
    runAction({
      call: async () =>
        serverClient.create(seed, 'v2:notices.create', {
          groupId,
          ...fields,
          image: image ? await Cloudinary.upload(image) : undefined,
        }),
      error: ErrorAlert,
      reload: currentLists,
    }),

  async update(noticeId: string, { image, ...fields }: NoticeChange) {
    const notify = await promiseOnline(() => askWhetherToNotify());
    if (notify === undefined) return undefined;

    return runAction({
      call: async () =>
        serverClient.call('v2:notices.update', {
          noticeId,
          ...fields,
          image: typeof image === 'string' ? await Cloudinary.upload(image) : image,
          notify,
        }),
      success: __('groups.post_edited'),
      error: __('notices.server_actions.update.error'),
      reload: allLists,
    });
  },

  /** Moves the post to the person's own archive. */
  hide: (noticeId: string) =>
    runAction({
      async call() {
        const hidden = await serverClient.call('v2:notices.hide', { noticeId });
        for (const list of currentLists) DataFetch.removeItem(list, noticeId);
        return hidden;
      },
      error: ErrorAlert,
      reload: allLists,
    }),

  remove: (noticeId: string) =>
    runAction({
      confirm: {
        title: __('system.delete_post'),
        body: __('notices.server_actions.remove.confirm_description'),
        action: __('system.delete'),
      },
      call: () => serverClient.call('v2:notices.delete', { noticeId }),
      success: __('notices.server_actions.remove.success'),
      error: __('notices.server_actions.remove.error'),
      reload: allLists,
    }),
};
