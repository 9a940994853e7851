/*
 * Shows a switch for each request option and stores the whole set whenever one is flipped. The
 * names, texts and toggling rule come from requestOptions, while the icons are kept here.
 */
import type { GroupRecord } from '@protocol';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { SettingChoice } from '../frame/rows';
import { SettingPage } from '../frame/SettingPage';
import { useInstantSetting } from '../frame/useInstantSetting';
import { optionTexts, requestOptionNames, toggleOption } from './requestOptions';

/** What new help requests may make use of. */
export const GroupSettingsRequestOptions = ({
  route,
}: ScreenProps<'GroupSettingsRequestOptions'>) => (
  <SettingPage
    groupId={route.params._id}
    tipIcon="Info"
    tip={__('groups.settings.request_options.info')}
  >
    {(group) => <Options group={group} />}
  </SettingPage>
);

GroupSettingsRequestOptions.navigationOptions = () => ({
  title: __('groups.settings.request_options.title'),
  alwaysShowTitle: true,
});

/**
 * Looked up by option name, so an option added to requestOptionNames needs an icon here as well.
 */
const icons = {
  allowAgreementLimit: <Icons.Handshake />,
  allowStartDate: <Icons.Calendar variant="Start" />,
  allowPublishDate: <Icons.Publish />,
  allowRepeats: <Icons.Repeat />,
  allowDirectAgreements: <Icons.Agreement />,
};

function Options({ group }: { group: GroupRecord }) {
  // The update carries the complete options object, not just the one that changed.
  const [options, setOptions] = useInstantSetting(group.requestOptions, (requestOptions) =>
    groupServerActions.update(group._id, { requestOptions }),
  );
  // One entry in optionTexts yields two translation keys: the title, and the same key with
  // '_description' for the text below it.
  return requestOptionNames.map((option) => (
    <SettingChoice
      key={option}
      leftComponent={icons[option]}
      title={__(`groups.settings.request_options.${optionTexts[option]}`)}
      text={__(`groups.settings.request_options.${optionTexts[option]}_description`)}
      value={options[option]}
      onChange={() => setOptions(toggleOption(options, option))}
    />
  ));
}
