/*
 * Runs the review step against the test backend with a real store, and checks totals, retries and
 * the order given to onComplete. Each test signs in a new customer through open, and some tell the
 * backend beforehand to hold, fail or replace the answer to a proposal. Amounts on the screen are
 * in rupees, while those in the order are in paise, so ₹4,830.00 is 483_000. Counting the requests
 * to REVIEW shows when a new proposal has been asked for.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { CheckoutOrder } from '@/api/records/checkout';
import type { CustomerAddress } from '@/api/records/customer';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { deviceStorage } from '@/platform/deviceStorage';
import { CONNECTIONS } from '@/platform/standIns.web';
import { updateLocalOffers } from '@/store/cartActions';
import { setConnectionInfo } from '@/store/deviceActions';
import { createStore, type AppStore } from '@/store/store';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { waitForRequests } from '../../../../test/waitForRequests';
import { changeReference } from '../cart/changeReference';
import { CheckoutReviewView } from './CheckoutReviewView';

const { ordinary, withTwoInStock } = seedIds.offers;
const REVIEW = '/checkout/review';

/**
 * Shared by the tests, so beforeEach has to clear its calls before lastCall means anything.
 */
const onComplete = jest.fn<void, [CheckoutOrder]>();
let store: AppStore;

/** Opens the review of a cart with two packages for Delhi, which has express delivery. */
async function open() {
  // The customer has to be signed in first, as the requests below are made on that customer's
  // behalf.
  const sendRequest = await signInNewCustomer(store);
  const home = { type: 'shipping', address: '58 Mathura Road', pin: 110_014 };
  await sendRequest('POST', '/customer/profile/address', home);
  // The address is read back from the backend because the view needs the full record, not just the
  // fields that were posted.
  const { body } = await sendRequest('GET', '/customer/address/list/shipping');
  const [shipping] = (body as { items: CustomerAddress[] }).items;
  await sendRequest('POST', '/checkout/sync-cart', {
    offers: { [ordinary]: 2, [withTwoInStock]: 1 },
  });
  renderScreen(() => <CheckoutReviewView deliveryInfo={{ shipping }} onComplete={onComplete} />, {
    store,
  });
  // Lets promises that are already settled update the state inside act.
  await act(async () => undefined);
}

const press = (name: string | RegExp, role: 'button' | 'radio' = 'button') =>
  fireEvent.press(screen.getByRole(role, { name }));

/** How often the backend was asked for a proposal. */
const countReviews = async () => (await backend.requests(REVIEW)).length;

// A fresh store alone isn't enough: the device's storage and the backend's list of requests
// outlive a test, and countReviews would include earlier ones.
beforeEach(async () => {
  onComplete.mockClear();
  deviceStorage.clearAll();
  store = createStore();
  await backend.forgetRequests();
});
// The signed-in user is held by auth and not by the store, so a new store wouldn't remove it.
afterEach(() => auth.signOut());

test('the chosen delivery options change the order’s total', async () => {
  await open();
  // One checked option for each of the two packages: the review starts with Standard in both.
  const standard = await screen.findAllByRole('radio', { name: /^Standard/, checked: true });
  expect(standard).toHaveLength(2);
  expect(screen.getByText('₹4,830.00')).toBeOnTheScreen();

  // Only one package offers Express, or getByRole would find several. It raises the grand total by
  // ₹99, from 4,830 to 4,929.
  press(/^Express/, 'radio');
  expect(await screen.findByText('₹208.00')).toBeOnTheScreen();
  expect(screen.getByText('₹4,929.00')).toBeOnTheScreen();

  // A pickup point has to be confirmed once on each device.
  press(/^Self Pickup, Okhla/, 'radio');
  expect(await screen.findByText(/^By clicking "Proceed" you confirm/)).toBeOnTheScreen();
  // Closing the sheet must leave Express selected, which the order's 492_900 paise prove.
  press('Close');
  press('CONTINUE');
  expect(onComplete.mock.lastCall).toMatchObject([{ deliveryTotal: 20_800, grandTotal: 492_900 }]);
  press(/^Self Pickup, Okhla/, 'radio');
  press('PROCEED');
  expect(await screen.findByText('₹4,830.00')).toBeOnTheScreen();
  // Moving away and back shows that the second choice of the same point needs no PROCEED.
  press(/^Express/, 'radio');
  press(/^Self Pickup, Okhla/, 'radio');
  press('CONTINUE');
  const [order] = onComplete.mock.lastCall ?? [];
  expect(order?.packages.map((entry) => entry.selectedDeliveryOption.type)).toEqual([
    'self-pickup',
    'standard',
  ]);
});

