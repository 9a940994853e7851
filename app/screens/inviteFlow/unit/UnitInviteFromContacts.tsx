/*
 * Takes one person from the address book and the groups to join, and goes on to the summary. The
 * contact and its error are kept here and the groups in useGroupsField. Pressing next checks both,
 * so one press can mark both fields.
 */
import { useState } from 'react';

import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';
import { isPhoneNumber } from '@/Interface/Form';
import { useHeaderAction } from '@/Interface/Header';
import type { ChosenContact } from '@/Interface/Pickers';
import type { ScreenProps } from '@/navigation';

import { displayName } from '@/utils';

import { InviteFlowFromContacts } from '../InviteFlowFromContacts';
import { GroupsField, useGroupsField } from './GroupsField';
import { titleOf, UnitInviteStep } from './UnitInviteStep';

type Props = ScreenProps<'UnitInviteAdminFromContacts' | 'UnitInviteMemberFromContacts'>;

/** Inviting somebody of the phone's address book to a unit. */
export const UnitInviteFromContacts = ({ route }: Props) => (
  <UnitInviteStep route={route}>
    <Contact />
  </UnitInviteStep>
);

UnitInviteFromContacts.navigationOptions = titleOf;

function Contact() {
  const [member, setMember] = useState<ChosenContact>();
  const [hasError, setError] = useState(false);
  const { field, goOn } = useGroupsField();

  function next() {
    // No contact, or one without a number, fails before isPhoneNumber is asked.
    const canBeReached = !!member?.phoneNumber && isPhoneNumber(member.phoneNumber);
    setError(!canBeReached);
    if (!canBeReached) {
      Snackbar.add({ body: __('units.invite_member.from_contacts.error'), variant: 'Error' });
    }
    // Called after a failure too, since undefined still checks the groups without navigating. A
    // contact that passes gets its display name as the name that the summary receives.
    goOn(canBeReached ? { ...member, name: displayName(member) } : undefined);
  }
  useHeaderAction({ label: __('system.next'), onPress: next });

  return (
    <InviteFlowFromContacts
      member={member}
      errorMember={hasError}
      onMemberChange={setMember}
      onClearError={() => setError(false)}
    >
      <GroupsField {...field} />
    </InviteFlowFromContacts>
  );
}
