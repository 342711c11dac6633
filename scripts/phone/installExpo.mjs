import { randomUUID } from 'node:crypto';

/** The properties that the app reads. All functions without a mock resolve to null. */
const MODULES = {
  ExponentConstants: { manifest: '{}', executionEnvironment: 'bare' },
  ExpoApplication: { androidId: 'phone-1', nativeApplicationVersion: '1.0.0' },
  ExpoCrypto: { randomUUID },
  ExpoDevice: { brand: 'phone', osName: 'Android', osVersion: '15', platformApiLevel: 35 },
};

/** Optional modules: Expo checks whether they exist. */
const ABSENT = ['ExpoGo', 'ExpoUpdates', 'NativeModulesProxy'];

/** Mocks the global `expo` object with its native modules. `add` adds more of them. */
export function installExpo({ evaluate, global }) {
  evaluate(`
    class EventEmitter {
      listeners = {};
      addListener(name, listener) {
        (this.listeners[name] ??= new Set()).add(listener);
        return { remove: () => this.removeListener(name, listener) };
      }
      removeListener(name, listener) { this.listeners[name]?.delete(listener); }
      removeAllListeners(name) { delete this.listeners[name]; }
      emit(name, ...values) { this.listeners[name]?.forEach((listener) => listener(...values)); }
    }
    class NativeModule extends EventEmitter {}
    class SharedObject extends EventEmitter { release() {} }
    class SharedRef extends SharedObject {}
    globalThis.expo = { EventEmitter, NativeModule, SharedObject, SharedRef };
  `);
  const { expo } = global;
  const mocks = { ...MODULES };
  const modules = {};
  const doNothing = async () => null;
  const create = (name) =>
    new Proxy(Object.assign(new expo.NativeModule(), mocks[name]), {
      get(module, key) {
        if (key in module || typeof key === 'symbol') return module[key];
        // A capital marks the class of a shared object. Everything else is a function.
        return (module[key] = /^[A-Z]/.test(key) ? class extends expo.SharedObject {} : doNothing);
      },
    });
  expo.uuidv4 = randomUUID;
  const directEventTypes = { topCameraReady: { registrationName: 'onCameraReady' } };
  expo.getViewConfig = () => ({ validAttributes: {}, directEventTypes });
  expo.modules = new Proxy(modules, {
    get(_modules, name) {
      if (typeof name === 'symbol' || ABSENT.includes(name)) return undefined;
      return (modules[name] ??= create(name));
    },
  });
  return { add: (more) => Object.assign(mocks, more) };
}
