import { readFileSync } from 'node:fs';
import { filesBelow } from '../files.mjs';
import { createAnimationThread } from './createAnimationThread.mjs';

const SIZE = { width: 400, height: 900, scale: 2, fontScale: 1 };
const MARGINS = { top: 24, bottom: 24, left: 0, right: 0 };
const IDLE = { didTimeout: false, timeRemaining: () => 50 };
const ONLINE = { type: 'wifi', isConnected: true, isInternetReachable: true, details: {} };

/** What modules tell of themselves once. */
const CONSTANTS = {
  AppState: { initialAppState: 'active' },
  BlobModule: { BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blob' },
  DeviceInfo: { Dimensions: { window: SIZE, screen: SIZE }, isEdgeToEdge: true },
  NativeRNFBTurboApp: {
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: { projectId: 'tarvel' } }],
  },
  NativeRNFBTurboAuth: { APP_LANGUAGE: {}, APP_USER: {} },
  PlatformConstants: { Version: 35, reactNativeVersion: { major: 0, minor: 86, patch: 3 } },
  RNCSafeAreaContext: {
    initialWindowMetrics: { insets: MARGINS, frame: { x: 0, y: 0, width: 400, height: 900 } },
  },
  SourceCode: { scriptURL: 'file:///index.android.bundle' },
};

/** Modules that the app's packages ask for, and do without. */
const ABSENT = ['EXDevLauncher', 'ExpoUpdates', 'NativeUnimoduleProxy', 'RNEdgeToEdge'];

/** Firebase's packages list the functions of their modules; others just call them. */
function readFirebaseFunctions() {
  const files = filesBelow('node_modules/@react-native-firebase').filter((file) =>
    /\/specs\/NativeRNFB\w+\.ts$/.test(file),
  );
  return files.map((file) => {
    const source = readFileSync(file, 'utf8');
    const [, name] = source.match(/TurboModuleRegistry\.get\w*<Spec>\(\s*'(\w+)/);
    const functions = [...source.matchAll(/^ {2}(\w+)(?:\(|: \()([^]*?);$/gm)];
    return [name, functions.map(([text, key]) => [key, text.includes('Promise<')])];
  });
}

/**
 * Takes the place of the packages' native halves. A function that isn't given here does nothing, and
 * `calls` tells that it was called. `emit` sends the app an event.
 */
export function createNativeModules({ global, emit, network }) {
  const calls = [];
  const note =
    (module, name, isAsync = false) =>
    () => {
      calls.push(`${module}.${name}`);
      return isAsync ? Promise.resolve(null) : undefined;
    };
  const storages = {};

  const given = {
    ...createAnimationThread(global),
    IntentAndroid: { getInitialURL: async () => null },
    NativeIdleCallbacksCxx: { requestIdleCallback: (work) => setTimeout(work, 1, IDLE) },
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => performance.now() },
    Networking: network.Networking,
    NitroModules: {
      install() {
        const create = { MMKVFactory: () => ({ initializeMMKV() {}, createMMKV }) };
        const createHybridObject = (name) => create[name]?.() ?? { getBaseDirectory: () => '/' };
        global.NitroModulesProxy = { createHybridObject, isHybridObject: () => false };
      },
    },
    NativeRNFBTurboAuth: {
      addAuthStateListener: () =>
        setTimeout(() => emit('rnfb_auth_state_changed', { appName: '[DEFAULT]', user: null })),
    },
    RNCNetInfo: { getCurrentState: async () => ONLINE },
  };

  /** The key-value storage. */
  function createMMKV({ id = 'default' } = {}) {
    const values = (storages[id] ??= new Map());
    const read = (key) => values.get(key);
    return {
      set: (key, value) => void values.set(key, value),
      ...{ getString: read, getNumber: read, getBoolean: read },
      contains: (key) => values.has(key),
      remove: (key) => values.delete(key),
      getAllKeys: () => [...values.keys()],
      clearAll: () => values.clear(),
      trim() {},
      checkContentChanged() {},
      addOnValueChangedListener: () => ({ remove() {} }),
    };
  }

  const modules = {};
  const create = (name, functions = []) => {
    const listed = functions.map(([key, isAsync]) => [key, note(name, key, isAsync)]);
    // Made in the app's engine: a worklet may capture them.
    const getConstants = () => global.JSON.parse(JSON.stringify(CONSTANTS[name] ?? {}));
    const module = { ...Object.fromEntries(listed), ...given[name], getConstants };
    return new Proxy(module, {
      get: (target, key) => (key in target ? target[key] : (target[key] = note(name, key))),
    });
  };
  for (const [name, functions] of readFirebaseFunctions()) modules[name] = create(name, functions);

  return {
    calls,
    get: (name) => (ABSENT.includes(name) ? null : (modules[name] ??= create(name))),
  };
}
