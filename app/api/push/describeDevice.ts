/*
 * Collects facts about the device, the app and the network into one flat record. Each fact is a
 * function in a table, and `describeDevice` runs them one after another, awaiting each, so plain
 * values and promises are treated alike.
 */
import NetInfo from '@react-native-community/netinfo';
import * as Application from 'expo-application';
import * as Battery from 'expo-battery';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Paths } from 'expo-file-system';
import { hasServicesEnabledAsync } from 'expo-location';
import { Dimensions, PixelRatio } from 'react-native';

import { VerboseLog } from '@/core/base/VerboseLog';
import { isIphoneX, isRecord, timeZone } from '@/utils';

async function networkDetail(name: string) {
  // The details are null without a connection, and their fields differ by the kind of network, so
  // a name may well be missing.
  const details: unknown = (await NetInfo.fetch()).details;
  return isRecord(details) ? details[name] : undefined;
}

/**
 * The keys become the keys of the record that is sent. The values are functions so that they are
 * read at each call, and so that one that throws can be caught by itself.
 */
const facts: Record<string, () => unknown> = {
  version: () => `v${Application.nativeApplicationVersion}`,
  screen() {
    const { width, height } = Dimensions.get('screen');
    // Sizes are in layout units and may be fractions: 411.4 by 866.3 gives "411x866". The pixel
    // ratio below turns them into physical pixels.
    return `${Math.round(width)}x${Math.round(height)}`;
  },
  pixel: () => PixelRatio.get(),
  scale: () => PixelRatio.getFontScale(),
  time: () => new Date(),
  tz: timeZone,
  abis: () => Device.supportedCpuArchitectures,
  api: () => Device.platformApiLevel,
  app: () => Application.applicationName,
  base: () => Device.osBuildFingerprint,
  battery: () => Battery.getBatteryLevelAsync(),
  brand: () => Device.brand,
  buildId: () => Device.osBuildId,
  buildNum: () => Application.nativeBuildVersion,
  carrier: () => networkDetail('carrier'),
  // A full battery on the charger has a state of its own and counts as false here.
  charging: async () => (await Battery.getBatteryStateAsync()) === Battery.BatteryState.CHARGING,
  device: () => Device.deviceName,
  // The first exists on iOS only, the second on Android only.
  deviceId: () => Device.modelId ?? Device.designName,
  emulator: () => !Device.isDevice,
  freeDisk: () => Paths.availableDiskSpace,
  id: () => Application.applicationId,
  ip: () => networkDetail('ipAddress'),
  location: () => hasServicesEnabledAsync(),
  mfc: () => Device.manufacturer,
  model: () => Device.modelName,
  notch: () => isIphoneX(),
  sysVer: () => Device.osVersion,
  system: () => Device.osName,
  tablet: () => Device.deviceType === Device.DeviceType.TABLET,
  totalDisk: () => Paths.totalDiskSpace,
  totalMemory: () => Device.totalMemory,
  // The numeric enum is read backwards to get its name, such as "PHONE"; a device type of null
  // becomes "UNKNOWN".
  type: () => Device.DeviceType[Device.deviceType ?? Device.DeviceType.UNKNOWN],
  agent: () => Constants.getWebViewUserAgentAsync(),
};

/** What goes to the server with a push token. A fact that cannot be read is left out. */
export async function describeDevice() {
  const description: Record<string, unknown> = {};
  for (const [name, read] of Object.entries(facts)) {
    try {
      // Awaited inside the try, or a rejected promise would escape the catch and end the whole
      // description. A null or undefined result keeps its key; only a failure drops it.
      description[name] = await read();
    } catch (error) {
      VerboseLog.warn('NotificationService', `Error fetching device info for ${name}`, error);
    }
  }
  return description;
}
