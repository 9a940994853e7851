/*
 * Shows the four main push switches: requests, events, notices and messages. Each reads its value
 * from the local settings and writes it through settingsActions, which updates the store before
 * the server answers. Requests and events can also be narrowed to single groups, on a screen
 * reached through a link under the switch.
 */
import type { pushSwitches } from '@protocol/constants';
import { StyleSheet, View } from 'react-native';

import { useLocalSetting } from '@/core/store';
import { __ } from '@/i18n';
import { FormItemDescription, FormItemLink } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate, type RouteParams } from '@/navigation';

import { settingsActions } from '../settingsActions';
import { SwitchRow } from '../SwitchRow';

export function NotificationsSettings() {
  return (
    <MainViewList>
      <PushSwitch
        setting="boardPushNotifications"
        label={__('form.new_request')}
        note={__('settings.notifications.new_request.note')}
        perGroup="Requests"
      />
      <PushSwitch
        setting="eventsPushNotifications"
        label={__('nav.events')}
        note={__('settings.notifications.events.note')}
        perGroup="Events"
      />
      <PushSwitch
        setting="noticesPushNotifications"
        label={__('notices.title')}
        note={__('settings.notifications.new_post.note')}
      />
      <PushSwitch
        setting="messagePushNotifications"
        label={__('nav.messages')}
        note={__('settings.notifications.messages.note')}
      />
    </MainViewList>
  );
}

NotificationsSettings.navigationOptions = () => ({
  title: __('system.notifications'),
  alwaysShowTitle: true,
});

interface PushSwitchProps {
  /**
   * Limited to the names in the protocol's list of push switches, so a misspelt setting fails to
   * compile.
   */
  setting: (typeof pushSwitches)[number];
  label: string;
  note: string;
  /** Set where the pushes can be narrowed down to single groups. */
  perGroup?: RouteParams<'NotificationsGroups'>['variant'];
}

/**
 * The link to the single groups appears only where perGroup is given and the switch is on. Turning
 * the switch off hides the link but leaves the choices per group as they are, since only this one
 * setting is written.
 */
function PushSwitch({ setting, label, note, perGroup }: PushSwitchProps) {
  // A setting that was never stored counts as on, as it does for the single groups. The fallback
  // must not be written with ||, which would turn a stored false into true.
  const isOn = useLocalSetting(setting) ?? true;
  return (
    <View role="group" aria-label={label}>
      <SwitchRow
        margin="Tiny"
        label={label}
        aria-label={label}
        leftComponent={<Icons.Notification />}
        title={__('settings.notifications.push_notifications')}
        value={isOn}
        onValueChange={(value) => settingsActions.setSettings(setting, value)}
      />
      {perGroup && isOn && (
        <FormItemLink
          margin="Small"
          leftComponent={<Icons.Tuvo />}
          onPress={() => Navigate.to('NotificationsGroups', { variant: perGroup })}
        >
          <Typography>{__('settings.notifications.new_request.select_groups.title')}</Typography>
        </FormItemLink>
      )}
      <FormItemDescription style={styles.note}>{note}</FormItemDescription>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { marginHorizontal: 24, marginTop: 4, marginBottom: 16 },
});
