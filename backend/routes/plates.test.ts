import type { LookwellResult } from '../../src/api/records/lookwell';
import { asBearer, asCustomer } from '../../test/asCustomer';
import { EMAILS } from '../seeds/customers';
import { landmarks } from '../seeds/landmarks';

const { plates, modelLines, carMakers } = landmarks;

async function look(plate: string, body: object = { categoryId: 3327 }) {
  const ask = await asCustomer(EMAILS.plain);
  const reply = await ask('POST', `/pim/vehicle/number-plate/${plate}`, body);
  return { ...reply, body: reply.body as LookwellResult };
}

const optionsOf = ({ result }: LookwellResult) => result.question?.options ?? [];

test('a plate gives its car', async () => {
  const { body } = await look(plates.knownCar);
  const { query, result } = body;
  expect(query).toMatchObject({ brand: carMakers.popular, line: modelLines.swift, year: 2019 });
  expect(query.vehicle).toBeGreaterThan(0);
  expect(query.chasiNo).toHaveLength(17);
  expect(result.answer?.split('/').filter(Boolean)).toHaveLength(3);
});

test('an engine without litres is an electric one', async () => {
  const { filters } = (await look(plates.electricCar)).body.result;
  expect(filters).toContainEqual(expect.objectContaining({ type: 'engineLitres', name: '0' }));
});

test.each([
  ['several', plates.severalVariants, 2],
  ['more than 400', plates.manyVariants, 401],
  ['electric', plates.electricCar, 2],
])('a plate of %s variants asks for the right one and remembers it', async (_, plate, atLeast) => {
  const options = optionsOf((await look(plate)).body);
  expect(options.length).toBeGreaterThanOrEqual(atLeast);
  const modificationId = Number(options[1]?.id);
  await look(plate, { modificationId });
  expect((await look(plate)).body.query.vehicle).toBe(modificationId);
});

test('what the register lacks is absent', async () => {
  expect((await look(plates.withoutYear)).body.query).not.toHaveProperty('year');
  expect((await look(plates.withShortChassisNumber)).body.query.chasiNo).toHaveLength(16);
  expect((await look(plates.withoutCar)).body).toEqual({ query: {} });
});

test('refusals', async () => {
  expect(await look(plates.needingPoints)).toMatchObject({
    status: 422,
    body: { needSubscription: true, detail: expect.any(String), status: 422 },
  });
  expect((await look('NOPLATE')).status).toBe(404);
  const guest = await asBearer()('POST', `/pim/vehicle/number-plate/${plates.knownCar}`, {});
  expect(guest.status).toBe(401);
});
