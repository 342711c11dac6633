import './nativeModules';
import './packageMocks';
import './timeouts';

// The error monitor's package starts a timer as it loads, which would keep the run alive.
const { setInterval } = globalThis;
globalThis.setInterval = Object.assign(
  (...args: Parameters<typeof setInterval>) => setInterval(...args).unref(),
  setInterval,
);

jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock.js'),
);
jest.mock(
  'react-native-fbsdk-next',
  () => jest.requireActual('react-native-fbsdk-next/jest/mocks').default,
);
