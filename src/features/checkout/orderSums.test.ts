import { cartApi } from '@/api/cartApi';
import type { CartOffer } from '@/api/records/cart';
import type { CustomerAddress } from '@/api/records/customer';
import type { OrderDocuments } from '@/api/records/documents';
import type { OrderDetails } from '@/api/records/orders';
import { refetchQuery } from '@/api/refetchQuery';
import { standIns } from '@/platform/standIns.web';
import { updateLocalOffers } from '@/store/cartActions';
import { createStore } from '@/store/store';
import { FIRST_PART_ID } from '../../../backend/seeds/parts';
import { seededRandom, pickSeeded } from '../../../backend/seeds/seededRandom';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { sampleCartLine } from '../../../test/samples';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { checkoutApi } from './checkoutApi';
import { placeOrder } from './payment/placeOrder';
import {
  composeCheckoutOrder,
  selectDelivery,
  type ReviewedOrder,
} from './review/composeCheckoutOrder';

const { ordinary, withTwoInStock } = seedIds.offers;
const inFours = 10 * seedIds.parts.soldInFours;
const others = [20, 21, 22, 23, 24, 25].map((place) => 10 * (FIRST_PART_ID + place));
const CARTS = Array.from({ length: 20 }, (_, cart) => cart);

const store = createStore();
let sendRequest: Awaited<ReturnType<typeof signInNewCustomer>>;
let shipping: CustomerAddress;

const get = async <T>(path: string) => (await sendRequest('GET', path)).body as T;

beforeAll(async () => {
  sendRequest = await signInNewCustomer(store);
  // Delhi has express delivery and a pickup point.
  await sendRequest('POST', '/customer/profile/address', {
    type: 'shipping',
    address: '1',
    pin: 110_014,
  });
  const { items } = await get<{ items: [CustomerAddress] }>('/customer/address/list/shipping');
  [shipping] = items;
  standIns.setPayment('Pay');
});

/** Fills the cart with lines at random prices, in whole packs, and with a removed one. */
async function fillCart(cart: number): Promise<void> {
  const chosen = [inFours, ...others].filter((id) => seededRandom(cart, id) < 0.4);
  const lines = [ordinary, ...chosen].map((id): CartOffer => {
    const packs = 1 + Math.floor(5 * seededRandom(cart, id + 1));
    return sampleCartLine({ id, quantity: id === inFours ? 4 * packs : packs });
  });
  for (const { id } of lines) {
    const price = 10_001 + Math.floor(200_000 * seededRandom(cart, id + 2));
    await backend.changeOffer(id, { price, stockQuantity: 0 });
  }
  store.dispatch(
    updateLocalOffers([sampleCartLine({ id: withTwoInStock, quantity: 0 }), ...lines]),
  );
  await store.dispatch(refetchQuery(cartApi.endpoints.getCart, { deliveryInfo: { shipping } }));
}

/** The reviewed order, with a random delivery option for each package. */
async function reviewCart(cart: number): Promise<ReviewedOrder> {
  const { offers: lines } = store.getState().cart;
  const offers = Object.fromEntries(lines.map(({ id, quantity }) => [id, quantity]));
  const { getCheckoutReview } = checkoutApi.endpoints;
  const { packages } = await store
    .dispatch(getCheckoutReview.initiate({ offers, shipping: shipping.id }))
    .unwrap();
  const proposed = composeCheckoutOrder(packages, lines, { shipping });
  return proposed.packages.reduce((order, { id, deliveryOptions }) => {
    const available = deliveryOptions.filter(({ isAvailable }) => isAvailable);
    return selectDelivery(order, id, pickSeeded(available, cart, Number(id)));
  }, proposed);
}

/** The totals of the order just placed: in its details, at the provider and on the invoices. */
async function readSums() {
  const id = store.getState().orders.createdOrder?.id;
  const { data } = store.getState().payment.paymentProviderInfo ?? {};
  const details = await get<OrderDetails>(`/sales/order/${id}/info`);
  await backend.deliver(String(id));
  const { invoices } = await get<OrderDocuments>(`/sales/order/${id}/documents`);
  return {
    parts: details.ordered_total,
    ordered: details.grand_total,
    paid: data && 'amount' in data && data.amount,
    invoiced: invoices?.reduce((total, { totalAmount }) => total + totalAmount, 0),
  };
}

test('the order, the payment and the invoices have the totals that the checkout showed', async () => {
  const deliveryTypes = new Set<string>();
  for (const cart of CARTS) {
    await fillCart(cart);
    const { subTotal } = store.getState().cart;
    const order = await reviewCart(cart);
    const screen = {
      isInFront: () => true,
      waitForFocus: async () => true,
      onCanSkipResult: () => {},
    };
    await store.dispatch(placeOrder({ order, providerId: 'razorpay', screen }));
    const total = order.grandTotal;
    const expected = { parts: subTotal, ordered: total, paid: total, invoiced: total };
    expect([cart, await readSums()]).toEqual([cart, expected]);
    order.packages.forEach((entry) => deliveryTypes.add(entry.selectedDeliveryOption.type));
  }
  expect(deliveryTypes.size).toBe(3);
});
