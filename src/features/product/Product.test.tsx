/*
 * Drives the product page through a test backend and a real store, and checks what is on screen,
 * what is in the store and which requests were sent. A typical test makes the backend misbehave,
 * opens the page, perhaps covers it with another screen, and goes back to see what is refetched.
 * The order matters: misbehaviour has to be set before the request it should hit, and requests
 * must have settled before they are counted. All tests share the `store` variable, the backend and
 * the recorder, which are reset before each test.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { getMainRoute, navigationRef, push } from '@/api/navigationService';
import type { Wishlist } from '@/api/records/cart';
import { logout } from '@/features/account/logout';
import { safeSignOut } from '@/features/account/safeSignOut';
import { userApi } from '@/features/account/userApi';
import { recorder } from '@/platform/recorder.web';
import { hideAlert } from '@/store/alertSlice';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { receiveValidatePin, setGuestPinInfo } from '@/store/coreSlice';
import { receiveProduct, requestProduct } from '@/store/productActions';
import { setFullPartNumberSubscription } from '@/store/sessionStorageSlice';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { samplePart } from '../../../test/samples';
import { signIn } from '../../../test/signIn';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { Product } from './Product';

// Jest lifts this call above the imports, so the factory can't use them and has to require React
// Native itself.
jest.mock('@/platform/KeyboardAwareScrollView', () => {
  const { ScrollView } = jest.requireActual('react-native');
  const testID = 'scrolls above the keyboard';
  // The test ID comes after the spread props, so it wins over one passed by the page. The last
  // test finds the scroll view by it.
  return { KeyboardAwareScrollView: (props: object) => <ScrollView {...props} testID={testID} /> };
});

const { ordinary, soldInFours, withMaskedNumber } = seedIds.parts;
/**
 * The place each test starts with. Its PIN also picks out requests: the backend's `pin%5D=110001`
 * is the URL-encoded end of a query parameter, `pin]=110001`.
 */
const PLACE = {
  pin: 110001,
  city: 'New Delhi',
  state: 'Delhi',
  expressAvailable: true,
  checkoutBlocked: false,
  checkoutBlockedMessage: '',
  onlyIndiaPost: false,
};

/**
 * Reassigned before each test. The helpers below read the variable when they are called, so they
 * get the current test's store.
 */
let store = createStore();

const open = (partId: number) =>
  renderScreen(Product, { store, name: 'Product', params: { partId } });
/**
 * Waits inside `act`, so that the renders caused by the last responses are done too. Needed before
 * any check that something was not requested.
 */
const settled = () => act(() => waitForRequests(store));
const countRequests = async (path: string) => (await backend.requests(path)).length;
/**
 * Works only while the page shows `PLACE`, because it presses that very text to open the field. No
 * button is pressed afterwards: typing a full PIN is enough to have it checked.
 */
const changePlace = async (pin: string) => {
  fireEvent.press(await screen.findByText(`Delhi - New Delhi ${PLACE.pin}`));
  fireEvent.changeText(screen.getByPlaceholderText('Enter Pincode'), pin);
};
/**
 * Loads the profile after the sign-in, since the request needs the session. With this customer the
 * page switches to the address in Kochi, PIN 682031.
 */
const signInWithProfile = async () => {
  await signIn(store);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
};

// The place is set in the new store before anything renders. The backend outlives the tests, so
// its request log is emptied to let the counts start from 0.
beforeEach(async () => {
  store = createStore();
  store.dispatch(setGuestPinInfo(PLACE));
  recorder.clear();
  await backend.forgetRequests();
});
// Requests finish before the sign-out, so that a late response can't land in a signed-out session
// or in the next test.
afterEach(async () => {
  await settled();
  await act(safeSignOut);
});

// The second element prepares the session, and the third is the checkout step expected for it. For
// a guest there is nothing to prepare.
test.each([
  ['a guest to the checkout’s sign-in', () => undefined, CHECKOUT_STEPS.AUTHORIZATION],
  ['a customer to the checkout’s delivery step', signInWithProfile, CHECKOUT_STEPS.DELIVERY],
])('BUY NOW takes %s', async (_where, prepare, step) => {
  await prepare();
  open(soldInFours);
  // The page can have several of these buttons; the last is pressed. The fallback only satisfies
  // the type checker, as `findAllByText` rejects when there is no match.
  fireEvent.press((await screen.findAllByText('BUY NOW')).at(-1) ?? screen.root);
  expect(getMainRoute()).toMatchObject({ name: 'Checkout', params: { step } });
  // One press puts a whole pack in the cart: with a pack of 4, the quantity is 4 and not 1.
  expect(store.getState().cart.offers).toMatchObject([
    { quantity: 4, part: { id: soldInFours, packQty: 4 } },
  ]);
});

