/*
 * Checks the backend's test controls: a fault can spoil a response although the real route has
 * done its work, and the control routes answer only in a backend under test.
 */
import type { Wishlist } from '../src/api/records/cart';
import { backend } from '../test/backend';
import { requestAsNewCustomer } from '../test/requestAsCustomer';
import { createApp } from './app';
import type { Fault } from './control';

const WISHLIST = '/crm/wishlist';

test.each<[string, Partial<Fault>, object]>([
  ['cut off', { isCutOff: true }, { rejects: true }],
  ['502', { status: 502 }, { status: 502, body: { status: 502 } }],
  ['null', { nulls: ['name'] }, { status: 201, body: { name: null, isDefault: false } }],
])('a request is processed although its response is spoilt: %s', async (way, fault, expected) => {
  // A new customer for each case keeps wishlists from other cases out of the count below.
  const ask = await requestAsNewCustomer(`lost-${way.replace(' ', '-')}@tarvel.example`);
  await backend.misbehave({ method: 'POST', path: WISHLIST, isProcessed: true, ...fault });
  const create = ask('POST', WISHLIST, { name: 'Service', isDefault: false });
  // A broken connection rejects, so it is turned into an object that the same matcher can compare.
  expect(await create.catch(() => ({ rejects: true }))).toMatchObject(expected);

  const { body } = await ask('GET', `${WISHLIST}/list`);
  const names = (body as { items: Wishlist[] }).items.map(({ name }) => name);
  // Exactly one entry proves that the route ran, and that nothing repeated the request.
  expect(names.filter((name) => name === 'Service')).toHaveLength(1);
});

test('the control routes exist only in a backend under test', async () => {
  const statusOf = async (isUnderTest: boolean) =>
    (await createApp({ isUnderTest }).request('/test-control/requests')).status;
  expect([await statusOf(true), await statusOf(false)]).toEqual([200, 404]);
});
