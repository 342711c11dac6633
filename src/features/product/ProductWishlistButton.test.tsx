/*
 * Tests the wishlist button against a real store and a test backend whose replies can be held,
 * refused or cut off. Most tests sign in a customer, put the product state into a known condition
 * with a request and receive pair of actions, render the button, press it and then check the title
 * or the store. The store is shared through a module variable that is renewed before each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getMainRoute } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import { safeSignOut } from '@/features/account/safeSignOut';
import { receiveProductWishlistExist, requestProductWishlistExist } from '@/store/productActions';
import { createStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { ProductWishlistButton } from './ProductWishlistButton';

/**
 * The tests use `PART + 1` as the part of another page.
 */
const PART = 500_008;
let store = createStore();

/**
 * Reads `store` when called, so it has to run after `beforeEach` has replaced it. Dispatches made
 * before it set the state that the button is first rendered with.
 */
const show = () => renderScreen(() => <ProductWishlistButton partId={PART} />, { store });

beforeEach(async () => {
  store = createStore();
});
afterEach(async () => {
  // Requests are awaited before the sign-out, so that none of them is still running when the
  // session ends or the next test begins.
  await act(() => waitForRequests(store));
  await safeSignOut();
});

test('a guest is led to the sign-in', async () => {
  show();
  fireEvent.press(screen.getByText('ADD TO WISHLIST'));
  fireEvent.press(await screen.findByText('SIGN IN'));
  // The route changes only after the prompt has had time to close, hence the wait.
  await waitFor(() => expect(getMainRoute()?.name).toBe('Authorization'));
});

test('a part isn’t marked because of another part’s wishlists', async () => {
  await signInNewCustomer(store);
  // The product state now belongs to `PART + 1` and holds a list. The button for `PART` has to
  // compare the part's id, not just look whether the list is empty.
  store.dispatch(requestProductWishlistExist(PART + 1));
  store.dispatch(receiveProductWishlistExist(['default'], PART + 1));
  show();
  expect(screen.getByText('ADD TO WISHLIST')).toBeOnTheScreen();
});

test('a late response to an addition doesn’t mark the part of another page', async () => {
  await signInNewCustomer(store);
  store.dispatch(requestProductWishlistExist(PART));
  store.dispatch(receiveProductWishlistExist([], PART));
  show();
  // Clears the log, so that the wait below can only be satisfied by the request that this press
  // sends.
  await backend.forgetRequests();
  await backend.misbehave({ path: '/parts/add', isHeld: true });
  fireEvent.press(screen.getByText('ADD TO WISHLIST'));
  // The addition must have reached the backend before the page changes; otherwise the test
  // wouldn't cover a response that arrives late.
  await waitFor(async () => expect(await backend.requests('/parts/add')).not.toEqual([]));
  // The page of another part comes to the front.
  const next = { wishlistsPart: PART + 1, wishlistsWithPart: [] };
  act(() => {
    store.dispatch(requestProductWishlistExist(PART + 1));
    store.dispatch(receiveProductWishlistExist([], PART + 1));
  });
  // Lets the held response through, now that the store belongs to the other part.
  await act(() => backend.behave());
  await act(() => waitForRequests(store));
  // If the late response were applied, `wishlistsWithPart` would contain 'default' here instead of
  // being empty.
  expect(store.getState().product).toMatchObject(next);
});

test('an added part is marked, even if the response was lost', async () => {
  await signInNewCustomer(store);
  store.dispatch(requestProductWishlistExist(PART));
  store.dispatch(receiveProductWishlistExist([], PART));
  show();
  // The backend carries out one addition but cuts off its reply. The button sees an error, so the
  // mark can only come from asking the server again which wishlists hold the part.
  await backend.misbehave({ path: '/parts/add', times: 1, isProcessed: true, isCutOff: true });
  fireEvent.press(screen.getByText('ADD TO WISHLIST'));
  expect(await screen.findByText('ADDED TO WISHLIST')).toBeOnTheScreen();
  // The customer is still told that the response was lost, although the part is marked.
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(Messages.responseLost);
});

test('a refusal shows its reason, and the part isn’t marked', async () => {
  await signInNewCustomer(store);
  const body = { detail: 'The list is full', status: 409 };
  // Unlike a lost response, a 409 with a body is a definite answer: its `detail` is what the alert
  // should show.
  await backend.misbehave({ path: '/parts/add', status: 409, body });
  show();
  fireEvent.press(screen.getByText('ADD TO WISHLIST'));
  await act(() => waitForRequests(store));
  expect(store.getState().alert.timeoutAlertParams?.message).toBe('The list is full');
  expect(screen.getByText('ADD TO WISHLIST')).toBeOnTheScreen();
});
