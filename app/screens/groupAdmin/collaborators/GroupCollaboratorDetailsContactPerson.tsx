/*
 * Lets a group's owners pick which of a unit's admins is its contact person. The frame supplies
 * group and unit, the admins are fetched by the unit's id, and the choice goes through a hook that
 * calls back to store it.
 */
import type { GroupCollaboratorRecord } from '@protocol';

import { useDataFetch } from '@/api';
import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { AdminChoices } from '../frame/AdminChoices';
import { GroupUnitFrame } from '../frame/GroupUnitFrame';
import { useHeldChoice } from '../frame/useHeldChoice';
import { unitAdminList } from './data';

/** Who answers for a unit in the group: one of the unit's admins. */
export const GroupCollaboratorDetailsContactPerson = ({
  route,
}: ScreenProps<'GroupCollaboratorDetailsContactPerson'>) => (
  <GroupUnitFrame {...route.params} ownersOnly heading={({ group }) => ({ subtitle: group.title })}>
    {({ group, unit }) => <Admins groupId={group._id} unit={unit} />}
  </GroupUnitFrame>
);

GroupCollaboratorDetailsContactPerson.navigationOptions = () => ({
  title: __('groups.add_collaborator.members.title'),
  alwaysShowTitle: true,
});

interface AdminsProps {
  groupId: string;
  unit: GroupCollaboratorRecord;
}

function Admins({ groupId, unit: { teamId: unitId, contact } }: AdminsProps) {
  // The group's record of a unit calls its id teamId, while the fetch and the update expect
  // unitId, hence the renaming above.
  const admins = useDataFetch(unitAdminList, { unitId });
  const [chosenId, choose] = useHeldChoice(
    contact?._id ?? '',
    async (userId) => {
      // Awaited before the snackbar, so success is announced only once the server has accepted; a
      // rejection skips the rest and reaches the hook.
      await groupServerActions.updateCollaborator({ groupId, unitId, contact: userId });
      Snackbar.add({
        body: __('groups.server_actions.update_collaborator.success'),
        variant: 'Success',
      });
      // Reached only after a successful update.
      return true;
    },
    { staysOpen: true, keepEditing: __('events.create_wizard.discard.action') },
  );
  return <AdminChoices list={admins} chosenId={chosenId} onChoose={({ _id }) => choose(_id)} />;
}
