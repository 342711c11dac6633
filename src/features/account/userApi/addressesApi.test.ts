/*
 * Checks that the address lists, the default address in the profile and the alerts stay right when
 * addresses are added, changed and deleted. Each test works on a new store with a newly signed-in
 * customer, and most of them read the result from the `user` state, into which list responses are
 * copied. The backend is told to delay, hold, fail or fake responses, so that old data arrives
 * after new data or a saved change looks like a failure. Mutations start their refetches without
 * awaiting them, hence the calls of `waitForRequests` or `waitFor` before the state is compared.
 */
import { waitFor } from '@testing-library/react-native';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { CustomerAddress } from '@/api/records/customer';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { createStore } from '@/store/store';
import { backend } from '../../../../test/backend';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { waitForRequests } from '../../../../test/waitForRequests';
import { userApi } from '../userApi';

const {
  addAddress,
  checkAddress,
  deleteAddress,
  getAddressList,
  getBillingAddressList,
  getProfile,
  getShippingAddressList,
  updateAddress,
  updateAddressCheckout,
  updateProfile,
} = userApi.endpoints;

const home = {
  type: 'shipping',
  title: 'Home',
  address: '14 Marine Drive, Ernakulam',
  city: 'Kochi',
  state: 'Kerala',
  pin: '682031',
  phone: '9847012345',
  is_default: true,
  first_name: 'Asha',
  last_name: 'Nair',
} as const;
const office = {
  ...home,
  title: 'Office',
  address: '7 Marine Drive, Ernakulam',
  is_default: false,
};
/**
 * The empty `gst` stands for a form field that was left blank, and must not reach the backend.
 */
const billing = { ...home, type: 'billing', gst: '', company_name: 'Nair Motors' } as const;

let store = createStore();
const user = () => store.getState().user;
const toast = () => store.getState().alert.timeoutAlertParams;
const titles = (addresses?: CustomerAddress[]) => addresses?.map(({ title }) => title);
/**
 * Without a matching request the empty string makes `JSON.parse` throw, so a test can't pass on a
 * body that was never sent.
 */
const lastBody = async (method: string) =>
  JSON.parse(
    (await backend.requests('/profile/address')).findLast((sent) => sent.method === method)?.body ??
      '',
  );

/**
 * Returns when the refetched list has been copied to the state too, so callers can read the new
 * address and its id from `user()`.
 */
async function add(address: typeof home | typeof office | typeof billing) {
  await store.dispatch(addAddress.initiate({ address }));
  await waitForRequests(store);
}

beforeEach(async () => {
  store = createStore();
  await signInNewCustomer(store);
});
afterEach(() => auth.signOut());

test('a new address is in the list that the checkout’s callback gets', async () => {
  const callback = jest.fn();
  // `company_name` belongs to billing addresses. It is passed with a shipping address to show that
  // it is left out of the body, which has to equal `home`.
  const adding = { address: { ...home, company_name: 'Nair Motors' }, callback };
  await store.dispatch(addAddress.initiate({ ...adding, pageType: 'checkout' }));
  await waitForRequests(store);
  expect(await lastBody('POST')).toEqual(home);
  // The first call, without arguments, reports the saved address. The second brings the list once
  // it is loaded.
  expect(callback.mock.calls).toEqual([[], [user().shippingAddress]]);
  expect(titles(user().shippingAddress)).toEqual(['Home']);
  expect(user()).toMatchObject({ updateProfileIsFetching: false, billingAddress: [] });
});

test('the default address is first, and incomplete ones need skipFilter or the checkout', async () => {
  await add(office);
  await add(home);
  expect(titles(user().shippingAddress)).toEqual(['Home', 'Office']);

  // 'Old' has no `valid` field at all, which counts as valid. Only an explicit false makes an
  // address incomplete.
  const [valid, invalid] = [{ title: 'Old' }, { title: 'New', valid: false }];
  await backend.misbehave({ path: '/list/billing', body: { items: [invalid, valid] } });
  const listed = await store.dispatch(getBillingAddressList.initiate());
  expect(titles(listed.data)).toEqual(['Old']);
  const all = { addressType: 'billing', skipFilter: true } as const;
  // Neither address is a default one, so both keep the order of the response.
  expect(titles((await store.dispatch(getAddressList.initiate(all))).data)).toEqual(['New', 'Old']);

  const callback = jest.fn();
  const adding = { address: billing, callback, pageType: 'checkout' } as const;
  await store.dispatch(addAddress.initiate(adding));
  await waitForRequests(store);
  // The faked list is still in force, so the callback gets its two entries. 'New' is among them
  // because `pageType` is 'checkout'.
  expect(titles(callback.mock.lastCall?.[0])).toEqual(['New', 'Old']);
});

