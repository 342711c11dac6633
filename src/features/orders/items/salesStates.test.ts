/*
 * Checks the order and names of the groups, and where a tab's name is split.
 */
import type { OrderItem } from '@/api/records/orders';
import { getName, groupSalesItems } from './salesStates';

test('units are grouped by their state, unknown states first', () => {
  const item_details = {
    delivered: [{ qty: 1 }],
    packed: [],
    in_work: [{ qty: 2 }],
    on_the_moon: [{ qty: 3 }],
  };
  // 'on_the_moon' has no place in the list, so its index of -1 sorts it before 'in_work' at 1 and
  // 'delivered' at 5. The empty 'packed' is dropped.
  const groups = groupSalesItems({ item_details } as unknown as OrderItem);
  expect(groups.map(({ name }) => name)).toEqual(['on the moon', 'in work', 'delivered']);
});

test.each([
  ['new', 'new'],
  ['dispatched', 'dispatched'],
  ['in_return', 'in return'],
  ['cancel_requested', 'cancel\nrequested'],
  ['ready_for_pickup', 'ready for\npickup'],
])('the tab of %s reads %j', (key, name) => {
  expect(getName(key)).toBe(name);
});
