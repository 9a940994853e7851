import { getCalendarPermissions, requestCalendarPermissions } from 'expo-calendar';

import { openAppSettings } from './openAppSettings';

/** On iOS, where adding entries needs no more. Android grants reading and writing together. */
const WRITE_ONLY = true;

async function mayAddEntries() {
  try {
    const { granted, canAskAgain } = await getCalendarPermissions(WRITE_ONLY);
    if (granted) return true;
    if (canAskAgain) return (await requestCalendarPermissions(WRITE_ONLY)).granted;
  } catch {
    // As with a blocked permission, only the settings can help.
  }
  await openAppSettings();
  return false;
}

/** Runs `onGranted` once entries may be added to the device's calendar. */
export async function calendarPermissions(onGranted?: () => void): Promise<void> {
  if (await mayAddEntries()) onGranted?.();
}