// The two actions imitate an earlier visit: the part is in the store, its offers are not.
test('a part that the store still holds is shown at once, and only its offers are refetched', async () => {
  store.dispatch(requestProduct(ordinary));
  store.dispatch(receiveProduct(ordinary, { ...samplePart, id: ordinary }));
  open(ordinary);
  // `getByText` doesn't wait, so the part must be there in the first render.
  expect(screen.getByText(samplePart.name)).toBeOnTheScreen();
  await screen.findAllByText('₹1,499.00');
  await settled();
  // Counted after `settled`, because a 0 taken earlier could just mean that the request had yet to
  // start.
  expect(await countRequests(`/catalog/part/${ordinary}`)).toBe(0);
});

// The last element is the total number of requests: 1 for the first load, and 1 more if the return
// to the page refetches.
test.each([
  ['refetches a part whose masked number can be shown now', withMaskedNumber, 2],
  ['doesn’t refetch a part whose number wasn’t masked', ordinary, 1],
])('a page that regains focus %s', async (_what, partId, times) => {
  open(partId);
  await screen.findAllByText('BUY NOW');
  act(() => push('Product', { partId: soldInFours }));
  await screen.findByText('Sold in packs of 4');
  // Dispatched while the page is covered, so that it can only react when it regains focus. `void`
  // keeps `act` from receiving the action as a return value.
  act(() => void store.dispatch(setFullPartNumberSubscription()));
  act(() => navigationRef.goBack());
  await settled();
  // The store has one `partInfo`, which the second page has overwritten in the meantime. After
  // going back it must be the first page's part again, even where no request is made for it.
  expect(store.getState().product.partInfo?.id).toBe(partId);
  expect(await countRequests(`/catalog/part/${partId}`)).toBe(times);
  expect(await countRequests(`/part-offers/${partId}`)).toBe(times);
});

test('offers that were still loading when the page lost focus are loaded when it regains focus', async () => {
  // A held response stays open until `behave`, which keeps the offers loading while the page loses
  // and regains focus.
  await backend.misbehave({ path: `/part-offers/${ordinary}`, isHeld: true });
  open(ordinary);
  await screen.findByLabelText('Loading offers');
  act(() => push('Product', { partId: soldInFours }));
  await screen.findByText('Sold in packs of 4');
  act(() => navigationRef.goBack());
  // Released only after the return, so the page has to cope with a load that began before it was
  // covered.
  await act(() => backend.behave());
  await waitFor(() => expect(screen.getAllByText('₹1,499.00').length).toBeGreaterThan(0));
});

// The page stays open during the sign-in, so the second request comes from the change of session
// and not from a new page.
test('after a sign-in the part is refetched, with the offers for the customer’s address', async () => {
  open(ordinary);
  await screen.findAllByText('BUY NOW');
  await act(signInWithProfile);
  expect(await screen.findByText('Kerala - Kochi 682031')).toBeOnTheScreen();
  await settled();
  expect(await countRequests(`/catalog/part/${ordinary}`)).toBe(2);
  // Skips the guest's request and takes the second one, which must carry the customer's PIN.
  const [, newest] = await backend.requests(`/part-offers/${ordinary}`);
  expect(newest?.path).toContain('682031');
});

// The sign-out and sign-in both happen beneath another screen, so the page sees neither while it
// has focus.
test('a page that was covered while its customer signed out and in again follows a new PIN', async () => {
  await signInWithProfile();
  open(ordinary);
  await screen.findAllByText('BUY NOW');
  act(() => push('Contacts'));
  await act(() => store.dispatch(logout()));
  await act(signInWithProfile);
  // Only offers for this PIN are refused. The page still shows BUY NOW after the return, so the
  // later "Currently Unavailable" proves that the PIN from the route was requested.
  await backend.misbehave({ path: `pin%5D=${PLACE.pin}`, status: 422 });
  act(() => navigationRef.goBack());
  expect(screen.getAllByText('BUY NOW')).not.toEqual([]);
  act(() => navigationRef.setParams({ pin: PLACE.pin }));
  expect(await screen.findByText('Currently Unavailable')).toBeOnTheScreen();
});