test('the default address is first, even if the others lack is_default', async () => {
  // The ranks are 1, 0 and 1. Comparing the raw `is_default` values would calculate with undefined
  // and give NaN, which leaves the order unsorted.
  const items = [{ title: 'Old' }, { title: 'Home', is_default: true }, { title: 'Office' }];
  await backend.misbehave({ path: '/list/shipping', body: { items } });
  const { data } = await store.dispatch(getShippingAddressList.initiate());
  expect(titles(data)).toEqual(['Home', 'Old', 'Office']);
});

describe('a list that was requested before a change, and arrives after it,', () => {
  const LIST = '/list/shipping';

  /** Requests the list with the stored address. The response is held until `backend.behave()`. */
  async function requestSlowly() {
    await add(home);
    const [stored] = user().shippingAddress;
    if (!stored) throw new Error('The address is missing');
    await backend.forgetRequests();
    const body = { items: [stored] };
    // `times: 1` limits this to the first list request, so the refetch that follows the change
    // gets the backend's real list.
    await backend.misbehave({ path: LIST, body, isHeld: true, times: 1 });
    const list = store.dispatch(getShippingAddressList.initiate());
    // The change may only start when the backend has the list request. Otherwise the held response
    // could go to the refetch instead.
    await waitFor(async () => expect(await backend.requests(LIST)).toHaveLength(1));
    // The promise is wrapped in an object because an async function that returned it directly
    // would wait for it, and its response is held.
    return { stored, list };
  }

  test('doesn’t remove a new address', async () => {
    const { list } = await requestSlowly();
    await store.dispatch(addAddress.initiate({ address: office }));
    await waitFor(() => expect(titles(user().shippingAddress)).toEqual(['Home', 'Office']));
    await backend.behave();
    // The older query still resolves with its own outdated data. What must not happen is that this
    // data is copied over the newer list in the user state.
    expect(titles((await list).data)).toEqual(['Home']);
    expect(titles(user().shippingAddress)).toEqual(['Home', 'Office']);
  });

  test('doesn’t undo a change made in the checkout', async () => {
    const { stored, list } = await requestSlowly();
    // The list is still loading at this point, so the mutation requests it again instead of
    // editing the copy in the state.
    await store.dispatch(updateAddressCheckout.initiate({ ...stored, title: 'Shop' }));
    await waitFor(() => expect(titles(user().shippingAddress)).toEqual(['Shop']));
    await backend.behave();
    await list;
    expect(titles(user().shippingAddress)).toEqual(['Shop']);
  });
});

test('a billing address becomes the default, and a toast says so', async () => {
  await add(billing);
  expect(await lastBody('POST')).not.toHaveProperty('gst');
  expect(await lastBody('POST')).toHaveProperty('company_name', 'Nair Motors');
  // The default value satisfies the type checker, for which the first element may be missing.
  const [{ id } = { id: 0 }] = user().billingAddress;
  await store.dispatch(updateAddress.initiate({ id, is_default: true, type: 'billing' }));
  expect(toast()).toEqual({ type: 'warning', message: 'Billing address was updated' });
  // The id is part of the path, and fields that weren't given are absent from the body.
  expect(await lastBody('PUT')).toEqual({ is_default: true, type: 'billing' });
  await waitForRequests(store);
  expect(user().profile?.addresses?.billing).toMatchObject({ id });
});

