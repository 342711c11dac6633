import { readFileSync } from 'node:fs';

const FLAGS_FILE = 'node_modules/react-native-reanimated/src/featureFlags/staticFlags.json';

/**
 * Mocks the native modules of Reanimated and Worklets. No worklet runs: each shared value keeps its first
 * value. But both packages copy what worklets capture, and throw for values that can't be copied.
 */
export function createAnimationThread(global) {
  const flags = JSON.parse(readFileSync(FLAGS_FILE, 'utf8'));
  const install = (name, functions, otherFunction) => ({
    installTurboModule() {
      const get = (_functions, key) => functions[key] ?? otherFunction;
      global[name] = new Proxy(functions, { get });
      return true;
    },
  });
  return {
    ReanimatedModule: install(
      '__reanimatedModuleProxy',
      { getStaticFeatureFlag: (name) => flags[name], getSettledUpdates: () => [] },
      () => undefined,
    ),
    WorkletsModule: install(
      '__workletsModuleProxy',
      { getStaticFeatureFlag: () => false, synchronizableGetBlocking: () => false },
      () => ({ __serializableRef: true }),
    ),
  };
}
