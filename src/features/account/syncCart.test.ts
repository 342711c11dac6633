/*
 * Runs the cart's actions and queries in a real store against a test backend that can delay, hold
 * or fail requests, and compares the cart on the phone with the one in the account. The first
 * tests each stage one particular overlap of changes, syncs, pricing responses and sign-ins. The
 * last one shops at random on a poor network and keeps its own model of the expected cart. Tests
 * share the mutable `store`, which is replaced before each of them, and have to clear the
 * backend's request log before they wait for a request.
 */
import { waitFor } from '@testing-library/react-native';
import { REHYDRATE } from 'redux-persist';
import { cartApi, SYNC_CART_MODE } from '@/api/cartApi';
import type { ServerCart } from '@/api/records/cart';
import { addProductToCart } from '@/features/checkout/addProductToCart';
import { deleteProductFromCart } from '@/features/checkout/deleteProductFromCart';
import { removeCart } from '@/features/checkout/removeCart';
import { updateQuantity } from '@/features/checkout/updateQuantity';
import { auth } from '@/platform/auth';
import { updateLocalOffers } from '@/store/cartActions';
import { createStore } from '@/store/store';
import { mainOfferId } from '../../../backend/catalogue/offers';
import { PASSWORD } from '../../../backend/seeds/customers';
import { seededRandom, pickSeeded } from '../../../backend/seeds/seededRandom';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { requestWithToken, requestAsNewCustomer } from '../../../test/requestAsCustomer';
import { sampleCartLine } from '../../../test/samples';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { logout } from './logout';
import { signInEmail } from './signIn/signInEmail';
import { userApi } from './userApi';

const { syncCart } = userApi.endpoints;
const { getCart } = cartApi.endpoints;
const { parts } = seedIds;

const PRICES = '/checkout/cart';
const SYNC = '/checkout/sync-cart';

type Ask = ReturnType<typeof requestWithToken>;
/** The quantity of each line. */
type Cart = Map<number, number>;

let store = createStore();

/**
 * Lines with quantity 0 count as absent, so a removed line that is still in the list doesn't fail
 * a comparison: quantities 2 and 0 for ids 1 and 2 become a map with only 1 → 2.
 */
const toCart = (lines: { id: number; quantity: number }[]): Cart =>
  new Map(lines.filter(({ quantity }) => quantity > 0).map(({ id, quantity }) => [id, quantity]));
const localCart = () => toCart(store.getState().cart.offers);
/**
 * Asks the backend directly, past the store, so that a change which exists only on the phone can't
 * pass for a synced one.
 */
const getAccountCart = async (sendRequest: Ask) => {
  const { body } = await sendRequest('POST', PRICES, { offer: {} });
  // For an empty cart, the backend returns null.
  const { offers } = body as { offers: ServerCart['offers'] | null };
  return toCart(offers ?? []);
};
/**
 * Without `forceRefetch`, RTK Query could answer from its cache and send no request.
 */
const openCart = () => store.dispatch(getCart.initiate(undefined, { forceRefetch: true }));

beforeEach(async () => {
  store = createStore();
  await backend.forgetRequests();
});
// The store is new for each test, but `auth` is shared, so a session left open would leak into the
// next test.
afterEach(async () => {
  jest.restoreAllMocks();
  if (auth.currentUser) await auth.signOut();
});

