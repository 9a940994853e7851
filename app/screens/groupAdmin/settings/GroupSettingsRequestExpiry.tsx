/*
 * Offers the durations from the protocol's constants as radio buttons and stores the one that is
 * pressed. The choice starts from the group's expiryDuration.
 */
import type { GroupRecord } from '@protocol';
import { expiryDurations } from '@protocol/constants';

import { __ } from '@/i18n';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { SettingChoice } from '../frame/rows';
import { SettingPage } from '../frame/SettingPage';
import { useInstantSetting } from '../frame/useInstantSetting';
import { describeExpiry } from './describeExpiry';

/** How long a new help request stays open. */
export const GroupSettingsRequestExpiry = ({
  route,
}: ScreenProps<'GroupSettingsRequestExpiry'>) => (
  <SettingPage groupId={route.params._id} tip={__('groups.settings.requests.expiry.tip.body')}>
    {(group) => <Choices group={group} />}
  </SettingPage>
);

GroupSettingsRequestExpiry.navigationOptions = () => ({
  title: __('groups.settings.requests.expiry.title'),
  alwaysShowTitle: true,
});

function Choices({ group }: { group: GroupRecord }) {
  const [chosen, choose] = useInstantSetting(group.expiryDuration, (expiryDuration) =>
    groupServerActions.update(group._id, { expiryDuration }),
  );
  // The label goes on the first row as a heading for them all; the others get false. Durations
  // serve as keys, so they must be unique, and a stored value that is not among them leaves no
  // button selected.
  return expiryDurations.map((duration, index) => (
    <SettingChoice
      key={duration}
      variant="Radio"
      label={index === 0 && __('groups.settings.requests.expiry.label')}
      title={describeExpiry(duration)}
      value={duration === chosen}
      onChange={() => choose(duration)}
    />
  ));
}
