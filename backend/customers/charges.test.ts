/*
 * Checks that the costs of an order agree on the different pages that show them. `readSums`
 * fetches those pages through the API and adds up each one separately. The first test compares the
 * sums for orders that a seeded business customer already has, the second for orders that it
 * places itself from generated carts. It pays and delivers each of these before reading the sums,
 * because the boxes, and the invoices derived from them, come with the delivery.
 */
import type { ServerCart } from '../../src/api/records/cart';
import type { PlaceOrderReply, ReviewPackage } from '../../src/api/records/checkout';
import type { CustomerAddress } from '../../src/api/records/customer';
import type { OrderDocuments } from '../../src/api/records/documents';
import type {
  OrderDetails,
  OrderItem,
  OrdersListReply,
  Shipment,
} from '../../src/api/records/orders';
import type { OrderPayment } from '../../src/api/records/payments';
import type { SalesReturn } from '../../src/api/records/returns';
import { backend } from '../../test/backend';
import { requestAsCustomer } from '../../test/requestAsCustomer';
import { Catalogue } from '../catalogue/Catalogue';
import { describePart } from '../catalogue/describePart';
import { mainOfferId } from '../catalogue/offers';
import { EMAILS } from '../seeds/customers';
import { seededRandom, pickSeeded } from '../seeds/seededRandom';
import { seedIds } from '../seeds/seedIds';
import { FREE_DELIVERY_FROM } from './packages';
import { sum } from './sum';

type Ask = Awaited<ReturnType<typeof requestAsCustomer>>;

const V2 = '/../../../v2/customer/api';

async function get<T>(ask: Ask, path: string) {
  return (await ask('GET', path)).body as T;
}

/**
 * Turns a null reply into an empty list, so that the sums below also work for an order without
 * returns or shipments.
 */
const getList = async <T>(ask: Ask, path: string) => (await get<T[] | null>(ask, path)) ?? [];

/** The costs of an order, added up from every page that shows them. */
async function readSums(ask: Ask, id: number, number: string) {
  const [details, items, shipments, documents, payments, returns] = await Promise.all([
    get<OrderDetails>(ask, `/sales/order/${id}/info`),
    getList<OrderItem>(ask, `${V2}/sales/order/${id}/items`),
    getList<Shipment>(ask, `${V2}/sales/order/${id}/shipments`),
    get<OrderDocuments>(ask, `/sales/order/${id}/documents`),
    get<{ result: OrderPayment[] | null }>(ask, `/sales/order/${id}/payments`),
    getList<SalesReturn>(ask, `/sales/order/${id}/returns`),
  ]);
  const paid = payments.result ?? [];
  // What the accepted pieces of each return are worth: 2 approved at 500 + 40 + 10 give 1100. A
  // return without an `approved` count adds 0.
  const accepted = returns.map(
    ({ approved = 0, price, deliveryPrice, serviceChargePrice }) =>
      approved * (price + deliveryPrice + serviceChargePrice),
  );
  // The API groups sales items by state. All groups are joined, cancelled pieces included, because
  // the order's total still contains them.
  const pieces = items.flatMap(({ item_details }) =>
    Object.values(item_details ?? {}).flatMap((sold) => sold ?? []),
  );
  // Return boxes are skipped, as their pieces were already counted in the box that brought them. A
  // box can also hold a piece of another order, which the filter on the order number leaves out.
  const sent = shipments
    .filter(({ reverse }) => !reverse)
    .flatMap(({ boxes }) => boxes?.flatMap((box) => box.items ?? []) ?? [])
    .filter(({ orderNumber }) => orderNumber === number)
    .map((item) => item.qty * (item.price + item.deliveryPrice + item.serviceCharge));
  return {
    total: details.grand_total,
    parts: details.ordered_total + details.delivery_total + details.service_charge_total,
    pieces: sum(
      pieces.map(
        (item) => item.qty * (item.price + item.delivery_price + item.service_charge_price),
      ),
    ),
    boxes: sum(sent),
    invoices: sum((documents.invoices ?? []).map(({ totalAmount }) => totalAmount)),
    paid: sum(paid.map(({ total }) => total)),
    accepted: sum(accepted),
    creditNotes: sum((documents.credit_notes ?? []).map(({ totalAmount }) => totalAmount)),
    refunds: sum(paid.flatMap(({ refunds }) => refunds ?? []).map(({ total }) => total)),
  };
}

test('boxes, invoices, credit notes and refunds match the amounts of their order', async () => {
  const ask = await requestAsCustomer(EMAILS.business);
  const list = await ask('POST', `${V2}/sales/order/list`, { limit: -1, filters: {} });
  const { data } = list.body as OrdersListReply;
  // Without this, an empty or shortened list would let the loop below pass with little or nothing
  // compared.
  expect(data.length).toBeGreaterThan(50);
  for (const { id, order_number, status, total } of data) {
    const sums = await readSums(ask, id, order_number);
    const all = { total, parts: total, pieces: total };
    // These sums are compared for completed orders only, since others may not be fully paid or
    // shipped yet. For the rest, the `&&` below yields false, and spreading false adds no
    // properties.
    const ofCompleted = { boxes: total, invoices: total, paid: total, refunds: sums.accepted };
    // With the order number in both values, a failed comparison shows which order is wrong.
    expect([order_number, sums]).toMatchObject([
      order_number,
      { ...all, ...(status === 'Completed' && ofCompleted), creditNotes: sums.accepted },
    ]);
  }
});

