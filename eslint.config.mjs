/*
 * Sets the lint rules in layers, from the whole project down to parts of the app. Every block that
 * matches a file applies to it, and a later one adds its rules to the earlier ones. The layers for
 * the app keep out what a browser should not load or cannot do, older components that have newer
 * forms, and globals and syntax that phones lack. Folders and file names listed under ignores are
 * exempt from their own block only, so a browser form may use window but still keeps to the limits
 * on imports.
 */
import reactHooks from 'eslint-plugin-react-hooks';
import { defineConfig, globalIgnores } from 'eslint/config';
import typescript from 'typescript-eslint';

export default defineConfig(
  globalIgnores(['.expo', 'android', 'ios', 'data', 'dist', 'scratch', 'test-results']),
  typescript.configs.recommended,
  {
    rules: {
      eqeqeq: ['error', 'smart'],
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', ignoreRestSiblings: true },
      ],
    },
  },
  { files: ['**/*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
  {
    files: ['app/**'],
    extends: [reactHooks.configs.flat.recommended],
    rules: {
      'no-console': 'error',
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: ['Alert'],
              message: 'It does nothing in a browser: use NativeAlert.',
            },
            { name: '@protocol', allowTypeImports: true, message: 'It holds schemas.' },
            {
              name: 'libphonenumber-js',
              allowTypeImports: true,
              message: 'A browser fetches it later: use utils/phoneLibrary.',
            },
          ],
          patterns: [
            {
              group: ['react-native-reanimated'],
              importNamePattern:
                '^(Bounce|Flip|LightSpeed|Pinwheel|Roll|Rotate|Slide|Stretch)(In|Out)',
              message: 'A browser gets only what fades or zooms: metro.config.js leaves it out.',
            },
            {
              group: [
                'zod',
                '@protocol/*',
                '!@protocol/constants',
                '!@protocol/markup',
                '!@protocol/recurrence',
                '!@protocol/search',
              ],
              allowTypeImports: true,
              message:
                'The app takes only the types of the protocol, and what its files without schemas hold.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['app/**'],
    ignores: [
      'app/Interface/{Legacy,Lists,Table}/**',
      'app/screens/gallery/**',
      'app/screens/home/older/**',
    ],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: '@/Interface/Legacy',
              allowImportNames: [
                'ActionButton',
                'Body',
                'CircleIcon',
                'FaceRowLegacyLargeFacePile',
                'htmlStyles',
                'layoutStyles',
              ],
              message: 'The rest of the older generation has newer forms: Icons, Label, Card ...',
            },
            {
              name: '@/Interface/Table',
              allowImportNames: ['TableSelectTeamItem'],
              message: 'Its newer form is Form.',
            },
            { name: '@/Interface/Lists', message: 'Its newer forms are MainView and ListItem.' },
          ],
          patterns: ['@/Interface/{Legacy,Lists,Table}/*'],
        },
      ],
    },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    // Browser forms, and the page that phones show in a web view.
    ignores: ['**/*.web.*', '**/*.test.*', 'app/screens/modals/longText/EditorPage.tsx'],
    rules: {
      'no-restricted-globals': [
        'error',
        ...[
          ...['document', 'window', 'navigator', 'location', 'history', 'localStorage'],
          ...['sessionStorage', 'matchMedia', 'getComputedStyle', 'addEventListener'],
          ...['removeEventListener', 'crypto', 'Buffer', 'Iterator', 'MessageChannel'],
        ].map((name) => ({ name, message: 'Phones lack it: a browser form stands in X.web.tsx.' })),
      ],
      'no-restricted-syntax': [
        'error',
        ...[
          'MemberExpression[property.name="toSorted"]',
          'MemberExpression[object.name=/^(Object|Map)$/][property.name="groupBy"]',
          'MemberExpression[object.name="Array"][property.name="fromAsync"]',
          'MemberExpression[object.name="Intl"]:not([property.name=/^(Collator|DateTimeFormat|NumberFormat)$/])',
          // The helpers of iterators; those of arrays are fine.
          'MemberExpression[property.name=/^(map|filter|take|drop|flatMap|reduce|toArray|forEach|some|every|find)$/] > CallExpression.object > MemberExpression[object.name!="Object"][property.name=/^(keys|values|entries|matchAll)$/]',
          'Literal[regex.flags=/v/]',
        ].map((selector) => ({ selector, message: "Phones' engine lacks it." })),
      ],
    },
  },
);
