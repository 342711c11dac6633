/*
 * Tests the search for a car by its number plate. `look` sends a request as the plain customer and
 * returns the raw reply, for tests that need the status, and `find` turns its body into a
 * LookwellResult. The test of variants relies on state that outlives a request: it asks, sends a
 * choice and asks again.
 */
import type { LookwellResult } from '../../src/api/records/lookwell';
import { toLookwellResult } from '../../src/api/toLookwellResult';
import { requestWithToken, requestAsCustomer } from '../../test/requestAsCustomer';
import { EMAILS } from '../seeds/customers';
import { seedIds } from '../seeds/seedIds';

const { plates, modelLines, carMakers } = seedIds;

async function look(plate: string, body: object = { categoryId: 3327 }) {
  const ask = await requestAsCustomer(EMAILS.plain);
  return ask('POST', `/pim/vehicle/number-plate/${plate}`, body);
}

const find = async (plate: string) => toLookwellResult((await look(plate)).body as LookwellResult);

const optionsOf = ({ result }: LookwellResult) => result.question?.options ?? [];

test('a plate gives its car', async () => {
  const { query, result } = await find(plates.knownCar);
  expect(query).toMatchObject({ brand: carMakers.popular, line: modelLines.swift, year: 2019 });
  expect(query.vehicle).toBeGreaterThan(0);
  expect(query.chasiNo).toHaveLength(17);
  // Without the empty pieces at both ends, the path has three parts, the last of which is the car.
  expect(result.answer?.split('/').filter(Boolean)).toHaveLength(3);
});

test('an electric car has an engine of 0 litres', async () => {
  const { filters } = (await find(plates.electricCar)).result;
  // A litre value of 0 must not be taken for a missing one, or this filter would vanish.
  expect(filters).toContainEqual(expect.objectContaining({ type: 'engineLitres', name: '0' }));
});

test.each([
  ['several', plates.severalVariants, 2],
  ['more than 400', plates.manyVariants, 401],
  ['electric', plates.electricCar, 2],
])('a plate of %s variants asks for the right one and remembers it', async (_, plate, atLeast) => {
  const options = optionsOf(await find(plate));
  expect(options.length).toBeGreaterThanOrEqual(atLeast);
  // The second option is used, so that a reply that merely falls back to the first cannot pass.
  const modificationId = Number(options[1]?.id);
  await look(plate, { modificationId });
  expect((await find(plate)).query.vehicle).toBe(modificationId);
});

test('fields that the register lacks are missing in the response', async () => {
  expect((await find(plates.withoutYear)).query.year).toBeUndefined();
  // A chassis number that is one character short is passed on, neither dropped nor filled up.
  expect((await find(plates.withShortChassisNumber)).query.chasiNo).toHaveLength(16);
  expect(await find(plates.withoutCar)).toEqual({ query: {}, result: {} });
});

test('a search without points, for an unknown plate or by a guest is refused', async () => {
  // The status is expected on the response and again inside its body.
  expect(await look(plates.needingPoints)).toMatchObject({
    status: 422,
    body: { needSubscription: true, detail: expect.any(String), status: 422 },
  });
  expect((await look('NOPLATE')).status).toBe(404);
  const guest = await requestWithToken()(
    'POST',
    `/pim/vehicle/number-plate/${plates.knownCar}`,
    {},
  );
  expect(guest.status).toBe(401);
});
