import {
  act,
  fireEvent,
  screen,
  waitFor,
  waitForElementToBeRemoved,
  within,
} from '@testing-library/react-native';
import { cartApi } from '@/api/cartApi';
import { refetchQuery } from '@/api/refetchQuery';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { updateLocalOffers } from '@/store/cartActions';
import { createStore, type AppStore } from '@/store/store';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { sampleCartLine } from '../../../../test/samples';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { waitForRequests } from '../../../../test/waitForRequests';
import { CartPage } from './CartPage';

const { ordinary, withTwoInStock } = seedIds.offers;

let store: AppStore;

beforeEach(async () => {
  await backend.changeOffer(ordinary, { price: 150_000, stockQuantity: 5 });
  await backend.changeOffer(withTwoInStock, { price: 100_050, stockQuantity: 2 });
  store = createStore();
});
afterEach(async () => {
  if (auth.currentUser) await auth.signOut();
});

const settled = () => act(() => waitForRequests(store));
const countPricings = async () => (await backend.requests('/checkout/cart')).length;

async function open(isRedirectToCart = false) {
  await backend.forgetRequests();
  const Page = () => (
    <CartPage isRedirectToCart={isRedirectToCart} deliveryInfo={{}} onProceed={jest.fn()} />
  );
  renderScreen(Page, { store });
  await settled();
}

async function openSignedIn(quantities: Record<number, number>, isRedirectToCart = false) {
  const sendRequest = await signInNewCustomer(store);
  await sendRequest('POST', '/checkout/sync-cart', { offers: quantities });
  await open(isRedirectToCart);
}

test('a guest’s cart is priced when the page opens', async () => {
  store.dispatch(updateLocalOffers([sampleCartLine({ id: ordinary, quantity: 2, price: 1 })]));
  await open();
  expect(await screen.findByText('₹3,000.00')).toBeVisible();
  expect(screen.getByText('SUBTOTAL (2 items):')).toBeVisible();
  expect(await countPricings()).toBe(1);
});

test('the notice of a changed cart stays until the customer changes a quantity', async () => {
  const price = async () => {
    store.dispatch(updateLocalOffers([sampleCartLine({ id: ordinary, quantity: 1, price: 1 })]));
    await store.dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
  };
  await price();
  // Price the cart twice: changes are found by comparison with the previous pricing.
  await price();
  await openSignedIn({ [ordinary]: 1 }, true);
  expect(await screen.findByText(Messages.cartChanged.title)).toBeVisible();
  expect(await countPricings()).toBe(0);

  fireEvent.press(screen.getByRole('button', { name: 'Increase quantity' }));
  expect(screen.queryByText(Messages.cartChanged.title)).toBeNull();
  expect(screen.getByRole('button', { name: /PROCEED/ })).toBeDisabled();
  expect(await screen.findByText('₹3,000.00')).toBeVisible();
  await settled();
});

test('a quantity above the stock shows a warning if other sellers’ offers can’t be loaded', async () => {
  await backend.misbehave({ path: '/part-offers/', status: 500 });
  await openSignedIn({ [ordinary]: 6, [withTwoInStock]: 3 });
  expect(await screen.findByText(/only 5 items in stock/)).toBeVisible();
  expect(await screen.findByText(/only 2 items in stock/)).toBeVisible();
  await waitFor(() => expect(screen.getByRole('button', { name: /PROCEED/ })).toBeEnabled());
});

test('a removal that failed can be tried again', async () => {
  await openSignedIn({ [ordinary]: 1, [withTwoInStock]: 1 });
  await backend.misbehave({ path: '/checkout/sync-cart', status: 500, times: 1 });
  const line = within(screen.getByLabelText(/^Clutch Kit/));
  const remove = () => line.getByRole('button', { name: 'Remove from cart' });
  await waitFor(() => expect(remove()).toBeEnabled());
  fireEvent.press(remove());
  expect(await screen.findByText(/could not be removed/)).toBeVisible();
  expect(screen.getByText('SUBTOTAL (1 item):')).toBeVisible();

  fireEvent.press(remove());
  await waitForElementToBeRemoved(() => screen.queryByLabelText(/^Clutch Kit/));
  await settled();
});

test('lines without alternative numbers and pickup points are shown', async () => {
  await backend.misbehave({ path: '/checkout/cart', nulls: ['altNumbers', 'selfPickup'] });
  await openSignedIn({ [ordinary]: 1 });
  expect(await screen.findByText('SUBTOTAL (1 item):')).toBeVisible();
});

test('a cart that can’t be loaded isn’t shown as empty', async () => {
  await backend.misbehave({ path: '/checkout/cart', status: 500 });
  await openSignedIn({ [ordinary]: 1 });
  expect(screen.queryByText('Shopping cart is empty')).toBeNull();
  await backend.behave();
  fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' }));
  expect(await screen.findByText('SUBTOTAL (1 item):')).toBeVisible();
  await settled();
});

test.each([
  ['a customer', () => openSignedIn({ [ordinary]: 1 })],
  [
    'a customer who has just changed a quantity',
    async () => {
      await openSignedIn({ [ordinary]: 1 });
      const more = await screen.findByRole('button', { name: 'Increase quantity' });
      await waitFor(() => expect(more).toBeEnabled());
      fireEvent.press(more);
    },
  ],
  [
    'a guest whose cart can’t be priced',
    async () => {
      await backend.misbehave({ path: '/checkout/cart', status: 500 });
      store.dispatch(updateLocalOffers([sampleCartLine()]));
      await open();
    },
  ],
])('an emptied cart offers %s to continue shopping', async (_who, prepare) => {
  await prepare();
  fireEvent.press(await screen.findByRole('button', { name: 'Empty Cart' }));
  fireEvent.press(await screen.findByRole('button', { name: 'YES' }));
  expect(await screen.findByText('Shopping cart is empty')).toBeVisible();
  expect(screen.getAllByRole('button', { name: 'CONTINUE SHOPPING' })).toHaveLength(1);
  await settled();
  expect(screen.getByText('Shopping cart is empty')).toBeVisible();
});
