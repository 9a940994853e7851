/*
 * Takes one phone number and the groups to join, and goes on to the summary. The form reports the
 * person through onChange, while useGroupsField holds the groups and does the navigating.
 */
import { useRef, useState } from 'react';

import { __ } from '@/i18n';
import type { FormAddMembersHandle, PhoneInvite } from '@/Interface/Form';
import { useHeaderAction } from '@/Interface/Header';
import type { ScreenProps } from '@/navigation';

import { InviteFlowCustomForm } from '../InviteFlowCustomForm';
import { GroupsField, useGroupsField } from './GroupsField';
import { titleOf, UnitInviteStep } from './UnitInviteStep';

type Props = ScreenProps<'UnitInviteAdminCustom' | 'UnitInviteMemberCustom'>;

/** Inviting somebody to a unit by their phone number. */
export const UnitInviteCustom = ({ route }: Props) => (
  <UnitInviteStep route={route}>
    <PhoneNumber />
  </UnitInviteStep>
);

UnitInviteCustom.navigationOptions = titleOf;

function PhoneNumber() {
  const form = useRef<FormAddMembersHandle>(null);
  // Only the first entry is kept, as the form takes one person at most; it is undefined until
  // there is one.
  const [[person], setPeople] = useState<PhoneInvite[]>([]);
  const { field, goOn } = useGroupsField();
  useHeaderAction({
    label: __('system.next'),
    // With an invalid number goOn still runs, so a missing group is marked by the same press, but
    // undefined keeps it from navigating.
    onPress: () => goOn(form.current?.validate().isValid ? person : undefined),
  });
  return (
    <InviteFlowCustomForm ref={form} maxMembers={1} onChange={setPeople}>
      <GroupsField {...field} />
    </InviteFlowCustomForm>
  );
}
