import { URL as NodeUrl } from 'node:url';
import { backend } from './backend';
import './packageMocks';
import './patience';

Object.assign(globalThis, (globalThis as unknown as { nodeGlobals: object }).nodeGlobals);

// For the browser's stand-in of the photo gallery.
Object.assign(URL, { createObjectURL: NodeUrl.createObjectURL });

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

// A fault of the backend ends with the test that asked for it.
afterEach(() => backend.behave());