describe('a signed-in customer', () => {
  const A = mainOfferId(parts.ordinary);
  const B = mainOfferId(parts.withMaskedNumber);
  const C = mainOfferId(parts.withTwoInStock);
  const line = (id: number, quantity = 1) => sampleCartLine({ id, quantity });
  // Expects exactly one request since the log was last cleared. An earlier request to the same
  // path would let it pass too soon, or make it time out.
  const waitForRequest = (path: string) =>
    waitFor(async () => expect(await backend.requests(path)).toHaveLength(1));
  let sendRequest: Ask;

  // Lets the requests settle first, then checks both carts. It reads `sendRequest` when called, so
  // after `signInNext` it checks the next customer's account.
  async function expectCart(...lines: [number, number][]) {
    await waitForRequests(store);
    expect(localCart()).toEqual(new Map(lines));
    expect(await getAccountCart(sendRequest)).toEqual(new Map(lines));
  }

  // Each test starts with one A and one B in the cart, and with an empty request log.
  beforeEach(async () => {
    sendRequest = await signInNewCustomer(store);
    store.dispatch(updateLocalOffers([line(A), line(B)]));
    await openCart();
    await backend.forgetRequests();
  });

  test('can remove a line while the pricing request waits for an earlier change', async () => {
    await backend.misbehave({ path: SYNC, delayMs: 100 });
    void store.dispatch(updateQuantity([line(A, 2)]));
    void openCart();
    await waitForRequest(SYNC);
    void store.dispatch(deleteProductFromCart([B]));
    await expectCart([A, 2]);
  });

  // The held response is a price list that includes C. It arrives when C has been added and
  // removed again, and must not bring C back.
  test('can add and remove a line before an older pricing response arrives', async () => {
    const { body } = await sendRequest('POST', PRICES, { offer: { [C]: 1 } });
    // The direct request above went to the same path and would satisfy `waitForRequest` before the
    // store has sent its own.
    await backend.forgetRequests();
    await backend.misbehave({ path: PRICES, isHeld: true, times: 1, body });
    void openCart();
    await waitForRequest(PRICES);
    store.dispatch(addProductToCart([line(C)]));
    await store.dispatch(deleteProductFromCart([C]));
    await backend.behave();
    await expectCart([A, 1], [B, 1]);
  });

  test('can make more changes during a sync, which are then sent together', async () => {
    await backend.misbehave({ path: SYNC, isHeld: true, times: 1 });
    void store.dispatch(updateQuantity([line(A, 2)]));
    await waitForRequest(SYNC);
    void store.dispatch(updateQuantity([line(A, 3)]));
    store.dispatch(addProductToCart([line(C)]));
    void store.dispatch(deleteProductFromCart([B]));
    await backend.behave();
    await expectCart([A, 3], [C, 1]);
    const bodies = (await backend.requests(SYNC)).map(({ body }) => JSON.parse(body) as unknown);
    // The three changes made during the first sync share one request. It carries A's latest
    // quantity, and B as 0, because a line that is merely left out wouldn't tell the backend of a
    // removal.
    expect(bodies).toEqual([
      { mode: 'no-sort', offers: { [A]: 2, [B]: 1 } },
      { mode: 'new-first', offers: { [A]: 3, [B]: 0, [C]: 1 } },
    ]);
  });

  test('finds a line removed after a restart, though the removal had failed to sync', async () => {
    await backend.misbehave({ path: SYNC, status: 500 });
    await store.dispatch(deleteProductFromCart([B]));
    await openCart();
    expect(localCart()).toEqual(new Map([[A, 1]]));

    const { cart, user } = store.getState();
    store = createStore();
    // The round trip through JSON keeps only what storage could hold. The pending removal has to
    // survive in that form, or B would return with the next pricing response.
    const payload: unknown = JSON.parse(JSON.stringify({ cart, user }));
    store.dispatch({ type: REHYDRATE, key: 'root', payload });
    await backend.behave();
    await openCart();
    await expectCart([A, 1]);
  });

  describe('is followed on the phone by another one', () => {
    // Gives the new account five of B before the sign-in on the phone, so a removal leaking from
    // the first customer would show. Replacing `sendRequest` points `expectCart` at this account.
    async function signInNext(email: string) {
      sendRequest = await requestAsNewCustomer(email);
      await sendRequest('POST', SYNC, { offers: { [B]: 5 } });
      await store.dispatch(signInEmail({ email, password: PASSWORD }));
    }

    test('whose account keeps the offer that the first one had removed', async () => {
      await backend.misbehave({ path: SYNC, status: 500 });
      await store.dispatch(deleteProductFromCart([B]));
      await store.dispatch(logout());
      expect(localCart()).toEqual(new Map([[A, 1]]));
      await backend.behave();
      await signInNext('keeps-own@tarvel.example');
      await expectCart([B, 5]);
    });

    test.each(['late', 'soon'])(
      'who signs in %s, and gets none of the changes that were pending',
      async (when) => {
        await backend.misbehave({ path: SYNC, isHeld: true, times: 1 });
        void store.dispatch(deleteProductFromCart([B]));
        await waitForRequest(SYNC);
        void store.dispatch(updateQuantity([line(A, 2)]));
        void store.dispatch(syncCart.initiate({ partIds: [parts.damaged] }));
        await store.dispatch(logout());
        // For 'late', the held sync is answered while nobody is signed in; for 'soon', only after
        // the next customer has signed in.
        if (when === 'late') await backend.behave();
        await signInNext(`${when}@tarvel.example`);
        await backend.behave();
        await expectCart([B, 5]);
        const requests = await backend.requests(SYNC);
        // Changes still queued at logout must not go out without a token either.
        expect(requests.filter(({ headers }) => !headers.authorization)).toEqual([]);
      },
    );
  });

  test('finds a line removed when a pricing response is older than the synced removal', async () => {
    const { body } = await sendRequest('POST', PRICES, { offer: {} });
    await backend.forgetRequests();
    // Both failures keep the removal pending until the explicit sync below, which happens after
    // the pricing request has gone out. The held response still lists B, as it was recorded before
    // the removal.
    await backend.misbehave({ path: SYNC, status: 500, times: 2 });
    await backend.misbehave({ path: PRICES, isHeld: true, times: 1, body });
    await store.dispatch(deleteProductFromCart([B]));
    void openCart();
    await waitForRequest(PRICES);
    await store.dispatch(syncCart.initiate({}));
    await backend.behave();
    await expectCart([A, 1]);
  });

  describe('who adds a part from a wishlist that is already in the cart', () => {
    // Wishes name parts, while cart lines have offer ids: this part's main offer is B.
    const wish = { partIds: [parts.withMaskedNumber], refreshCart: true };

    // The failed removal is still pending when the wish is sent. The later action wins, so B comes
    // back.
    test('gets the part back after removing it', async () => {
      await backend.misbehave({ path: SYNC, status: 500, times: 1 });
      await store.dispatch(deleteProductFromCart([B]));
      expect((await store.dispatch(syncCart.initiate(wish))).error).toBeUndefined();
      await expectCart([A, 1], [B, 1]);
    });

    // Here the removal is the later action, so it must win over the addition that waits behind the
    // held sync.
    test('can remove the part while the addition is pending', async () => {
      await backend.misbehave({ path: SYNC, isHeld: true, times: 1 });
      void store.dispatch(updateQuantity([line(A, 2)]));
      await waitForRequest(SYNC);
      void store.dispatch(syncCart.initiate(wish));
      void store.dispatch(deleteProductFromCart([B]));
      await backend.behave();
      await expectCart([A, 2]);
    });
  });
});

