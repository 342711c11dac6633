import { readFileSync } from 'node:fs';
import { createAndroidWindows } from './createAndroidWindows.mjs';
import { createEngine } from './createEngine.mjs';
import { createFiles } from './createFiles.mjs';
import { createIphoneWindows } from './createIphoneWindows.mjs';
import { createMoveDetector } from './createMoveDetector.mjs';
import { createNativeModules } from './createNativeModules.mjs';
import { createNetwork } from './createNetwork.mjs';
import { createScheduler } from './createScheduler.mjs';
import { createTouches } from './createTouches.mjs';
import { createViews } from './createViews.mjs';
import { installExpo } from './installExpo.mjs';

const ERROR_LEVEL = 3;

/**
 * Runs the bundle of an Android phone or an iPhone in a context like Hermes, with mocked native modules and
 * views. `onError` receives what the app throws, what it logs as an error, and what a phone would get wrong.
 */
export function startPhone(bundle, { backendUrl, onError }) {
  process.on('uncaughtException', onError);
  process.on('unhandledRejection', onError);

  const isIphone = bundle.includes('/ios/');
  const { evaluate, global } = createEngine();
  const callable = {};
  const emit = (name, value) => callable.RCTDeviceEventEmitter().emit(name, value);
  const setAppState = (state) => emit('appStateDidChange', { app_state: state });

  const detectMoves = createMoveDetector(onError);
  const views = createViews(global, (roots) => {
    detectMoves(roots);
    windows.update(roots);
  });
  const createWindows = isIphone ? createIphoneWindows : createAndroidWindows;
  const windows = createWindows({ send: views.send, fail: onError, setAppState });

  const expo = installExpo({ evaluate, global });
  const network = createNetwork(global, backendUrl, emit);
  const native = createNativeModules({
    global,
    emit,
    network,
    windows,
    measures: views.measures,
    isIphone,
  });
  expo.add({ ExpoFetchModule: network.ExpoFetchModule });
  expo.add(createFiles(global));
  expo.add(native.expoModules);

  Object.assign(global, {
    RN$Bridgeless: true,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    RN$registerCallableModule: (name, load) => void (callable[name] = load),
    __nativeComponentRegistry__hasComponent: () => true,
    __turboModuleProxy: native.get,
    nativeFabricUIManager: views.manager,
    nativeLoggingHook: (text, level) => level >= ERROR_LEVEL && onError(text),
    nativeRuntimeScheduler: createScheduler(),
    nativeModuleProxy: new Proxy({}, { get: (_modules, name) => native.get(name) }),
    setTimeout,
    clearTimeout,
    setInterval,
    clearInterval,
    TextEncoder,
    atob,
    btoa,
    requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
  });
  evaluate(readFileSync(bundle, 'utf8'), bundle);

  // Android gives each new surface a root tag that is higher by 10.
  let rootTag = 1;
  return {
    ...createTouches(views, windows.getTop),
    renders: views.renders,
    ...native,
    isIphone,
    emit,
    setAppState,
    /** Runs a headless task, as Android does for a closed app. */
    runInBackground: (task, data) => callable.AppRegistry().startHeadlessTask(1, task, data),
    open(url = null) {
      rootTag += 10;
      native.get(isIphone ? 'LinkingManager' : 'IntentAndroid').getInitialURL = async () => url;
      callable.AppRegistry().runApplication('tarvel', { rootTag, fabric: true });
      setAppState('active');
    },
    /** Closes the activity, as the back button may. The JavaScript keeps running. */
    close() {
      setAppState('background');
      global.RN$stopSurface(rootTag);
    },
  };
}
