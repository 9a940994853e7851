import Constants from 'expo-constants';

import type { AppSettings } from './settings';

/** A phone gets its settings with the build, from app.config.ts. */
export const givenSettings: AppSettings | undefined = Constants.expoConfig?.extra?.settings;
