/*
 * Tests the self-pickup sheet by opening it through its ref and reading what it shows for several
 * points, for one, and for none or a failed request. The backend's request log proves which ids
 * were asked for, and the recorder keeps the links that would have been opened.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { recorder } from '@/platform/recorder.web';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import {
  SelfPickupDetailsModal,
  type SelfPickupDetailsModalHandle,
} from './SelfPickupDetailsModal';

const sheet = createRef<SelfPickupDetailsModalHandle>();
/**
 * The sheet has to be rendered first: `sheet.current` is null until then, and the optional call
 * would silently do nothing.
 */
const open = (ids: number[]) => {
  renderScreen(() => <SelfPickupDetailsModal ref={sheet} />);
  act(() => sheet.current?.openModal(ids));
};

beforeEach(async () => {
  recorder.clear();
  await backend.forgetRequests();
});

test('an offer’s pickup points are shown one at a time, each with a link to the map', async () => {
  open([2, 1]);
  expect(await screen.findByText('Shop 4, Naiwala Gali, Karol Bagh')).toBeOnTheScreen();
  const [request] = await backend.requests('/logistic/kiosk');
  // `%5B%5D` is an encoded `[]`, so the query is `id[]=2&id[]=1`: each id is repeated under the
  // same key, in the order given to `openModal`.
  expect(request?.path).toMatch(/\?id%5B%5D=2&id%5B%5D=1$/);

  fireEvent.press(screen.getByRole('combobox'));
  fireEvent.press(await screen.findByText('Okhla'));
  expect(await screen.findByText('22 Okhla Estate Marg, Phase 3')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Show on map'));
  // Lets pending promises settle, because the second link is opened asynchronously after the
  // first.
  await act(async () => undefined);
  // Two calls are expected in this order: the `geo:` link, then the web map with the same
  // coordinates. The address in the second link has its spaces replaced with `+`.
  expect(recorder.calls('links', 'open')).toEqual([
    ['geo:28.5503,77.2719?z=17&q=28.5503,77.2719'],
    [
      'https://www.google.com/maps/search/?api=1&query=28.5503,77.2719&query_place_id=22+Okhla+Estate+Marg,+Phase+3&markers=color:green|28.5503,77.2719&zoom=13',
    ],
  ]);
});

test('a single pickup point is shown without a list to choose from', async () => {
  open([3]);
  expect(await screen.findByText('7 Residency Road, Shanthala Nagar')).toBeOnTheScreen();
  expect(screen.queryByRole('combobox')).toBeNull();
});

// An empty list with a successful status and a server error must end in the same way for the
// customer.
test.each([
  ['don’t exist', { body: [] }],
  ['fail to load', { status: 500 as const }],
])('if the pickup points %s, the sheet shows how to contact the support', async (_what, fault) => {
  // Set before the sheet opens, so that the fault is in place when the points are requested.
  await backend.misbehave({ path: '/logistic/kiosk', ...fault });
  open([1]);
  fireEvent.press(await screen.findByText('CONTACT US VIA WHATSAPP'));
  expect(recorder.calls('links', 'open')).toEqual([['https://wa.me/911140000000']]);
});
