/*
 * Tests how lines enter, change and leave a cart, mostly by syncing and then reading the cart back
 * through the checkout route. Syncing changes the account's cart, so those tests each use a new
 * customer. The ids of parts and offers are derived from the order of the seeds.
 */
import type { ServerCart } from '../../src/api/records/cart';
import { requestWithToken, requestAsNewCustomer } from '../../test/requestAsCustomer';
import { FIRST_PART_ID } from '../seeds/parts';
import { SPECIAL_PARTS } from '../seeds/specialParts';

/**
 * The id follows from the part's position, so the third special part has FIRST_PART_ID + 2.
 */
const partId = (name: keyof typeof SPECIAL_PARTS) =>
  FIRST_PART_ID + Object.keys(SPECIAL_PARTS).indexOf(name);

/**
 * A part's further offers follow its main one, as the + 1 for the withdrawn offer shows.
 */
const mainOffer = (name: keyof typeof SPECIAL_PARTS) => 10 * partId(name);

const A = mainOffer('damaged');
const B = mainOffer('ordinary');
const C = mainOffer('withMaskedNumber');

async function priceCart(
  ask: ReturnType<typeof requestWithToken>,
  offer: Record<string, number> = {},
) {
  const { body } = await ask('POST', '/checkout/cart', { offer });
  return body as ServerCart;
}

const quantities = ({ offers }: ServerCart) => offers.map(({ id, quantity }) => [id, quantity]);

describe('a sync adds the device’s lines to the account’s cart, in the order of its mode', () => {
  test.each([
    ['new-first', [C, B, A]],
    ['old-first', [B, A, C]],
    ['no-sort', [B, A, C]],
  ])('%s', async (mode, order) => {
    const ask = await requestAsNewCustomer(`${mode}@tarvel.example`);
    // Two requests put B before A. A single object would list whole-number keys in ascending
    // order, however it was written.
    await ask('POST', '/checkout/sync-cart', { offers: { [B]: 1 } });
    await ask('POST', '/checkout/sync-cart', { offers: { [A]: 2 } });

    // A is already in the cart: its quantity becomes 5, not 7, and it keeps its place. Only C is
    // new.
    const sync = await ask('POST', '/checkout/sync-cart', { mode, offers: { [A]: 5, [C]: 3 } });
    expect(sync.status).toBe(201);
    const amounts = new Map([
      [A, 5],
      [B, 1],
      [C, 3],
    ]);
    expect(quantities(await priceCart(ask))).toEqual(order.map((id) => [id, amounts.get(id)]));
  });
});

test('a quantity of 0 removes a line, and parts are added in whole packs', async () => {
  const ask = await requestAsNewCustomer('packs@tarvel.example');
  await ask('POST', '/checkout/sync-cart', { offers: { [A]: 1 } });
  await ask('POST', '/checkout/sync-cart', { offers: { [A]: 0 } });
  const partIds = [partId('soldInFours'), partId('withoutOffers')];
  await ask('POST', '/checkout/sync-cart', { mode: 'new-first', partIds });
  // The part sold in fours enters with 4 pieces, and the one without offers adds no line.
  expect(quantities(await priceCart(ask))).toEqual([[mainOffer('soldInFours'), 4]]);
});

test('withdrawn offers are removed from the cart and reported as disabled', async () => {
  const withdrawn = mainOffer('withDisabledOffer') + 1;
  const cart = await priceCart(requestWithToken(), { [A]: 1, [withdrawn]: 1 });
  expect(quantities(cart)).toEqual([[A, 1]]);
  expect(cart.disabledOffersIds).toEqual([withdrawn]);
});

test('the account keeps the references of its lines', async () => {
  const ask = await requestAsNewCustomer('references@tarvel.example');
  await ask('POST', '/checkout/sync-cart', { offers: { [A]: 1 } });
  await ask('PATCH', '/checkout/sync-reference', [{ id: A, value: 'Blue Swift' }]);
  // No offers are sent here, so the reference comes from the account.
  expect((await priceCart(ask)).offers[0]?.reference).toBe('Blue Swift');
});
