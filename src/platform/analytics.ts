import {
  getAnalytics,
  logEvent,
  setAnalyticsCollectionEnabled,
  setUserId,
  setUserProperty,
} from '@react-native-firebase/analytics';

export type EventParameters = Record<string, unknown>;

/** Firebase Analytics. */
export interface Analytics {
  setCollectionEnabled(enabled: boolean): Promise<void>;
  logEvent(name: string, parameters?: EventParameters): Promise<void>;
  /** Null removes the id. */
  setUserId(id: string | null): Promise<void>;
  /** Null removes the property. */
  setUserProperty(name: string, value: string | null): Promise<void>;
  setUserProperties(properties: Record<string, string | null>): Promise<void>;
}

const service = getAnalytics();

export const analytics: Analytics = {
  setCollectionEnabled: (enabled) => setAnalyticsCollectionEnabled(service, enabled),
  async logEvent(name, parameters) {
    await logEvent(service, name, parameters);
  },
  setUserId: (id) => setUserId(service, id),
  setUserProperty: (name, value) => setUserProperty(service, name, value),
  async setUserProperties(properties) {
    // Don't use Firebase's own `setUserProperties`: on iOS it fails if a value is null.
    await Promise.all(
      Object.entries(properties).map(([name, value]) => setUserProperty(service, name, value)),
    );
  },
};
