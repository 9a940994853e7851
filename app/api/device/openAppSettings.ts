import { Linking } from 'react-native';

import { VerboseLog } from '@/core/base/VerboseLog';

/** Opens the app's page in the phone's settings, where a blocked permission can be given. */
export async function openAppSettings(): Promise<void> {
  try {
    await Linking.openSettings();
  } catch {
    VerboseLog.warn('Permissions', 'cannot open settings');
  }
}
