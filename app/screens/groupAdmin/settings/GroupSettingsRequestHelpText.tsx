/*
 * Edits the group's placeholderText in a single field, with the group supplied by SettingPage. An
 * emptied field is stored as null and not as an empty string, and the row in RequestSettings then
 * shows ToAdd in place of the text.
 */
import { __ } from '@/i18n';
import { FormItemLongText } from '@/Interface/Form';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { SettingPage } from '../frame/SettingPage';

/** What people read while they write a help request. */
export const GroupSettingsRequestHelpText = ({
  route,
}: ScreenProps<'GroupSettingsRequestHelpText'>) => (
  <SettingPage groupId={route.params._id} tip={__('groups.settings.requests.help_text.tip.body')}>
    {({ _id, placeholderText }) => (
      <FormItemLongText
        allowEmpty
        margin="Small"
        title={__('groups.settings.requests.help_text.title')}
        value={placeholderText}
        onChange={(text) => groupServerActions.update(_id, { placeholderText: text || null })}
      />
    )}
  </SettingPage>
);

GroupSettingsRequestHelpText.navigationOptions = () => ({
  title: __('groups.settings.requests.help_text.title'),
  alwaysShowTitle: true,
});