test.each([
  ['an older profile', 'GET', () => store.dispatch(getProfile.initiate())],
  [
    'the response to an earlier change',
    'PUT',
    () => store.dispatch(updateProfile.initiate({ first_name: 'Meera' })),
  ],
])('a new default address is kept when %s arrives last', async (_what, method, sendOlder) => {
  await add(home);
  await add(office);
  // 'Home' is the default address and therefore first, so the second entry is 'Office'.
  const [, { id } = { id: 0 }] = user().shippingAddress;
  const path = '/customer/profile';
  await backend.forgetRequests();
  // The backend handles the request at once but keeps the response back. Its content therefore
  // dates from when 'Home' was still the default address.
  await backend.misbehave({ method, path, times: 1, isProcessed: true, isHeld: true });
  // Not awaited here, since it can't finish before `backend.behave()`.
  const older = sendOlder();
  await waitFor(async () => expect(await backend.requests(path)).toHaveLength(1));
  await store.dispatch(updateAddress.initiate({ id, is_default: true, type: 'shipping' }));
  const defaultId = () => user().profile?.addresses?.shipping?.id;
  // The refetched profile has to arrive before the old response is released, or the old one
  // wouldn't be the last.
  await waitFor(() => expect(defaultId()).toBe(id));
  await backend.behave();
  await older;
  await waitForRequests(store);
  expect(defaultId()).toBe(id);
  // The response that came too late must not leave the profile in its loading state either.
  expect(user().isFetching).toBe(false);
});

test('the checkout sends the whole address', async () => {
  await add(home);
  const [stored] = user().shippingAddress;
  if (!stored) throw new Error('The address is missing');
  await store.dispatch(updateAddressCheckout.initiate({ ...stored, title: 'Shop' }));
  // The form's PIN was a string, but the stored address has it as a number, and that is what is
  // sent back. The id is missing from the body because it is in the path.
  expect(await lastBody('PUT')).toEqual({ ...home, pin: 682031, title: 'Shop' });
  expect(user().shippingAddress).toEqual([{ ...stored, title: 'Shop' }]);
  expect(toast()).toEqual({ type: 'warning', message: 'Shipping address was updated' });
});

test('two addresses deleted at once are both gone', async () => {
  await add(home);
  await add(office);
  await add({ ...office, title: 'Shop' } as typeof office);
  // Skips 'Home', as the default address can't be deleted.
  const [, ...others] = user().shippingAddress;
  const beforeBoth = { items: user().shippingAddress };
  // The first list request is answered late and with all three addresses. If that response were
  // copied to the state, both deleted addresses would come back.
  await backend.misbehave({ path: '/address/list', body: beforeBoth, delayMs: 100, times: 1 });
  await Promise.all(others.map((address) => store.dispatch(deleteAddress.initiate(address))));
  expect(toast()).toEqual({ type: 'warning', message: 'Shipping address was deleted' });
  await waitForRequests(store);
  expect(titles(user().shippingAddress)).toEqual(['Home']);
});

