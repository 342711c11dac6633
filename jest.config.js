const android = require('jest-expo/android/jest-preset');

// Packages whose "react-native" build consists of ES modules, which Babel has to transform.
const MODULES = ['react-redux', '@reduxjs', 'immer', 'redux', 'reselect', 'clevertap-react-native'];

const { watchPlugins, ...preset } = android;
const [packages, ...otherIgnored] = preset.transformIgnorePatterns;

const common = {
  ...preset,
  transformIgnorePatterns: [packages.replace('(?!(', `(?!(${MODULES.join('|')}|`), ...otherIgnored],
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    '^@/(.*)$': '<rootDir>/src/$1',
    // The key-value storage keeps its data in memory under test, but loads this native part first.
    '^react-native-nitro-modules$': '<rootDir>/test/noNativeModules.js',
  },
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/android/', '/e2e/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/android/'],
};

module.exports = {
  testTimeout: 300_000,
  projects: [
    {
      // The app with the browser's platform modules, each test file against a backend of its own.
      ...common,
      displayName: { name: 'app', color: 'cyan' },
      testMatch: ['<rootDir>/{src,backend}/**/*.test.{ts,tsx}'],
      testPathIgnorePatterns: [...common.testPathIgnorePatterns, '\\.phone\\.test\\.'],
      testEnvironment: '<rootDir>/test/BackendEnvironment.js',
      resolver: '<rootDir>/test/browserPlatformResolver.js',
      setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
    },
    {
      // The phone's platform modules over the packages' own mocks.
      ...common,
      displayName: { name: 'phone', color: 'magenta' },
      testMatch: ['<rootDir>/src/**/*.phone.test.{ts,tsx}'],
      moduleNameMapper: {
        ...common.moduleNameMapper,
        // The package's `exports` lead Jest to the browser's file. Take the one beside it, as a phone does.
        '^(@react-native-firebase/app/dist/module/internal/nativeModule)$':
          '<rootDir>/node_modules/$1.android.js',
      },
      setupFiles: [
        ...common.setupFiles,
        '<rootDir>/node_modules/@react-native-google-signin/google-signin/jest/build/jest/setup.js',
      ],
      setupFilesAfterEnv: ['<rootDir>/test/phoneSetup.ts'],
    },
  ],
};