const CARTS = Array.from({ length: 30 }, (_, cart) => cart);

test('random carts have the same total in the cart, the order, the boxes and the invoices', async () => {
  const ask = await requestAsCustomer(EMAILS.plain);
  const { items } = await get<{ items: CustomerAddress[] }>(ask, '/customer/address/list/shipping');
  const parts = new Catalogue(2_000).ranked.slice(0, 200).filter(({ price }) => price > 0);
  const seenTypes = new Set<string>();

  for (const cart of CARTS) {
    // The salts keep the draws of a cart apart: 0 for the number of lines, then from 10 for parts,
    // from 20 for prices and from 30 for quantities. Ten or more lines would make these ranges
    // overlap.
    const random = (salt: number) => seededRandom(cart, salt);
    const offer: Record<number, number> = {};
    // A draw of 0.5 sets the limit to 3.5 and so gives 4 lines. The draw is repeated before each
    // line and has to return the same number every time.
    for (let line = 0; line < 1 + 5 * random(0); line++) {
      const part = pickSeeded(parts, cart, 10 + line);
      const id = mainOfferId(part.id);
      const price = 101 + Math.floor(300_000 * random(20 + line));
      await backend.changeOffer(id, { price, stockQuantity: 0 });
      const { packQty } = describePart(part);
      // Quantities are whole packs: for packs of 4, a draw of 0.5 gives 4 * (1 + 4) = 20 pieces.
      // If a part is picked twice, the later quantity replaces the earlier one.
      offer[id] = packQty * (1 + Math.floor(9 * random(30 + line)));
    }
    const shipping = items[cart % items.length]?.id;
    // The app keeps pricing a removed line until the cart is synced. It must not be charged.
    const removed = { [seedIds.offers.withTwoInStock]: 0 };
    const reply = await ask('POST', '/checkout/cart', { offer: { ...removed, ...offer } });
    const priced = (reply.body as ServerCart).offers;
    expect(priced.map((line) => line.serviceChargePrice)).not.toContain(null);
    // A removed line can still carry a service charge at quantity 0, which would make the expected
    // total too high.
    const offers = priced.filter(({ quantity }) => quantity > 0);
    const { packages } = (await ask('POST', '/checkout/review', { offers: offer, shipping }))
      .body as { packages: ReviewPackage[] };
    const chosen = packages.map(({ id, offers: ids, deliveryOptions }) => {
      const available = (deliveryOptions ?? []).filter(({ isAvailable }) => isAvailable);
      return { id, ids, option: pickSeeded(available, cart, Number(id)) };
    });
    chosen.forEach(({ option }) => seenTypes.add(option.type));

    const subTotal = sum(offers.map(({ price, quantity }) => price * quantity));
    // The first delivery option of each package is taken as its standard one.
    const standard = packages.flatMap(({ deliveryOptions }) => deliveryOptions?.[0] ?? []);
    const isFree = standard.every(({ deliveryTotal }) => deliveryTotal === 0);
    // The check goes one way only: a smaller order may have free delivery too.
    if (subTotal >= FREE_DELIVERY_FROM) expect(isFree).toBe(true);
    // The expected total comes from the priced cart and the chosen deliveries, not from the order,
    // so that it can expose a mistake in the order itself.
    const total =
      subTotal +
      sum(offers.map(({ serviceChargePrice = 0 }) => serviceChargePrice)) +
      sum(chosen.map(({ option }) => option.deliveryTotal));

    const placed = await ask('POST', '/checkout/place-order', {
      packages: chosen.map(({ id, ids, option }) => ({
        packageId: id,
        offers: ids?.map((offerId) => ({ id: Number(offerId), qty: offer[Number(offerId)] })),
        deliveryOption: { type: option.type, option: { id: option.id } },
      })),
      shipping,
    });
    const { id, number } = placed.body as PlaceOrderReply;
    // A bank transfer is recorded as successful at once, so `paid` can be compared without waiting
    // for a provider.
    await ask('POST', `/sales/order/pay/${id}/bank_transfer`);
    await backend.deliver(String(id));
    expect([offer, await readSums(ask, id, String(number))]).toMatchObject([
      offer,
      { total, parts: total, pieces: total, boxes: total, invoices: total, paid: total },
    ]);
  }
  // The comparisons above cover a delivery type only if some cart chose it, so this fails when the
  // generated carts no longer reach all three.
  expect([...seenTypes].toSorted()).toEqual(['express', 'self-pickup', 'standard']);
});
