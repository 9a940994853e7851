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
          ],
          patterns: [
            {
              group: ['zod', '@protocol/*', '!@protocol/constants'],
              allowTypeImports: true,
              message: 'The app takes only the types of the protocol.',
            },
          ],
        },
      ],
    },
  },
);
