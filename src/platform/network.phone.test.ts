import { nativeFunction } from '../../test/nativeModules';
import { network, type ConnectionInfo } from './network';

jest.unmock('@react-native-community/netinfo');

const OFFLINE = { type: 'none', isConnected: false, details: null };
const CONNECTED = { type: 'wifi', isConnected: true, details: {} };

function follow() {
  const seen: ConnectionInfo['isInternetReachable'][] = [];
  const unsubscribe = network.subscribe((info) => seen.push(info.isInternetReachable));
  return { seen, unsubscribe };
}

const setReading = (reading: object) =>
  nativeFunction('RNCNetInfo', 'getCurrentState').mockResolvedValue(reading);

test('behind a VPN about which Android knows too little, the internet counts as reachable', async () => {
  setReading({ ...CONNECTED, type: 'vpn', isInternetReachable: false });
  const { seen, unsubscribe } = follow();
  expect(await network.refresh()).toHaveProperty('isInternetReachable', true);
  expect(seen).not.toContain(false);
  unsubscribe();
});

test('while an iPhone tests the internet, nothing is reported', async () => {
  setReading(OFFLINE);
  await network.refresh();
  const { seen, unsubscribe } = follow();
  jest.spyOn(globalThis, 'fetch').mockResolvedValue({ status: 204 } as Response);
  setReading(CONNECTED);
  expect(await network.refresh()).toHaveProperty('isInternetReachable', null);
  await new Promise((resolve) => setTimeout(resolve));
  expect(seen).toEqual([false, true]);
  unsubscribe();
  // Ends the package's timer, which would keep the run alive.
  setReading(OFFLINE);
  await network.refresh();
});
