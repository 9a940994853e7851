/*
 * Offers the ways of registering time as radio buttons and stores the chosen one. The group holds
 * this as flags, so trackingOf turns them into a single choice and flagsOf turns a choice back
 * into fields to update.
 */
import type { GroupRecord } from '@protocol';

import { __ } from '@/i18n';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { SettingChoice } from '../frame/rows';
import { SettingPage } from '../frame/SettingPage';
import { useInstantSetting } from '../frame/useInstantSetting';
import { flagsOf, timeTracking, trackingChoices, trackingOf } from './timeTracking';

/** Whether, and by whom, time spent on help requests is registered. */
export const GroupSettingsRequestDuration = ({
  route,
}: ScreenProps<'GroupSettingsRequestDuration'>) => (
  <SettingPage groupId={route.params._id} tip={__('groups.general.duration.note')}>
    {(group) => <Choices group={group} />}
  </SettingPage>
);

GroupSettingsRequestDuration.navigationOptions = () => ({
  title: __('groups.general.duration.title'),
  alwaysShowTitle: true,
});

function Choices({ group }: { group: GroupRecord }) {
  // The two conversions have to mirror each other, or a stored choice would come back as a
  // different one.
  const [chosen, choose] = useInstantSetting(trackingOf(group), (tracking) =>
    groupServerActions.update(group._id, flagsOf(tracking)),
  );
  const texts = timeTracking();

  return trackingChoices.map((tracking) => {
    // The icon is taken out because SettingChoice expects it as leftComponent; the rest is passed
    // on as is.
    const { icon, ...words } = texts[tracking];
    return (
      <SettingChoice
        key={tracking}
        variant="Radio"
        leftComponent={icon}
        {...words}
        value={tracking === chosen}
        onChange={() => choose(tracking)}
      />
    );
  });
}
