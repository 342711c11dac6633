import type { ConnectionInfo, Network } from './network';
import { CONNECTIONS, outside } from './standIns.web';

const isOnline = () => globalThis.navigator?.onLine !== false;

const read = (): ConnectionInfo =>
  outside.connection ?? (isOnline() ? CONNECTIONS.online : CONNECTIONS.offline);

const followBrowser = () => outside.connectionChanged.send(read());
globalThis.addEventListener?.('online', followBrowser);
globalThis.addEventListener?.('offline', followBrowser);

export const network: Network = {
  fetch: async () => read(),
  refresh: async () => read(),
  subscribe(listener) {
    const unsubscribe = outside.connectionChanged.subscribe(listener);
    let isListening = true;
    void Promise.resolve().then(() => isListening && listener(read()));
    return () => {
      isListening = false;
      unsubscribe();
    };
  },
};
