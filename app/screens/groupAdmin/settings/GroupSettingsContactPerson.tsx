/*
 * Lets the user pick one administrator as the group's contact, or none. The stored contact seeds
 * useHeldChoice, which is given the update to run, and the administrators come from a fetch of
 * their own.
 */
import type { GroupRecord } from '@protocol';

import { defineList, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { FormItem } from '@/Interface/Form';
import type { ScreenProps } from '@/navigation';
import { GroupFrame, groupServerActions } from '@/screens/groups';

import { AdminChoices } from '../frame/AdminChoices';
import { useHeldChoice } from '../frame/useHeldChoice';

const adminList = defineList({
  key: 'GroupMembers.List.Admins',
  name: 'v2:groups.listAdmins',
  params: ({ groupId }: { groupId: string }) => ({ groupId }),
});

/** Whom people can ask about the group: one of those who run it. */
export const GroupSettingsContactPerson = ({
  route,
}: ScreenProps<'GroupSettingsContactPerson'>) => (
  <GroupFrame groupId={route.params._id}>{(group) => <Admins group={group} />}</GroupFrame>
);

GroupSettingsContactPerson.navigationOptions = () => ({
  title: __('groups.collaborator_settings.admins_and_roles.contact_label'),
  alwaysShowTitle: true,
});

function Admins({ group: { _id: groupId, contact } }: { group: GroupRecord }) {
  const admins = useDataFetch(adminList, { groupId });
  // Null stands for no contact, both in the choice and in the update.
  const [chosen, choose] = useHeldChoice(contact?._id ?? null, (userId) =>
    groupServerActions.update(groupId, { contact: userId }),
  );

  // Choosing the current contact again clears it: with A chosen, pressing A sends null and
  // pressing B sends B's id. The description is dropped once the total is known to be 0.
  return (
    <AdminChoices
      list={admins}
      chosenId={chosen}
      onChoose={({ _id }) => choose(_id === chosen ? null : _id)}
      ListHeaderComponent={
        <FormItem
          label={__('groups.settings.contact_person.title')}
          description={
            admins.total === 0 ? undefined : __('groups.settings.contact_person.description')
          }
        />
      }
    />
  );
}
