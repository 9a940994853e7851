import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { Platform } from 'react-native';

import { NativeAlert } from '@/core/store';
import { __ } from '@/i18n';

import { acceptsDisclosure } from './disclosure';
import { openAppSettings } from './openAppSettings';

function explainBlocked() {
  NativeAlert.alert(
    __('system.location_permissions.title'),
    __('system.location_permissions.body'),
    // A page cannot open the browser's settings.
    Platform.OS === 'web'
      ? [{ text: __('system.ok') }]
      : [
          { text: __('system.cancel'), style: 'cancel' },
          { text: __('system.settings'), onPress: openAppSettings },
        ],
  );
}

/** Whether the position may be read; asks the person where that is still open. */
export async function requestLocationPermission(): Promise<boolean> {
  const { granted, status, canAskAgain } = await getForegroundPermissionsAsync();
  if (granted) return true;
  // A browser never asks twice, though it claims that it can.
  if (status === 'denied' && (!canAskAgain || Platform.OS === 'web')) {
    explainBlocked();
    return false;
  }
  return (
    (await acceptsDisclosure('location')) && (await requestForegroundPermissionsAsync()).granted
  );
}
