const moduleNameMapper = {
  '^@/(.*)$': '<rootDir>/app/$1',
  '^@protocol$': '<rootDir>/protocol',
  '^@protocol/(.*)$': '<rootDir>/protocol/$1',
  '^@test/(.*)$': '<rootDir>/test/$1',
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
  'franc|trigram-utils|n-gram|collapse-white-space',
  'immer',
  'react-redux',
  'redux[^/]*',
  'reselect',
];

const babel = (caller) => ({ '\\.m?[jt]sx?$': ['babel-jest', { caller }] });

module.exports = {
  // Only a guard against hanging: a test that draws whole screens takes seconds on a busy machine.
  testTimeout: 60_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/web',
      roots: ['<rootDir>/app'],
      testMatch: ['**/*.test.ts?(x)'],
      moduleNameMapper,
      transform: babel({
        name: 'metro',
        bundler: 'metro',
        platform: 'web',
        supportsReactCompiler: true,
      }),
      transformIgnorePatterns: [`/node_modules/(?!(${shippedAsModules.join('|')})/)`],
      setupFiles: ['<rootDir>/test/browserGaps.ts'],
    },
    {
      displayName: 'node',
      testEnvironment: 'node',
      roots: ['<rootDir>/server', '<rootDir>/protocol', '<rootDir>/scripts'],
      testMatch: ['**/*.test.ts'],
      moduleNameMapper,
      transform: babel({ name: 'metro', bundler: 'metro', platform: 'web', isServer: true }),
    },
  ],
};
