/*
 * Lists the groups the user belongs to, each with a switch for one kind of push. The route's
 * variant picks the kind, and each row reads it from the route itself rather than through props. A
 * row's value lives in the local settings under a key made from the kind and the group's id, and a
 * change goes through settingsActions.
 */
import type { GroupRow } from '@protocol';
import { StyleSheet } from 'react-native';

import { alreadyTold, defineList, useDataFetch } from '@/api';
import { useLocalSetting } from '@/core/store';
import { useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { FormItemLink, FormItemSwitch, RowValue } from '@/Interface/Form';
import { Illustration } from '@/Interface/Illustrations';
import { Loading, Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { MainViewStaticDataList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';

import { settingsActions } from '../settingsActions';

const groupList = defineList({ key: 'Groups.List', name: 'v2:groups.list' });

/** One push switch for each of the person's groups. */
export function NotificationsGroups({ route }: ScreenProps<'NotificationsGroups'>) {
  const groups = useDataFetch(groupList);
  // Groups the user is merely able to see are dropped. Owners and admins are kept even where
  // isMember is not set.
  const own = groups.data.filter(
    ({ isMember, isOwner, isAdmin }) => isMember || isOwner || isAdmin,
  );
  // Without a variant the rows could not tell which kind of push they switch, so none is shown.
  // The return comes after the fetching hook to keep the order of hooks stable.
  if (!route.params?.variant) return <Loading />;

  return (
    <MainViewStaticDataList
      list={groups}
      data={own}
      // The server lists the own groups first: with none among these rows, there are none.
      {...(groups.data.length > 0 && own.length === 0 && { total: 0 })}
      ItemComponent={NotificationsGroupsItem}
      ItemPlaceholderComponent={NotificationsGroupsItemPlaceholder}
      emptyState={{
        illustration: <Illustration.Cat />,
        title: __('system.no_groups_available'),
        body: __('settings.notifications.new_request.select_groups.empty.body'),
      }}
    />
  );
}

// Any variant but "Events", and also a missing one, gets the subtitle for new requests. The title
// is the same for both.
NotificationsGroups.navigationOptions = ({ route }: ScreenProps<'NotificationsGroups'>) => {
  const kind = route.params?.variant === 'Events' ? 'events' : 'new_request';
  return {
    title: __('settings.notifications.new_request.select_groups.title'),
    subtitle: __(`settings.notifications.${kind}.select_groups.subtitle`),
    alwaysShowTitle: true,
  };
};

function NotificationsGroupsItem({ _id, title, team }: GroupRow) {
  const { variant } = useRouteParams<'NotificationsGroups'>();
  const stem =
    variant === 'Events' ? 'perChannelEventsPushNotification' : 'perChannelPushNotification';
  // For a group with the id "abc" this gives "perChannelEventsPushNotification.abc" under Events
  // and "perChannelPushNotification.abc" otherwise. The server is sent the same key, so changing
  // its form would lose touch with the stored choices.
  const setting = `${stem}.${_id}`;
  // A group never switched has no stored value and counts as on.
  const isOn = useLocalSetting(setting) ?? true;

  return (
    <FormItemSwitch
      margin="Small"
      value={isOn}
      onChange={() => settingsActions.setSettings(setting, !isOn).catch(alreadyTold)}
    >
      <Typography variant="Labels">{title}</Typography>
      {!!team?.name && <RowValue>{team.name}</RowValue>}
    </FormItemSwitch>
  );
}

function NotificationsGroupsItemPlaceholder() {
  return (
    <FormItemLink margin="Small" rightComponent={null}>
      <PlaceholderContainer>
        <Placeholder style={styles.bar} />
      </PlaceholderContainer>
    </FormItemLink>
  );
}

const styles = StyleSheet.create({ bar: { width: '70%', height: 24 } });
