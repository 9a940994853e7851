import 'tsx/cjs';

import type { ExpoConfig } from 'expo/config';

import { readSettings } from './app/core/base/settings';
import { englishPermissions, translatedPermissions } from './app/i18n/permissionTexts';
import { version } from './package.json';

const settings = readSettings(process.env);
const NAVY = '#0B3152';

/** The web addresses that open the app. Phones hand over secure ones only. */
const appLinks = [`${settings.webApp}/`, `${settings.shortLinks}/a/`, `${settings.shortLinks}/r/`]
  .map((address) => new URL(address))
  .filter(({ protocol }) => protocol === 'https:');

const config: ExpoConfig = {
  name: 'Tuvo',
  slug: 'tuvo',
  scheme: 'tuvo',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './app/assets/icon.png',
  locales: Object.fromEntries(
    Object.entries(translatedPermissions).map(([language, ios]) => [language, { ios }]),
  ),
  ios: {
    supportsTablet: true,
    infoPlist: englishPermissions,
    bundleIdentifier: 'app.tuvo',
    associatedDomains: appLinks.length
      ? [...new Set(appLinks.map(({ host }) => `applinks:${host}`))]
      : undefined,
    entitlements: { 'com.apple.security.application-groups': ['group.tuvo'] },
  },
  android: {
    package: 'app.tuvo',
    // Libraries ask for these, and the app makes no use of them.
    blockedPermissions: [
      'android.permission.ACTIVITY_RECOGNITION',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.WRITE_CONTACTS',
    ],
    // Without this file of the push service, an Android phone gets no push token.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    intentFilters: appLinks.map(({ hostname, pathname }) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: { scheme: 'https', host: hostname, pathPrefix: pathname },
    })),
    adaptiveIcon: { foregroundImage: './app/assets/adaptive-icon.png', backgroundColor: NAVY },
  },
  web: { bundler: 'metro', output: 'single', favicon: './app/assets/favicon.png' },
  plugins: [
    [
      'expo-build-properties',
      {
        // Without a scene the app ends at once when it was built with Xcode 27.
        ios: { enableSceneSupport: true },
        android: {
          usesCleartextTraffic: settings.remote[settings.defaultServer]?.startsWith('ws:'),
        },
      },
    ],
    ['expo-localization', { supportsRTL: false }],
    [
      'expo-splash-screen',
      { image: './app/assets/adaptive-icon.png', imageWidth: 288, backgroundColor: NAVY },
    ],
    'expo-system-ui',
    ['expo-calendar', { writeOnlyAccess: true, remindersPermission: false }],
    [
      'expo-location',
      { locationAlwaysPermission: false, locationAlwaysAndWhenInUsePermission: false },
    ],
    ['expo-camera', { microphonePermission: false, recordAudioAndroid: false }],
    ['expo-image-picker', { microphonePermission: false }],
    ['expo-media-library', { granularPermissions: [] }],
    [
      'react-native-maps',
      {
        iosGoogleMapsApiKey: process.env.GOOGLE_MAPS_API,
        androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_API ?? 'local',
      },
    ],
    [
      'expo-notifications',
      {
        icon: './app/assets/notification-icon.png',
        color: NAVY,
        sounds: ['./app/assets/sounds/notification.wav'],
        defaultChannel: 'tuvo-android-channel-v1',
      },
    ],
    // Keeps the login token out of Android's backups, from which it could not be decrypted.
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-sensors',
  ],
  experiments: { reactCompiler: true },
  extra: { settings },
};

export default config;
