/*
 * Shows a customer's points and their history, and starts the purchase of a bundle. A purchase
 * only creates an order: the points are added later, by a callback registered with the payments
 * under the order's id.
 */
import { Hono } from 'hono';
import type {
  BundlePaymentOrder,
  PointsBalance,
  PointsHistory,
  PointsHistoryEntry,
} from '../../src/api/records/points';
import { pageOf, readPage } from '../catalogue/PartQuery';
import { addPoints, balanceOf, BUNDLES } from '../customers/points';
import { signedIn } from '../customers/signedIn';
import { HttpError } from '../HttpError';
import type { World } from '../world';

/** Sorts by the given field, in descending order if "-" stands before it. */
function sortEntries(entries: PointsHistoryEntry[], sort: string): PointsHistoryEntry[] {
  // For "-amount" the direction is -1, so 5 and 20 compare as -1 * (5 - 20) = 15 and 20 comes
  // first.
  const direction = sort.startsWith('-') ? -1 : 1;
  const field = sort.replace('-', '');
  if (field === 'description') {
    return entries.toSorted((a, b) => direction * a.description.localeCompare(b.description));
  }
  // An unknown field falls back to the date.
  const key = field === 'amount' ? 'amount' : 'date';
  return entries.toSorted((a, b) => direction * (a[key] - b[key]));
}

/** Points, with which customers pay for number plate searches and masked part numbers. */
export const billingRoutes = ({ customers, payments, clock }: World) =>
  new Hono()
    .get('/billing/balance', signedIn, (c) =>
      c.json<PointsBalance>({
        tarvelPointsBalance: balanceOf(c.var.customer),
        rechargeBundles: BUNDLES,
      }),
    )
    .get('/billing/tarvel-points/balance-history-aggregated', signedIn, (c) => {
      const query = c.req.query();
      // Both limits are inclusive, and without them the range is open up to Infinity.
      const from = Number(query['filter[dateFrom]'] ?? 0);
      const to = Number(query['filter[dateTo]'] ?? Infinity);
      const entries = c.var.customer.points.filter(({ date }) => date >= from && date <= to);
      const page = readPage(query);
      return c.json<PointsHistory>({
        items: pageOf(sortEntries(entries, query.sort ?? '-date'), page),
        list: { size: entries.length, page: page.number },
      });
    })
    .post('/billing/purchase-bundle', signedIn, async (c) => {
      const { customer } = c.var;
      const { id } = await c.req.json<{ id: number }>();
      const bundle = BUNDLES.find((candidate) => candidate.id === id);
      if (!bundle) throw new HttpError(404, 'NotFound', 'There is no such bundle');
      const orderId = `order_points_${customers.newId()}`;
      // The callback must be registered before the answer gives the client the order's id. A
      // pending payment adds nothing.
      payments.expect(orderId, ({ isPending }) => {
        if (!isPending) addPoints(customer, bundle, clock.now());
      });
      return c.json<BundlePaymentOrder>({
        key: 'rzp_test_tarvel',
        orderId,
        amount: bundle.price * 100,
        description: bundle.name,
        customerEmail: customer.email ?? '',
        customerContact: customer.phone,
        customerName: `${customer.firstName} ${customer.lastName}`.trim(),
      });
    });
