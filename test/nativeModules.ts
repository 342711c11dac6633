/*
 * Fills React Native's `NativeModules` with mocks, so that tests can run without the packages'
 * native code. Each listed interface is read as text, and regular expressions take the module's
 * name and functions from it. The mocks are made on import, so this must come before any package
 * that looks up its module while loading. Tests get at a single mock through `nativeFunction`.
 */
import { readFileSync } from 'node:fs';
import { NativeModules } from 'react-native';

/** The interfaces of native modules whose packages have no mocks of their own. */
const INTERFACES = [
  '@react-native-community/datetimepicker/src/specs/NativeModuleDatePicker.js',
  '@react-native-community/datetimepicker/src/specs/NativeModuleMaterialDatePicker.js',
  '@react-native-community/datetimepicker/src/specs/NativeModuleMaterialTimePicker.js',
  '@react-native-community/datetimepicker/src/specs/NativeModuleTimePicker.js',
  '@react-native-community/netinfo/src/internal/NativeRNCNetInfo.ts',
  '@react-native-firebase/analytics/specs/NativeRNFBTurboAnalytics.ts',
  '@react-native-firebase/app/specs/NativeRNFBTurboApp.ts',
  '@react-native-firebase/auth/specs/NativeRNFBTurboAuth.ts',
  '@react-native-firebase/crashlytics/specs/NativeRNFBTurboCrashlytics.ts',
  '@react-native-firebase/messaging/specs/NativeRNFBTurboMessaging.ts',
  '@react-native-firebase/perf/specs/NativeRNFBTurboPerf.ts',
  '@react-native-firebase/remote-config/specs/NativeRNFBTurboConfig.ts',
  '@react-native-firebase/storage/specs/NativeRNFBTurboStorage.ts',
  '@sbaiahmed1/react-native-biometrics/src/NativeReactNativeBiometrics.ts',
  '@sentry/react-native/src/js/NativeRNSentry.ts',
  'clevertap-react-native/src/NativeCleverTapModule.ts',
  'react-native-blob-util/codegenSpecs/NativeBlobUtils.js',
  'react-native-image-crop-picker/src/NativeImageCropPicker.ts',
  'react-native-maps/src/specs/NativeAirMapsModule.ts',
  'react-native-permissions/src/specs/NativeRNPermissions.ts',
  'react-native-razorpay/src/NativeRazorpayCheckout.ts',
  'react-native-razorpay/src/NativeRazorpayEventEmitter.ts',
  'react-native-webview/src/NativeRNCWebViewModule.ts',
];

/**
 * What `getConstants` returns, by module name. A module without an entry gets an empty object.
 */
const CONSTANTS: Record<string, object> = {
  CleverTapReact: {
    CleverTapInboxDidInitialize: 'CleverTapInboxDidInitialize',
    CleverTapProfileDidInitialize: 'CleverTapProfileDidInitialize',
  },
  NativeRNFBTurboApp: {
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: { projectId: 'tarvel' } }],
  },
  NativeRNFBTurboAuth: { APP_LANGUAGE: {}, APP_USER: {} },
  ReactNativeBlobUtil: { LegacyDownloadDir: '/storage/emulated/0/Download' },
};

/** Mocks a native module: each function in its interface does nothing. */
function mockNativeModule(path: string) {
  // The path is relative to the working directory, so tests must start from the folder that holds
  // `node_modules`. The patterns below expect bare line feeds, hence no carriage returns.
  const source = readFileSync(`node_modules/${path}`, 'utf8').replaceAll('\r', '');
  const [, name = ''] = source.match(/TurboModuleRegistry\.get\w*<Spec>\(\s*['"](\w+)/) ?? [];
  // The body ends at the first line with nothing but a closing brace; a nested type that ends in
  // `};` doesn't cut it short.
  const [, body = ''] = source.match(/interface Spec extends TurboModule \{([^]*?)\n *\}\n/) ?? [];
  // Finds both `open(id: string): void;` and `+open: (id: string) => void;`. A signature may span
  // several lines, up to the first semicolon that ends one.
  const functions = [...body.matchAll(/^ +(?:readonly |\+)?(\w+)(?:\(|: \()([^]*?);$/gm)];
  const mocks = functions.map(([text, functionName = '']) => {
    // A function that mentions a promise must return one, as callers may chain `then` to it.
    const isAsync = text.includes('Promise<');
    return [functionName, jest.fn(() => (isAsync ? Promise.resolve(null) : undefined))];
  });
  NativeModules[name] = {
    ...Object.fromEntries(mocks),
    // Comes after the spread to replace the mock of the same name that an interface may declare.
    getConstants: () => CONSTANTS[name] ?? {},
  };
}

INTERFACES.forEach(mockNativeModule);
// Paytm's package has no such interface.
NativeModules.AllInOneSDKManager = { startTransaction: jest.fn() };

/** A mocked native function, to check its calls or set its return value. */
export function nativeFunction(module: string, name: string): jest.Mock {
  const mock: unknown = NativeModules[module]?.[name];
  // A misspelt module or function fails here at once, rather than as a mock without calls.
  if (!jest.isMockFunction(mock)) throw new Error(`${module} has no function ${name}`);
  return mock;
}
