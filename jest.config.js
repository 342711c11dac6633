const android = require('jest-expo/android/jest-preset');

// Packages whose "react-native" build is written as modules.
const MODULES = ['react-redux', '@reduxjs', 'immer', 'redux', 'reselect', 'clevertap-react-native'];

const { watchPlugins, ...preset } = android;
const [packages, ...otherIgnored] = preset.transformIgnorePatterns;

const common = {
  ...preset,
  transformIgnorePatterns: [packages.replace('(?!(', `(?!(${MODULES.join('|')}|`), ...otherIgnored],
  moduleNameMapper: { ...preset.moduleNameMapper, '^@/(.*)$': '<rootDir>/src/$1' },
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/android/', '/e2e/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/android/'],
};

module.exports = {
  testTimeout: 20_000,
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
    },
  ],
};
