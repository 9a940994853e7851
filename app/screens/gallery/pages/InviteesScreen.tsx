/*
 * Asks for one to five people in a form and, on Check, names their phone numbers in a snackbar.
 * The form reports its entries through onChange, while the ref is used to run its validation.
 */
import { useRef, useState } from 'react';
import { Snackbar } from '@/core/store';
import { Button } from '@/Interface/Button';
import {
  FormAddMembers,
  FormFooter,
  FormLabel,
  type FormAddMembersHandle,
  type PhoneInvite,
} from '@/Interface/Form';

export function InviteesScreen() {
  const form = useRef<FormAddMembersHandle>(null);
  const [invites, setInvites] = useState<PhoneInvite[]>([]);

  function check() {
    // A ref that isn't set yet gives undefined here, which counts as invalid, so nothing is
    // announced.
    if (!form.current?.validate().isValid) return;
    Snackbar.add({
      body: `Ready to invite ${invites.map((invite) => invite.phoneNumber).join(', ')}`,
    });
  }

  return (
    <FormAddMembers
      ref={form}
      min={1}
      max={5}
      onChange={setInvites}
      HeaderComponent={<FormLabel>Invite people</FormLabel>}
    >
      <FormFooter>
        <Button variant="Primary" size="Large" onPress={check}>
          Check
        </Button>
      </FormFooter>
    </FormAddMembers>
  );
}

InviteesScreen.navigationOptions = { title: 'Invitees', alwaysShowTitle: true };
