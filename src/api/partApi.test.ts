/*
 * Runs the part endpoints against the test backend through a real store, and checks the `product`
 * state, the alerts and the requests that were sent. Opening a part also starts requests for its
 * offers, the cars it fits and, for a customer, its wishlists, so most tests open a part and call
 * `waitForRequests` before they read the state. Several tests delay or fail a response, to check
 * that a late one never replaces what a newer request stored. The store is new for each test, but
 * the backend and the `auth` session are shared.
 */
import { auth } from '@/platform/auth';
import { deviceStorage } from '@/platform/deviceStorage';
import { recorder } from '@/platform/recorder.web';
import { standIns } from '@/platform/standIns.web';
import { updateProfileSuccess } from '@/store/accountActions';
import { clearProductInfo } from '@/store/productActions';
import { createStore } from '@/store/store';
import { seedIds } from '../../backend/seeds/seedIds';
import { backend } from '../../test/backend';
import { sampleProfile } from '../../test/samples';
import { signIn } from '../../test/signIn';
import { waitForRequests } from '../../test/waitForRequests';
import { FORCE_REFETCH } from './forceRefetch';
import { marketplaceApi } from './marketplaceApi';
import { partApi } from './partApi';
import { getOtherProductInfo } from './product/getOtherProductInfo';
import { productWishlistExist } from './product/productWishlistExist';
import { wishlistsApi } from './wishlistsApi';

const { ordinary, damaged, withMaskedNumber, withoutOffers } = seedIds.parts;
const PIN = 411001;

let store = createStore();

const product = () => store.getState().product;
/**
 * Some tests open the same part twice in one store. Without the forced refetch, RTK Query could
 * answer the second time from its cache, and no late response could get in the way.
 */
const open = (id: number, pin?: number) =>
  store.dispatch(partApi.endpoints.getPartInfo.initiate({ id, pin }, FORCE_REFETCH));
const loadOffers = (productId: number, pin?: number) =>
  store.dispatch(partApi.endpoints.getSuppliers.initiate({ productId, pin }, FORCE_REFETCH));

beforeEach(async () => {
  store = createStore();
  standIns.setConnection('online');
  recorder.clear();
  deviceStorage.clearAll();
  // Several tests count requests or expect none, so those of earlier tests must not be in the
  // list.
  await backend.forgetRequests();
});
// A test may end with requests still running. They have to finish before the next test resets the
// shared backend and recorder.
afterEach(() => waitForRequests(store));

test('a part comes with its offers for the PIN, the cars it fits and its wishlists', async () => {
  await signIn(store);
  const { addWishlistParts } = wishlistsApi.endpoints;
  // Puts the part in a wishlist before it is opened, so that the request for its wishlists finds
  // exactly one.
  await store.dispatch(addWishlistParts.initiate({ identifier: 'default', partIds: [ordinary] }));
  await open(ordinary, PIN);
  await waitForRequests(store);
  const { suppliers, mainSupplier, compatibility, wishlistsWithPart } = product();
  expect(product()).toMatchObject({
    selectedProduct: ordinary,
    partInfo: { id: ordinary },
    isFetching: false,
    suppliersPin: String(PIN),
    suppliersFetched: true,
    compatibilityFetched: true,
  });
  expect(suppliers).toHaveLength(4);
  // The main supplier is the same object as the first offer, not an equal copy.
  expect(mainSupplier).toBe(suppliers[0]);
  expect(mainSupplier?.deliveryLogisticDays).toBeGreaterThan(0);
  expect(compatibility.items[0]?.parent.model_line.name).toBe('Swift');
  expect(wishlistsWithPart).toHaveLength(1);
  // The session isn't part of the store, so a new store wouldn't end it, and the next test needs a
  // guest.
  await auth.signOut();
});

test('wishlists are not requested for a guest, and a part may have no offers', async () => {
  await open(withoutOffers);
  await waitForRequests(store);
  expect(product()).toMatchObject({ mainSupplier: null, suppliers: [], suppliersFetched: true });
  expect(await backend.requests('/crm/wishlist')).toEqual([]);
  const [request] = await backend.requests('/checkout/part-offers/');
  // Without a PIN, the parameter is left out of the address altogether.
  expect(request?.path).not.toContain('pin');
});

