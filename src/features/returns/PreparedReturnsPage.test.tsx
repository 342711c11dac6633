/*
 * Tests the screen of prepared returns together with the packages stored on the device and the
 * requests that reach the test backend. `open` stores packages and shows the screen, then `send`
 * or `complete` presses through the confirmation. Tests tell the backend beforehand which answers
 * to refuse, hold back or lose. A group of tests covers lost responses, after which the app can't
 * know whether a return exists: they follow the notice that says so until the doubt is settled.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { CustomerProfile } from '@/api/records/customer';
import type { ReturnableSalesItem, SalesReturnRequest } from '@/api/records/returns';
import { logout } from '@/features/account/logout';
import { ordersApi } from '@/features/orders/ordersApi';
import { createUuid } from '@/platform/createUuid';
import { deviceStorage } from '@/platform/deviceStorage';
import { hideTimeoutAlert } from '@/store/alertSlice';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { requestAsCustomer } from '../../../test/requestAsCustomer';
import { samplePackage } from '../../../test/samplePackage';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { OrderReturns } from './list/OrderReturns';
import { MyReturnsPage } from './MyReturnsPage';
import { changePreparedReturns, getPreparedReturns } from './preparedReturns';
import { PreparedReturnsPage } from './PreparedReturnsPage';
import { addToPreparedReturns } from './request/addToPreparedReturns';
import { STORE_NAME_PREPARED_RETURNS } from './returnConstants';

const CREATE = '/v3/customer/api/sales/sales-return';
const OTHER_CUSTOMER = 1;

let store: AppStore;
let customerId: number;
let returnable: ReturnableSalesItem[];

/**
 * Reads the stored packages rather than the screen, so a check covers what is kept on the device.
 */
