import { cartApi } from '@/api/cartApi';
import type { SellerOffer } from '@/api/records/parts';
import { refetchQuery } from '@/api/refetchQuery';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { buildPartOfferFromSeller } from '@/store/buildPartOfferFromSeller';
import { updateLocalOffers } from '@/store/cartActions';
import { selectCartTotal } from '@/store/selectors';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { sampleCartLine, sampleOffer } from '../../../test/samples';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { addProductToCart } from './addProductToCart';
import { deleteProductFromCart } from './deleteProductFromCart';
import { removeCart } from './removeCart';
import { updateQuantity } from './updateQuantity';

const { ordinary: A, withTwoInStock: B } = seedIds.offers;
const C = 10 * seedIds.parts.withMaskedNumber;

let store = createStore();

const line = (id: number, quantity: number) => sampleCartLine({ id, quantity, price: 1 });
const hold = (...lines: [number, number][]) =>
  store.dispatch(updateLocalOffers(lines.map(([id, quantity]) => line(id, quantity))));
const lines = () => store.getState().cart.offers.map(({ id, quantity }) => [id, quantity]);
const toast = () => store.getState().alert.timeoutAlertParams;
const events = () => recorder.calls('analytics', 'logEvent').map(([name]) => name);
const priceCart = () => store.dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
const syncs = async () =>
  (await backend.requests('/checkout/sync-cart')).map(({ body }) => JSON.parse(body) as unknown);

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});

describe('a guest', () => {
  afterEach(async () => expect(await backend.requests('/checkout')).toEqual([]));

  test('finds added offers first, with a higher quantity if the cart had them', () => {
    hold([C, 1], [A, 1]);
    store.dispatch(addProductToCart([line(A, 2)]));
    expect(lines()).toEqual([
      [A, 3],
      [C, 1],
    ]);
    expect(toast()).toEqual({
      type: 'success',
      message: 'Product was added to the cart',
    });
    store.dispatch(addProductToCart([line(C, 1), line(B, 1), line(B, 1)]));
    expect(lines()).toEqual([
      [B, 2],
      [C, 2],
      [A, 3],
    ]);
    expect(toast()?.message).toBe('Products were added to the cart');
    expect(selectCartTotal(store.getState())).toBe(7);
  });

  test('gets a higher quantity of an offer even if the shop sends its id as a string', () => {
    hold([A, 1]);
    const json = JSON.stringify({ ...sampleOffer, id: String(A) });
    const offer = buildPartOfferFromSeller(JSON.parse(json) as SellerOffer);
    store.dispatch(addProductToCart([offer]));
    expect(lines()).toEqual([[A, 2]]);
  });

  test.each([
    ['', 'Product quantity was updated'],
    [undefined, 'Product quantity was updated'],
    ['Limited stock', 'Limited stock'],
    [null, undefined],
  ])('changes quantities; the message %j shows the toast %j', async (message, expected) => {
    hold([A, 1], [B, 1]);
    await store.dispatch(updateQuantity([line(C, 4), line(B, 2)], true, false, message));
    expect(lines()).toEqual([
      [C, 4],
      [A, 1],
      [B, 2],
    ]);
    expect(toast()?.message).toBe(expected);
    expect(events()).toContain('Cart_change_quantity');
  });

  test('has nothing to change in an empty cart', async () => {
    await store.dispatch(updateQuantity([line(A, 1)]));
    expect(lines()).toEqual([]);
  });

  test('takes out one line, then all', async () => {
    hold([A, 1], [B, 2], [C, 3]);
    await store.dispatch(deleteProductFromCart([B]));
    expect(lines()).toEqual([
      [A, 1],
      [C, 3],
    ]);
    expect(toast()?.message).toBe('Product was removed from cart');
    expect(recorder.calls('analytics', 'logEvent')).toContainEqual([
      'remove_from_cart',
      expect.objectContaining({ quantity: 0 }),
    ]);

    await store.dispatch(removeCart());
    expect(lines()).toEqual([]);
    expect(toast()?.message).toBe('All products were removed from cart');
    expect(recorder.calls('tagManager', 'push')).toMatchObject([
      [{ eventAction: 'remove', ecommerce: { remove: { products: [{ price: '0.01' }, {}] } } }],
    ]);
    expect(events().filter((name) => name === 'Remove_from_Cart')).toHaveLength(2);
  });
});

describe('a signed-in customer', () => {
  beforeEach(async () => {
    const sendRequest = await signInNewCustomer(store);
    await sendRequest('POST', '/checkout/sync-cart', { offers: { [A]: 1, [B]: 1 } });
    hold([A, 1], [B, 1]);
    await backend.forgetRequests();
  });
  afterEach(() => auth.signOut());

  test('finds an added offer in the account’s cart, priced', async () => {
    store.dispatch(addProductToCart([line(C, 1)]));
    await waitForRequests(store);
    expect(await syncs()).toEqual([{ mode: 'new-first', offers: { [A]: 1, [B]: 1, [C]: 1 } }]);
    expect(lines()).toEqual([
      [C, 1],
      [A, 1],
      [B, 1],
    ]);
    expect(store.getState().cart.offers[0]?.price).toBeGreaterThan(1);
    expect(store.getState().cart.newOffers).toEqual([]);
  });

  test('sees the toast for a new quantity only once the account has it', async () => {
    await backend.misbehave({ path: '/checkout/sync-cart', status: 500, times: 1 });
    await store.dispatch(updateQuantity([line(A, 2)], true));
    expect(toast()).toBeNull();
    await store.dispatch(updateQuantity([line(A, 2)], true));
    expect(toast()?.message).toBe('Product quantity was updated');
    expect(await syncs()).toEqual(Array(2).fill({ mode: 'no-sort', offers: { [A]: 2, [B]: 1 } }));
    await waitForRequests(store);
  });

  test.each([
    ['an addition', 'new-first', () => void store.dispatch(addProductToCart([line(C, 1)]))],
    ['a new quantity', 'no-sort', () => store.dispatch(updateQuantity([line(A, 2)]))],
    ['a removal', undefined, () => store.dispatch(deleteProductFromCart([A]))],
  ])('%s that failed to sync is sent again in the same mode', async (_change, mode, change) => {
    await priceCart();
    await backend.forgetRequests();
    await backend.misbehave({ path: '/checkout/sync-cart', status: 500, times: 1 });
    await change();
    await waitForRequests(store);
    await priceCart();
    const [failed, repeated, ...others] = await syncs();
    expect(failed).toMatchObject(mode ? { mode } : {});
    expect(repeated).toEqual(failed);
    expect(others).toEqual([]);
  });

  test('can add parts after the shop has rejected a removal permanently', async () => {
    await backend.misbehave({ path: '/checkout/sync-cart', status: 422, times: 1 });
    await store.dispatch(deleteProductFromCart([A]));
    const partIds = [seedIds.parts.damaged];
    const { error } = await store.dispatch(userApi.endpoints.syncCart.initiate({ partIds }));
    expect(error).toBeUndefined();
    expect(await syncs()).toEqual([{ offers: { [A]: 0, [B]: 1 } }, { partIds }]);
  });

  test('keeps removed lines with a quantity of 0 until a removal succeeds', async () => {
    await backend.misbehave({ path: '/checkout/sync-cart', status: 500, times: 1 });
    await store.dispatch(removeCart());
    await waitForRequests(store);
    expect(lines()).toEqual([
      [A, 0],
      [B, 0],
    ]);
    expect(toast()).toBeNull();
    await store.dispatch(removeCart());
    await waitForRequests(store);
    expect(lines()).toEqual([]);
  });
});
