/*
 * Renders the checkout with a real store and the test backend, and checks which step it ends up in
 * when the cart, the session or the order changes. Tests fill the cart with `receive`, open the
 * page at a step given as a route parameter, and read the resulting step back from the navigation.
 * A pricing response would replace the cart, so tests that rely on their own lines hold or fail
 * that request before it can be answered.
 */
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
/**
 * In hundredths of a rupee: the notice below calls this amount 100 Rupees.
 */
const MINIMUM = 10_000;

let store: AppStore;

/**
 * Tests pass `skipChanges` when they set up the initial cart, and omit it when a later change
 * should be noticed.
 */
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

/**
 * This line alone reaches the minimum exactly, so removing the other one tests the removal and not
 * the minimum.
 */
const line = sampleCartLine({ price: MINIMUM, quantity: 1, stockQuantity: 5 });
const other = sampleCartLine({ id: 1, price: MINIMUM });

beforeEach(async () => {
  await backend.forgetRequests();
  store = createStore();
  receive([line, other], true);
});

const getStep = () => getMainRoute()?.params;

// The last column lists the ids of the parts that should be saved to the wishlist. Only a line
// that vanished has any.
test.each([
  ['a changed price', [line, { ...other, price: 1 }], []],
  ['a new line', [line, other, sampleCartLine({ id: 2 })], []],
  ['a removed line', [line], [other.part.id]],
  ['a quantity above the stock', [{ ...line, stockQuantity: 1, quantity: 2 }, other], []],
])('%s returns the checkout to the cart, which shows a notice', async (_case, lines, saved) => {
  await signIn(store);
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: DELIVERY } });
  // Hold the next pricing request: its response would replace the changes under test.
  await backend.misbehave({ path: '/checkout/cart', isHeld: true });
  // `void` makes the callback return undefined, which keeps `act` synchronous.
  act(() => void receive(lines));
  await waitFor(() => expect(getStep()).toEqual({ step: CART }));
  expect(await screen.findByText(Messages.cartChanged.title)).toBeVisible();

  await waitFor(async () => {
    const requests = await backend.requests('/crm/wishlist/parts/add');
    expect(requests.map(({ body }) => JSON.parse(body) as unknown)).toEqual(
      saved.length > 0 ? [{ identifier: 'fromCart', partIds: saved }] : [],
    );
  });
});

test('parts that vanish from the cart one after the other are all saved', async () => {
  const first = sampleCartLine({ id: 1, part: { id: 1 } });
  const second = sampleCartLine({ id: 2, part: { id: 2 } });
  receive([line, first, second], true);
  await signIn(store);
  await backend.misbehave({ path: '/checkout/cart', isHeld: true });
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: CART } });
  // Keeps the ids grouped by request: [[1], [2]] means two requests with one part each, so the
  // first part isn't sent again with the second.
  const saved = async () => {
    const requests = await backend.requests('/crm/wishlist/parts/add');
    return requests.map(({ body }) => (JSON.parse(body) as { partIds: number[] }).partIds);
  };
  act(() => void receive([line, second]));
  // Wait for the first save before removing the next line, so that the two removals are handled as
  // separate changes.
  await waitFor(async () => expect(await saved()).toEqual([[1]]));
  act(() => void receive([line]));
  await waitFor(async () => expect(await saved()).toEqual([[1], [2]]));
});

test('a quantity above the stock shows a notice in the cart, which is priced again', async () => {
  await signIn(store);
  // Six pieces exceed the stock of 5. As the cart is set up with `skipChanges`, the notice has to
  // come from the quantity itself.
  receive([other, { ...line, quantity: 6 }], true);
  await backend.misbehave({ path: '/checkout/cart', isHeld: true });
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: CART } });
  expect(await screen.findByText(Messages.cartChanged.title)).toBeVisible();
  await waitFor(async () => expect(await backend.requests('/checkout/cart')).toHaveLength(1));
});

// Covers both sides of the limit: 10,000 is enough and opens the delivery without a message, while
// 9,999 leads to the cart with one.
test.each([
  [MINIMUM, DELIVERY, undefined],
  [
    MINIMUM - 1,
    CART,
    'Can’t proceed with current amount. Minimum value of order should be above 100 Rupees.',
  ],
])('with a minimum of 10,000, a cart worth %i opens step %i', async (price, step, message) => {
  await signIn(store);
  receive([{ ...line, price }], true);
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: DELIVERY } });
  await waitFor(() => expect(getStep()).toEqual({ step }));
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(message);
});

