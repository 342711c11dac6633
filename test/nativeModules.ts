import { readFileSync } from 'node:fs';
import { NativeModules } from 'react-native';

/** Where packages without mocks of their own write down what their native half can do. */
const INTERFACES = [
  '@react-native-firebase/analytics/specs/NativeRNFBTurboAnalytics.ts',
  '@react-native-firebase/app/specs/NativeRNFBTurboApp.ts',
  '@react-native-firebase/auth/specs/NativeRNFBTurboAuth.ts',
  '@react-native-firebase/crashlytics/specs/NativeRNFBTurboCrashlytics.ts',
  '@react-native-firebase/messaging/specs/NativeRNFBTurboMessaging.ts',
  '@react-native-firebase/perf/specs/NativeRNFBTurboPerf.ts',
  '@react-native-firebase/remote-config/specs/NativeRNFBTurboConfig.ts',
  '@sentry/react-native/src/js/NativeRNSentry.ts',
  'clevertap-react-native/src/NativeCleverTapModule.ts',
  'react-native-image-crop-picker/src/NativeImageCropPicker.ts',
  'react-native-permissions/src/specs/NativeRNPermissions.ts',
];

const CONSTANTS: Record<string, object> = {
  NativeRNFBTurboApp: {
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: { projectId: 'tarvel' } }],
  },
  NativeRNFBTurboAuth: { APP_LANGUAGE: {}, APP_USER: {} },
};

/** Functions that do nothing, by exactly the names that the interface gives. */
function mockNativeModule(path: string) {
  const source = readFileSync(`node_modules/${path}`, 'utf8');
  const [, name = ''] = source.match(/TurboModuleRegistry\.get\w*<Spec>\(\s*['"](\w+)/) ?? [];
  const [, body = ''] = source.match(/interface Spec extends TurboModule \{([^]*?)\n\}/) ?? [];
  const functions = [...body.matchAll(/^ {2}(?:readonly )?(\w+)(?:\(|: \()([^]*?);$/gm)];
  const mocks = functions.map(([text, functionName = '']) => {
    const isAsync = text.includes('Promise<');
    return [functionName, jest.fn(() => (isAsync ? Promise.resolve(null) : undefined))];
  });
  NativeModules[name] = {
    ...Object.fromEntries(mocks),
    getConstants: () => CONSTANTS[name] ?? {},
  };
}

INTERFACES.forEach(mockNativeModule);

/** A mocked native function, to see what it was told and to set its answer. */
export function nativeFunction(module: string, name: string): jest.Mock {
  const mock: unknown = NativeModules[module]?.[name];
  if (!jest.isMockFunction(mock)) throw new Error(`${module} has no function ${name}`);
  return mock;
}
