/*
 * Creates, renames and deletes tags, and puts people under a tag or takes them off it. Two lists
 * are kept up to date: the tags, and the members of a tag. A new or renamed tag reloads the first,
 * a change of people reloads both, and a deletion takes the single entry out without a reload.
 */
import { DataFetch, runAction, serverClient } from '@/api';
import { __ } from '@/i18n';

/**
 * One key serves both the reloads and the removal in deleteTag, so they act on the same list.
 */
const TAGS = 'Unit.Tags.List';
const TAGGED = 'Unit.Tag.ListMembers';

/** Changes to the tags that sort a unit's members. */
export const tagActions = {
  /** Resolves with the new tag's id. */
  createTag: (seed: string, teamId: string, { label }: { label: string }) =>
    runAction({
      call: () => serverClient.create(seed, 'v2:tags.create', { teamId, label }),
      success: __('units.server_actions.create_tag.success'),
      error: __('units.server_actions.create_tag.error'),
      reload: [TAGS],
    }),

  updateTag: (tagId: string, { label }: { label: string }) =>
    runAction({
      call: () => serverClient.call('v2:tags.update', { tagId, label }),
      success: __('units.server_actions.update_tag.success'),
      error: __('units.server_actions.update_tag.error'),
      reload: [TAGS],
    }),

  async deleteTag(tagId: string) {
    const deleted = await runAction({
      confirm: {
        title: __('units.server_actions.delete_tag.confirm_title'),
        body: __('units.server_actions.delete_tag.confirm_description'),
        action: __('system.delete'),
      },
      call: () => serverClient.call('v2:tags.delete', { tagId }),
      success: __('units.server_actions.delete_tag.success'),
      error: __('units.server_actions.delete_tag.error'),
    });
    // A falsy result leaves the tag in the list.
    if (deleted) DataFetch.removeItem(TAGS, tagId);
    return deleted;
  },

  addTagUsers: (tagId: string, userIds: string[]) =>
    runAction({
      // One request carries all the ids, so adding three people means one call and one reload.
      call: () => serverClient.call('v2:tags.addUsers', { tagId, userIds }),
      success: __('units.server_actions.add_tag_users.success'),
      error: __('units.server_actions.add_tag_users.error'),
      reload: [TAGS, TAGGED],
    }),

  // Leaves the tag itself in place and, unlike deleteTag, passes no question to confirm.
  removeTagUsers: (tagId: string, userIds: string[]) =>
    runAction({
      call: () => serverClient.call('v2:tags.removeUsers', { tagId, userIds }),
      success: __('units.server_actions.remove_tag_users.success'),
      error: __('units.server_actions.remove_tag_users.error'),
      reload: [TAGS, TAGGED],
    }),
};
