/*
 * Tests the wishlist panel below the cart with a real store, the test backend and a new customer
 * for each test. Lists are made by direct requests before the component is rendered, so that its
 * first fetch already finds them. The tests check how long a chosen list stays chosen: through a
 * new token and a late replacement, but not after the lists themselves have changed.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Wishlist } from '@/api/records/cart';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { receiveNewToken } from '@/store/accountActions';
import { createStore, type AppStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { CarWishlist } from './CarWishlist';

const { ordinary, damaged, withoutOffers } = seedIds.parts;

afterEach(() => act(() => auth.signOut()));

let store: AppStore;
let sendRequest: Awaited<ReturnType<typeof signInNewCustomer>>;

const settled = () => act(() => waitForRequests(store));

beforeEach(async () => {
  store = createStore();
  sendRequest = await signInNewCustomer(store);
});

async function make(name: string, partIds: number[]) {
  const { id } = (await sendRequest('POST', '/crm/wishlist', { name })).body as Wishlist;
  await sendRequest('POST', '/crm/wishlist/parts/add', { identifier: id, partIds });
  // The result has the shape of a request body, so the first test can send it back unchanged to
  // remove the parts.
  return { identifier: id, partIds };
}
async function show() {
  // `CarWishlist` renders nothing while the store has no customer id, so the profile has to come
  // first.
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  renderScreen(() => <CarWishlist scrollViewRef={{ current: null }} offersCount={0} />, { store });
  await settled();
}
async function choose(name: string) {
  fireEvent.press(screen.getByRole('combobox'));
  fireEvent.press(await screen.findByText(name));
}

test('the chosen list stays until the lists themselves change', async () => {
  const lists = [await make('Brakes', [ordinary]), await make('Body', [damaged])];
  await show();
  expect(screen.getByText(/^Front Brake Pad Set/)).toBeVisible();

  await choose('Body (1)');
  expect(await screen.findByText(/^Front Bumper/)).toBeVisible();
  const { access_token, tokenExpires } = store.getState().user;
  // The same token is received once more. The ids, names and counts of the lists stay equal, so
  // the panel keeps its key and isn't remounted.
  act(() => store.dispatch(receiveNewToken(`${access_token}`, 'Bearer', '', `${tokenExpires}`)));
  await settled();
  expect(screen.getByText(/^Front Bumper/)).toBeVisible();

  // Now both counts are 0, so no list is left to choose and the whole panel has to go.
  for (const list of lists) await sendRequest('POST', '/crm/wishlist/parts/remove', list);
  await act(() => store.dispatch(refetchQuery(wishlistsApi.endpoints.getWishlists, undefined)));
  expect(screen.queryByText('Wishlists')).toBeNull();
});

test('a replacement that succeeds late doesn’t reload the list chosen since', async () => {
  await make('Cabin', [withoutOffers]);
  await make('Body', [damaged]);
  await show();
  fireEvent.press(screen.getByRole('button', { name: /^Find a replacement/ }));
  const [select] = await screen.findAllByRole('button', { name: /^Select Cabin Filter/ });
  // Holds the removal of the old part until `behave` is called, so that another list can be chosen
  // in between.
  await backend.misbehave({ path: '/parts/remove', isHeld: true });
  // `findAllByRole` rejects if nothing matches, so the fallback is there only for the type of an
  // array element.
  fireEvent.press(select ?? screen.root);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await choose('Body (1)');
  expect(await screen.findByText(/^Front Bumper/)).toBeVisible();

  await act(() => backend.behave());
  await settled();
  const message = 'Replacement was successfully applied';
  // Shows that the late replacement has really finished. Otherwise the check below could pass just
  // because nothing had happened yet.
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(message);
  expect(screen.getByText(/^Front Bumper/)).toBeVisible();
});
