/*
 * Creates, changes and removes the welcome post of a group or of one unit in it. All three actions
 * end in `save`, which picks the server call by whether a unit is given. Removing is no deletion
 * on the server but a save that empties the fields.
 */
import { runAction, serverClient } from '@/api';
import { __ } from '@/i18n';

import { groupLists } from '../lists/data';

/** The group's own welcome post, or with a unit the one of that unit. */
interface Owner {
  groupId: string;
  unitId?: string;
}

/**
 * A field left out is not sent, while null is sent and clears the value.
 */
interface WelcomePost {
  welcomeNotice?: string | null;
  welcomeNoticeAuthorId?: string | null;
  welcomeNoticeEnabled?: boolean;
}

/**
 * `unitId` is renamed and kept out of `post`, so the rest holds only the fields of the post. The
 * answers of both calls are dropped for a plain true.
 */
async function save({ groupId, unitId: teamId, ...post }: Owner & WelcomePost) {
  if (teamId)
    await serverClient.call('v2:groups.updateCollabSettings', { groupId, teamId, ...post });
  else await serverClient.call('v2:groups.update', { groupId, ...post });
  return true;
}

export const welcomePostActions = {
  createWelcomeNotice: (post: Owner & WelcomePost) =>
    runAction({
      // The default stands before the spread, so a caller who passes `welcomeNoticeEnabled` false
      // creates the post switched off.
      call: () => save({ welcomeNoticeEnabled: true, ...post }),
      success: __('alert.welcome_post_created'),
      error: __('alert.unable_to_create_welcome_post'),
      reload: groupLists,
    }),

  /** Says nothing of a success: the switch that calls it shows it. */
  updateWelcomeNotice: (post: Owner & WelcomePost) =>
    runAction({
      call: () => save(post),
      error: __('alert.unable_to_create_welcome_post'),
    }),

  removeWelcomeNotice: ({ groupId, unitId }: Owner) =>
    runAction({
      confirm: {
        title: __('system.delete_post'),
        body: __('groups.server_actions.remove_welcome_notice.confirm_description'),
        action: __('system.delete'),
      },
      call: () =>
        save({
          groupId,
          unitId,
          welcomeNotice: null,
          welcomeNoticeAuthorId: null,
          welcomeNoticeEnabled: false,
        }),
      success: __('groups.server_actions.remove_welcome_notice.success'),
      error: __('groups.server_actions.remove_welcome_notice.error'),
      reload: groupLists,
    }),
};
