/*
 * Creates, edits and deletes notes through `runAction`, then brings `noteList` into line. Creating
 * reloads the list, because the new row has yet to come from the server, while editing and
 * deleting patch the row already held.
 */
import { type ActionFields, DataFetch, runAction, serverClient } from '@/api';
import { __ } from '@/i18n';

import { noteList } from './data';

/** Changes to what a unit's admins note about people. */
export const noteActions = {
  // The app's `unitId` becomes the server's `teamId` here; the other fields pass through
  // unchanged.
  add: (
    seed: string,
    { unitId, ...note }: ActionFields<'v2:users.createNote', 'teamId'> & { unitId: string },
  ) =>
    runAction({
      call: () => serverClient.create(seed, 'v2:users.createNote', { teamId: unitId, ...note }),
      success: __('member.server_actions.create.success'),
      error: __('member.server_actions.create.error'),
      reload: [noteList],
    }),

  async update(noteId: string, message: string) {
    await runAction({
      call: () => serverClient.call('v2:users.updateNote', { noteId, message }),
      success: __('member.server_actions.update.success'),
      error: __('member.server_actions.update.error'),
    });
    // Runs after the call has settled, so a rejection leaves the old text in the list.
    DataFetch.updateItem(noteList, noteId, { message });
  },

  async remove(noteId: string) {
    const removed = await runAction({
      confirm: {
        title: __('system.delete_note'),
        body: __('member.server_actions.delete.confirm_description'),
        action: __('system.delete_note'),
      },
      call: () => serverClient.call('v2:users.deleteNote', { noteId }),
      success: __('member.server_actions.delete.success'),
      error: __('member.server_actions.delete.error'),
    });
    // A declined confirmation yields nothing, and the row then has to stay.
    if (removed) DataFetch.removeItem(noteList, noteId);
  },
};
