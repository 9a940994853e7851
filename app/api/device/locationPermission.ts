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

interface PermissionOptions {
  /** False where the position is only a help: then a refusal goes without a word. */
  explains?: boolean;
}

/** Whether the position may be read. It asks where that is still open, and explains a refusal. */
export async function requestLocationPermission({
  explains = true,
}: PermissionOptions = {}): Promise<boolean> {
  const { granted, status, canAskAgain } = await getForegroundPermissionsAsync();
  if (granted) return true;
  // A browser never asks twice, though it claims that it can.
  if (status === 'denied' && (!canAskAgain || Platform.OS === 'web')) {
    if (explains) explainBlocked();
    return false;
  }
  if (!(await acceptsDisclosure('location'))) return false;
  const answer = await requestForegroundPermissionsAsync();
  if (!answer.granted && explains) explainBlocked();
  return answer.granted;
}
