/*
 * Creates, changes and deletes a group, including its cover picture. Creation and the cover each
 * need two steps in a fixed order inside one `call`, so that the person sees a single outcome for
 * both. All of these actions reload the lists of groups.
 */
import type { UploadedImage } from '@protocol';

import { type ActionFields, Cloudinary, runAction, serverClient } from '@/api';
import { __ } from '@/i18n';

import { groupLists } from '../lists/data';

/**
 * `enabledFeatures` is borrowed from the update's fields, because the second call of `create` is
 * the one that sends it.
 */
type NewGroup = ActionFields<'v2:groups.create', never> &
  Pick<ActionFields<'v2:groups.update', 'groupId'>, 'enabledFeatures'>;

/** Changes to the group itself. */
export const groupActions = {
  /** Resolves with the new group's id. */
  create: (seed: string, { enabledFeatures, ...fields }: NewGroup) =>
    runAction({
      // The update needs the id that the creation answers with, so the calls cannot run side by
      // side. The action resolves with the answer to the update.
      async call() {
        const groupId = await serverClient.create(seed, 'v2:groups.create', fields);
        return serverClient.call('v2:groups.update', { groupId, enabledFeatures });
      },
      success: __('groups.server_actions.create.success'),
      error: __('groups.server_actions.create.error'),
      reload: groupLists,
    }),

  /** Says nothing of a success: the screen shows the new value. */
  update: (groupId: string, fields: ActionFields<'v2:groups.update', 'groupId'>) =>
    runAction({
      call: () => serverClient.call('v2:groups.update', { groupId, ...fields }),
      error: __('groups.server_actions.update.error'),
      reload: groupLists,
    }),

  /** Takes a picture on the device and its frame; null removes the cover. */
  updateCoverImage: (groupId: string, picture: string | null, meta?: UploadedImage['meta']) =>
    runAction({
      async call() {
        // The upload has to finish first, as its result becomes part of the cover. `meta` is
        // spread in last and wins over a field of that name in the upload. With null nothing is
        // uploaded and null itself is sent.
        const coverImage = picture ? { ...(await Cloudinary.upload(picture)), meta } : null;
        return serverClient.call('v2:groups.update', { groupId, coverImage });
      },
      success: __('groups.server_actions.update_cover_image.success'),
      error: __('groups.server_actions.update_cover_image.error'),
      reload: groupLists,
    }),

  remove: (groupId: string) =>
    runAction({
      confirm: {
        title: __('system.delete_group'),
        body: __('groups.server_actions.delete.confirm_description'),
        action: __('system.delete_group'),
      },
      call: () => serverClient.call('v2:groups.delete', { groupId }),
      success: __('groups.server_actions.delete.success'),
      error: __('groups.server_actions.delete.error'),
      reload: groupLists,
    }),
};