describe('after a lost response', () => {
  const PATH = '/customer/profile/address';
  // The backend carries out the request and then answers with 504, so the app can't tell from the
  // response that the change was saved.
  const lose = (method: string) =>
    backend.misbehave({ method, path: PATH, times: 1, isProcessed: true, status: 504 });
  const sent = async () =>
    (await backend.requests(PATH)).filter(({ method }) => method === 'POST').length;

  beforeEach(() => backend.forgetRequests());

  test('an address isn’t added twice', async () => {
    await lose('POST');
    const { error } = await store.dispatch(addAddress.initiate({ address: home }));
    // The address was saved despite the 504, so the mutation has to end as a success.
    expect(error).toBeUndefined();
    await waitForRequests(store);
    expect(titles(user().shippingAddress)).toEqual(['Home']);
  });

  test('an address isn’t added twice, even if the list fails to load at first', async () => {
    await lose('POST');
    // Without `times`, the list stays unreachable until `backend.behave()`.
    await backend.misbehave({ path: '/list/shipping', isCutOff: true });
    await add(home);
    expect(user().addAddressShippingError).toMatchObject({ detail: Messages.responseLost });
    // Without the list it is unknown whether the address was saved, so it isn't sent again.
    await add(home);
    expect(await sent()).toBe(1);
    await backend.behave();
    // With the list available again, the address is found to be saved, so the count of POST
    // requests stays at 1.
    await add(home);
    expect(await sent()).toBe(1);
    // A different address is sent as usual: the earlier doubt concerned 'Home' alone.
    await add(office);
    expect(titles(user().shippingAddress)).toEqual(['Home', 'Office']);
  });

  test('the list shows what was changed and deleted', async () => {
    await add(home);
    await add(office);
    const [, { id } = { id: 0 }] = user().shippingAddress;
    await lose('PUT');
    const type = 'shipping';
    await store.dispatch(updateAddress.initiate({ id, type, is_default: true }));
    await waitForRequests(store);
    // The update failed as far as the app knows, yet the list is reloaded. 'Office' is now the
    // default address and moves to the front.
    expect(titles(user().shippingAddress)).toEqual(['Office', 'Home']);
    expect(user().profile?.addresses?.shipping).toMatchObject({ id });

    // 'Home' has lost its default status and is second now, which is what makes it deletable.
    const [, old = { id: 0 }] = user().shippingAddress;
    await lose('DELETE');
    await store.dispatch(deleteAddress.initiate({ id: old.id, type }));
    await waitForRequests(store);
    expect(titles(user().shippingAddress)).toEqual(['Office']);
  });

  test('an alert is shown, even if the list fails to load, too', async () => {
    await add(home);
    const [{ id } = { id: 0 }] = user().shippingAddress;
    await lose('PUT');
    await backend.misbehave({ path: '/list/shipping', status: 500 });
    await store.dispatch(updateAddress.initiate({ id, type: 'shipping', title: 'Shop' }));
    await waitForRequests(store);
    // The failing list would bring an alert of its own, but must not replace the open one about
    // the lost change.
    expect(store.getState().alert.alertMessage).toBe(Messages.responseLost);
  });
});

test('a list that is refetched on focus shows no loading state and no error', async () => {
  await add(home);
  const list = { addressType: 'shipping', skipFilter: true } as const;
  const subscriptionOptions = { refetchOnFocus: true };
  await store.dispatch(getAddressList.initiate(list, { subscriptionOptions }));
  // The tests below compare by identity: an action that changed anything in the user state would
  // replace this object.
  const before = user();
  await backend.forgetRequests();
  await backend.misbehave({ path: '/list/shipping', status: 500 });
  // Stands in for the app coming back to the foreground. The subscription above is still active,
  // so its list is refetched.
  store.dispatch(marketplaceApi.internalActions.onFocus());
  expect(user()).toBe(before);
  await waitForRequests(store);
  // Shows that a refetch took place. Without it, the unchanged state would prove nothing.
  expect(await backend.requests('/list/shipping')).toHaveLength(1);
  expect(user()).toBe(before);
  expect(store.getState().alert.alertState).toBe(false);
});

test('a customer without addresses has an empty list', async () => {
  // The backend sends null in place of the array, which has to become an empty list and not an
  // exception.
  await backend.misbehave({ path: '/list/shipping', nulls: ['items'] });
  const { data } = await store.dispatch(getShippingAddressList.initiate());
  expect(data).toEqual([]);
});

test('a rejected address shows the reason', async () => {
  // `home` is a constant whose type allows just its own PIN, hence the cast.
  await add({ ...home, pin: '000000' } as unknown as typeof home);
  expect(store.getState().alert).toMatchObject({ alertState: true, alertMessage: 'Wrong PIN' });
  expect(user()).toMatchObject({
    updateProfileIsFetching: false,
    addAddressShippingError: { detail: 'Wrong PIN' },
  });
});

test('a PIN and a GST number are checked', async () => {
  const { data } = await store.dispatch(checkAddress.initiate({ pin: 682031, gst: '32' }));
  expect(data).toMatchObject({ pin_exist: true, city: 'Kochi', gst_valid: false });
  expect(user()).toMatchObject({ pinInfo: data, pinInfoLoading: false });

  // The earlier result is still in the state here. After the failure it must be null, so that
  // 'Kochi' isn't shown for a check that didn't succeed.
  await backend.misbehave({ path: '/address/check', status: 500 });
  await store.dispatch(checkAddress.initiate({ pin: 682031 }));
  expect(toast()).toEqual({ type: 'error', message: 'The test asked for it' });
  expect(user()).toMatchObject({ pinInfo: null, pinInfoError: { status: 500 } });
});
