/*
 * Adds units to a group, removes them, and changes their permissions and settings there. Each
 * action hands `runAction` one server call and its texts, and none of them names a list to reload.
 * The app speaks of a `unitId` where the server expects a `teamId`, so the actions that take a
 * `unitId` rename it on the way out.
 */
import { type ActionFields, runAction, serverClient } from '@/api';
import { __ } from '@/i18n';

interface UnitInGroup {
  groupId: string;
  unitId: string;
}

/**
 * Both ids are left out because `UnitInGroup` brings them, under the names that the app uses.
 */
type Permissions = ActionFields<'v2:groups.updateCollabPermissions', 'groupId' | 'teamId'>;
type Settings = ActionFields<'v2:groups.updateCollabSettings', 'groupId' | 'teamId'>;

/** Changes to the units that work together in a group. */
export const collaboratorActions = {
  // The names of the unit and the group only fill the success text. `fields` goes out as it came,
  // so it already carries the server's own names.
  addCollaborator: (
    groupId: string,
    fields: ActionFields<'v2:groups.addCollab', 'groupId'>,
    { unit, group }: { unit: { name: string }; group: { title: string } },
  ) =>
    runAction({
      call: () => serverClient.call('v2:groups.addCollab', { groupId, ...fields }),
      success: __('groups.server_actions.add_collaborator.success', {
        unitName: unit.name,
        groupName: group.title,
      }),
      error: __('groups.server_actions.add_collaborator.error'),
    }),

  removeCollaborator: (groupId: string, unitId: string) =>
    runAction({
      call: () => serverClient.call('v2:groups.removeCollab', { groupId, teamId: unitId }),
      success: __('groups.server_actions.remove_collaborator.success'),
      error: __('groups.server_actions.remove_collaborator.error'),
    }),

  /** What the unit's people may do in the group. */
  updateCollaborator: ({ groupId, unitId, ...fields }: UnitInGroup & Permissions) =>
    runAction({
      // With `groupId` 'g1', `unitId` 't1' and `contact` 'u1' the server gets `groupId` 'g1',
      // `teamId` 't1' and `contact` 'u1'.
      call: () =>
        serverClient.call('v2:groups.updateCollabPermissions', {
          groupId,
          teamId: unitId,
          ...fields,
        }),
      error: __('groups.server_actions.update_collaborator.error'),
    }),

  updateCollaboratorSettings: ({ groupId, unitId, ...fields }: UnitInGroup & Settings) =>
    runAction({
      call: () =>
        serverClient.call('v2:groups.updateCollabSettings', { groupId, teamId: unitId, ...fields }),
      success: __('groups.server_actions.update_collaborator_settings.success'),
      error: __('groups.server_actions.update_collaborator_settings.error'),
    }),
};
