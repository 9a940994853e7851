/*
 * Chooses between the notice for an outdated app and the running app, and layers what belongs
 * above the screens. Keys steer what starts over: a change of person, language or navigator mounts
 * just the parts that carry it in their key, while the rest goes on undisturbed.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { Debug, DebugRecordingBadge, LoggedUser } from '@/core/debug';
import { useUserId } from '@/core/store';
import { useLocale } from '@/i18n';
import { AlertHost, ThemedStatusBar } from '@/Interface/Overlays';
import { SnackbarOverlay } from '@/Interface/Snackbar';
import { useTheme } from '@/Interface/Theme';
import type { NavigationMode } from '@/navigation';
import { Navigation } from '@/navigation/navigators';
import { GroupTermsReview } from '@/screens/units';

import { ApiSubscriptions } from './badges/ApiSubscriptions';
import { Deprecated } from './Deprecated';
import { navigatorKey } from './navigationMode';
import { Notification } from './push/Notification';
import { RoundedCorners } from './RoundedCorners';
import { ScreenCoverOverlay } from './ScreenCoverOverlay';
import { Surveys } from './Surveys';
import { useRootMain } from './useRootMain';

export function RootMain() {
  const { defaultStatusBar } = useTheme();
  // isDeprecated wins over any mode: Shell is unmounted then, and with it the navigators, the
  // notifications and the badge subscription.
  const { mode, isDeprecated } = useRootMain();
  const language = useLocale();

  return (
    <>
      <ThemedStatusBar force barStyle={defaultStatusBar} />
      {isDeprecated ? <Deprecated key={language} /> : <Shell mode={mode} />}
      <RoundedCorners />
    </>
  );
}

/** The navigators, and what lies above every screen: each element over the earlier ones. */
function Shell({ mode }: { mode: NavigationMode }) {
  // As a key it gives another person a fresh Notification and terms review, with nothing left from
  // the one before. Notification also waits until no new name is required.
  const userId = useUserId();
  // Serves only as a key, so a new language mounts the snackbars and the alerts again.
  const language = useLocale();
  // Handed to the navigators, in addition to the Debug and SnackbarOverlay that are drawn below
  // over the screens.
  const overSheets = (
    <>
      <Debug />
      <SnackbarOverlay />
    </>
  );

  // A mode with the same navigatorKey reaches the mounted navigators as new props; a different key
  // replaces them, and their state is lost.
  return (
    <>
      <View style={styles.screens}>
        <Navigation key={navigatorKey(mode)} {...mode} overSheets={overSheets} />
      </View>
      {!!userId && !mode.requireNewName && <Notification key={userId} userId={userId} />}
      {navigatorKey(mode) === 'Regular' && <GroupTermsReview key={`terms-${userId}`} />}
      <ApiSubscriptions />
      <LoggedUser />
      <DebugRecordingBadge />
      <Debug />
      <Surveys />
      <ScreenCoverOverlay />
      <Fragment key={language}>
        <SnackbarOverlay />
        <AlertHost />
      </Fragment>
    </>
  );
}

// What slides out at the bottom, such as the tab bar, stays inside.
const styles = StyleSheet.create({ screens: { flex: 1, overflow: 'hidden' } });
