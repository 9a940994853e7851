/*
 * Offers visible or hidden members as two radio rows for one unit and hands the pick to
 * updateCollaboratorSettings. GroupUnitFrame supplies the group and the unit from the route
 * params. Choices starts from unit.showMembers and gives useHeldChoice the callback that sends a
 * new value.
 */
import type { GroupCollaboratorRecord } from '@protocol';
import { View } from 'react-native';

import { __ } from '@/i18n';
import { FormItemCheckbox, RowValue } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { GroupUnitFrame } from '../frame/GroupUnitFrame';
import { useHeldChoice } from '../frame/useHeldChoice';

/** Whether the rest of the group sees the people who are in it through a unit. */
export const GroupCollaboratorSettingsPrivacy = ({
  route,
}: ScreenProps<'GroupCollaboratorSettingsPrivacy'>) => (
  <GroupUnitFrame {...route.params}>
    {({ group, unit }) => <Choices groupId={group._id} unit={unit} />}
  </GroupUnitFrame>
);

GroupCollaboratorSettingsPrivacy.navigationOptions = () => ({
  title: __('system.member_privacy'),
  alwaysShowTitle: true,
});

interface ChoicesProps {
  groupId: string;
  unit: GroupCollaboratorRecord;
}

/**
 * One boolean drives both rows, so exactly one of them is selected: true selects the row with the
 * eye, false the one with the crossed-out eye. Each row sets its own fixed value and does not flip
 * the present one, so tapping the selected row cannot switch to the other.
 */
function Choices({ groupId, unit }: ChoicesProps) {
  // The request names the group, the unit and showMembers only; the unit's other settings are left
  // out of it.
  const [areShown, setShown] = useHeldChoice(unit.showMembers, (showMembers) =>
    groupServerActions.updateCollaboratorSettings({ groupId, unitId: unit.teamId, showMembers }),
  );
  return (
    <MainViewList>
      <View role="radiogroup">
        <FormItemCheckbox
          selected={areShown}
          leftComponent={<Icons.Eye />}
          onChange={() => setShown(true)}
        >
          <Typography variant="Labels">{__('system.visible_members')}</Typography>
          <RowValue>{__('groups.general.collaborator.privacy.visible.description')}</RowValue>
        </FormItemCheckbox>
        <FormItemCheckbox
          selected={!areShown}
          leftComponent={<Icons.EyeOff />}
          onChange={() => setShown(false)}
        >
          <Typography variant="Labels">{__('system.hidden_members')}</Typography>
          <RowValue>{__('groups.general.collaborator.privacy.hidden.description')}</RowValue>
        </FormItemCheckbox>
      </View>
    </MainViewList>
  );
}
