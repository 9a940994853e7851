/*
 * Shows a switch for each feature the group's account offers, and stores the full set of enabled
 * features on each change. useInstantSetting holds the values the switches show and is given the
 * update to run.
 */
import type { GroupFeature, GroupRecord } from '@protocol';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { NoFeatures, SettingChoice } from '../frame/rows';
import { SettingPage } from '../frame/SettingPage';
import { useInstantSetting } from '../frame/useInstantSetting';

/** What a group can be used for, as far as its organisation allows it. */
export const GroupSettingsFeatures = ({ route }: ScreenProps<'GroupSettingsFeatures'>) => (
  <SettingPage groupId={route.params._id}>{(group) => <Features group={group} />}</SettingPage>
);

GroupSettingsFeatures.navigationOptions = () => ({
  title: __('groups.settings.features.section'),
  alwaysShowTitle: true,
});

function Features({ group }: { group: GroupRecord }) {
  // The record has one flag per feature, while the server takes a list of names; this object links
  // the two.
  const stored = {
    EVENTS: group.featureEventsEnabled,
    TASK_SHARING: group.featureRequestsEnabled,
  };
  // The list replaces flags with names: EVENTS on and TASK_SHARING off is sent as ['EVENTS'].
  const [enabled, setEnabled] = useInstantSetting(stored, (features) =>
    groupServerActions.update(group._id, {
      enabledFeatures: allFeatures.filter((feature) => features[feature]),
    }),
  );
  const rows = {
    EVENTS: {
      leftComponent: <Icons.Calendar />,
      title: __('nav.events'),
      text: __('groups.settings.features.events_description'),
    },
    TASK_SHARING: {
      leftComponent: <Icons.Wave />,
      title: __('system.requests'),
      text: __('groups.settings.features.requests_description'),
    },
  };

  const offered = allFeatures.filter((feature) => group.account.enabledFeatures.includes(feature));
  // This return has to stay below the hook, which must run on each render.
  if (offered.length === 0) return <NoFeatures />;
  return offered.map((feature) => (
    <SettingChoice
      key={feature}
      {...rows[feature]}
      value={enabled[feature]}
      onChange={() => setEnabled({ ...enabled, [feature]: !enabled[feature] })}
    />
  ));
}

/**
 * Also sets the order of the switches.
 */
const allFeatures: GroupFeature[] = ['EVENTS', 'TASK_SHARING'];
