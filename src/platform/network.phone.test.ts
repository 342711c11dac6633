import { nativeFunction } from '../../test/nativeModules';
import { network, type ConnectionInfo } from './network';

jest.unmock('@react-native-community/netinfo');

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
