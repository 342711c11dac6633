import { act, fireEvent, screen } from '@testing-library/react-native';
import { loadAnew } from '@/api/loadAnew';
import type { Wishlist } from '@/api/records/cart';
import { wishlistsApi } from '@/api/wishlistsApi';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { receiveNewToken } from '@/store/accountActions';
import { createStore } from '@/store/store';
import { landmarks } from '../../../backend/seeds/landmarks';
import { backend } from '../../../test/backend';
import { settle } from '../../../test/settle';
import { showScreen } from '../../../test/showScreen';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { CarWishlist } from './CarWishlist';

const { ordinary, damaged } = landmarks.parts;

afterEach(() => act(() => auth.signOut()));

test('the chosen list stays until the lists themselves change', async () => {
  await backend.behave();
  const store = createStore();
  const settled = () => act(() => settle(store));
  const ask = await signInNewCustomer(store);
  const make = async (name: string, partIds: number[]) => {
    const { id } = (await ask('POST', '/crm/wishlist', { name })).body as Wishlist;
    await ask('POST', '/crm/wishlist/parts/add', { identifier: id, partIds });
    return { identifier: id, partIds };
  };
  const lists = [await make('Brakes', [ordinary]), await make('Body', [damaged])];
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  showScreen(() => <CarWishlist scrollViewRef={{ current: null }} offersCount={0} />, { store });
  await settled();
  expect(screen.getByText(/^Front Brake Pad Set/)).toBeVisible();

  fireEvent.press(screen.getByRole('combobox'));
  fireEvent.press(await screen.findByText('Body (1)'));
  expect(await screen.findByText(/^Front Bumper/)).toBeVisible();
  const { access_token, tokenExpires } = store.getState().user;
  act(() => store.dispatch(receiveNewToken(`${access_token}`, 'Bearer', '', `${tokenExpires}`)));
  await settled();
  expect(screen.getByText(/^Front Bumper/)).toBeVisible();

  for (const list of lists) await ask('POST', '/crm/wishlist/parts/remove', list);
  await act(() => store.dispatch(loadAnew(wishlistsApi.endpoints.getWishlists, undefined)));
  expect(screen.queryByText('Wishlists')).toBeNull();
});
