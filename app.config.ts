import 'tsx/cjs';

import type { ExpoConfig } from 'expo/config';

import { readSettings } from './app/core/base/settings';
import { version } from './package.json';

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
    entitlements: { 'com.apple.security.application-groups': ['group.tuvo'] },
  },
  android: {
    package: 'app.tuvo',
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
    ['expo-notifications', { sounds: ['./app/assets/sounds/notification.wav'] }],
    'expo-sensors',
  ],
  experiments: { reactCompiler: true },
  extra: { settings: readSettings(process.env) },
};

export default config;
