import { readFileSync } from 'node:fs';
import { createEngine } from './createEngine.mjs';
import { createSerializer } from './createSerializer.mjs';

const FLAGS_FILE = 'node_modules/react-native-reanimated/src/featureFlags/staticFlags.json';
const FRAME_MS = 16;

const now = () => performance.now();
const doNothing = () => undefined;

/**
 * Mocks the native modules of Worklets 0.10 and Reanimated 4.5. As on a phone, animations run in a JavaScript
 * context of their own.
 */
export function createAnimationThread(app) {
  const { evaluate, global: ui } = createEngine();
  const { copy, createFunctions } = createSerializer({ app, ui });

  const createProxy = (context) => ({
    ...createFunctions(context),
    // Each unpacker's code is followed by two arguments for its source map.
    loadUnpackers: (...texts) =>
      texts.forEach((text, index) => index % 3 === 0 && evaluate(`(${text})()`)),
    setDynamicFeatureFlag: doNothing,
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
    runOnUISync: (worklet) => copy(copy(worklet, ui)(), app),
    scheduleOnUI: (worklets) =>
      setImmediate(() => {
        copy(worklets, ui).forEach((run) => run());
        ui.__callMicrotasks();
      }),
    scheduleOnRN: (run, values) => setImmediate(() => copy(run, app)(...(copy(values, app) ?? []))),
  });

  return {
    WorkletsModule: {
      installTurboModule() {
        const proxy = createProxy(ui);
        for (const name in proxy) ui[name.replace('create', '_create')] = proxy[name];
        Object.assign(ui, {
          global: ui,
          performance: { now },
          __workletsModuleProxy: proxy,
          __nativeRequestAnimationFrame: (draw) => setTimeout(() => draw(now()), FRAME_MS),
          _WORKLET: true,
          __DEV__: false,
          __RUNTIME_KIND: 2,
        });
        app.__workletsModuleProxy = createProxy(app);
      },
    },
    ReanimatedModule: {
      installTurboModule() {
        Object.assign(ui, {
          _getAnimationTimestamp: now,
          _updateProps: doNothing,
          _maybeFlushUIUpdatesQueue: doNothing,
        });
        const flags = JSON.parse(readFileSync(FLAGS_FILE, 'utf8'));
        const functions = {
          getStaticFeatureFlag: (name) => flags[name],
          getSettledUpdates: () => [],
        };
        const get = (_functions, name) => functions[name] ?? doNothing;
        app.__reanimatedModuleProxy = new Proxy(functions, { get });
        return true;
      },
    },
  };
}
