/*
 * Sums up a unit's access and the privacy of its members in two rows, each leading to the screen
 * where that setting is changed. Nothing is saved here. The route's params serve twice, first for
 * the frame to find the unit and then unchanged as the params of both screens, so all three need
 * the same pair of ids.
 */
import { __ } from '@/i18n';
import { FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Navigate, type ScreenProps } from '@/navigation';

import { describeAccess } from '../frame/describeAccess';
import { GroupUnitFrame } from '../frame/GroupUnitFrame';

/** How people come in through a unit, and who sees those who are in. */
export const GroupActionSheetUnitAccessAndPrivacy = ({
  route: { params: place },
}: ScreenProps<'GroupActionSheetUnitAccessAndPrivacy'>) => (
  <GroupUnitFrame {...place}>
    {({ unit: { access, showMembers } }) => (
      <MainViewList>
        <FormItemChoice
          leftComponent={describeAccess(access).icon}
          subtitle={describeAccess(access).label}
          title={__('groups.collaborator_settings.access.access.title')}
          onPress={() => Navigate.to('GroupCollaboratorSettingsAccess', place)}
        />
        <FormItemChoice
          leftComponent={showMembers ? <Icons.Eye /> : <Icons.EyeOff />}
          title={__('system.member_privacy')}
          subtitle={__(showMembers ? 'system.visible_members' : 'system.hidden_members')}
          onPress={() => Navigate.to('GroupCollaboratorSettingsPrivacy', place)}
        />
      </MainViewList>
    )}
  </GroupUnitFrame>
);

// The frame gets no heading here, so the title is set in the options.
GroupActionSheetUnitAccessAndPrivacy.navigationOptions = () => ({
  title: __('groups.collaborator_settings.access.title'),
  alwaysShowTitle: true,
});
