const { defineConfig, globalIgnores } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const prettier = require('eslint-config-prettier');
const globals = require('globals');

const phoneSdks = [
  '@react-native-firebase/*',
  '@react-native-google-signin/*',
  '@sentry/*',
  'clevertap-react-native',
  'react-native-fbsdk-next',
  'react-native-permissions',
  '@react-native-community/netinfo',
  'expo-secure-store',
  'expo-application',
  'expo-device',
];

module.exports = defineConfig([
  globalIgnores(['dist', 'android', 'ios', '.expo', 'test-results', 'playwright-report']),
  expo,
  prettier,
  {
    rules: {
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'no-console': 'error',
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            { group: phoneSdks, message: 'Outside SDKs are called only in src/platform.' },
            { group: ['@/*/index'], message: 'Import the file itself.' },
          ],
        },
      ],
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': 'error',
    },
  },
  {
    files: ['*.js', 'config/**', 'test/**/*.js', 'scripts/**'],
    languageOptions: { globals: globals.node },
  },
  { files: ['e2e/**'], rules: { 'react-hooks/rules-of-hooks': 'off' } },
  { files: ['src/platform/**', 'config/**'], rules: { 'no-restricted-imports': 'off' } },
  { files: ['scripts/**', 'backend/**', 'e2e/**'], rules: { 'no-console': 'off' } },
]);