/** Delays the cart's requests at random. Some never reach the backend, others lose their response. */
function worsenNetwork(seed: number) {
  // Taken before the spy is installed; otherwise the mock would call itself.
  const { fetch: send } = globalThis;
  let salt = 0;
  const draw = () => seededRandom(seed, ++salt);
  // Squaring favours short delays: a draw of 0.5 waits 5 ms, and the limit is 20 ms.
  const pass = () => new Promise((resolve) => setTimeout(resolve, 20 * draw() ** 2));
  return jest.spyOn(globalThis, 'fetch').mockImplementation(async (...args) => {
    const [request] = args;
    if (!(request instanceof Request) || !request.url.includes('/checkout/')) return send(...args);
    // A body can be read only once, so the text comes from a clone and the original can still be
    // sent.
    const addsParts = (await request.clone().text()).includes('partIds');
    // One draw decides the outcome: 0.2 is never sent, 0.4 reaches the backend but loses its
    // response unless it adds parts, and 0.6 gets through.
    const fate = draw();
    await pass();
    if (fate < 0.3) throw new TypeError('Lost on the way there');
    const response = await send(...args);
    await pass();
    // Keep the responses to added parts: without them the test can't know what the cart should contain.
    if (fate < 0.45 && !addsParts) throw new TypeError('Lost on the way back');
    return response;
  });
}

