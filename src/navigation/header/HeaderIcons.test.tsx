/*
 * Renders the header icons on a chosen route with a store of its own and checks which buttons show
 * up, by their accessibility labels. `showHeader` renders and reads the labels once; a test that
 * changes the store afterwards reads them again from the same mounted header. The sharing tests
 * replace the system's share call with a mock and compare its last arguments.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Share } from 'react-native';
import { WEBSITE_HOST } from '@/config/constants';
import { auth } from '@/platform/auth';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { receiveParts } from '@/store/partsActions';
import { receiveProduct } from '@/store/productActions';
import { createStore, type AppStore } from '@/store/store';
import { renderScreen } from '../../../test/renderScreen';
import { samplePart, sampleProfile } from '../../../test/samples';
import { signIn } from '../../../test/signIn';
import type { RouteName, RouteParams, ScreenProps } from '../routes';
import { HeaderIcons } from './HeaderIcons';

/**
 * The labels come back in render order, so comparing them with `toEqual` checks the order of the
 * icons too.
 */
const getIcons = () =>
  screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel as string);

function showHeader<Name extends RouteName>(
  store: AppStore,
  name: Name,
  params?: RouteParams[Name],
) {
  renderScreen(({ route }: ScreenProps<Name>) => <HeaderIcons route={route} />, {
    store,
    name,
    params,
  });
  return getIcons();
}

test.each<[RouteName, string[]]>([
  ['Home', ['Sign in', 'Notifications', 'Cart']],
  ['Orders', ['Sign in', 'Search', 'Notifications', 'Cart']],
  ['Checkout', ['Sign in', 'Cart']],
])('on %s, a guest sees the icons %j', (name, icons) => {
  expect(showHeader(createStore(), name)).toEqual(icons);
});

describe('for a signed-in customer', () => {
  let store: AppStore;
  beforeEach(async () => {
    store = createStore();
    await signIn(store);
  });
  // The session is held by `auth`, not by the store, so a new store for each test wouldn't end it.
  afterEach(() => act(() => auth.signOut()));

  test('the icons of account pages appear once the profile is loaded', () => {
    expect(showHeader(store, 'Home')).toEqual(['Notifications', 'Cart']);
    // The header is already mounted, so `act` has to finish the re-render before the labels are
    // read again. `void` keeps the callback from returning the result of the dispatch to `act`.
    act(() => void store.dispatch(getProfileInfoSuccess(sampleProfile)));
    expect(getIcons()).toEqual(['Garage', 'Notifications', 'Wishlists', 'Cart']);
  });

  test('the checkout shows only the cart icon', () => {
    store.dispatch(getProfileInfoSuccess(sampleProfile));
    expect(showHeader(store, 'Checkout')).toEqual(['Cart']);
  });
});

describe('sharing', () => {
  // The mock must return a promise, because `shareLink` calls `catch` on the result. The spy is
  // shared by the block and keeps its calls, so the tests look at the last one.
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });

  const press = () => fireEvent.press(screen.getByRole('button', { name: 'Share' }));

  test('a wishlist is shared once its link is known', () => {
    expect(showHeader(createStore(), 'WishlistSingle')).not.toContain('Share');
    // A wishlist's link comes from the route's parameters and not from the store, so a second
    // header is rendered with them.
    screen.unmount();
    showHeader(createStore(), 'WishlistSingle', { id: 7, shareUrl: 'https://tarvel.example/w/7/' });
    press();
    const content = { title: 'Wishlist', message: 'https://tarvel.example/w/7/' };
    expect(share).toHaveBeenLastCalledWith(content, { dialogTitle: 'Wishlist' });
  });

  test('a list of parts is shared by its URL on the website', () => {
    const store = createStore();
    expect(showHeader(store, 'Catalog')).not.toContain('Share');
    // An empty list with a count of 0 can still be shared: only the URL matters.
    act(() => void store.dispatch(receiveParts([], 0, 'https://tarvel.example/catalog/?x=1')));
    press();
    const content = { title: 'Search results', message: 'https://tarvel.example/catalog/?x=1' };
    expect(share).toHaveBeenLastCalledWith(content, { dialogTitle: 'Search results' });
  });

  test('a part is shared by its page', () => {
    const store = createStore();
    store.dispatch(receiveProduct(samplePart.id, samplePart));
    showHeader(store, 'Product');
    press();
    const [content] = share.mock.lastCall ?? [];
    const { slug, id, name } = samplePart;
    expect(content).toEqual({
      title: name,
      message: `${WEBSITE_HOST}/catalog/part-${slug}-${id}/`,
    });
  });
});
