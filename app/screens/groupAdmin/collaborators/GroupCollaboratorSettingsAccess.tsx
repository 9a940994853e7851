/*
 * Shows the access levels of one unit in a group as a radio list and hands the picked one to
 * updateCollaboratorSettings. GroupUnitFrame takes the route params and gives the group and the
 * unit to Choices, which holds the selection through useHeldChoice and draws one row for each
 * level. In a private group the rows are disabled, so the list only tells what applies, and they
 * come in the opposite order.
 */
import type { GroupAccess, GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { View } from 'react-native';

import { __ } from '@/i18n';
import { FormItemCheckbox, RowValue } from '@/Interface/Form';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { describeAccess } from '../frame/describeAccess';
import { GroupUnitFrame } from '../frame/GroupUnitFrame';
import { SettingTip } from '../frame/rows';
import { useHeldChoice } from '../frame/useHeldChoice';

/** How people come into the group through a unit. */
export const GroupCollaboratorSettingsAccess = ({
  route,
}: ScreenProps<'GroupCollaboratorSettingsAccess'>) => (
  <GroupUnitFrame {...route.params}>{(place) => <Choices {...place} />}</GroupUnitFrame>
);

GroupCollaboratorSettingsAccess.navigationOptions = () => ({
  title: __('groups.collaborator_settings.access.access.title'),
  alwaysShowTitle: true,
});

/**
 * Shown as 20, 10, 0 in a public group and as 0, 10, 20 in a private one. toReversed makes a copy;
 * reversing in place would flip this shared array anew on each render.
 */
const fromOpen: GroupAccess[] = [20, 10, 0];

interface ChoicesProps {
  group: GroupRecord;
  unit: GroupCollaboratorRecord;
}

function Choices({ group: { _id, isPrivate }, unit }: ChoicesProps) {
  // Only access goes along with the two ids, so the unit's other settings are not part of the
  // request.
  const [chosen, choose] = useHeldChoice(unit.access, (access) =>
    groupServerActions.updateCollaboratorSettings({ groupId: _id, unitId: unit.teamId, access }),
  );
  // Stays a literal type through `as const`, so the keys made from it below are literals too and
  // not plain strings.
  const tip =
    `groups.collaborator_settings.access.access.tip.${isPrivate ? 'private' : 'public'}` as const;

  return (
    <MainViewList>
      <SettingTip header={__(`${tip}.title`)}>{__(`${tip}.body`)}</SettingTip>
      <View role="radiogroup">
        {(isPrivate ? fromOpen.toReversed() : fromOpen).map((access) => {
          const { icon, label, description } = describeAccess(access);
          return (
            <FormItemCheckbox
              key={access}
              selected={access === chosen}
              disabled={isPrivate}
              leftComponent={icon}
              onChange={() => choose(access)}
            >
              <Typography variant="Labels">{label}</Typography>
              <RowValue>{description}</RowValue>
            </FormItemCheckbox>
          );
        })}
      </View>
    </MainViewList>
  );
}
