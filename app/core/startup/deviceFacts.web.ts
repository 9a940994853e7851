import Constants from 'expo-constants';

import { id } from '@/core/base/id';
import { appStore, type DeviceState } from '@/core/store';

export const deviceFacts = (): Partial<DeviceState> => ({
  model: 'Browser',
  deviceId: 'web',
  appVersion: Constants.expoConfig?.version ?? null,
  appBuild: null,
});

/** A browser has no id of its own; one is made up and stays in the persisted state. */
export const uniqueId = async () => appStore.getState().device.uuid ?? id();
