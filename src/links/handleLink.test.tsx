/*
 * Follows links in a rendered navigator and checks the screen in front, the history, the links
 * handed to other apps and the URL kept for after the start. One store serves all tests, so
 * `beforeEach` resets the connection, the stored URL and the recorded calls and renders the
 * navigator anew, while a customer stays signed in for a whole group. The `LINKS` table is run for
 * guests online, offline and at the app's start, and for signed-in customers. The other groups
 * cover the history, links without a screen and e-mailed links.
 */
import { DrawerActions } from '@react-navigation/native';
import { act, waitFor } from '@testing-library/react-native';
import { navigateByUrl } from '@/api/navigateByUrl';
import { navigationRef, push } from '@/api/navigationService';
import { sendSignInEmailLink } from '@/features/account/signIn/passwordEmails';
import type { RouteName } from '@/navigation/routes';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { clearUserInfo, setUserInfo } from '@/store/accountActions';
import { setInitialUrl } from '@/store/coreSlice';
import { setConnectionInfo } from '@/store/deviceActions';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { createStore } from '@/store/store';
import { EMAILS } from '../../backend/seeds/customers';
import { backend } from '../../test/backend';
import { renderNavigator } from '../../test/renderNavigator';
import { signIn } from '../../test/signIn';
import { waitForRequests } from '../../test/waitForRequests';

/**
 * These open in the root stack, on top of 'Main', which holds the other screens. `history` shows
 * the two stacks apart.
 */
const POPUPS: RouteName[] = [
  'ChangePassword',
  'Contacts',
  'InAppBrowser',
  'LocationPicker',
  'ShippingAddressEdit',
  'Static',
];
const MAIN_SCREENS: RouteName[] = [
  'Home',
  'Authorization',
  'Catalog',
  'CatalogCategories',
  'Checkout',
  'MyReturns',
  'OrderInfo',
  'Orders',
  'Product',
  'ServiceKits',
  'Splash',
  'SupportBrowser',
  'WishlistSingle',
];

/**
 * Shared by all tests, so whatever one of them changes stays unless it is undone.
 */
const store = createStore();

/**
 * `isConnected` stays true, so the offline tests have a network through which the internet can't
 * be reached.
 */
const setReachable = (isInternetReachable: boolean) =>
  store.dispatch(
    setConnectionInfo({ type: 'wifi', isConnected: true, isInternetReachable, details: null }),
  );

/**
 * `act` lets React apply the updates that the link causes before a test looks at the screen.
 */
const follow = (url: string, initial?: boolean) =>
  act(async () => {
    await store.dispatch(navigateByUrl({ url, initial }));
  });

/** The screen in front, with what it was opened with. */
function frontScreen() {
  const route = navigationRef.getCurrentRoute();
  // A screen without params gives its name alone, so that a row of `LINKS` can be as short as
  // ['Orders'].
  return [route?.name, ...(route?.params ? [route.params] : [])];
}

/** The names of the routes in the stack of pop-ups and in the main stack. */
function history() {
  const root = navigationRef.getRootState();
  // Leads from 'Main', the first route of the root stack, through the drawer to the main stack.
  const main = root?.routes[0]?.state?.routes[0]?.state;
  return [root, main].map((stack) => stack?.routes.map(({ name }) => name));
}

const initialUrl = () => store.getState().core.initialUrl;

const openedOutside = () => recorder.calls('links', 'open').map(([url]) => url);

beforeEach(async () => {
  recorder.clear();
  await backend.forgetRequests();
  setReachable(true);
  // A URL left over from one test would look like a stored start link in the next.
  store.dispatch(setInitialUrl(null));
  renderNavigator(MAIN_SCREENS, POPUPS);
});

