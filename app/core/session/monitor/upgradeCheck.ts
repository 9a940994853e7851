/*
 * Asks the server how it regards the running app version and acts on the answer: an unsupported
 * version sets `deprecated` in the store, a merely outdated one gets an alert whose second button
 * opens the store page. The check runs at each new connection, so the alert is held back while one
 * with the same title is still queued.
 */
import { Linking, Platform } from 'react-native';

import { serverClient, Tracking } from '@/api';
import { appSettings } from '@/core/base/config';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, coreStateActions, NativeAlert } from '@/core/store';
import { __ } from '@/i18n';
import { platform } from '@/utils';

const TAG = 'Connection';

export function openStorePage() {
  Linking.openURL(platform(appSettings.stores.ios, appSettings.stores.android)).catch((error) =>
    VerboseLog.warn(TAG, 'Unable to open the store page', error),
  );
}

function offerUpgrade() {
  const title = __('update.title');
  // A shaky line connects many times while the person has not answered yet.
  if (appStore.getState().alerts.some((alert) => alert.title === title)) return;

  Tracking.UpgradeDialogViewed();
  NativeAlert.alert(title, __('update.body'), [
    { text: __('system.cancel'), style: 'cancel' },
    { text: __('system.update'), onPress: openStorePage },
  ]);
}

/** Asks the server whether this version of the app is still supported. Never rejects. */
export async function checkForUpgrade() {
  const { appVersion, uuid } = appStore.getState().device;
  if (!appVersion) return VerboseLog.warn(TAG, 'Missing version for upgrade check');

  try {
    const { currentVersionSupported, upgradeRequired } = await serverClient.call('shouldUpgrade', {
      platform: Platform.OS,
      version: `v${appVersion}`,
      os: Platform.Version,
      deviceId: uuid ?? 'unknown-device',
    });
    // Only an explicit false deprecates the version; an answer without the field counts as
    // supported. The flag is written either way, so a later answer can lift it.
    const deprecated = currentVersionSupported === false;
    appStore.dispatch(coreStateActions.setDeprecated(deprecated));

    // Deprecation wins: with `currentVersionSupported: false` and `upgradeRequired: true` no alert
    // appears.
    if (deprecated) VerboseLog.warn(TAG, 'App version is deprecated');
    else if (upgradeRequired) offerUpgrade();
  } catch (error) {
    VerboseLog.warn(TAG, 'Error checking for upgrade:', error);
  }
}
