import type { Analytics } from './analytics';
import { recorder } from './recorder.web';

export const analytics: Analytics = {
  setCollectionEnabled: async (enabled) =>
    recorder.record('analytics', 'setCollectionEnabled', enabled),
  logEvent: async (...event) => recorder.record('analytics', 'logEvent', ...event),
  setUserId: async (id) => recorder.record('analytics', 'setUserId', id),
  setUserProperty: async (name, value) =>
    recorder.record('analytics', 'setUserProperty', name, value),
  setUserProperties: async (properties) =>
    recorder.record('analytics', 'setUserProperties', properties),
};
