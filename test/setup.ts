Object.assign(globalThis, (globalThis as unknown as { nodeGlobals: object }).nodeGlobals);

// React Native tells of an idle moment, Node.js doesn't.
Object.assign(globalThis, {
  requestIdleCallback: (callback: () => void) => setTimeout(callback),
  cancelIdleCallback: clearTimeout,
});

// The native halves of these packages are missing here; each brings its own stand-in.
jest.requireActual('react-native-gesture-handler/jestSetup');
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  randomUUID: jest.requireActual('node:crypto').randomUUID,
}));

// Lists measure themselves before they draw their rows.
const mockSize = (height: number) => () => ({ x: 0, y: 0, width: 400, height });
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: mockSize(900),
  measureFirstChildLayout: mockSize(900),
  measureItemLayout: mockSize(40),
}));
