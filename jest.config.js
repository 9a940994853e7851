const { now, timeZone } = require('./test/moment.json');

// The servers that tests start follow it as well.
process.env.TUVO_CLOCK_AHEAD = Date.parse(now) - Date.now();
process.env.TZ = timeZone;
/** The moment of all tests, also of those whose timers don't run by themselves. */
const atTheMoment = {
  fakeTimers: { now: Date.parse(now) },
  setupFiles: ['<rootDir>/test/moment.ts'],
};

const aliases = {
  '^@/(.*)$': '<rootDir>/app/$1',
  '^@protocol$': '<rootDir>/protocol',
  '^@protocol/(.*)$': '<rootDir>/protocol/$1',
  '^@test/(.*)$': '<rootDir>/test/$1',
};
const moduleNameMapper = {
  ...aliases,
  // Only in this build are its callbacks recognised as worklets, as they are in the app.
  '^react-native-gesture-handler/ReanimatedSwipeable$':
    'react-native-gesture-handler/lib/module/components/ReanimatedSwipeable',
};

const shippedAsModules = [
  '@?react-native[^/]*',
  '@?expo[^/]*',
  '@react-navigation',
  '@gorhom',
  '@sentry',
  '@reduxjs',
  'emoji-regex',
  'entities',
  'supercluster|kdbush',
  'franc|trigram-utils|n-gram|collapse-white-space',
  'immer',
  'react-redux',
  'redux[^/]*',
  'reselect',
];

const babel = (caller) => ({ '\\.m?[jt]sx?$': ['babel-jest', { caller }] });

/** The whole app as a phone runs it, but for the native half. */
const phone = (platform) => ({
  ...atTheMoment,
  displayName: platform,
  preset: `jest-expo/${platform}`,
  roots: ['<rootDir>/e2e/phone'],
  testMatch: ['**/*.test.ts?(x)'],
  testEnvironment: '<rootDir>/e2e/phone/environment.ts',
  resolver: '<rootDir>/e2e/phone/resolver.js',
  moduleNameMapper: aliases,
  transform: {
    '\\.m?[jt]sx?$': [
      'babel-jest',
      {
        caller: {
          name: 'metro',
          bundler: 'metro',
          platform,
          supportsReactCompiler: true,
          isDev: true,
        },
        plugins: [require.resolve('./e2e/phone/lazyImports')],
      },
    ],
  },
  transformIgnorePatterns: [
    `/node_modules/(?!(${shippedAsModules.join('|')}|standard-navigation|react-freeze)/)`,
    '/node_modules/react-native-(reanimated|worklets)/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
  // Not `setupFiles`: those run before the environment has its server.
  setupFilesAfterEnv: [
    '<rootDir>/e2e/phone/device/faults.ts',
    '<rootDir>/e2e/phone/device/worklets.ts',
    'react-native-gesture-handler/jestSetup.js',
    '<rootDir>/e2e/phone/device/natives.ts',
    '<rootDir>/e2e/phone/device/network.ts',
    '<rootDir>/e2e/phone/device/hermes.ts',
  ],
});

module.exports = {
  // Only a guard against hanging: a test that draws whole screens takes seconds on a busy machine.
  testTimeout: 60_000,
  projects: [
    {
      ...atTheMoment,
      displayName: 'app',
      preset: 'jest-expo/web',
      roots: ['<rootDir>/app'],
      testMatch: ['**/*.test.ts?(x)'],
      // All languages and the phone library are there at once, as on a phone.
      moduleNameMapper: {
        ...moduleNameMapper,
        '^\\./(tables/)?others$': '<rootDir>/app/i18n/tables/others.ts',
        '^\\./phoneLibrary$': '<rootDir>/app/utils/phoneLibrary.ts',
      },
      transform: babel({
        name: 'metro',
        bundler: 'metro',
        platform: 'web',
        supportsReactCompiler: true,
      }),
      transformIgnorePatterns: [`/node_modules/(?!(${shippedAsModules.join('|')})/)`],
      setupFiles: [...atTheMoment.setupFiles, '<rootDir>/test/browserGaps.ts'],
    },
    {
      ...atTheMoment,
      displayName: 'node',
      testEnvironment: 'node',
      roots: ['<rootDir>/server', '<rootDir>/protocol', '<rootDir>/scripts'],
      testMatch: ['**/*.test.ts'],
      moduleNameMapper,
      transform: babel({ name: 'metro', bundler: 'metro', platform: 'web', isServer: true }),
      transformIgnorePatterns: ['/node_modules/(?!entities/)'],
    },
    phone('ios'),
    phone('android'),
  ],
};
