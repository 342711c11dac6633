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
  async refresh() {
    const info = { ...read() };
    standInState.connectionChanged.send(info);
    return info;
  },
  subscribe(listener) {
    const report = (info: ConnectionInfo) => {
      if (info.isInternetReachable !== null) listener(info);
    };
    const unsubscribe = standInState.connectionChanged.subscribe(report);
    let isListening = true;
    void Promise.resolve().then(() => isListening && report(read()));
    return () => {
      isListening = false;
      unsubscribe();
    };
  },
};
