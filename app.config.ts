import 'tsx/cjs';

import type { ExpoConfig } from 'expo/config';

import { readSettings } from './app/core/base/settings';
import { version } from './package.json';

const settings = readSettings(process.env);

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
  ios: {
    bundleIdentifier: 'app.tuvo',
    associatedDomains: appLinks.length
      ? [...new Set(appLinks.map(({ host }) => `applinks:${host}`))]
      : undefined,
    entitlements: { 'com.apple.security.application-groups': ['group.tuvo'] },
  },
  android: {
    package: 'app.tuvo',
    // Without this file of the push service, an Android phone gets no push token.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    intentFilters: appLinks.map(({ hostname, pathname }) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: { scheme: 'https', host: hostname, pathPrefix: pathname },
    })),
    adaptiveIcon: { foregroundImage: './app/assets/adaptive-icon.png', backgroundColor: '#0B3152' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './app/assets/favicon.png' },
  plugins: [
    ['expo-calendar', { writeOnlyAccess: true, remindersPermission: false }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Tuvo uses your location to find groups and events near you.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Tuvo uses the photos that you choose for profiles, covers and messages.',
        cameraPermission: 'Tuvo uses the camera to take photos and to scan tickets.',
        microphonePermission: false,
      },
    ],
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
