/*
 * Tests the page of one wishlist with a real store, the test backend and a new customer for each
 * test. Most tests make lists by direct requests, open the page, and then tell the backend to
 * fail, hold or cut off certain requests. They check that the page keeps its parts, selection and
 * open sheet when responses come late, get lost or fail. The order matters: a fault has to be set
 * before the action that sends the request, and `settled` has to follow before absence is checked.
 */
import {
  act,
  fireEvent,
  screen,
  waitFor,
  waitForElementToBeRemoved,
} from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { getMainRoute, navigationRef, push } from '@/api/navigationService';
import type { Wishlist } from '@/api/records/cart';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { hideTimeoutAlert } from '@/store/alertSlice';
import { createStore, type AppStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { WishlistSinglePage } from './WishlistSinglePage';

const { ordinary, withoutOffers, damaged } = seedIds.parts;

let store: AppStore;
let sendRequest: Awaited<ReturnType<typeof signInNewCustomer>>;

beforeEach(async () => {
  store = createStore();
  sendRequest = await signInNewCustomer(store);
});
afterEach(() => act(() => auth.signOut()));

/** FlashList renders its items over several frames. */
const settled = () =>
  act(async () => {
    // The requests come first, as it is their responses that cause the rendering awaited in the
    // frames below.
    await waitForRequests(store);
    for (let frame = 0; frame < 4; frame++) await new Promise(requestAnimationFrame);
  });
/**
 * Gives null if there is no such button, so it also serves to check absence, whereas `box` throws.
 * Both throw if several elements match.
 */
const button = (name: string | RegExp) => screen.queryByRole('button', { name });
const box = (name: string | RegExp) => screen.getByRole('checkbox', { name });

async function makeList(name: string, partIds: number[]) {
  const { id } = (await sendRequest('POST', '/crm/wishlist', { name })).body as Wishlist;
  await sendRequest('POST', '/crm/wishlist/parts/add', { identifier: id, partIds });
  return id;
}
async function open(id: number) {
  renderScreen(WishlistSinglePage, { store, name: 'WishlistSingle', params: { id } });
  await settled();
}
/**
 * The page loses the focus and gets it back, which makes it refetch its data.
 */
async function leaveAndReturn() {
  act(() => push('Contacts'));
  act(() => navigationRef.goBack());
  await settled();
}

test('while its owner is unknown, the parts of a list can only be added to the cart', async () => {
  await makeList('Winter', []);
  const id = await makeList('Service', [ordinary, withoutOffers]);
  // Only the first request for the customer's lists fails, so the page can't tell whose list it
  // shows. The refetch after the return succeeds, and the owner's buttons appear.
  await backend.misbehave({ path: '/crm/wishlist/list', status: 500, times: 1 });
  await open(id);
  expect(button(/^Add Front Brake Pad Set/)).toBeVisible();
  // One anchored pattern covers the owner's buttons. The button that adds a part to the cart
  // doesn't match it.
  const ownersButtons = /^(Edit wishlist|SHARED|SAVE|Move|Copy|Delete)/;
  expect(button(ownersButtons)).toBeNull();

  await leaveAndReturn();
  expect(button('Edit wishlist')).toBeVisible();
  expect(button(/^Move Front Brake Pad Set/)).toBeVisible();
});

test('the customer’s own list can be edited even if the shop sends its id as a string', async () => {
  const id = await makeList('Service', [ordinary]);
  // Both the id of the list and that of the part are strings here, while the customer's own lists
  // still come with the usual ids. A strict comparison of the two would hide the owner's buttons.
  const body = { id: String(id), name: 'Service', partIds: [String(ordinary)] };
  await backend.misbehave({ path: `/crm/wishlist/${id}`, body });
  await open(id);
  expect(button('Edit wishlist')).toBeVisible();
  expect(button(/^Delete Front Brake Pad Set/)).toBeVisible();
});

test('a list that can’t be refetched on focus stays as it was', async () => {
  await open(await makeList('Service', [ordinary]));
  // Removes any message left from opening the page, so that the null below speaks for the refetch
  // alone.
  store.dispatch(hideTimeoutAlert());
  // Without `times` the fault lasts, so the refetch can't succeed at a second try.
  await backend.misbehave({ path: '/crm/wishlist/', status: 500 });
  await leaveAndReturn();
  expect(button(/^Add Front Brake Pad Set/)).toBeVisible();
  expect(store.getState().alert.timeoutAlertParams).toBeNull();
});

test.each([
  [
    'a refetch on focus',
    () => {
      act(() => push('Contacts'));
      act(() => navigationRef.goBack());
    },
  ],
  ['a pull to refresh', () => fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh')],
])('during %s a part can be removed, and new parts appear', async (_when, reload) => {
  const id = await makeList('Service', [ordinary, damaged]);
  await open(id);
  // The part is added behind the app's back, so the page can learn of it only from the shop.
  await sendRequest('POST', '/crm/wishlist/parts/add', {
    identifier: id,
    partIds: [withoutOffers],
  });
  // Forgets the requests made while opening, so that the single one awaited below is the reload.
  await backend.forgetRequests();
  const path = '/crm/wishlist/';
  // The shop handles the reload at once but holds back the response. That response therefore still
  // contains the part that is deleted in the meantime, and must not bring it back.
  await backend.misbehave({ path, method: 'GET', times: 1, isProcessed: true, isHeld: true });
  reload();
  // The deletion may start only after the reload has reached the backend. Otherwise the held
  // response would already lack the part, and the test would prove nothing.
  await waitFor(async () => expect(await backend.requests(path)).toHaveLength(1));
  const remove = /^Delete Front Brake Pad Set/;
  await waitFor(() => expect(button(remove)).toBeEnabled());
  fireEvent.press(screen.getByRole('button', { name: remove }));
  await waitForElementToBeRemoved(() => button(remove));
  // Releases the outdated response after the part has gone from the page.
  await act(() => backend.behave());
  await settled();
  expect(button(remove)).toBeNull();
  expect(button(/^Delete Front Bumper/)).toBeVisible();
  expect(button(/^Delete Cabin Filter/)).toBeVisible();
});

test('the list for unavailable cart lines isn’t shown as shared when it is empty', async () => {
  await sendRequest('POST', '/crm/wishlist/parts/add', {
    identifier: 'fromCart',
    partIds: [ordinary],
  });
  const { items } = (await sendRequest('GET', '/crm/wishlist/list')).body as { items: Wishlist[] };
  // The system list is found by its flag, as its id isn't known beforehand. The request below then
  // empties it again.
  const id = items.find(({ isSystem }) => isSystem)?.id ?? 0;
  await sendRequest('POST', '/crm/wishlist/parts/remove', { identifier: id, partIds: [ordinary] });
  await open(id);
  expect(screen.getByText("You don't have products in this wishlist")).toBeVisible();
  expect(button('SHARED')).toBeNull();
  expect(button('Edit wishlist')).toBeNull();
});

test('the selected parts, and no others, stay selected after a refetch', async () => {
  await open(await makeList('Service', [ordinary, withoutOffers, damaged]));
  fireEvent.press(screen.getByRole('button', { name: 'Table' }));
  fireEvent.press(box('All parts'));
  // All three parts are selected and one is taken out again, so two remain. A refetch that
  // selected everything or nothing anew would change that count.
  fireEvent.press(box(/^Cabin Filter/));
  expect(box('All parts')).not.toBeChecked();
  await leaveAndReturn();
  expect(screen.getByText(/^Selected 2 parts/)).toBeVisible();
  expect(box(/^Cabin Filter/)).not.toBeChecked();
});

test('the second half of a double tap doesn’t delete the part that moves up', async () => {
  await open(await makeList('Service', [ordinary, damaged]));
  fireEvent.press(screen.getByRole('button', { name: 'Cards' }));
  await settled();
  await waitFor(() => expect(button(/^Delete Front Brake Pad Set/)).toBeEnabled());
  fireEvent.press(screen.getByRole('button', { name: /^Delete Front Brake Pad Set/ }));
  await waitForElementToBeRemoved(() => button(/^Delete Front Brake Pad Set/));
  // The next part has moved up to where the finger is, so its button has to ignore taps at first.
  // The line below checks that this ends by itself.
  expect(button(/^Delete Front Bumper/)).toBeDisabled();
  await waitFor(() => expect(button(/^Delete Front Bumper/)).toBeEnabled());
});

test('a removed part leaves the list even if the response is lost', async () => {
  await open(await makeList('Service', [ordinary, damaged]));
  // The shop does remove the part, but the connection is cut before the app gets the response.
  const fault = { path: '/parts/remove', times: 1, isProcessed: true, isCutOff: true };
  await backend.misbehave(fault);
  await waitFor(() => expect(button(/^Delete Front Brake Pad Set/)).toBeEnabled());
  fireEvent.press(screen.getByRole('button', { name: /^Delete Front Brake Pad Set/ }));
  await waitForElementToBeRemoved(() => button(/^Delete Front Brake Pad Set/));
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(Messages.responseLost);
  expect(button(/^Delete Front Bumper/)).toBeVisible();
});

test('a replacement shows at once, also when the old part couldn’t be removed', async () => {
  await open(await makeList('Service', [withoutOffers]));
  // Only the removal fails. The new part is added all the same, so in the end the list shows both
  // the old part and its replacement.
  await backend.misbehave({ path: '/parts/remove', status: 500, times: 1 });
  fireEvent.press(screen.getByRole('button', { name: /^Find a replacement/ }));
  fireEvent.press(await screen.findByRole('button', { name: /^Select Cabin Filter Tarvel/ }));
  expect(await screen.findByRole('button', { name: /^Add Cabin Filter Tarvel/ })).toBeVisible();
  expect(button(/^Find a replacement/)).toBeVisible();
});

test('a slow copy doesn’t close the sheet that was opened for the next part', async () => {
  await makeList('Winter', []);
  await open(await makeList('Service', [ordinary, damaged]));
  // The sheet is recognised by its copy button: null means closed, and disabled means that a copy
  // is running.
  const sheet = () => screen.queryByRole('button', { name: 'COPY' });
  const openFor = async (name: RegExp) => {
    fireEvent.press(screen.getByRole('button', { name }));
    await waitFor(() => expect(sheet()).toBeVisible());
  };
  await openFor(/^Move Front Brake Pad Set/);
  fireEvent.press(screen.getByRole('combobox'));
  fireEvent.press(await screen.findByText('Winter'));
  // The choice has to arrive in the field before the copy is started, as it names the target list.
  await waitFor(() => expect(screen.getByRole('combobox')).toHaveTextContent('Winter'));
  await backend.misbehave({ path: '/parts/add', isHeld: true });
  fireEvent.press(screen.getByRole('button', { name: 'COPY' }));
  await waitFor(() => expect(sheet()).toBeDisabled());
  // Closes the sheet while its copy is still held, which is the case that could affect the next
  // sheet.
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await waitFor(() => expect(sheet()).toBeNull());

  await openFor(/^Move Front Bumper/);
  // The first copy succeeds only now, with the sheet already open for the other part.
  await act(() => backend.behave());
  await settled();
  expect(store.getState().alert.timeoutAlertParams?.message).toMatch(/successfully copied$/);
  // An enabled button shows two things: the sheet is still open, and it isn't kept busy by the
  // earlier copy.
  await waitFor(() => expect(sheet()).toBeEnabled());
});

test('a late 404 for a list doesn’t navigate away from the next screen', async () => {
  const path = '/crm/wishlist/gone';
  await backend.misbehave({ path, isHeld: true });
  renderScreen(WishlistSinglePage, { store, name: 'WishlistSingle', params: { id: 'gone' } });
  // Waits until the request is under way, so that its response is sure to come after the page has
  // been left.
  await waitFor(async () => expect(await backend.requests(path)).toHaveLength(1));
  act(() => push('Contacts'));
  await backend.behave();
  await settled();
  // Neither a navigation nor a message may come from a page that is no longer in front.
  expect(getMainRoute()?.name).toBe('Contacts');
  expect(store.getState().alert.timeoutAlertParams).toBeNull();
});
