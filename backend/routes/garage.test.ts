/*
 * Fills a garage that starts with nine cars up to its limit, then tries to delete from it as
 * another customer.
 */
import type { GarageCar } from '../../src/api/records/vehicles';
import { requestAsCustomer, requestAsNewCustomer } from '../../test/requestAsCustomer';
import { EMAILS } from '../seeds/customers';
import { createVehicles } from '../seeds/vehicles';

/**
 * Takes two cars from the end of the seeded list, which must not be among the nine already saved.
 */
const [first, second] = createVehicles().cars.slice(-2);

test('a garage holds at most ten different cars, which only their owner can delete', async () => {
  const ask = await requestAsCustomer(EMAILS.withNineCars);
  const add = (id?: number) => ask('POST', '/customer/garage', { vehicle_id: id, year: 2020 });
  const cars = async () =>
    ((await ask('GET', '/customer/garage')).body as { items: GarageCar[] }).items;

  // A car that is already in the garage is refused even though there is still room for one.
  expect((await add((await cars())[0]?.modification_id)).status).toBe(409);
  expect((await add(first?.modification.id)).status).toBe(201);
  // The previous car was the tenth. A duplicate also gives 409, so the name is what identifies
  // this refusal.
  expect((await add(second?.modification.id)).body).toMatchObject({
    name: 'GarageFull',
    status: 409,
  });

  const [saved] = await cars();
  const stranger = await requestAsNewCustomer('stranger@tarvel.example');
  const response = await stranger('DELETE', `/customer/garage/${saved?.customer_vehicle_id}`);
  expect(response.status).toBe(404);
  expect(await cars()).toHaveLength(10);
});