// Both halves load a new proposal, but only the one for an unchanged cart may keep Express.
test('the chosen delivery options survive a reconnect, but not a change of the cart', async () => {
  const connect = (connection: keyof typeof CONNECTIONS) =>
    act(async () => store.dispatch(setConnectionInfo(CONNECTIONS[connection])));
  await open();
  await screen.findByText('₹4,830.00');
  press(/^Express/, 'radio');
  await connect('offline');
  await connect('online');
  // The second request proves that the total below belongs to a reloaded proposal and not to the
  // first one.
  await waitFor(async () => expect(await countReviews()).toBe(2));
  expect(await screen.findByText('₹4,929.00')).toBeOnTheScreen();

  // Even a new reference counts as a change of the cart, so the total falls back to that of the
  // standard options.
  act(() => store.dispatch(changeReference({ id: ordinary, value: 'Blue Swift' })));
  expect(await screen.findByText('₹4,830.00')).toBeOnTheScreen();
  await act(() => waitForRequests(store));
});

test('CONTINUE is enabled once the proposal is loaded', async () => {
  // Held before open, so that the very first proposal stays unanswered until behave is called.
  await backend.misbehave({ path: REVIEW, isHeld: true });
  await open();
  // Waiting for the request makes sure the button is disabled because of the pending answer, not
  // because nothing has started yet.
  await waitFor(async () => expect(await countReviews()).toBe(1));
  expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeDisabled();
  await backend.behave();
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeEnabled());
  press('CONTINUE');
  expect(onComplete.mock.calls).toMatchObject([[{ grandTotal: 483_000 }]]);
});

test('a proposal that failed to load can be retried', async () => {
  await backend.misbehave({ path: REVIEW, status: 500, times: 1 });
  // A package may come with null in place of its offers, and the review still has to render its
  // summary.
  const withoutLines = [{ id: 1, offers: null, deliveryOptions: [{ id: 1, deliveryTotal: 0 }] }];
  await open();
  await screen.findByText('TRY AGAIN');
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(Messages.requestError);
  // Set after the first failure, so it is the retry that gets this body.
  await backend.misbehave({ path: REVIEW, body: { packages: withoutLines }, times: 1 });
  press('TRY AGAIN');
  await waitFor(async () => expect(await countReviews()).toBe(2));
  await act(() => waitForRequests(store));
  press('CONTINUE');
  expect(await screen.findByText('Grand Total')).toBeOnTheScreen();
});

test('no order is proposed until the undeliverable parts are removed from the cart', async () => {
  // With null for its delivery options, the package can't be delivered. The answer is replaced
  // once, so the proposal after the removal is a regular one.
  const nowhere = [{ id: 1, offers: [withTwoInStock], deliveryOptions: null }];
  await backend.misbehave({ path: REVIEW, body: { packages: nowhere }, times: 1 });
  await open();
  expect(await screen.findByText(/^This part can’t be delivered to 58 Mathura/)).toBeOnTheScreen();
  expect(screen.getByText(/^Clutch Kit/)).toBeOnTheScreen();
  expect(screen.queryByText('Grand Total')).toBeNull();

  press('REMOVE FROM CART');
  expect(await screen.findByText('Grand Total')).toBeOnTheScreen();
  await act(() => waitForRequests(store));
  press('CONTINUE');
  // The removed part is gone from the order as well, and just the ordinary offer is left.
  expect(onComplete.mock.lastCall).toMatchObject([{ packages: [{ items: [{ id: ordinary }] }] }]);
});

test('a late proposal for an older cart is ignored', async () => {
  await open();
  await screen.findByText('₹4,830.00');
  // Only the next proposal is held, so the one for quantity 1 arrives after the one for quantity
  // 2.
  await backend.misbehave({ path: REVIEW, isHeld: true, times: 1 });
  const lines = store.getState().cart.offers;
  // Gives each of the two lines the same quantity: 2 leads to 4 items, and the late proposal for 1
  // would show 2 items.
  const changeQuantity = (quantity: number) =>
    act(() => store.dispatch(updateLocalOffers(lines.map((line) => ({ ...line, quantity })))));
  changeQuantity(1);
  await waitFor(async () => expect(await countReviews()).toBe(2));
  changeQuantity(2);
  expect(await screen.findByText('4 items')).toBeOnTheScreen();
  await backend.behave();
  // The check below is worth something only once the held answer has come in.
  await act(() => waitForRequests(store));
  expect(screen.getByText('4 items')).toBeOnTheScreen();
});