test('a part that fails to load can be retried', async () => {
  // `times: 1` spends the failure on the first request, so the retry gets a normal response.
  await backend.misbehave({ path: '/catalog/part/', status: 500, times: 1 });
  open(ordinary);
  expect(await screen.findByText('Could not load product information.')).toBeOnTheScreen();
  // The failure is shown on the page itself and must not raise an alert as well.
  expect(store.getState().alert.alertState).toBe(false);
  fireEvent.press(screen.getByText('Try again'));
  expect((await screen.findAllByText('₹1,499.00')).length).toBeGreaterThan(0);
});

// The first row is rejected by the id alone, since NaN isn't above 0. The second depends on the
// 410, which counts as permanent and therefore offers no retry, unlike the 500 in the test before.
test.each([
  ['names no part', NaN],
  ['leads to a part that the shop no longer has', ordinary],
])('a link that %s shows “Requested link is not available!”', async (_what, partId) => {
  await backend.misbehave({ path: '/catalog/part/', status: 410, body: { detail: 'Sold out' } });
  open(partId);
  expect(await screen.findByText('Requested link is not available!')).toBeOnTheScreen();
  expect(store.getState().alert.alertState).toBe(false);
});

test('a part is shown even if most of its fields are null', async () => {
  // The lists are named apart from the single values, but all of them become null, so code that
  // expects an empty list meets null instead.
  const lists = ['altNumbers', 'attributes', 'image_gallery', 'labels', 'selfPickup'];
  const nulls = [...lists, 'list', 'brand', 'family', 'seller', 'pin', 'isRelatedCount'];
  // The path is just the id, which occurs in the URL of the part and in that of its offers, so
  // both responses get the nulls.
  await backend.misbehave({ path: String(ordinary), nulls });
  open(ordinary);
  expect((await screen.findAllByText('₹1,499.00')).length).toBeGreaterThan(0);
  expect(await screen.findByText('Replacements')).toBeOnTheScreen();
  await settled();
  expect(store.getState().alert.alertState).toBe(false);
});

// A 422 is an answer, not a breakdown: the part stays on screen with its wishlist and notify
// buttons, and trying again would be pointless.
test('after a 422 for the offers, the part is unavailable, and there is no retry button', async () => {
  const body = { detail: 'Not sold to this place' };
  await backend.misbehave({ path: `/part-offers/${ordinary}`, status: 422, body });
  open(ordinary);
  expect(await screen.findByText('Currently Unavailable')).toBeOnTheScreen();
  expect(screen.getByText('Notify When Available')).toBeOnTheScreen();
  expect(screen.getByText('ADD TO WISHLIST')).toBeOnTheScreen();
  expect(screen.queryByText('Try again')).toBeNull();
});

test('a 422 for a new PIN removes the offers for the previous one', async () => {
  store.dispatch(receiveValidatePin(PLACE));
  open(ordinary);
  expect(await screen.findAllByText('ADD TO CART')).not.toEqual([]);
  // Set after the first offers have arrived, so that only the request for the new PIN is refused.
  await backend.misbehave({ path: `/part-offers/${ordinary}`, status: 422 });
  await changePlace('682031');
  expect(await screen.findByText('Currently Unavailable')).toBeOnTheScreen();
  // Offers of the previous PIN would be wrong for the new place, so both the cart button and the
  // list of sellers have to go, while the new place itself is shown.
  expect(screen.queryByText('ADD TO CART')).toBeNull();
  expect(screen.queryByText('Sellers')).toBeNull();
  expect(screen.getByText('Kerala - Kochi 682031')).toBeOnTheScreen();
});

test('a guest can enter another PIN if nobody sells the part to the current one', async () => {
  store.dispatch(receiveValidatePin(PLACE));
  // Tied to the first PIN, so 682031 gets its normal offers. `items: null` stands for a successful
  // response without any seller.
  await backend.misbehave({ path: `pin%5D=${PLACE.pin}`, body: { items: null } });
  open(ordinary);
  expect(await screen.findByText('Currently Unavailable')).toBeOnTheScreen();
  await changePlace('682031');
  expect(await screen.findAllByText('₹1,499.00')).not.toEqual([]);
  expect(screen.getByText('Kerala - Kochi 682031')).toBeOnTheScreen();
});