const getStoredIds = () => getPreparedReturns(customerId).map(({ id }) => id);
const findButton = (name: string | RegExp) => screen.findByRole('button', { name });
const findCards = () => screen.findAllByText(/^Return Package #/);

const getToast = () => store.getState().alert.timeoutAlertParams?.message;

/**
 * The first button only opens the confirmation; the second one sends. This returns without waiting
 * for the outcome.
 */
async function send() {
  fireEvent.press(await findButton('COMPLETE RETURN'));
  fireEvent.press(await findButton('Confirm'));
}

/** Sends the prepared returns, and waits for the text that shows the outcome. */
async function complete(outcome: RegExp) {
  await send();
  await screen.findByText(outcome);
}

/**
 * Returns right after the press on SAVE. Callers wait for the result themselves, since saving may
 * fail.
 */
async function addComment(comment: string) {
  fireEvent.press(await findButton('Add comment'));
  fireEvent.changeText(await screen.findByPlaceholderText('Comment'), comment);
  fireEvent.press(await findButton('SAVE'));
}

/** Opens the screen with `count` prepared packages of one returnable item each. */
async function open(count: number) {
  // New ids keep the packages apart. If there are fewer returnable items than `count`, fewer
  // packages are made.
  const packages = returnable
    .slice(0, count)
    .map((item) => ({ ...samplePackage(customerId, item), id: createUuid() }));
  // The first package gets a photo with a known path, by which tests can look for requests to
  // delete it.
  packages[0]?.items[0]?.photos.push({ type: 'part', name: 'a', path: 'uid/a.webp', time: 0 });
  // The package of another customer shares the storage and comes first, so code that ignored the
  // owner would show or change it.
  const others = returnable.slice(0, 1).map((item) => samplePackage(OTHER_CUSTOMER, item));
  deviceStorage.set(STORE_NAME_PREPARED_RETURNS, JSON.stringify([...others, ...packages]));
  renderScreen(PreparedReturnsPage, { store, name: 'PreparedReturns' });
  return packages.map(({ id }) => id);
}

beforeEach(async () => {
  deviceStorage.clearAll();
  await backend.forgetRequests();
  const sendRequest = await requestAsCustomer(EMAILS.business);
  customerId = ((await sendRequest('GET', '/customer/profile')).body as CustomerProfile).id;
  // Ask for the items again before each test: the tests create returns, after which items are no
  // longer returnable.
  returnable = (await sendRequest('GET', '/sales/sales-item/able-for-return'))
    .body as ReturnableSalesItem[];
  store = createStore();
  await signIn(store, EMAILS.business);
});

// Each test stores the other customer's package through `open`. Changing, sending or removing
// packages rewrites the shared storage, and must leave that package in place.
afterEach(() => expect(getPreparedReturns(OTHER_CUSTOMER)).toHaveLength(1));

test('accepted packages are removed from the device even if another one is refused', async () => {
  const detail = 'Self-return option is suspended for your account. Call us';
  // One of the three requests is refused, so two packages leave the device and one stays.
  await backend.misbehave({ path: CREATE, status: 409, body: { detail }, times: 1 });
  await open(3);
  expect(await findCards()).toHaveLength(3);
  // The text on the screen differs from the backend's `detail`: `Call us` gives way to a sentence
  // that starts with `Please contact`.
  await complete(/^Self-return option is suspended for your account. Please contact/);
  expect(await backend.requests(CREATE)).toHaveLength(3);
  expect(getStoredIds()).toHaveLength(1);
});

test('the created returns are shown once no package is left', async () => {
  await backend.misbehave({ path: CREATE, status: 409, body: { detail: 'Too late' }, times: 1 });
  await open(3);
  await findCards();
  // No item is returnable from here on, so the refused package is dropped too. Of three packages
  // sent, one was refused, which leaves two cards of created returns.
  await backend.misbehave({ path: '/able-for-return', status: 200, body: [] });
  await complete(/^You’ve sent the return request successfully/);
  expect(await findCards()).toHaveLength(2);
  expect(getStoredIds()).toEqual([]);
});

describe('after a lost response', () => {
  const NOTICE = /^Your return may have been created already/;

  /** Sends `times` packages. The backend creates the returns, but the responses are lost. */
  async function loseResponses(times: number) {
    await backend.misbehave({ path: CREATE, times, isProcessed: true, isCutOff: true });
    await open(times);
    await findCards();
    await send();
    await screen.findByText(NOTICE);
    // No error is shown, as the returns may exist.
    expect(getToast()).toBeUndefined();
  }
  // Mounts the screen anew with the same store and storage, so whatever is still shown has
  // outlived the component.
  const comeBack = async () => {
    screen.unmount();
    renderScreen(PreparedReturnsPage, { store, name: 'PreparedReturns' });
    await findCards();
  };
  // The bodies are in the order of the requests, so the first one is the request whose response
  // was lost.
  const getSent = async () =>
    (await backend.requests(CREATE)).map(({ body }) => JSON.parse(body) as SalesReturnRequest);

  test('a retry repeats the request, and items added since become a separate return', async () => {
    await loseResponses(1);
    const [first] = getPreparedReturns(customerId);
    // The copy leaves out the old item's id and refers to another returnable item, so it counts as
    // a new item.
    const { id: _id, ...item } = first!.items[0]!;
    const later = { ...item, salesItemId: returnable[1]!.salesItemId };
    // The item is added after the first package was sent. Joining that package would change the
    // request that has to be repeated.
    addToPreparedReturns({ customerId, packageId: 'later', item: later });
    await comeBack();
    expect(await findCards()).toHaveLength(2);
    await complete(/^You’ve sent the return request successfully/);
    expect(screen.queryByText(NOTICE)).toBeNull();

    const bodies = await getSent();
    const repeated = bodies.filter(({ id }) => id === first!.id);
    // Three requests were made: the one with the lost response, its exact repeat with the same id,
    // and one for the later item.
    expect(repeated).toEqual([bodies[0], bodies[0]]);
    const others = bodies.filter(({ id }) => id !== first!.id);
    expect(others).toMatchObject([{ id: 'later', items: [{ salesItemId: later.salesItemId }] }]);
  });

  test('the notice about a removed package stays, even after another one is sent', async () => {
    await loseResponses(2);
    const [first] = getPreparedReturns(customerId);
    fireEvent.press((await screen.findAllByRole('button', { name: /^Remove / }))[0]!);
    await waitFor(() => expect(getStoredIds()).toHaveLength(1));
    await findCards();
    await complete(/^You’ve sent the return request successfully/);
    // The removed package has no card anymore, so the notice has to name its part.
    expect(screen.getByText(NOTICE)).toHaveTextContent(first!.items[0]!.partName, { exact: false });
    // The photo wasn't deleted along with the package, as a return that was created from it may
    // still refer to the photo.
    expect(await backend.requests(first!.items[0]!.photos[0]!.path)).toEqual([]);
    expect(screen.getByRole('button', { name: 'SHOW RETURNS' })).toBeVisible();
  });

  test('a package that is changed keeps its id, and the notice stays', async () => {
    await loseResponses(1);
    await addComment('Ring twice');
    await screen.findByText('Ring twice');
    await comeBack();
    await complete(/^You’ve sent the return request successfully/);
    expect(screen.getByText(NOTICE)).toBeVisible();
    const [first, second] = await getSent();
    // The retry differs from the first request in its note alone. The same id marks both as the
    // same return.
    expect(second).toEqual({ ...first, note: 'Ring twice' });
  });

  // A 429 says nothing about the earlier request, so the return may still exist. A 422 counts as a
  // final answer about the package, which ends the doubt.
  test('the notice stays after a temporary refusal, but not after a permanent one', async () => {
    await loseResponses(1);
    const retry = async (status: 422 | 429) => {
      await backend.misbehave({ path: CREATE, status, body: {}, times: 1 });
      // Hide the message of the previous attempt, or the wait below would end at once on the old
      // one.
      store.dispatch(hideTimeoutAlert());
      await send();
      await waitFor(() => expect(getToast()).toBeDefined());
      await findButton('ADD ITEMS');
    };
    await retry(429);
    expect(screen.getByText(NOTICE)).toBeVisible();
    await retry(422);
    expect(screen.queryByText(NOTICE)).toBeNull();
  });

  test('if the session expires before the response, the notice is shown instead of an error', async () => {
    await backend.misbehave({ path: CREATE, isProcessed: true, isHeld: true });
    await open(1);
    await findCards();
    await send();
    // Log out only when the request has reached the backend, since otherwise no return could exist
    // without the app knowing.
    await waitFor(async () => expect(await backend.requests(CREATE)).toHaveLength(1));
    // Waiting for the requests inside `act` lets their outcome reach the store before the check
    // that no message is shown.
    await act(async () => {
      await store.dispatch(logout(true));
      await waitForRequests(store);
    });
    expect(getToast()).toBeUndefined();
    await signIn(store, EMAILS.business);
    await comeBack();
    expect(screen.getByText(NOTICE)).toBeVisible();
  });

  test('opening the list of returns removes packages that are returns, and the notice', async () => {
    await loseResponses(2);
    // One sent package is removed by hand and the other stays, so the notice covers both a removed
    // package and a stored one.
    fireEvent.press((await screen.findAllByRole('button', { name: /^Remove / }))[0]!);
    await waitFor(() => expect(getStoredIds()).toHaveLength(1));
    screen.unmount();
    renderScreen(MyReturnsPage, { store, name: 'MyReturns' });
    await screen.findAllByText(/^CDR-/);
    screen.unmount();
    renderScreen(PreparedReturnsPage, { store, name: 'PreparedReturns' });
    // Both returns were created, so the list of returns accounts for the stored package as well as
    // the removed one.
    await screen.findByText('No parts were prepared for return yet');
    expect(screen.queryByText(NOTICE)).toBeNull();
  });

  test('the notice disappears once the list of returns was opened', async () => {
    // Without `isProcessed` no return is created. The list of returns then lacks it, which settles
    // the doubt: the package stays to be sent again, and the notice goes.
    await backend.misbehave({ path: CREATE, times: 1, isCutOff: true });
    // Take the last item: the other tests have just returned some of the first ones.
    returnable = returnable.slice(-1);
    await open(1);
    await findCards();
    await send();
    await screen.findByText(NOTICE);
    screen.unmount();
    renderScreen(MyReturnsPage, { store, name: 'MyReturns' });
    await screen.findAllByText(/^CDR-/);
    screen.unmount();
    renderScreen(PreparedReturnsPage, { store, name: 'PreparedReturns' });
    expect(await findCards()).toHaveLength(1);
    expect(screen.queryByText(NOTICE)).toBeNull();
  });

  test('a package that is found among its order’s returns is removed', async () => {
    await loseResponses(1);
    screen.unmount();
    const { getOrderInfo } = ordersApi.endpoints;
    // The returnable item holds only the order's number, while `OrderReturns` needs the order's
    // id, so the order is loaded first.
    const { data } = await store.dispatch(getOrderInfo.initiate(returnable[0]!.orderNumber));
    renderScreen(() => <OrderReturns orderId={data!.id} />, { store, name: 'OrderInfo' });
    await screen.findAllByText(/^CDR-/);
    expect(getStoredIds()).toEqual([]);
  });
});

test('a package without an address doesn’t block the others, and its address sheet opens', async () => {
  const [id] = await open(2);
  await findCards();
  // The address is removed from the stored package behind the screen's back, so the screen has to
  // be mounted anew to load it.
  changePreparedReturns(customerId, (packages) =>
    packages.map((prepared) => (prepared.id === id ? { ...prepared, address: null } : prepared)),
  );
  screen.unmount();
  renderScreen(PreparedReturnsPage, { store, name: 'PreparedReturns' });
  await findCards();
  await send();
  fireEvent.press((await screen.findAllByRole('radio', { name: /Mumbai Pune Road/ }))[0]!);
  expect(getToast()).toBe('Please choose a pickup address');
  // The package with an address was sent and is gone; the one without is still on the device.
  expect(getStoredIds()).toEqual([id]);
  fireEvent.press(await findButton('SAVE'));
  await waitFor(() => expect(getPreparedReturns(customerId)[0]?.address).toBeTruthy());
  await complete(/^You’ve sent the return request successfully/);
  // The packages were sent in two rounds, one in each, and the created returns of both are shown
  // together.
  expect(await findCards()).toHaveLength(2);
});

test('a package is removed even if the response lacks the return’s number', async () => {
  // The return is created, but the answer holds just an id. The package must go all the same, or
  // the customer could send it a second time.
  await backend.misbehave({ path: CREATE, isProcessed: true, body: { id: 7 } });
  await open(1);
  await findCards();
  await complete(/^You’ve sent the return request successfully/);
  expect(getStoredIds()).toEqual([]);
});

test('a comment can be saved again if the phone’s storage was full', async () => {
  await open(1);
  await findCards();
  // Only the first write throws. After it the spy calls the real `save`, so the second press on
  // SAVE succeeds, provided that the sheet is still open.
  const write = jest.spyOn(deviceStorage, 'save').mockImplementationOnce(() => {
    throw new Error('No space left on device');
  });
  await addComment('Ring twice');
  await waitFor(() => expect(write).toHaveBeenCalled());
  fireEvent.press(await findButton('SAVE'));
  await screen.findByText('Ring twice');
});

test('the packages are shown while their prices are loading', async () => {
  await backend.misbehave({ path: '/return-delivery-options', isHeld: true });
  await open(1);
  await findCards();
  // The single package shows a dash in two places until its delivery options arrive.
  expect(screen.getAllByText('–')).toHaveLength(2);
  await backend.behave();
  await waitFor(() => expect(screen.queryByText('–')).toBeNull());
});

test('packages stay on the device if the returnable items can’t be loaded', async () => {
  // Only the first load fails, so TRY AGAIN succeeds and must find the same packages in the same
  // order.
  await backend.misbehave({ path: '/able-for-return', status: 500, times: 1 });
  const ids = await open(2);
  fireEvent.press(await findButton('TRY AGAIN'));
  expect(await findCards()).toHaveLength(2);
  expect(getStoredIds()).toEqual(ids);

  // Nor are items offered from the cache, which may be stale.
  await backend.misbehave({ path: '/able-for-return', status: 500, body: { detail: 'Busy' } });
  fireEvent.press(await findButton('ADD ITEMS'));
  await waitFor(() => expect(getToast()).toBe('Busy'));
  expect(screen.queryByText('Add items')).toBeNull();
});

test('an item’s photos are deleted only once the item is removed from the device', async () => {
  await open(2);
  await findCards();
  await backend.misbehave({ path: '/able-for-return', status: 500 });
  // Looks the button up at each call, as the list may have been rendered anew since the last
  // press.
  const remove = () => fireEvent.press(screen.getAllByRole('button', { name: /^Remove / })[0]!);
  const getDeletions = () => backend.requests('/uid/a.webp');

  // The first removal can't be written, so the item stays on the device. Deleting its photo anyway
  // would leave a stored item that refers to a missing photo.
  jest.spyOn(deviceStorage, 'save').mockImplementationOnce(() => {
    throw new Error('No space left on device');
  });
  remove();
  expect(await getDeletions()).toEqual([]);

  remove();
  // The returnable items can't be loaded now. The remaining package is shown all the same.
  await waitFor(async () => expect(await findCards()).toHaveLength(1));
  expect(getStoredIds()).toHaveLength(1);
  await waitFor(async () => expect(await getDeletions()).toMatchObject([{ method: 'DELETE' }]));
  await complete(/^You’ve sent the return request successfully/);
});
