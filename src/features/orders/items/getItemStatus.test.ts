/*
 * Checks how cancelled units and cancel requests change the text and the request count of an
 * item's status.
 */
import type { OrderItem, SalesItem } from '@/api/records/orders';
import { getItemStatus } from './getItemStatus';

/**
 * The cast allows units with just the two fields that the status depends on.
 */
const units = (qty: number, state: string) => ({ qty, state }) as SalesItem;

/**
 * By default 3 units, none cancelled and no details; each case overrides what it needs.
 */
const itemWith = (facts: Partial<OrderItem>) =>
  ({ qty: 3, cancelled_qty: 0, status: 'Processing', item_details: {}, ...facts }) as OrderItem;

test.each<[string, Partial<OrderItem>, text: string, requests: number]>([
  ['without known units stays "Processing"', {}, 'Processing', 0],
  [
    'whose units are all cancelled is "Cancelled"',
    { cancelled_qty: 3, status: 'New' },
    'Cancelled',
    0,
  ],
  ['with some cancelled units stays "Processing"', { cancelled_qty: 2 }, 'Processing', 0],
  [
    'with cancel requests for some units stays "Processing", with their number',
    { item_details: { in_work: [units(2, 'In work')], packed: [units(1, 'Cancel requested')] } },
    'Processing',
    1,
  ],
  [
    'with cancel requests for all units is "Cancel requested"',
    { item_details: { in_work: [units(2, 'Cancel requested'), units(1, 'Cancel requested')] } },
    'Cancel requested',
    0,
  ],
])('the status of an item %s', (_, facts, text, requests) => {
  // toMatchObject compares the text and count only, so the colours in style aren't checked.
  expect(getItemStatus(itemWith(facts))).toMatchObject({ text, requests });
});
