/*
 * Shows the people held in the shared group selection and uses its toggle to remove them, so that
 * taking somebody off here also changes what the other steps see.
 */
import { __ } from '@/i18n';
import { invitedToGroup } from '@/screens/groups';
import { SelectedPeopleScreen } from '@/screens/modals';

import { useInviteFlowSelection } from '../InviteFlow';

/** Whom the person is about to invite to a group. */
export function GroupInviteMemberSelected() {
  const { selected, toggle } = useInviteFlowSelection(invitedToGroup);
  return (
    <SelectedPeopleScreen
      title={__('groups.general.selected_members')}
      selected={selected}
      onRemove={toggle}
    />
  );
}

GroupInviteMemberSelected.navigationOptions = { headerShown: false };
