import type { ReactNode, Ref } from 'react';

import { __ } from '@/i18n';
import {
  FormAddMembers,
  type FormAddMembersHandle,
  FormLabel,
  type PhoneInvite,
} from '@/Interface/Form';

interface InviteFlowCustomFormProps {
  /** Its `validate` shows the errors on their rows. */
  ref?: Ref<FormAddMembersHandle>;
  /** How many people can be typed in; any number unless given. */
  maxMembers?: number;
  /** Gets everybody whose number has been begun, valid or not. */
  onChange: (people: PhoneInvite[]) => void;
  /** Drawn under the people. */
  children?: ReactNode;
}

/** People to invite by their phone numbers. It scrolls, and fills its screen. */
export const InviteFlowCustomForm = ({ maxMembers, ...props }: InviteFlowCustomFormProps) => (
  <FormAddMembers
    {...props}
    min={1}
    max={maxMembers}
    HeaderComponent={
      <FormLabel required margin="None">
        {__(maxMembers === 1 ? 'system.mobile_number' : 'system.invite_people')}
      </FormLabel>
    }
  />
);
