/**
 * Sets the lint rules for the app, its test backend, the browser tests and the scripts. General
 * rules come first, and later entries narrow or lift them for certain folders. The lists above the
 * export feed those rules: one names packages that need a wrapper, and the others tell what a
 * browser offers but a phone doesn't.
 */
const { defineConfig, globalIgnores } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const prettier = require('eslint-config-prettier');
const globals = require('globals');

/**
 * Imports of these are errors except in the folders where the rule is switched off near the end. A
 * new SDK that runs on the phone has to be added here to be covered.
 */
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
  '@react-native-community/datetimepicker',
  '@sbaiahmed1/react-native-biometrics',
  'expo-apple-authentication',
  'expo-file-system',
  'expo-location',
  'expo-speech-recognition',
  'expo-store-review',
  'expo-video-thumbnails',
  'paytm_allinone_react-native',
  'react-native-blob-util',
  'react-native-image-crop-picker',
  'react-native-maps',
  'react-native-razorpay',
  'react-native-webview',
];

// The browser's globals that the phone has, too: those of React Native, and these two.
const phoneGlobals = { ...globals['react-native'], structuredClone: false, TextDecoder: false };
/**
 * Only the names matter here: `in` looks for the key, so an entry of `false`, which means
 * read-only, still counts as present. `structuredClone` is thus allowed in the app's code.
 */
const browserOnly = Object.keys(globals.browser).filter((name) => !(name in phoneGlobals));

/**
 * These names become a pattern in a selector below, joined with "|". `Intl.NumberFormat` passes,
 * while `Intl.PluralRules` is reported.
 */
const phoneIntl = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];

// Where several entries match a file, the later one wins, so the order matters. Switching off
// `no-restricted-imports` for src/platform, src/api and the wrappers in src/ui lifts all its
// limits there, those on axios and React Native's own components included. The wrappers need this,
// as they import what they replace. Files for the web and unit tests are spared the phone's
// limits, because they don't run on a phone.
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
          paths: [
            {
              name: 'axios',
              message: 'Import it from src/api/patchedAxios.ts, which sends no cookies.',
              allowTypeImports: true,
            },
            {
              name: 'react-native',
              importNames: ['Pressable', 'TouchableOpacity', 'TouchableWithoutFeedback'],
              message: 'Use src/ui/Pressable.tsx: it ignores the second half of a double tap.',
            },
            {
              name: 'react-native',
              importNames: ['ScrollView', 'FlatList'],
              message:
                'Use src/ui/ScrollView.tsx or FlatList.tsx: the first tap works while the keyboard is up.',
              allowTypeImports: true,
            },
            {
              name: '@shopify/flash-list',
              message: 'Use src/ui/FlashList.tsx: the first tap works while the keyboard is up.',
              allowTypeImports: true,
            },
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
    files: ['src/**', 'backend/**', 'e2e/**'],
    // The entry file's imports must run in their present order, not in that of the alphabet.
    ignores: ['src/app/index.ts'],
    rules: {
      'import/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', 'parent', 'sibling'],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['**/*.web.*', '**/*.test.*'],
    rules: {
      'no-restricted-globals': [
        'error',
        ...browserOnly.map((name) => ({ name, message: 'A phone doesn’t have it.' })),
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector: `MemberExpression[object.name="Intl"][property.name!=/^(${phoneIntl.join('|')})$/]`,
          message: 'The phone’s JavaScript engine doesn’t have it.',
        },
      ],
    },
  },
  {
    files: ['*.js', 'config/**', 'test/**/*.js', 'scripts/**'],
    languageOptions: { globals: globals.node },
  },
  { files: ['e2e/**'], rules: { 'react-hooks/rules-of-hooks': 'off' } },
  {
    files: [
      'src/platform/**',
      'src/api/**',
      'src/ui/{Pressable,ScrollView,FlatList,FlashList}.tsx',
      'config/**',
    ],
    rules: { 'no-restricted-imports': 'off' },
  },
  { files: ['scripts/**', 'backend/**', 'e2e/**'], rules: { 'no-console': 'off' } },
]);
