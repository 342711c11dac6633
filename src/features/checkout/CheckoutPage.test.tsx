import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Suspense, use, useEffect, useState, type ComponentProps, type ReactNode } from 'react';
import { getMainRoute } from '@/api/navigationService';
import type { CartOffer } from '@/api/records/cart';
import { Messages } from '@/config/Messages';
import { clearUserInfo } from '@/store/accountActions';
import { clearPreviousLines, receiveCartProducts, updateLocalOffers } from '@/store/cartActions';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { sampleCartLine } from '../../../test/samples';
import { signIn } from '../../../test/signIn';
import { CheckoutPage } from './CheckoutPage';

const { CART, AUTHORIZATION, DELIVERY, REVIEW, PAYMENT } = CHECKOUT_STEPS;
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
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: DELIVERY } });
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

test('a stock that has fallen is told above the cart, and looked up anew', async () => {
  await signIn(store);
  receive([other, { ...line, quantity: 6 }], true);
  await backend.misbehave({ path: '/checkout/cart', isHeld: true });
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: CART } });
  expect(await screen.findByText(Messages.cartChanged.title)).toBeVisible();
  await waitFor(async () => expect(await backend.requests('/checkout/cart')).toHaveLength(1));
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
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: DELIVERY } });
  await waitFor(() => expect(getStep()).toEqual({ step }));
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(message);
});

test('a step that lacks something leads to the one where it is given', async () => {
  await signIn(store);
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: PAYMENT } });
  await waitFor(() => expect(getStep()).toEqual({ step: DELIVERY }));
  act(() => void store.dispatch(clearUserInfo()));
  await waitFor(() => expect(getStep()).toEqual({ step: AUTHORIZATION }));
});

test('a customer whose profile is still to come goes on from the cart all the same', async () => {
  await signIn(store);
  // Her account's cart would take the place of this one.
  await backend.misbehave({ path: '/checkout/cart', status: 500 });
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: CART } });
  const proceed = await screen.findByRole('button', { name: 'PROCEED TO CHECKOUT' });
  await waitFor(() => expect(proceed).toBeEnabled());
  fireEvent.press(proceed);
  expect(await screen.findByRole('button', { name: 'PROCEED' })).toBeVisible();
});

const never = new Promise<never>(() => {});

/** As on a phone: a screen that she has left isn't drawn until somebody comes back to it. */
const Drawn = ({ isLeft, children }: { isLeft: boolean; children: ReactNode }) =>
  isLeft ? use(never) : children;

test('the next customer begins anew in a checkout that was left open', async () => {
  await signIn(store);
  await backend.misbehave({ path: '/checkout/cart', isHeld: true });
  let setIsLeft = (_isLeft: boolean) => {};
  const Screen = (props: ComponentProps<typeof CheckoutPage>) => {
    const [isLeft, setState] = useState(false);
    useEffect(() => void (setIsLeft = setState), []);
    return (
      <Suspense>
        <Drawn isLeft={isLeft}>
          <CheckoutPage {...props} />
        </Drawn>
      </Suspense>
    );
  };
  renderScreen(Screen, { store, name: 'Checkout', params: { step: DELIVERY } });
  fireEvent.press(await screen.findByRole('button', { name: 'PROCEED' }));
  await waitFor(() => expect(getStep()).toEqual({ step: REVIEW }));

  await act(async () => setIsLeft(true));
  await act(async () => {
    store.dispatch(clearUserInfo());
    await signIn(store, EMAILS.business);
    store.dispatch(updateLocalOffers([line]));
  });
  await act(async () => setIsLeft(false));
  await waitFor(() => expect(getStep()).toEqual({ step: DELIVERY }));
});

test.each([
  ['from the cart', CART, true],
  ['from the home page', DELIVERY, true],
  ['to buy another part', AUTHORIZATION, false],
])('what a former customer has left, for a guest who goes on %s', async (_case, step, areHers) => {
  store.dispatch(clearUserInfo());
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step } });
  if (step === CART) {
    const proceed = await screen.findByRole('button', { name: 'PROCEED TO CHECKOUT' });
    await waitFor(() => expect(proceed).toBeEnabled());
    fireEvent.press(proceed);
  }
  await waitFor(() => expect(getStep()).toEqual({ step: AUTHORIZATION }));
  const { offers } = store.getState().cart;
  store.dispatch(clearPreviousLines());
  expect(store.getState().cart.offers).toEqual(areHers ? offers : []);
});
