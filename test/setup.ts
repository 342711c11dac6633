import { URL as NodeUrl } from 'node:url';
import { backend } from './backend';
import './packageMocks';
import './timeouts';

Object.assign(globalThis, (globalThis as unknown as { nodeGlobals: object }).nodeGlobals);

// The browser's stand-ins for files need this; Expo's own can't handle the blobs of Node.js.
Object.assign(URL, { createObjectURL: NodeUrl.createObjectURL });

jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  randomUUID: jest.requireActual('node:crypto').randomUUID,
}));

// FlashList renders its rows only after it has measured itself, and tests have no layout.
const mockSize = (height: number) => () => ({ x: 0, y: 0, width: 400, height });
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: mockSize(900),
  measureFirstChildLayout: mockSize(900),
  measureItemLayout: mockSize(40),
}));

// Remove the faults that a test has caused with `misbehave`.
afterEach(() => backend.behave());