test('if the fitting cars fail to load, there is no verdict, and the next focus retries', async () => {
  await signInWithProfile();
  // The verdict compares the part with the customer's cars, so the garage is loaded before the
  // page opens.
  await store.dispatch(userApi.endpoints.getGarage.initiate());
  await backend.misbehave({ path: 'applicableTo', status: 500 });
  open(ordinary);
  const retry = 'Could not check compatibility. Try again';
  // This retry still meets the 500, so the same message has to come back rather than a verdict.
  fireEvent.press(await screen.findByText(retry));
  expect(await screen.findByText(retry)).toBeOnTheScreen();
  // Without its first letter the pattern fits "Compatible with" as well as "Incompatible with", so
  // it rules out either verdict.
  expect(screen.queryByText(/ompatible with/)).toBeNull();

  act(() => push('Contacts'));
  await backend.behave();
  act(() => navigationRef.goBack());
  expect(await screen.findByText(/ompatible with/)).toBeOnTheScreen();
});

test('the wishlist button shows changes that were made on another screen', async () => {
  // `sendRequest` talks to the backend directly, so the store learns nothing of these changes.
  // That is how a change made elsewhere looks to the page.
  const sendRequest = await signInNewCustomer(store);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  const { id } = (await sendRequest('POST', '/crm/wishlist', { name: 'Brakes' })).body as Wishlist;
  const part = { identifier: id, partIds: [ordinary] };
  await sendRequest('POST', '/crm/wishlist/parts/add', part);
  open(ordinary);
  expect(await screen.findByText('ADDED TO WISHLIST')).toBeOnTheScreen();
  act(() => push('Wishlists'));
  // Removed while the page is covered: only a refresh on focus can turn the button back.
  await sendRequest('POST', '/crm/wishlist/parts/remove', part);
  act(() => navigationRef.goBack());
  expect(await screen.findByText('ADD TO WISHLIST')).toBeOnTheScreen();
});

// The order of events is the point here: the refresh is answered before the part is added, but its
// response arrives afterwards.
test('adding a part to a wishlist isn’t undone by the late response of a refresh', async () => {
  await signInNewCustomer(store);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  open(ordinary);
  await screen.findByText('ADD TO WISHLIST');
  await settled();
  act(() => push('Wishlists'));
  // Empties the log, so that the count of 1 below can only be the refresh and not the first load.
  await backend.forgetRequests();
  // `isProcessed` lets the backend work out its answer at once, and `isHeld` delays the delivery.
  // The held answer therefore still says that the part is in no wishlist.
  await backend.misbehave({ path: '/parts/exist', isProcessed: true, isHeld: true });
  act(() => navigationRef.goBack());
  // The press has to wait for this, or the refresh might be processed after the addition and no
  // longer be stale.
  await waitFor(async () => expect(await countRequests('/parts/exist')).toBe(1));
  fireEvent.press(screen.getByText('ADD TO WISHLIST'));
  expect(await screen.findByText('ADDED TO WISHLIST')).toBeOnTheScreen();
  // Delivers the stale answer. The button is checked again once everything has settled, as it was
  // right before this too.
  await act(() => backend.behave());
  await settled();
  expect(screen.getByText('ADDED TO WISHLIST')).toBeOnTheScreen();
});

test('a refresh that fails when the page regains focus shows no alert', async () => {
  await signInWithProfile();
  await backend.misbehave({ path: 'applicableTo', status: 500 });
  open(ordinary);
  await screen.findByText('Could not load compatible cars. Try again');
  await settled();
  act(() => {
    // Clears whatever the first load has raised, so that the last line speaks only of the refresh.
    store.dispatch(hideAlert());
    push('Contacts');
  });
  await backend.misbehave({ path: '/parts/exist', isCutOff: true });
  await backend.forgetRequests();
  act(() => navigationRef.goBack());
  await settled();
  // These two counts show that both failing requests were really sent; otherwise the missing alert
  // would prove nothing.
  expect(await countRequests('applicableTo')).toBe(1);
  expect(await countRequests('/parts/exist')).toBe(1);
  expect(store.getState().alert.alertState).toBe(false);
});

