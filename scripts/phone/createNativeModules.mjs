import { readFileSync } from 'node:fs';
import { filesBelow } from '../files.mjs';
import { createAnimationThread } from './createAnimationThread.mjs';
import { createBiometrics } from './createBiometrics.mjs';
import { createFirebase } from './createFirebase.mjs';
import { createIphone } from './createIphone.mjs';
import { createPermissions } from './createPermissions.mjs';
import { createSystemScreens } from './createSystemScreens.mjs';

const SIZE = { width: 400, height: 900, scale: 2, fontScale: 1 };
const INSETS = { top: 24, bottom: 24, left: 0, right: 0 };
const PROMPT_MS = 20;
const IDLE = { didTimeout: false, timeRemaining: () => 50 };
const ONLINE = { type: 'wifi', isConnected: true, isInternetReachable: true, details: {} };
const OFFLINE = { type: 'none', isConnected: false, isInternetReachable: false, details: null };

/** The results of the modules' `getConstants`. */
const CONSTANTS = {
  AppState: { initialAppState: 'active' },
  BlobModule: { BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blob' },
  DeviceInfo: { Dimensions: { window: SIZE, screen: SIZE }, isEdgeToEdge: true },
  NativeRNFBTurboApp: {
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: { projectId: 'tarvel' } }],
  },
  NativeRNFBTurboAuth: { APP_LANGUAGE: {}, APP_USER: {} },
  PlatformConstants: {
    Version: 35,
    osVersion: '18.5',
    interfaceIdiom: 'phone',
    reactNativeVersion: { major: 0, minor: 86, patch: 3 },
  },
  RNCSafeAreaContext: {
    initialWindowMetrics: { insets: INSETS, frame: { x: 0, y: 0, width: 400, height: 900 } },
  },
  SourceCode: { scriptURL: 'file:///index.android.bundle' },
};

/** Optional modules: the packages check whether they exist. */
const ABSENT = ['EXDevLauncher', 'ExpoUpdates', 'NativeUnimoduleProxy', 'RNEdgeToEdge'];

/** Firebase's packages enumerate the functions of their modules, so the mocks must have them all. */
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

/** The key-value storage. */
function createMMKV() {
  const values = new Map();
  const read = (key) => values.get(key);
  return {
    set: (key, value) => void values.set(key, value),
    getString: read,
    getNumber: read,
    getBoolean: read,
    contains: (key) => values.has(key),
    remove: (key) => values.delete(key),
    getAllKeys: () => [...values.keys()],
    clearAll: () => values.clear(),
    trim() {},
    checkContentChanged() {},
    addOnValueChangedListener: () => ({ remove() {} }),
  };
}

/** A new object each time, as on a phone. An iPhone leaves it to the package to test the internet. */
function readConnection({ isConnected }, isIphone) {
  const { isInternetReachable, ...info } = isConnected ? ONLINE : OFFLINE;
  return isIphone ? info : { ...info, isInternetReachable };
}

/**
 * Mocks the native modules of all packages. Functions without a mock in `mocks` do nothing, but `calls`
 * lists their calls. `emit` sends an event to the app.
 */
export function createNativeModules({ global, emit, network, windows, measures, isIphone }) {
  const calls = [];
  const record =
    (module, name, isAsync = false) =>
    () => {
      calls.push(`${module}.${name}`);
      return isAsync ? Promise.resolve(null) : undefined;
    };
  /** What the customer does on the screens of the system. */
  const answers = { permission: 'granted', payment: 'pay', photo: null, beforeChoosing() {} };
  /** A question of the system. */
  async function prompt() {
    const close = windows.openQuestion();
    await new Promise((resolve) => setTimeout(resolve, PROMPT_MS));
    close();
  }
  const iphone = isIphone ? createIphone({ prompt, network }) : {};
  const storages = {};

  const mocks = {
    ...createAnimationThread(global),
    IntentAndroid: { getInitialURL: async () => null },
    NativeDOMCxx: measures,
    NativeIdleCallbacksCxx: { requestIdleCallback: (work) => setTimeout(work, 1, IDLE) },
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => performance.now() },
    Networking: network.Networking,
    NitroModules: {
      install() {
        const factory = {
          initializeMMKV() {},
          createMMKV: ({ id = 'default' } = {}) => (storages[id] ??= createMMKV()),
        };
        const folders = { getBaseDirectory: () => '/', getAppGroupDirectory() {} };
        const createHybridObject = (name) => (name === 'MMKVFactory' ? factory : folders);
        global.NitroModulesProxy = { createHybridObject, isHybridObject: () => false };
      },
    },
    RNCNetInfo: { getCurrentState: async () => readConnection(network, isIphone) },
    ...createBiometrics({ prompt, isIphone }),
    ...createPermissions({ answers, prompt, isIphone }),
    ...createSystemScreens({ answers, windows, send: network.send, emit, isIphone }),
    ...createFirebase({ send: network.send, emit }),
    ...iphone.modules,
  };

  const modules = {};
  const create = (name, functions = []) => {
    const listed = functions.map(([key, isAsync]) => [key, record(name, key, isAsync)]);
    // Create the object in the app's context: only such objects can be captured by worklets.
    const getConstants = () => global.JSON.parse(JSON.stringify(CONSTANTS[name] ?? {}));
    const module = { ...Object.fromEntries(listed), ...mocks[name], getConstants };
    return new Proxy(module, {
      get: (target, key) => (key in target ? target[key] : (target[key] = record(name, key))),
    });
  };
  for (const [name, functions] of readFirebaseFunctions()) modules[name] = create(name, functions);

  return {
    calls,
    answers,
    expoModules: iphone.expoModules,
    setConnected(isConnected) {
      network.isConnected = isConnected;
      emit('netInfo.networkStatusDidChange', readConnection(network, isIphone));
    },
    get: (name) => (ABSENT.includes(name) ? null : (modules[name] ??= create(name))),
  };
}
