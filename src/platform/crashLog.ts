import {
  getCrashlytics,
  log,
  recordError,
  setAttribute,
  setAttributes,
  setCrashlyticsCollectionEnabled,
  setUserId,
} from '@react-native-firebase/crashlytics';

/** Firebase Crashlytics. */
export interface CrashLog {
  setCollectionEnabled(enabled: boolean): Promise<void>;
  log(message: string): Promise<void>;
  setAttribute(name: string, value: string): Promise<void>;
  setAttributes(attributes: Record<string, string>): Promise<void>;
  /** An empty string removes the id. */
  setUserId(id: string): Promise<void>;
  recordError(error: Error, name?: string): Promise<void>;
}

const service = getCrashlytics();

export const crashLog: CrashLog = {
  async setCollectionEnabled(enabled) {
    await setCrashlyticsCollectionEnabled(service, enabled);
  },
  async log(message) {
    log(service, message);
  },
  async setAttribute(name, value) {
    await setAttribute(service, name, value);
  },
  async setAttributes(attributes) {
    await setAttributes(service, attributes);
  },
  async setUserId(id) {
    await setUserId(service, id);
  },
  async recordError(error, name) {
    recordError(service, error, name);
  },
};
