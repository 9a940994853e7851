/*
 * Builds the settings page from rows that lead to other screens, switches, a feedback card and the
 * logout button. Language, theme and logout are handed to functions in operations, which cover the
 * screen or ask first. The switches hold no state of their own: they show what the store or
 * AppDefaults says, so a change that is cancelled or refused needs no undoing here.
 */
import { type ReactNode, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';

import { AppDefaults } from '@/core/base/AppDefaults';
import { purgeLocalCache } from '@/core/session';
import { coreStateActions, useDispatch, useIsDebug, useIsTester, useUser } from '@/core/store';
import { __, useLocale } from '@/i18n';
import { Button } from '@/Interface/Button';
import { CountryFlag } from '@/Interface/Countries';
import { RowValue } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewList, MainViewListItem } from '@/Interface/MainView';
import { Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { settingsActions } from '../settingsActions';
import { SwitchRow } from '../SwitchRow';
import { VersionLabel } from '../VersionLabel';
import { askToLogOut, askToSwitchTheme, setLanguage } from './operations';
import { SettingsFeedback } from './SettingsFeedback';
import { Languages, SettingsLanguageDrawer } from './SettingsLanguageDrawer';

/**
 * The debug switch is there for testers and for anyone with debug on. Someone who is not a tester
 * and turns debug off therefore loses the row at once, and cannot turn it on again from here.
 */
export function Settings() {
  const user = useUser();
  const dispatch = useDispatch();
  const isTester = useIsTester();
  const isDebug = useIsDebug();
  // The theme is kept outside React in AppDefaults, so the page subscribes to it and redraws when
  // it changes. Any theme other than "dark", such as "default", shows the switch as off.
  const isDark = useSyncExternalStore(AppDefaults.onChange, AppDefaults.getTheme) === 'dark';
  const spoken = useLocale();
  // A locale that is not in the list falls back to the first entry, English, so the flag and label
  // below always have something to show.
  const language = Languages.find(({ key }) => key === spoken) ?? Languages[0];

  // The drawer gets the locale in use rather than the fallback, so with an unlisted locale no
  // language is ticked in it.
  const chooseLanguage = () =>
    Drawer.open(<SettingsLanguageDrawer value={spoken} onChange={setLanguage} />);

  return (
    <MainViewList>
      <Row
        icon={<CountryFlag iso2={language.flag} />}
        title={__('settings.language.title')}
        value={language.label}
        onPress={chooseLanguage}
      />
      <Row
        icon={<Icons.Notification />}
        title={__('system.notification_settings')}
        onPress={() => Navigate.to('NotificationsSettings')}
      />
      <Row
        icon={<Icons.User variant="Remove" />}
        title={__('system.blocked_users')}
        onPress={() => Navigate.to('BlockedUsers')}
      />
      <Row
        icon={<Icons.Post />}
        title={__('system.tuvo_terms_and_privacy')}
        onPress={() => Navigate.to('TermsPrivacy')}
      />
      <Row
        icon={<Icons.Licenses />}
        title={__('system.licenses')}
        onPress={() => Navigate.to('Licenses')}
      />
      <Row icon={<Icons.Clean />} title={__('settings.purge_cache')} onPress={purgeLocalCache} />
      <Row
        last
        icon={<Icons.Trash />}
        title={__('settings.delete_account.title')}
        onPress={() => Navigate.to('DeleteAccount')}
      />

      <SwitchRow
        margin="Large"
        label={__('units.settings.general.title')}
        leftComponent={<Icons.Idea />}
        title={__('settings.dark_mode.title')}
        description={__('settings.dark_mode.description')}
        value={isDark}
        onPress={() => askToSwitchTheme(!isDark)}
      />
      <SwitchRow
        label={__('confirm_tracking.settings_label')}
        leftComponent={<Icons.Analytics color="AlmostBlack" />}
        title={__('confirm_tracking.settings_label')}
        subtitle={__('confirm_tracking.settings_description')}
        description={__('confirm_tracking.additional_description')}
        value={!!user?.enableTracking}
        onValueChange={settingsActions.setAnalytics}
      />
      {(isTester || isDebug) && (
        <SwitchRow
          margin="Small"
          label={__('settings.testing_tools.title')}
          leftComponent={<Icons.Bug />}
          title={__('settings.testing_tools.enable_debug')}
          value={isDebug}
          onValueChange={(debug) => dispatch(coreStateActions.setDebug(debug))}
        />
      )}

      <SettingsFeedback />
      <Button
        variant="Error"
        size="Large"
        rightComponent={<Icons.Logout />}
        onPress={askToLogOut}
        style={styles.logout}
      >
        {__('settings.logout.title')}
      </Button>
      <VersionLabel />
    </MainViewList>
  );
}

Settings.navigationOptions = () => ({
  title: __('system.settings_and_privacy'),
  alwaysShowTitle: true,
});

interface RowProps {
  icon: ReactNode;
  title: string;
  /**
   * Shown beside the title as the current choice; left out when absent or empty.
   */
  value?: string;
  /**
   * Drops the line below the row, for the one that ends the block.
   */
  last?: boolean;
  onPress: () => void;
}

/**
 * A row has a border below it unless told otherwise, so when rows are added or moved, the last
 * flag must stay with the bottom one.
 */
function Row({ icon, title, value, last, onPress }: RowProps) {
  return (
    <MainViewListItem leftComponent={icon} borderBottom={!last} onPress={onPress}>
      <Typography>{title}</Typography>
      {!!value && <RowValue>{value}</RowValue>}
    </MainViewListItem>
  );
}

const styles = StyleSheet.create({ logout: { marginHorizontal: 16, marginTop: 8 } });
