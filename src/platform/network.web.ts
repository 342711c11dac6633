import type { ConnectionInfo, Network } from './network';
import { CONNECTIONS, standInState } from './standIns.web';

const isOnline = () => globalThis.navigator?.onLine !== false;

const read = (): ConnectionInfo =>
  standInState.connection ?? (isOnline() ? CONNECTIONS.online : CONNECTIONS.offline);

const followBrowser = () => standInState.connectionChanged.send(read());
globalThis.addEventListener?.('online', followBrowser);
globalThis.addEventListener?.('offline', followBrowser);

export const network: Network = {
  fetch: async () => read(),
  refresh: async () => read(),
  subscribe(listener) {
    const unsubscribe = standInState.connectionChanged.subscribe(listener);
    let isListening = true;
    void Promise.resolve().then(() => isListening && listener(read()));
    return () => {
      isListening = false;
      unsubscribe();
    };
  },
};
