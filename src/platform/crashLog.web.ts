import type { CrashLog } from './crashLog';
import { recorder } from './recorder.web';

export const crashLog: CrashLog = {
  setCollectionEnabled: async (enabled) =>
    recorder.record('crashLog', 'setCollectionEnabled', enabled),
  log: async (message) => recorder.record('crashLog', 'log', message),
  setAttribute: async (name, value) => recorder.record('crashLog', 'setAttribute', name, value),
  setAttributes: async (attributes) => recorder.record('crashLog', 'setAttributes', attributes),
  setUserId: async (id) => recorder.record('crashLog', 'setUserId', id),
  recordError: async (...report) => recorder.record('crashLog', 'recordError', ...report),
};
