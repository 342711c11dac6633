/*
 * Plays a signed-in customer from the review of an order to its payment, through the same requests
 * the app would send. The helpers build on each other: addressIn turns a PIN code into an address
 * id, review needs that id to get parcels, and placeOrder orders a parcel that review proposed.
 * The tests then check the effects on the cart, the stock and the payment state.
 */
import type { ServerCart } from '../../src/api/records/cart';
import type { PlaceOrderReply, ReviewPackage } from '../../src/api/records/checkout';
import type { CustomerAddress } from '../../src/api/records/customer';
import { requestAsCustomer } from '../../test/requestAsCustomer';
import { EMAILS } from '../seeds/customers';
import { seedIds } from '../seeds/seedIds';

const { ordinary, withTwoInStock, disabled } = seedIds.offers;

type Ask = Awaited<ReturnType<typeof requestAsCustomer>>;

/**
 * Gives undefined if the customer has no address with this PIN code, so the tests rely on the
 * seeded addresses.
 */
async function addressIn(ask: Ask, pin: number) {
  const { body } = await ask('GET', '/customer/address/list/shipping');
  return (body as { items: CustomerAddress[] }).items.find((address) => address.pin === pin)?.id;
}

/**
 * The cast covers both outcomes: packages after a success, and detail with the reason after a
 * refusal.
 */
const review = async (ask: Ask, offers: Record<number, number>, shipping: unknown) =>
  (await ask('POST', '/checkout/review', { offers, shipping })).body as {
    packages: ReviewPackage[];
    detail?: string;
  };

test('each seller’s parcel has its own delivery options, which depend on the address', async () => {
  const ask = await requestAsCustomer(EMAILS.plain);
  const offers = { [ordinary]: 1, [withTwoInStock]: 1 };
  const optionsAt = async (pin: number) =>
    (await review(ask, offers, await addressIn(ask, pin))).packages.map(
      ({ offers: ids, deliveryOptions }) => [
        ids,
        deliveryOptions?.map(({ type, isAvailable }) => `${type} ${isAvailable}`),
      ],
    );
  const parcels = await optionsAt(682031);
  // Offer ids are compared as strings because the review returns them that way. Further delivery
  // options are allowed, but the parcels and their order must match.
  expect(parcels).toEqual([
    [[String(ordinary)], expect.arrayContaining(['standard true', 'self-pickup true'])],
    [[String(withTwoInStock)], expect.arrayContaining(['standard true'])],
  ]);
  // Same offers, other address: if the address were ignored, the two results would be equal.
  expect(parcels).not.toEqual(await optionsAt(560025));
});

test.each([
  ['a withdrawn offer', { [disabled]: 1 }, 'is not available any more'],
  ['a removed line', { [ordinary]: 0 }, 'has been removed'],
  ['more than there is', { [withTwoInStock]: 3 }, 'Only 2 of'],
])('%s can’t be ordered', async (_case, offers, detail) => {
  const ask = await requestAsCustomer(EMAILS.plain);
  const refusal = await review(ask, offers, await addressIn(ask, 682031));
  expect(refusal.detail).toContain(detail);
});

/**
 * Orders two pieces by default of an offer that has plenty, or the entire stock when it is called
 * with withTwoInStock.
 */
async function placeOrder(ask: Ask, offer = ordinary) {
  const shipping = await addressIn(ask, 682031);
  // The parcel's id and its delivery option have to come from a review, as the order refers to
  // both.
  const [parcel] = (await review(ask, { [offer]: 2 }, shipping)).packages;
  const { body } = await ask('POST', '/checkout/place-order', {
    packages: [
      {
        packageId: parcel?.id,
        offers: [{ id: offer, qty: 2 }],
        deliveryOption: { type: 'standard', option: { id: parcel?.deliveryOptions?.[0]?.id } },
      },
    ],
    shipping,
  });
  return (body as PlaceOrderReply).id;
}

test('ordered lines leave the cart, and no other customer can read the order', async () => {
  const ask = await requestAsCustomer(EMAILS.plain);
  // Both offers go into the cart stored for the customer, but placeOrder buys just the ordinary
  // one, so the other must remain.
  await ask('POST', '/checkout/sync-cart', { offers: { [ordinary]: 2, [withTwoInStock]: 1 } });
  const path = `/sales/payment/providers/${await placeOrder(ask)}`;
  // No offers are sent here, so the lines in the reply must come from the stored cart.
  const cart = (await ask('POST', '/checkout/cart', { offer: {} })).body as ServerCart;
  expect(cart.offers.map(({ id }) => id)).toEqual([withTwoInStock]);
  expect((await ask('GET', path)).status).toBe(200);
  // The other customer gets 404, the answer for an order that doesn't exist, and so can't tell
  // that it does.
  expect((await (await requestAsCustomer(EMAILS.business))('GET', path)).status).toBe(404);
});

test('an order reduces the stock, and selling the last piece disables the offer', async () => {
  const ask = await requestAsCustomer(EMAILS.plain);
  const price = async () =>
    (await ask('POST', '/checkout/cart', { offer: { [ordinary]: 1, [withTwoInStock]: 1 } }))
      .body as ServerCart;
  const stockOf = ({ offers }: ServerCart) =>
    offers.find(({ id }) => id === ordinary)?.stockQuantity;
  const before = Number(stockOf(await price()));
  await placeOrder(ask);
  await placeOrder(ask, withTwoInStock);
  const after = await price();
  // Two pieces of the ordinary offer were bought, so a stock of 50 would have to become 48. The
  // other offer went from two to none and must be listed as disabled.
  expect(stockOf(after)).toBe(before - 2);
  expect(after.disabledOffersIds).toEqual([withTwoInStock]);
});

test('an order is paid once, and not after it was cancelled', async () => {
  const ask = await requestAsCustomer(EMAILS.plain);
  const pay = (id: number) => ask('POST', `/sales/order/pay/${id}/bank_transfer`);
  const paid = await placeOrder(ask);
  expect((await pay(paid)).status).toBe(201);
  expect(await pay(paid)).toMatchObject({
    status: 409,
    body: { detail: 'This order is already paid' },
  });
  // A second order is needed, since the first is already paid and would be refused for that
  // reason.
  const cancelled = await placeOrder(ask);
  await ask('POST', '/sales/order/cancel', { order_id: cancelled });
  expect(await pay(cancelled)).toMatchObject({
    status: 409,
    body: { detail: 'This order was cancelled' },
  });
});