test.each([1, 2, 3, 4, 5, 6])(
  'on a poor network, random changes end in the cart that the customer made (seed %i)',
  async (seed) => {
    let salt = 0;
    // Has its own seed and counter, so the network's draws, whose number depends on timing, don't
    // alter the customer's choices.
    const draw = () => seededRandom(1000 + seed, ++salt);
    const pickOne = <Item>(items: Item[]) => pickSeeded(items, 1000 + seed, ++salt);
    const pickQuantity = () => 1 + Math.floor(5 * draw());

    const { ordinary, withMaskedNumber, withTwoInStock, withDisabledOffer } = parts;
    const offered = [ordinary, withMaskedNumber, withTwoInStock, withDisabledOffer].map(
      mainOfferId,
    );
    /** Parts of the customer's wishlists, with their pack sizes. */
    let wishes = new Map<number, number>();
    // The model of the expected cart. Helpers update it before they dispatch, because the store's
    // listener below compares the two during the dispatch.
    let wanted: Cart = new Map();

    const add = () => {
      const lines = offered
        .filter(() => draw() < 0.4)
        .map((id) => sampleCartLine({ id, quantity: pickQuantity() }));
      lines.forEach(({ id, quantity }) => wanted.set(id, (wanted.get(id) ?? 0) + quantity));
      store.dispatch(addProductToCart(lines));
    };
    const change = () => {
      const lines = store.getState().cart.offers.filter(({ quantity }) => quantity > 0);
      if (lines.length === 0) return;
      const line = { ...pickOne(lines), quantity: pickQuantity() };
      wanted.set(line.id, line.quantity);
      void store.dispatch(updateQuantity([line], draw() < 0.7));
    };
    const remove = () => {
      if (localCart().size === 0) return;
      const id = pickOne([...localCart().keys()]);
      wanted.delete(id);
      void store.dispatch(deleteProductFromCart([id]));
    };
    // Removes from the model only what the screen shows, as the customer can't mean lines they
    // don't see.
    const empty = () => {
      localCart().forEach((_quantity, id) => wanted.delete(id));
      void store.dispatch(removeCart());
    };
    const look = () => {
      const args = pickOne([{}, { skipChangesCheck: true }, { updateReference: true }]);
      void store.dispatch(getCart.initiate(args, { forceRefetch: true, subscribe: false }));
    };
    // Keeps a reference to the current model: `wanted` may be replaced before the response comes,
    // and a failure must be undone in the map that was changed. A part already in the cart keeps
    // its quantity, so 7 stays 7 rather than becoming 4.
    const fulfilWish = async () => {
      const cart = wanted;
      const [partId, quantity] = [...wishes][0] ?? [];
      if (!partId || !quantity) return;
      const id = mainOfferId(partId);
      // Skip a part if the cart on the screen is outdated: a customer would decide by what they see.
      if (cart.has(id) !== localCart().has(id)) return;
      // Taken off the list before the request, so that an overlapping call picks the next wish.
      wishes.delete(partId);
      const isNew = !cart.has(id);
      if (isNew) cart.set(id, quantity);
      const sync = { partIds: [partId], mode: SYNC_CART_MODE.NEW_FIRST, refreshCart: true };
      const { error } = await store.dispatch(syncCart.initiate(sync));
      if (error && isNew) cart.delete(id);
    };
    // Doesn't wait for an action to finish, so that actions overlap. An entry listed twice is
    // picked twice as often.
    const shop = async (ways: (() => unknown)[]) => {
      for (let count = 0; count < 20; count += 1) {
        void pickOne(ways)();
        await new Promise((resolve) => setTimeout(resolve, 30 * draw() ** 3));
      }
    };

    /** The lines of the customer who has signed out. They are there until the next one signs in. */
    let left: Cart = new Map();
    const surprises: unknown[] = [];
    let { offers } = store.getState().cart;
    // Catches wrong carts that appear only briefly, which the final comparison would miss. Lines
    // left by the previous customer are tolerated while their quantity is unchanged.
    store.subscribe(() => {
      if (offers === store.getState().cart.offers) return;
      offers = store.getState().cart.offers;
      const cart = localCart();
      const isLeft = (id: number) => left.has(id) && cart.get(id) === left.get(id);
      const isWrong = (id: number) => cart.get(id) !== wanted.get(id) && !isLeft(id);
      surprises.push(...offered.filter(isWrong).map((id) => [id, cart.get(id), wanted.get(id)]));
    });

    const network = worsenNetwork(seed);
    let sendRequest = requestWithToken();
    for (const customer of ['first', 'next']) {
      await shop([add, add, change, remove, look]);
      // Of the lines that the previous customer left, the next one gets only those with a changed quantity.
      wanted = new Map([...wanted].filter(([id, quantity]) => left.get(id) !== quantity));
      const email = `${customer}-${seed}@tarvel.example`;
      sendRequest = await requestAsNewCustomer(email);
      const elsewhere = [parts.soldInFours, parts.notReturnable].map(mainOfferId);
      const account: Cart = new Map(
        [...elsewhere, ...wanted.keys()].slice(0, 3).map((id) => [id, 7]),
      );
      await sendRequest('POST', SYNC, { offers: Object.fromEntries(account) });
      // The later entries win: with 7 of an offer in the account and 2 on the phone, 2 is
      // expected.
      wanted = new Map([...account, ...wanted]);
      wishes = new Map([
        [parts.soldInFours, 4],
        [parts.damaged, 1],
      ]);
      await store.dispatch(signInEmail({ email, password: PASSWORD }));
      await shop([add, change, change, remove, remove, empty, look, fulfilWish, fulfilWish]);
      if (customer === 'first') {
        await store.dispatch(logout());
        // Two separate maps are needed: shopping changes `wanted`, while `left` has to keep the
        // quantities from the logout.
        left = localCart();
        wanted = localCart();
      }
    }
    // From here on no request gets lost, so reopening the cart can settle what had failed before.
    network.mockRestore();
    await waitForRequests(store);
    await openCart();
    await waitForRequests(store);
    expect(surprises).toEqual([]);
    expect(localCart()).toEqual(wanted);
    expect(await getAccountCart(sendRequest)).toEqual(wanted);
  },
);
