import { localBackendUrl } from './localBackendUrl';
import type { RemoteConfig } from './remoteConfig';

const TRUE_TEXTS = ['1', 'true', 't', 'yes', 'y', 'on'];

let values: Record<string, string> = {};
let minimumFetchInterval = 0;
let fetchedAt = -Infinity;

export const remoteConfig: RemoteConfig = {
  async fetchAndActivate() {
    if (Date.now() - fetchedAt < minimumFetchInterval) return;
    const response = await fetch(`${localBackendUrl}/remote-config`);
    if (!response.ok) throw new Error(`Remote configuration answered ${response.status}`);
    values = await response.json();
    fetchedAt = Date.now();
  },
  setMinimumFetchInterval(milliseconds) {
    minimumFetchInterval = milliseconds;
  },
  getString: (key) => values[key] ?? '',
  getBoolean: (key) => TRUE_TEXTS.includes((values[key] ?? '').toLowerCase()),
  getNumber: (key) => Number(values[key]) || 0,
};