test('without an order, checkout returns to delivery; without a token, to the sign-in', async () => {
  await signIn(store);
  // The payment step needs an order, which only a completed review puts into the progress; the
  // route can't supply it.
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: PAYMENT } });
  await waitFor(() => expect(getStep()).toEqual({ step: DELIVERY }));
  act(() => void store.dispatch(clearUserInfo()));
  await waitFor(() => expect(getStep()).toEqual({ step: AUTHORIZATION }));
});

test('a customer can proceed from the cart before the profile is loaded', async () => {
  await signIn(store);
  // Fail the pricing: the account's cart would replace this one.
  await backend.misbehave({ path: '/checkout/cart', status: 500 });
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step: CART } });
  const proceed = await screen.findByRole('button', { name: 'PROCEED TO CHECKOUT' });
  // A press on a disabled button has no effect, so wait until it is enabled.
  await waitFor(() => expect(proceed).toBeEnabled());
  fireEvent.press(proceed);
  expect(await screen.findByRole('button', { name: 'PROCEED' })).toBeVisible();
  expect(screen.getByRole('button', { name: 'Delivery' })).toBeSelected();
});

/**
 * Never settles, so a component that reads it with `use` stays suspended until it is rendered
 * without it.
 */
const never = new Promise<never>(() => {});

/** Suspends a screen that was left, as react-freeze does. */
const Freeze = ({ isFrozen, children }: { isFrozen: boolean; children: ReactNode }) =>
  isFrozen ? use(never) : children;

test('a checkout that was left open returns to the delivery step for the next customer', async () => {
  await signIn(store);
  await backend.misbehave({ path: '/checkout/cart', isHeld: true });
  // A placeholder until the screen mounts; its effect then puts the state setter here, so the test
  // can freeze the page from outside.
  let setIsFrozen = (_isFrozen: boolean) => {};
  const Screen = (props: ComponentProps<typeof CheckoutPage>) => {
    const [isFrozen, setState] = useState(false);
    // `void` matters here: without it the effect would return the setter, and React would call
    // that as a cleanup.
    useEffect(() => void (setIsFrozen = setState), []);
    return (
      <Suspense>
        <Freeze isFrozen={isFrozen}>
          <CheckoutPage {...props} />
        </Freeze>
      </Suspense>
    );
  };
  renderScreen(Screen, { store, name: 'Checkout', params: { step: DELIVERY } });
  fireEvent.press(await screen.findByRole('button', { name: 'PROCEED' }));
  await waitFor(() => expect(getStep()).toEqual({ step: REVIEW }));

  // Freeze before the customers change, so that the page can't react to the signed-out state in
  // between. It meets the new customer only when it is shown again.
  await act(async () => setIsFrozen(true));
  await act(async () => {
    store.dispatch(clearUserInfo());
    await signIn(store, EMAILS.business);
    // Gives the new customer a cart that reaches the minimum; a smaller one would lead to the cart
    // step instead of the delivery.
    store.dispatch(updateLocalOffers([line]));
  });
  await act(async () => setIsFrozen(false));
  await waitFor(() => expect(getStep()).toEqual({ step: DELIVERY }));
});

test.each([
  ['proceeds from the cart keeps', CART, true],
  ['comes from the home page keeps', DELIVERY, true],
  ['buys a single part doesn’t keep', AUTHORIZATION, false],
])('a guest who %s the previous customer’s lines', async (_case, step, areKept) => {
  // Signing out leaves the lines in the cart, but they now count as those of a previous customer.
  store.dispatch(clearUserInfo());
  renderScreen(CheckoutPage, { store, name: 'Checkout', params: { step } });
  // From the cart, pressing the button adopts the lines. In the other rows only the step in the
  // route decides: delivery adopts them on opening, the sign-in step doesn't.
  if (step === CART) {
    const proceed = await screen.findByRole('button', { name: 'PROCEED TO CHECKOUT' });
    await waitFor(() => expect(proceed).toBeEnabled());
    fireEvent.press(proceed);
  }
  await waitFor(() => expect(getStep()).toEqual({ step: AUTHORIZATION }));
  // Taken before clearing, for comparison: adopted lines must survive `clearPreviousLines`
  // unchanged, the others must be gone.
  const { offers } = store.getState().cart;
  store.dispatch(clearPreviousLines());
  expect(store.getState().cart.offers).toEqual(areKept ? offers : []);
});
