import type { OrderItem, SalesItem } from '@/api/records/orders';
import { getItemStatus } from './getItemStatus';

const units = (qty: number, state: string) => ({ qty, state }) as SalesItem;

const itemWith = (facts: Partial<OrderItem>) =>
  ({ qty: 3, cancelled_qty: 0, status: 'Processing', item_details: {}, ...facts }) as OrderItem;

test.each<[string, Partial<OrderItem>, text: string, requests: number]>([
  ['nothing is known of its units', {}, 'Processing', 0],
  ['all is cancelled', { cancelled_qty: 3, status: 'New' }, 'Cancelled', 0],
  ['a part is cancelled', { cancelled_qty: 2 }, 'Processing', 0],
  [
    'she wants to be rid of a part',
    { item_details: { in_work: [units(2, 'In work')], packed: [units(1, 'Cancel requested')] } },
    'Processing',
    1,
  ],
  [
    'she wants to be rid of all',
    { item_details: { in_work: [units(2, 'Cancel requested'), units(1, 'Cancel requested')] } },
    'Cancel requested',
    0,
  ],
])('when %s', (_, facts, text, requests) => {
  expect(getItemStatus(itemWith(facts))).toMatchObject({ text, requests });
});
