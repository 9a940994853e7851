/*
 * Reads the device's model, app version and id from Expo on a phone.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

import type { DeviceState } from '@/core/store';

export const deviceFacts = (): Partial<DeviceState> => ({
  model: Device.modelName,
  deviceId: Device.modelId ?? Device.designName,
  appVersion: Application.nativeApplicationVersion,
  appBuild: Application.nativeBuildVersion,
});

/**
 * Being async, it also wraps Android's plain string, so callers get a promise either way.
 */
export const uniqueId = async () =>
  Platform.OS === 'ios' ? Application.getIosIdForVendorAsync() : Application.getAndroidId();
