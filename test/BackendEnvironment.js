const tsx = require('tsx/cjs/api');
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

const { startBackend } = tsx.require('../backend/startBackend.ts', __filename);

// The Jest preset replaces these, or lacks them. `URL` isn't listed: tests use the one that phones get.
const NODE_GLOBALS = ['fetch', 'Request', 'Response', 'Headers', 'FormData', 'Blob', 'File'];

/** Gives each test file a fresh backend, at the address from which a browser would load the app. */
module.exports = class BackendEnvironment extends ReactNativeEnvironment {
  timers = new Set();

  async setup() {
    await super.setup();
    this.backend = await startBackend();
    this.global.location = new URL(this.backend.url);
    this.global.nodeGlobals = Object.fromEntries(
      NODE_GLOBALS.map((name) => [name, globalThis[name]]),
    );
    this.rememberTimers('setTimeout');
    this.rememberTimers('setInterval');
  }

  /** The app's timers (cache lifetimes, animations) would keep the run alive after its last test. */
  rememberTimers(name) {
    const start = this.global[name];
    this.global[name] = (...args) => {
      const timer = start(...args);
      this.timers.add(timer);
      // A late response may start a timer after `teardown`: that must not keep the process alive either.
      timer.unref?.();
      return timer;
    };
  }

  async teardown() {
    this.timers.forEach((timer) => clearTimeout(timer));
    await this.backend?.stop();
    await super.teardown();
  }
};
