import { act, screen, waitFor } from '@testing-library/react-native';
import { getMainRoute } from '@/api/navigationService';
import type { CartOffer } from '@/api/records/cart';
import { Messages } from '@/app/Messages';
import { clearUserInfo } from '@/store/accountActions';
import { receiveCartProducts } from '@/store/cartActions';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { sampleCartLine } from '../../../test/samples';
import { showScreen } from '../../../test/showScreen';
import { signIn } from '../../../test/signIn';
import { CheckoutPage } from './CheckoutPage';

const { CART, AUTHORIZATION, DELIVERY, PAYMENT } = CHECKOUT_STEPS;
const MINIMUM = 10_000;

let store: AppStore;

const receive = (lines: CartOffer[], skipChanges = false) =>
  store.dispatch(
    receiveCartProducts(
      {
        offers: lines,
        minimumOrderAmount: MINIMUM,
        turnover: 0,
        disabledOffersIds: [],
        payments: [],
      },
      skipChanges,
    ),
  );

const line = sampleCartLine({ price: MINIMUM, quantity: 1, stockQuantity: 5 });
const other = sampleCartLine({ id: 1, price: MINIMUM });

beforeEach(async () => {
  await backend.behave();
  await backend.forgetRequests();
  store = createStore();
  receive([line, other], true);
});

const getStep = () => getMainRoute()?.params;

test.each([
  ['a price', [line, { ...other, price: 1 }], []],
  ['a new line', [line, other, sampleCartLine({ id: 2 })], []],
  ['a line that is gone', [line], [other.part.id]],
  ['a stock that is too small', [{ ...line, stockQuantity: 1, quantity: 2 }, other], []],
])('%s leads back to the cart, which says why', async (_case, lines, kept) => {
  await signIn(store);
  showScreen(CheckoutPage, { store, name: 'Checkout', params: { step: DELIVERY } });
  // The cart isn't priced again: the changes would be gone.
  await backend.misbehave({ path: '/checkout/cart', isHeld: true });
  act(() => void receive(lines));
  await waitFor(() => expect(getStep()).toEqual({ step: CART }));
  expect(await screen.findByText(Messages.cartChanged.title)).toBeVisible();

  await waitFor(async () => {
    const requests = await backend.requests('/crm/wishlist/parts/add');
    expect(requests.map(({ body }) => JSON.parse(body) as unknown)).toEqual(
      kept.length > 0 ? [{ identifier: 'fromCart', partIds: kept }] : [],
    );
  });
});

test.each([
  [MINIMUM, DELIVERY, undefined],
  [
    MINIMUM - 1,
    CART,
    'Can’t proceed with current amount. Minimum value of order should be above 100 Rupees.',
  ],
])('a cart worth %i paise can be at step %i', async (price, step, message) => {
  await signIn(store);
  receive([{ ...line, price }], true);
  showScreen(CheckoutPage, { store, name: 'Checkout', params: { step: DELIVERY } });
  await waitFor(() => expect(getStep()).toEqual({ step }));
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(message);
});

test('a step that lacks something leads to the one where it is given', async () => {
  await signIn(store);
  showScreen(CheckoutPage, { store, name: 'Checkout', params: { step: PAYMENT } });
  await waitFor(() => expect(getStep()).toEqual({ step: DELIVERY }));
  act(() => void store.dispatch(clearUserInfo()));
  await waitFor(() => expect(getStep()).toEqual({ step: AUTHORIZATION }));
});
