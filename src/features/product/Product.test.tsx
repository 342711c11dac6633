import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getMainRoute, navigationRef, push } from '@/api/navigationService';
import { safeSignOut } from '@/features/account/safeSignOut';
import { userApi } from '@/features/account/userApi';
import { recorder } from '@/platform/recorder.web';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { setGuestPinInfo } from '@/store/coreSlice';
import { receiveProduct, requestProduct } from '@/store/productActions';
import { setFullPartNumberSubscription } from '@/store/sessionStorageSlice';
import { createStore } from '@/store/store';
import { landmarks } from '../../../backend/seeds/landmarks';
import { backend } from '../../../test/backend';
import { samplePart } from '../../../test/samples';
import { settle } from '../../../test/settle';
import { showScreen } from '../../../test/showScreen';
import { signIn } from '../../../test/signIn';
import { Product } from './Product';

const { ordinary, soldInFours, withMaskedNumber } = landmarks.parts;
const PLACE = {
  pin: 110001,
  city: 'New Delhi',
  state: 'Delhi',
  expressAvailable: true,
  checkoutBlocked: false,
  checkoutBlockedMessage: '',
  onlyIndiaPost: false,
};

let store = createStore();

const open = (partId: number) =>
  showScreen(Product, { store, name: 'Product', params: { partId } });
const settled = () => act(() => settle(store));
const timesAsked = async (path: string) => (await backend.requests(path)).length;
const signInWithProfile = async () => {
  await signIn(store);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
};

beforeEach(async () => {
  store = createStore();
  store.dispatch(setGuestPinInfo(PLACE));
  recorder.clear();
  await backend.behave();
  await backend.forgetRequests();
});
afterEach(async () => {
  await settled();
  await act(safeSignOut);
});

test.each([
  ['a guest', () => undefined, CHECKOUT_STEPS.AUTHORIZATION],
  ['a customer', signInWithProfile, CHECKOUT_STEPS.DELIVERY],
])('BUY NOW takes %s to the right step of the checkout', async (_who, prepare, step) => {
  await prepare();
  open(soldInFours);
  fireEvent.press((await screen.findAllByText('BUY NOW')).at(-1) ?? screen.root);
  expect(getMainRoute()).toMatchObject({ name: 'Checkout', params: { step } });
  expect(store.getState().cart.offers).toMatchObject([
    { quantity: 4, part: { id: soldInFours, packQty: 4 } },
  ]);
});

test('the part that was shown last is there at once, and its offers come anew', async () => {
  store.dispatch(requestProduct(ordinary));
  store.dispatch(receiveProduct(ordinary, { ...samplePart, id: ordinary }));
  open(ordinary);
  expect(screen.getByText(samplePart.name)).toBeOnTheScreen();
  await screen.findAllByText('₹1,499.00');
  await settled();
  expect(await timesAsked(`/catalog/part/${ordinary}`)).toBe(0);
});

test.each([
  ['is loaded anew when its number can be read now', withMaskedNumber, 2],
  ['is there at once when it hid nothing', ordinary, 1],
])('a page that is returned to %s', async (_what, partId, times) => {
  open(partId);
  await screen.findAllByText('BUY NOW');
  act(() => push('Product', { partId: soldInFours }));
  await screen.findByText('Sold in packs of 4');
  act(() => void store.dispatch(setFullPartNumberSubscription()));
  act(() => navigationRef.goBack());
  await settled();
  expect(store.getState().product.partInfo?.id).toBe(partId);
  expect(await timesAsked(`/catalog/part/${partId}`)).toBe(times);
  expect(await timesAsked(`/part-offers/${partId}`)).toBe(times);
});

test('offers that were still on their way when she left come when she is back', async () => {
  await backend.misbehave({ path: `/part-offers/${ordinary}`, isHeld: true });
  open(ordinary);
  await screen.findByLabelText('Loading offers');
  act(() => push('Product', { partId: soldInFours }));
  await screen.findByText('Sold in packs of 4');
  act(() => navigationRef.goBack());
  await act(() => backend.behave());
  await waitFor(() => expect(screen.getAllByText('₹1,499.00').length).toBeGreaterThan(0));
});

test('after the sign-in the part is shown for the customer and her address', async () => {
  open(ordinary);
  await screen.findAllByText('BUY NOW');
  await act(signInWithProfile);
  expect(await screen.findByText('Kerala - Kochi 682031')).toBeOnTheScreen();
  await settled();
  expect(await timesAsked(`/catalog/part/${ordinary}`)).toBe(2);
  const [, newest] = await backend.requests(`/part-offers/${ordinary}`);
  expect(newest?.path).toContain('682031');
});

test('a part that can’t be loaded is asked for again', async () => {
  await backend.misbehave({ path: '/catalog/part/', status: 500, times: 1 });
  open(ordinary);
  expect(await screen.findByText('Could not load product information.')).toBeOnTheScreen();
  expect(store.getState().alert.alertState).toBe(false);
  fireEvent.press(screen.getByText('Try again'));
  expect((await screen.findAllByText('₹1,499.00')).length).toBeGreaterThan(0);
});

test('a view is reported once for each time that the offers arrive', async () => {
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
  expect(views()).toHaveLength(2);
});

test('who looks for replacements is led to them, once', async () => {
  const params = { partId: ordinary, replacement: 'aftermarketOem' as const };
  showScreen(Product, { store, name: 'Product', params });
  const [title] = await screen.findAllByText('Replacement Parts');
  expect(getMainRoute()?.params).toEqual(params);
  const layout = { y: 900, height: 400 };
  fireEvent(title ?? screen.root, 'layout', { nativeEvent: { layout } });
  expect(getMainRoute()?.params).toEqual({ partId: ordinary });
});