test('a wrong PIN keeps the current place, and a new place hides the old delivery time at once', async () => {
  store.dispatch(receiveValidatePin(PLACE));
  open(ordinary);
  await changePlace('999999');
  // The old place must be back on screen, and `changePlace` relies on that for its next call.
  expect(await screen.findByText(`Delhi - New Delhi ${PLACE.pin}`)).toBeOnTheScreen();
  expect(store.getState().alert.timeoutAlertParams?.message).toBe('Wrong PIN');
  expect(screen.getAllByText(/within/)).not.toEqual([]);

  // Leaves an unfinished PIN of 4 digits behind. After leaving and returning, the place must be
  // shown again instead of the field, or the next `changePlace` would find nothing to press.
  await changePlace('6820');
  act(() => push('Contacts'));
  act(() => navigationRef.goBack());

  // Holding the offers leaves time to see the page between the new place and its new delivery
  // time.
  await backend.misbehave({ path: `/part-offers/${ordinary}`, isHeld: true });
  await changePlace('682031');
  await screen.findByText('Kerala - Kochi 682031');
  expect(screen.queryByText(/within/)).toBeNull();
  await act(() => backend.behave());
  expect(await screen.findAllByText(/within/)).not.toEqual([]);
});

// Checks the value of the input, not a text: with no confirmed place the field stays open, already
// holding the address's PIN.
test('the address’s PIN is filled in if its check fails', async () => {
  await signInWithProfile();
  await backend.misbehave({ path: '/shipping/pin/', status: 500 });
  open(ordinary);
  expect(await screen.findByDisplayValue('682031')).toBeOnTheScreen();
});

test('a press on a masked number doesn’t affect the page that is opened next', async () => {
  open(withMaskedNumber);
  // Matches word characters on both sides of three dots, such as "AB...12".
  fireEvent.press(await screen.findByText(/^\w+\.\.\.\w+$/));
  // The delay keeps the second part loading for a while, so that a late effect of the press would
  // meet the new page.
  await backend.misbehave({ path: `/catalog/part/${soldInFours}`, delayMs: 1500 });
  act(() => push('Product', { partId: soldInFours }));
  expect(await screen.findByText('Sold in packs of 4')).toBeOnTheScreen();
  expect(store.getState().searchPoints).toMatchObject({ signIn: false });
});

test('a view is reported once for each response with offers', async () => {
  // Counts the events of all parts together, without a look at the id.
  const views = () =>
    recorder.calls('analytics', 'logEvent').filter(([name]) => name === 'view_item');
  open(ordinary);
  await screen.findAllByText('BUY NOW');
  await settled();
  expect(views()).toHaveLength(1);
  act(() => push('Product', { partId: soldInFours }));
  await screen.findByText('Sold in packs of 4');
  act(() => navigationRef.goBack());
  await settled();
  // One for each of the two parts. The return to the first page brings no new offers and so adds
  // no view.
  expect(views()).toHaveLength(2);
});

test('the `replacement` parameter scrolls to the replacements once', async () => {
  const params = { partId: ordinary, replacement: 'aftermarketOem' as const };
  renderScreen(Product, { store, name: 'Product', params });
  const [title] = await screen.findAllByText('Replacement Parts');
  // The parameter stays until the position of the replacements is known.
  expect(getMainRoute()?.params).toEqual(params);
  const layout = { y: 900, height: 400 };
  // Nothing is laid out in a test, so the event is sent by hand. Once it has been handled the
  // parameter is gone, which keeps a later layout from scrolling again.
  fireEvent(title ?? screen.root, 'layout', { nativeEvent: { layout } });
  expect(getMainRoute()?.params).toEqual({ partId: ordinary });
});

test('the keyboard doesn’t cover the PIN field', async () => {
  store.dispatch(receiveValidatePin(PLACE));
  open(ordinary);
  // An empty text opens the field without starting a check. The search is then limited to the
  // scroll view, so a field placed outside it would fail the test.
  await changePlace('');
  const view = within(screen.getByTestId('scrolls above the keyboard'));
  expect(view.getByPlaceholderText('Enter Pincode')).toBeOnTheScreen();
});
