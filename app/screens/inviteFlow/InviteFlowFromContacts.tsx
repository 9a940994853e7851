import type { ReactNode } from 'react';

import { __ } from '@/i18n';
import { FormItemContacts } from '@/Interface/Form';
import { MainViewList } from '@/Interface/MainView';
import type { ChosenContact } from '@/Interface/Pickers';
import { Typography } from '@/Interface/Typography';

interface InviteFlowFromContactsProps {
  member?: ChosenContact;
  errorMember?: boolean;
  onMemberChange: (member: ChosenContact | undefined) => void;
  /** The field was pressed, so the person is about to mend it. */
  onClearError: () => void;
  /** Drawn under the person. */
  children?: ReactNode;
}

/** One person of the phone's address book. */
export const InviteFlowFromContacts = ({
  member,
  errorMember,
  onMemberChange,
  onClearError,
  children,
}: InviteFlowFromContactsProps) => (
  <MainViewList>
    <FormItemContacts
      required
      margin="Small"
      label={__('system.select_contact')}
      max={1}
      value={member}
      error={errorMember}
      onChange={([contact]) => onMemberChange(contact)}
      onPress={onClearError}
    >
      <Typography variant="Labels">{__('system.select_contact')}</Typography>
    </FormItemContacts>
    {children}
  </MainViewList>
);