describe.each(['/catalog/part/', '/checkout/part-offers/'])('while %s responds late', (path) => {
  test.each([
    ['the next part', [ordinary, damaged]],
    ['the first part again', [ordinary, damaged, ordinary]],
  ])('the page of %s shows nothing of another', async (_what, opened) => {
    // Only `ordinary` is slow. With the part itself delayed, it is opened at 0 ms and `damaged` at
    // about 50 ms, but the response for `ordinary` comes at about 200 ms, when the other page is
    // already shown. In the second case `ordinary` is opened again at about 100 ms, while its
    // first request is still pending.
    await backend.misbehave({ path: `${path}${ordinary}`, delayMs: 200 });
    for (const id of opened) {
      void open(id, PIN);
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
    await waitForRequests(store);
    const lastId = opened.at(-1);
    // Part, offers and compatibility must all belong to the part opened last. The flags also show
    // that dropping a late response doesn't leave the page loading.
    expect(product()).toMatchObject({
      partInfo: { id: lastId },
      isFetching: false,
      mainSupplier: { part: { id: lastId } },
      suppliersFetched: true,
      compatibilityPart: lastId,
    });
  });
});

test('the late error of a part isn’t shown on the page of the next', async () => {
  await backend.misbehave({ path: `/catalog/part/${ordinary}`, status: 502, delayMs: 100 });
  // Not awaited, so that its 502 arrives after `damaged` was opened. For the part on the page, a
  // 502 does show an alert, as a later test checks.
  void open(ordinary);
  await open(damaged);
  await waitForRequests(store);
  expect(product()).toMatchObject({ partInfo: { id: damaged }, error: null });
  expect(store.getState().alert.alertState).toBe(false);
});

test('a part whose page is closed at once is still stored, without an alert', async () => {
  await backend.misbehave({ path: '/catalog/part/', delayMs: 100 });
  const request = store.dispatch(partApi.endpoints.getPartInfo.initiate({ id: ordinary }));
  // Removes the only subscription while the response is still about 100 ms away. The request goes
  // on, and its result has to reach the state all the same.
  request.unsubscribe();
  await request;
  expect(product()).toMatchObject({ partInfo: { id: ordinary }, isFetching: false });
  expect(store.getState().alert.alertState).toBe(false);
});

test('pending offers still reach a page that was closed and opened again', async () => {
  await backend.misbehave({ path: '/checkout/part-offers/', delayMs: 100 });
  await open(ordinary, PIN);
  // Empties the product state while the offers are pending. `getOtherProductInfo` then asks for
  // the same part and PIN: it must not send a second request, yet the pending one has to fill the
  // new state.
  store.dispatch(clearProductInfo());
  store.dispatch(getOtherProductInfo(ordinary, PIN));
  await waitForRequests(store);
  // `{}` matches any main supplier, but not null.
  expect(product()).toMatchObject({ suppliersFetched: true, mainSupplier: {} });
  expect(await backend.requests('/checkout/part-offers/')).toHaveLength(1);
});

// All three statuses are stored as the error, but only the 502 shows an alert. Offers are not
// requested for a part that couldn't be loaded.
test.each([
  [404, false],
  [500, false],
  [502, true],
] as const)(
  'a part that fails with %i is recorded, with an alert: %p',
  async (status, hasAlert) => {
    await backend.misbehave({ path: '/catalog/part/', status });
    await open(ordinary);
    expect(product()).toMatchObject({ partInfo: null, isFetching: false, error: { status } });
    expect(store.getState().alert.alertState).toBe(hasAlert);
    expect(await backend.requests('/checkout/part-offers/')).toEqual([]);
  },
);

test('a part whose id comes as a string gets the requested id', async () => {
  await backend.misbehave({ path: '/catalog/part/', body: { id: String(ordinary) } });
  await open(ordinary);
  // `toBe` doesn't convert, so an id left as a string would fail here.
  expect(product().partInfo?.id).toBe(ordinary);
});

test('aborting the request for wishlists, as a sign-out does, shows no alert', async () => {
  await signIn(store);
  const request = store.dispatch(productWishlistExist(ordinary));
  // The wishlists are requested by a mutation, so the request is found among the running
  // mutations. The count makes sure that there is one to abort.
  const running = store.dispatch(marketplaceApi.util.getRunningMutationsThunk());
  expect(running).toHaveLength(1);
  running.forEach((mutation) => mutation.abort());
  await request;
  expect(store.getState().alert.alertState).toBe(false);
  await auth.signOut();
});

test.each([
  [422, false],
  [500, true],
] as const)(
  'a count of linked parts that fails with %i keeps the offers, with an alert: %p',
  async (status, hasAlert) => {
    // Fills the state first, so that there are offers which the failure could remove.
    await loadOffers(ordinary);
    const before = product();
    await backend.misbehave({ path: '/cross-link/count', status });
    await store.dispatch(partApi.endpoints.getCrossLinkCount.initiate(ordinary));
    // Compares by identity: the failed count must not change anything in the product state, not
    // even to an equal copy.
    expect(product()).toBe(before);
    expect(store.getState().alert.alertState).toBe(hasAlert);
  },
);

test('linked parts come in pages of four', async () => {
  const load = (offset?: number) =>
    store
      .dispatch(
        partApi.endpoints.getCrossLinkList.initiate({
          partId: withMaskedNumber,
          type: 'isRelated',
          offset,
        }),
      )
      .unwrap();
  const first = await load();
  expect(first.items).toHaveLength(4);
  // `size` counts all linked parts, not those of this page. Above four, there is more to load with
  // an offset.
  expect(first.list.size).toBeGreaterThan(4);
  expect((await load(2)).items[0]?.id).not.toBe(first.items[0]?.id);
});

test('a service kit lists its most expensive parts first', async () => {
  const { data = [] } = await store.dispatch(
    partApi.endpoints.getPartOffersServiceKits.initiate({
      modificationId: seedIds.modifications.swift,
      origin: 'oem',
      pin: PIN,
    }),
  );
  const prices = data.map(({ mrpPrice }) => mrpPrice);
  // With fewer prices, the order could be right by chance.
  expect(prices.length).toBeGreaterThan(2);
  // Sorts a copy, because `sort` works in place and would otherwise compare the array with itself.
  expect(prices).toEqual([...prices].sort((a, b) => b - a));
});

test('the offers of several parts are joined, without those that fail', async () => {
  await backend.misbehave({ path: `/checkout/part-offers/${damaged}`, status: 500 });
  const { data = [] } = await store.dispatch(
    partApi.endpoints.getBulkPartOffers.initiate({
      partIds: [withMaskedNumber, damaged, ordinary],
    }),
  );
  // A part can have several offers, so the set reduces them to one id per part, in order of first
  // appearance. That is the order of `partIds`, without the one that failed.
  expect([...new Set(data.map(({ part }) => part.id))]).toEqual([withMaskedNumber, ordinary]);
  expect(product().suppliersRequest).toBeNull();
});

test('a page of replacements that fails is requested again', async () => {
  const LIST = 'filter%5Btype%5D=allSortedByFbb';
  const { getReplacements } = partApi.endpoints;
  const load = (direction?: 'forward') =>
    store.dispatch(getReplacements.initiate({ partId: ordinary }, { direction }));
  // Claims 60 replacements, so that there is a next page to ask for. With `times: 1`, each fault
  // applies to one request only, and the third load gets the backend's own answer.
  await backend.misbehave({ path: LIST, body: { items: [], list: { size: 60 } }, times: 1 });
  await load();
  await backend.misbehave({ path: LIST, status: 500, times: 1 });
  // This page fails and isn't added, so the next `forward` has to ask for the same offset again
  // instead of skipping to the third page.
  await load('forward');
  const { data, hasNextPage } = await load('forward');
  expect(data?.pages).toHaveLength(2);
  expect(hasNextPage).toBe(false);
  // Brackets are percent-encoded in the path, hence `%5D` before the equals sign. The offsets 1,
  // 2, 2 show the repeated request.
  const pages = (await backend.requests(LIST)).map(({ path }) => /offset%5D=(\d)/.exec(path)?.[1]);
  expect(pages).toEqual(['1', '2', '2']);
});

test('summaries of parts are stored in the product state', async () => {
  const filters = { ids: [ordinary, damaged] };
  await store.dispatch(partApi.endpoints.getPartsSimpleList.initiate({ filters }));
  // The summaries are expected in the order of the requested ids.
  expect(product()).toMatchObject({
    partsSimpleList: [{ id: ordinary }, { id: damaged }],
    partsSimpleListLoading: false,
  });
});

test('a late summary doesn’t replace a newer one', async () => {
  const load = (id: number) =>
    store.dispatch(partApi.endpoints.getPartsSimpleList.initiate({ filters: { ids: [id] } }));
  // Delays only the first request, the one for `ordinary`. The summary of `damaged` arrives before
  // it and must stay when the older one comes in 100 ms later.
  await backend.misbehave({ path: '/simple-list', delayMs: 100, times: 1 });
  await Promise.all([load(ordinary), load(damaged)]);
  expect(product().partsSimpleList).toMatchObject([{ id: damaged }]);
  // The dropped response must not leave the list marked as loading.
  expect(product().partsSimpleListLoading).toBe(false);
});

describe('whether part numbers are shown whole', () => {
  const reports = () => recorder.calls('cleverTap', 'setProfile');

  test('is reported once a day for a signed-in customer', async () => {
    // A profile in the store is enough to count as signed in here; no `auth` session is needed.
    store.dispatch(updateProfileSuccess(sampleProfile));
    await open(withMaskedNumber);
    expect(reports()).toEqual([[{ pnvis: 'no' }]]);
    // This part would be reported as `yes`, but the last report is less than a day old, so nothing
    // is sent.
    await open(ordinary);
    expect(reports()).toHaveLength(1);

    // `pn_show` holds the time of the last report in milliseconds. Moving it back by 86,400,001
    // ms, one more than a day has, makes the next report due.
    const reportedAt = Number(deviceStorage.getString('pn_show'));
    deviceStorage.set('pn_show', String(reportedAt - 86_400_001));
    await open(damaged);
    expect(reports()).toEqual([[{ pnvis: 'no' }], [{ pnvis: 'yes' }]]);
  });

  test('is not reported for a guest', async () => {
    await open(ordinary);
    expect(reports()).toEqual([]);
    // No time is stored for a guest either, so it can't hold back the first report after a
    // sign-in.
    expect(deviceStorage.getString('pn_show')).toBeUndefined();
  });
});
