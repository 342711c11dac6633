import { act, screen, userEvent } from '@testing-library/react-native';
import { createRef } from 'react';
import type { PickupPoint } from '@/api/records/checkout';
import { recorder } from '@/platform/recorder.web';
import { renderScreen } from '../../../test/renderScreen';
import {
  CheckoutSelfPickupModal,
  type CheckoutSelfPickupModalHandle,
} from './CheckoutSelfPickupModal';
import { SelfPickupInfoView } from './SelfPickupInfoView';

const point: PickupPoint = {
  id: 1,
  name: 'Okhla',
  address: { pin: 110_020, addressLine: '22 Okhla Estate Marg', state: { name: 'Delhi' } },
  location: { latitude: 28.55, longitude: 77.27 },
  businessHours: '',
  photo: 'kiosk/shop.svg',
};

test.each([
  ['with coordinates has links to the map', point.location, 3],
  ['without coordinates has none', { latitude: 28.55, longitude: 0 }, 0],
])('a pickup point %s', async (_case, location, linkCount) => {
  recorder.clear();
  const selfPickup = { ...point, location };
  const sheet = createRef<CheckoutSelfPickupModalHandle>();
  renderScreen(() => (
    <>
      <SelfPickupInfoView selfPickup={selfPickup} />
      <CheckoutSelfPickupModal ref={sheet} />
    </>
  ));
  act(() => sheet.current?.openModal({ selfPickup }));
  expect(screen.getByText('Address: 22 Okhla Estate Marg, Delhi, 110020')).toBeOnTheScreen();
  expect(screen.queryByText(/^Business hours/i)).toBeNull();

  for (const link of screen.queryAllByRole(/button|link/, { name: /^Show on map$/i })) {
    await userEvent.press(link);
  }
  const links = recorder.calls('links', 'open').map(([url]) => String(url));
  expect(links.filter((url) => url.startsWith('geo:28.55,77.27'))).toHaveLength(linkCount);
});
