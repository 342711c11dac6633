/*
 * Checks the wishlist routes from a customer's view, through requests alone. Each test starts with
 * a new customer of its own, so lists from one can't disturb the other.
 */
import type { Wishlist } from '../../src/api/records/cart';
import { requestAsNewCustomer } from '../../test/requestAsCustomer';

test('parts are added to the default list or the one for removed cart lines, and found in them', async () => {
  const ask = await requestAsNewCustomer('wishes@tarvel.example');
  const add = (identifier: string, partIds: number[]) =>
    ask('POST', '/crm/wishlist/parts/add', { identifier, partIds });
  await add('default', [1, 2]);
  await add('default', [2, 3]);
  await add('fromCart', [1]);

  // The limit shortens `partIds` but not `count`: the default list reports 3 parts and shows 2.
  // Part 2 was added twice and counts once.
  const { body } = await ask('GET', '/crm/wishlist/list?partsLimit=2');
  const { items } = body as { items: Wishlist[] };
  expect(items).toMatchObject([
    { isSystem: true, count: 1, partIds: [1] },
    { isDefault: true, count: 3, partIds: [1, 2] },
  ]);
  // The ids follow the order checked above: the list for removed cart lines first, then the
  // default one.
  const [system, own] = items.map(({ id }) => id);
  const found = await ask('POST', '/crm/wishlist/parts/exist', { partIds: [1, 3, 9] });
  // Part 1 is in both lists, part 3 in one, and part 9 in none, which gives null and not an empty
  // array.
  expect(found.body).toEqual({ 1: [system, own], 3: [own], 9: null });
});

test('a new default list takes over, and the old one can then be deleted', async () => {
  const ask = await requestAsNewCustomer('defaults@tarvel.example');
  const create = async (name: string) =>
    (await ask('POST', '/crm/wishlist', { name, isDefault: true })).body as Wishlist;
  const old = await create('Service');
  // The list is still the default here, so deleting it is refused with a conflict.
  expect((await ask('DELETE', `/crm/wishlist/${old.id}`)).status).toBe(409);
  // Creating another default takes that role from the first list, which is what lets the next
  // request succeed.
  await create('Winter');
  expect((await ask('DELETE', `/crm/wishlist/${old.id}`)).status).toBe(200);
  expect((await ask('GET', `/crm/wishlist/${old.id}`)).status).toBe(404);
});
