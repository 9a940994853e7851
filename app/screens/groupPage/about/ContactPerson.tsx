/*
 * Renders a contact person as a form row that opens a chat with them. When the contact is the
 * user, the row gets no press handler and a note follows the name, since there is nobody else to
 * write to.
 */
import type { Person } from '@protocol';

import { useUserId } from '@/core/store';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemLink } from '@/Interface/Form';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { chatWith } from '@/screens/members';
import { displayName } from '@/utils';

/** Who answers for the group, or for a unit in it. Others can write to them. */
export function ContactPerson({ person }: { person: Person }) {
  // Null leaves the right side of the row empty, whereas undefined counts as not given and leaves
  // it to FormItemLink.
  const isOwn = useUserId() === person._id;
  return (
    <FormItemLink
      leftComponent={<Avatar user={person} size={40} />}
      rightComponent={isOwn ? null : undefined}
      onPress={isOwn ? undefined : () => void Navigate.to('Chat', chatWith(person))}
    >
      <Typography variant="SmallDescription" color="SecondaryGrey">
        {__('groups.collaborator_settings.admins_and_roles.contact_label')}
      </Typography>
      <Typography variant="Labels">
        {displayName(person)}
        {isOwn && (
          <Typography variant="DescriptionBold" color="Placeholder">
            {` (${__('system.you')})`}
          </Typography>
        )}
      </Typography>
    </FormItemLink>
  );
}
