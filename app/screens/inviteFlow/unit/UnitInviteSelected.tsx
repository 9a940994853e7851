/*
 * Shows the people kept in the chosenMembers list and lets the viewer take them out again. One
 * component serves two routes: the name of the route picks the title, while both read and change
 * the same stored list through toggle.
 */
import { __ } from '@/i18n';
import type { ScreenProps } from '@/navigation';
import { SelectedPeopleScreen } from '@/screens/modals';

import { useInviteFlowSelection } from '../InviteFlow';
import { chosenMembers } from './chosenMembers';

type Props = ScreenProps<'UnitInviteAdminSelected' | 'UnitInviteMemberSelected'>;

/** The members of a unit whom the person is about to invite. */
export function UnitInviteSelected({ route }: Props) {
  const { selected, toggle } = useInviteFlowSelection(chosenMembers);
  return (
    <SelectedPeopleScreen
      title={__(
        route.name === 'UnitInviteAdminSelected'
          ? 'groups.general.selected_members'
          : 'units.general.selected_members',
      )}
      selected={selected}
      onRemove={toggle}
    />
  );
}

UnitInviteSelected.navigationOptions = { headerShown: false };