afterEach(async () => {
  // Wait first, so that what late requests log is checked too.
  await waitForRequests(store);
  const logged = [
    ...recorder.calls('crashLog', 'log'),
    ...recorder.calls('crashLog', 'recordError'),
  ];
  // Holds for each test here, whatever link it follows: a log line with a query, a fragment or a
  // one-time code fails it.
  expect(logged.flat().filter((line) => /[?#]|oobCode/.test(String(line)))).toEqual([]);
});

const site = (path: string) => `https://tarvel.example${path}`;

type Screen = [RouteName, object?];

/** Each link with the screen that it leads to, and with the one for a guest if that differs. */
const LINKS: [link: string, screen: Screen, guestScreen?: Screen][] = [
  [site('/no/such/page/?p=12'), ['Product', { partId: 12, b2b: false }]],
  [site('/checkout/cart/'), ['Checkout', { step: 0 }]],
  [site('/checkout/cart/?check_auth='), ['Checkout', { step: 0 }]],
  [site('/vehicles/kia-7/'), ['Catalog']],
  [
    site('/vehicles/kia-7/seltos-8/htx-9/oem_kit/'),
    ['ServiceKits', { modificationId: 9, origin: 'oem' }],
  ],
  [site('/catalog/part-brake_pad-12/'), ['Product', { partId: 12, b2b: false }]],
  [site('/catalog/part-brake-pad-12/'), ['Product', { partId: 12, b2b: false }]],
  [
    site('/catalog/5-brakes/'),
    ['CatalogCategories', { searchParams: { 'filter[category]': 5 }, checkLevelCategory: true }],
  ],
  [
    site('/catalog/5-brakes/m7-kia/'),
    ['Catalog', { searchParams: { 'filter[category]': 5, 'filter[carMaker]': 7 } }],
  ],
  [site('/brands/3-brakora/'), ['Catalog', { pageType: 'brand' }]],
  [site('/damaged_parts/'), ['Catalog']],
  [site('/best_offers/'), ['Catalog']],
  [
    site('/u/profile/returns/list/?page=2'),
    ['MyReturns'],
    ['Authorization', { redirectUrl: site('/u/profile/returns/list/?page=2') }],
  ],
  [
    site('/u/profile/order/list/'),
    ['Orders'],
    ['Authorization', { redirectUrl: site('/u/profile/order/list/') }],
  ],
  [
    site('/u/profile/order/list/order/show/55012/?box=2'),
    ['OrderInfo', { orderId: '55012', boxNumber: '2' }],
    ['Authorization', { redirectUrl: site('/u/profile/order/list/order/show/55012/?box=2') }],
  ],
  [
    site('/u/profile/order/list/order/show/2024%2F55012'),
    ['OrderInfo', { orderId: '2024/55012' }],
    ['Authorization', { redirectUrl: site('/u/profile/order/list/order/show/2024%2F55012') }],
  ],
  [site('/u/signin'), ['Authorization']],
  [site('/u/change-password'), ['ChangePassword']],
  [site('/pages/article'), ['InAppBrowser', { url: site('/pages/article') }]],
  [
    'https://www.tarvel.example/pages/article/brakes/?from=mail',
    ['InAppBrowser', { url: 'https://www.tarvel.example/pages/article/brakes/?from=mail' }],
  ],
  [site('/pages/static/terms-of-use/'), ['Static', { pageSlug: 'terms-of-use' }]],
  [site('/pages/static/contacts/'), ['Contacts', { startText: 'Help &', endText: 'Support' }]],
  [
    site('/wishlist/shared/ab12/'),
    ['WishlistSingle', { id: 'ab12', shared: true, url: site('/wishlist/shared/ab12/') }],
  ],
  [
    site('/u/profile/wishlist/31/'),
    ['WishlistSingle', { id: '31', url: site('/u/profile/wishlist/31/') }],
  ],
  // A dynamic link brings the site's link along.
  [
    `https://go.tarvel.example/x?link=${encodeURIComponent(site('/u/profile/wishlist/31/'))}`,
    ['WishlistSingle', { id: '31', url: site('/u/profile/wishlist/31/') }],
  ],
  [
    `fb100000000000000://authorize#target_url=${encodeURIComponent(site('/?p=12'))}`,
    ['Product', { partId: 12, b2b: false }],
  ],
  // The site of a local backend.
  [
    `${location.origin}/pages/article/`,
    ['InAppBrowser', { url: `${location.origin}/pages/article/` }],
  ],
];

describe('a guest', () => {
  // A row without a third entry expects the same screen for guests, which the default of
  // `guestScreen` provides.
  test.each(LINKS)('follows %s', async (link, screen, guestScreen = screen) => {
    await follow(link);
    expect(frontScreen()).toEqual(guestScreen);
  });

  test.each(LINKS)('stays on the same screen offline with %s', async (link) => {
    // Being offline holds back even links whose screen shows local content, and they aren't passed
    // to other apps either.
    setReachable(false);
    await follow(link);
    expect(frontScreen()).toEqual(['Home']);
    expect(openedOutside()).toEqual([]);
  });

  test.each(LINKS)('follows %s after the app start', async (link, screen, guestScreen = screen) => {
    // The first call just stores the link. The second follows the stored URL, as happens once the
    // home page is reached, and must also clear it.
    await follow(link, true);
    expect(frontScreen()).toEqual(['Home']);

    await follow(initialUrl() ?? '');
    expect(frontScreen()).toEqual(guestScreen);
    expect(initialUrl()).toBeNull();
  });

  test('signs in before a cart that asks for it, even offline', async () => {
    setReachable(false);
    await follow(site('/checkout/cart/?check_auth=1'));
    // The cart lies beneath the sign-in, so the guest gets to it by going back.
    expect(history()).toEqual([['Main'], ['Home', 'Checkout', 'Authorization']]);
  });

  test('is asked to sign in once the home page is reached', async () => {
    await follow(site('/checkout/cart/?check_auth=1'), true);
    expect(history()).toEqual([['Main'], ['Home']]);
    // Stored with its query, because `check_auth` is needed when the link is followed later.
    expect(initialUrl()).toBe(site('/checkout/cart/?check_auth=1'));
  });

  test('reads the help desk without a token', async () => {
    await follow('https://help.tarvel.example/faq?topic=returns');
    await follow('https://help.tarvel.example/faq');
    // The second link reuses the open `SupportBrowser` with a new URL, unlike product links, which
    // pile up.
    expect(history()).toEqual([['Main'], ['Home', 'SupportBrowser']]);
    expect(frontScreen()).toEqual(['SupportBrowser', { url: 'https://help.tarvel.example/faq' }]);
  });
});

describe('a signed-in customer', () => {
  // Once is enough for the group: rendering the navigator anew doesn't touch the customer in the
  // store.
  beforeAll(() => signIn(store));
  afterAll(async () => {
    // The session in `auth` and the user in the store are separate, and the groups below start as
    // guests, so end both.
    await auth.signOut();
    store.dispatch(clearUserInfo());
  });

  test.each(LINKS)('follows %s', async (link, screen) => {
    await follow(link);
    // The guest's entry is ignored here: links to orders and returns open at once.
    expect(frontScreen()).toEqual(screen);
  });

  test('sees the cart without signing in again, even if its link asks for that', async () => {
    await follow(site('/checkout/cart/?check_auth=1'));
    // The same link puts 'Authorization' on top for a guest.
    expect(history()).toEqual([['Main'], ['Home', 'Checkout']]);
  });

  test('is signed in to the help desk with a renewed token', async () => {
    const { email, access_token: oldToken } = store.getState().user;
    // The old token is still valid for four minutes. That it is replaced all the same shows that
    // renewal doesn't wait for the expiry.
    const inFourMinutes = new Date(Date.now() + 4 * 60_000).toISOString();
    store.dispatch(setUserInfo(email, oldToken || '', '', 'Bearer', inFourMinutes));
    await follow('https://help.tarvel.example/faq');
    expect(Date.parse(String(store.getState().user.tokenExpires))).toBeGreaterThan(
      Date.parse(inFourMinutes),
    );

    // The doubled slash must not reach the redirect: "//my/tickets" becomes "/my/tickets", encoded
    // as "%2Fmy%2Ftickets", and the query is dropped.
    await follow('https://help.tarvel.example//my/tickets?page=2');
    // Read the token again, as the first link has replaced `oldToken`.
    const token = store.getState().user.access_token;
    const url = `https://help.tarvel.example/firebase_auth/1.0?token=${token}&redirect=%2Fmy%2Ftickets`;
    expect(frontScreen()).toEqual(['SupportBrowser', { url }]);
    // The token is part of the opened URL, so logging that URL as it is would reveal it.
    expect(JSON.stringify(recorder.calls('crashLog', 'log'))).not.toContain(token);
  });
});

describe('the history', () => {
  test('keeps the page that a link is followed from', async () => {
    await follow(site('/?p=1'));
    await follow(site('/?p=2'));
    // A second product is pushed on top of the first and doesn't replace it.
    expect(history()).toEqual([['Main'], ['Home', 'Product', 'Product']]);
  });

  test('begins with the home page when a link comes during the start', async () => {
    // With 'Splash' in front the app is still starting. The link has to take its place, or going
    // back would lead to the splash screen.
    act(() => push('Splash'));
    await follow(site('/?p=1'));
    expect(history()).toEqual([['Main'], ['Home', 'Product']]);
    expect(recorder.calls('cleverTap', 'resumeInAppNotifications')).toHaveLength(1);

    // Now with a pop-up as the target: the main stack is reset to 'Home', without the product from
    // before.
    act(() => push('Splash'));
    await follow(site('/pages/static/about/'));
    expect(history()).toEqual([['Main', 'Static'], ['Home']]);
  });

  test('loses the pop-ups that would hide the page', async () => {
    act(() => push('ShippingAddressEdit'));
    act(() => push('LocationPicker'));
    await follow(site('/pages/static/about/'));
    // 'LocationPicker' is gone, while 'ShippingAddressEdit' may stay beneath the new pop-up.
    expect(history()).toEqual([['Main', 'ShippingAddressEdit', 'Static'], ['Home']]);

    await follow(site('/?p=1'));
    // A page of the main stack lies under all pop-ups, so here none may remain.
    expect(history()).toEqual([['Main'], ['Home', 'Product']]);
  });

  test('holds the page for a new password once', async () => {
    await follow(site('/u/change-password'));
    // Following the link again must not put a second form on top of the first.
    await follow(site('/u/change-password'));
    expect(history()).toEqual([['Main', 'ChangePassword'], ['Home']]);
  });

  // These are the bare site or paths with nothing to search by: "kia" lacks an id, and
  // `utm_source` is no filter.
  test.each([
    site('/'),
    'https://www.tarvel.example',
    site('/catalog/?utm_source=mail'),
    site('/brands/'),
    site('/vehicles/'),
    site('/vehicles/kia/'),
    site('/vehicles/kia-7/best-offers/'),
  ])('gets the home page from %s, unless that is in front', async (link) => {
    await follow(link);
    // With the home page in front already, no second 'Home' is added.
    expect(history()).toEqual([['Main'], ['Home']]);

    // Then the same link from another page, where it has to bring 'Home' to the front.
    await follow(site('/?p=1'));
    await follow(link);
    expect(frontScreen()).toEqual(['Home']);
    expect(openedOutside()).toEqual([]);
  });
});

test('the side menu and the search close', async () => {
  store.dispatch(setSmartSearchVisibility(true));
  act(() => navigationRef.dispatch(DrawerActions.openDrawer()));
  // Searches the state as text, so the check doesn't depend on where the drawer's status is
  // nested.
  const isMenuOpen = () => JSON.stringify(navigationRef.getRootState()).includes('"status":"open"');
  // Without this check the test would also pass if the menu had never opened.
  expect(isMenuOpen()).toBe(true);

  await follow(site('/?p=1'));
  expect(isMenuOpen()).toBe(false);
  expect(store.getState().smartSearch.visible).toBe(false);
});

describe('a link that the app has no screen for', () => {
  test.each([
    'https://elsewhere.example/pages/article/brakes/',
    'https://nottarvel.example/pages/article/',
    'https://elsewhere.example/',
    'https://go.tarvel.example/x?link=',
    site('/catalog'),
    'tel:+911234567890',
  ])('%s is left to the system', async (link) => {
    // Offline on purpose: unlike the links in `LINKS`, these go out regardless of the connection.
    setReachable(false);
    // The link is also the stored one, which must be cleared when it is handed over, or it would
    // be followed again.
    store.dispatch(setInitialUrl(link));
    await follow(link, true);
    expect(openedOutside()).toEqual([link]);
    expect(frontScreen()).toEqual(['Home']);
    expect(initialUrl()).toBeNull();
  });

  test('is reported without its query if no other app opens it either', async () => {
    // Another link's URL is waiting here, and the failure of the one below must leave it in place.
    store.dispatch(setInitialUrl(site('/')));
    await follow('other://pay?token=secret');
    expect(recorder.calls('crashLog', 'recordError')).toEqual([
      [new Error('Nothing opens other://pay')],
    ]);
    expect(initialUrl()).toBe(site('/'));
  });

  // "nodash" stands where a car belongs, and without a dash `findMakerOfModification` throws. The
  // last link carries no `target_url` to follow.
  test.each([
    'no link',
    site('/catalog/5-brakes/nodash/'),
    'fb100000000000000://authorize#access_token=secret',
  ])('%s does nothing', async (link) => {
    await follow(link);
    expect(frontScreen()).toEqual(['Home']);
    expect(openedOutside()).toEqual([]);
    expect(await backend.requests('/catalog/')).toEqual([]);
  });
});

describe('an e-mailed link', () => {
  const email = EMAILS.plain;
  // Messages pile up over the tests, so take the last one, which was requested just before.
  const getEmailedLink = async () => (await backend.messages(email)).at(-1)?.link ?? '';

  async function requestReset() {
    await auth.sendPasswordResetEmail(email);
    return getEmailedLink();
  }

  async function requestSignIn() {
    await store.dispatch(sendSignInEmailLink(email));
    return getEmailedLink();
  }

  test('leads to a new password', async () => {
    const link = await requestReset();
    await follow(link);
    // The reset code is handed on to the screen, which needs it together with the new password.
    const oobCode = new URL(link).searchParams.get('oobCode');
    expect(frontScreen()).toEqual(['ChangePassword', { oobCode }]);
  });

  test('signs in once the home page is reached, and then leads to a new password', async () => {
    await follow(await requestSignIn(), true);
    expect(frontScreen()).toEqual(['Home']);
    // A start link is merely stored, so nobody is signed in before the home page is reached.
    expect(auth.currentUser).toBeNull();

    await follow(initialUrl() ?? '');
    // Signing in may go on after `follow` is done, so poll for the screen. Unlike with a reset
    // link, no code comes along.
    await waitFor(() => expect(frontScreen()).toEqual(['ChangePassword']));
    expect(store.getState().user.email).toBe(email);
    // The session would outlive this test and sign the next ones in.
    await auth.signOut();
  });

  // Rows with an age let the link expire. With 0 no time passes, and a wrong code makes the link
  // invalid instead.
  test.each([
    ['expired', 'reset', requestReset, 3601],
    ['expired', 'sign in', requestSignIn, 3601],
    ['invalid', 'reset', requestReset, 0],
    ['invalid', 'sign in', requestSignIn, 0],
  ])('that is %s shows an error (%s)', async (state, kind, request, age) => {
    const link = new URL(await request());
    await backend.passTime(age);
    if (state === 'invalid') link.searchParams.set('oobCode', 'wrong');
    await follow(link.href);

    const [name, params] = frontScreen();
    expect(name).toBe('ChangePassword');
    // The pattern accepts both "The reset link is expired." and "The password reset link is
    // expired." An e-mail address comes along for sign-in links alone, and `toEqual` treats an
    // undefined `email` like a missing one.
    expect(params).toEqual({
      oobCode: link.searchParams.get('oobCode'),
      errorMessage: expect.stringMatching(`^The (password )?${kind} link is ${state}\\.`),
      email: kind === 'reset' ? undefined : email,
    });
  });

  test('without a code does nothing', async () => {
    await follow(site('/u/email-action?mode=signIn'));
    expect(frontScreen()).toEqual(['Home']);
  });
});
