/*
 * Shows a unit's welcome post in one row that opens GroupWelcomeNotice; nothing is saved here. The
 * text is the welcomeNotice of the unit that GroupUnitFrame hands in. The target route takes the
 * group's id as `_id`, not as groupId, and the unit's teamId as unitId.
 */
import { __ } from '@/i18n';
import { FormItemChoice } from '@/Interface/Form';
import { MainViewList } from '@/Interface/MainView';
import { Navigate, type ScreenProps } from '@/navigation';

import { GroupUnitFrame } from '../frame/GroupUnitFrame';
import { SettingTip, TextValue } from '../frame/rows';

/** Leads to what a unit greets its newcomers with. */
export const GroupCollaboratorSettingsWelcomePost = ({
  route,
}: ScreenProps<'GroupCollaboratorSettingsWelcomePost'>) => (
  <GroupUnitFrame {...route.params}>
    {({ group, unit: { teamId, welcomeNotice } }) => (
      <MainViewList>
        <SettingTip>{__('groups.collaborator_settings.welcome_post.tip.body')}</SettingTip>
        <FormItemChoice
          title={__('system.welcome_post')}
          subtitle={<TextValue>{welcomeNotice}</TextValue>}
          onPress={() => void Navigate.to('GroupWelcomeNotice', { _id: group._id, unitId: teamId })}
        />
      </MainViewList>
    )}
  </GroupUnitFrame>
);

GroupCollaboratorSettingsWelcomePost.navigationOptions = () => ({
  title: __('system.welcome_post'),
  alwaysShowTitle: true,
});
