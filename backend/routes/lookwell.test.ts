/*
 * Tests the smart search by walking through its replies as the app does. `search` starts with
 * query parameters, `choose` picks an option of a reply by its text, and `follow` fetches the URL
 * of that option and passes the JSON through toLookwellResult. The tests keep nothing between two
 * steps but the last reply, so the steps of a test depend on their order.
 */
import type { LookwellResult } from '../../src/api/records/lookwell';
import { toLookwellResult } from '../../src/api/toLookwellResult';
import { seedIds } from '../seeds/seedIds';

const { categories, carMakers, modelLines, modifications } = seedIds;

/** Requests a URL of the service as the app does: the URL has no scheme. */
async function follow(action: string): Promise<LookwellResult> {
  // The scheme is put directly in front of the action, so the two slashes must be there already.
  expect(action).toMatch(/^\/\//);
  return toLookwellResult((await (await fetch(`http:${action}`)).json()) as LookwellResult);
}

const search = (query: Record<string, string>) =>
  follow(`//${location.host}/lookwell?${new URLSearchParams(query)}`);

/**
 * A reply that asks nothing gives an empty list of options, so that tests can search it without a
 * check.
 */
const questionOf = ({ result: { question } }: LookwellResult) => ({
  queryName: question?.queryName,
  options: question?.options ?? [],
});

const choose = (reply: LookwellResult, content: string) => {
  const option = questionOf(reply).options.find((candidate) => candidate.content === content);
  return follow(option?.action.select ?? '');
};

test('asks about the car until it can name a page of the site', async () => {
  // The text settles the maker and the category, which leaves the line as the first thing to ask.
  let reply = await search({ term: 'maruti oil filter' });
  expect(questionOf(reply).queryName).toBe('line');
  reply = await choose(reply, 'Swift');
  expect(questionOf(reply).queryName).toBe('year');
  reply = await choose(reply, '2012');
  reply = await choose(reply, 'Diesel');
  expect(reply.query).toMatchObject({
    category: categories.lowest,
    brand: carMakers.popular,
    line: modelLines.swift,
    year: 2012,
  });
  // Once the car is known, the question is an empty object and not a missing one.
  expect(reply.result.question).toEqual({});
  const { vehicle } = reply.query;
  expect(reply.result.answer).toBe(
    `/catalog/${categories.lowest}-oil_filter/${vehicle}-maruti_suzuki_swift-1_3_diesel/`,
  );
});

// The question depends on what the text leaves open: `Oil Filter` settles the category but no car,
// while `brake` does not even settle the category.
test.each([
  ['Oil Filter', 'brand'],
  ['Maruti Alto Oil Filter', 'year'],
  ['brake', 'category'],
  ['tata ace clutch kit', 'year'],
])('“%s” is followed by a question for the %s', async (term, queryName) => {
  expect(questionOf(await search({ term })).queryName).toBe(queryName);
});

test.each([
  ['Maruti Alto 2022 0.8L Oil Filter', /^\/catalog\/\d+-oil_filter\/\d+-maruti_suzuki_alto-\w+\/$/],
  ['engine oil', /^\/catalog\/\d+-engine_oil\/$/],
])('“%s” leads to a page without any question', async (term, path) => {
  expect((await search({ term })).result.answer).toMatch(path);
});

test('a part number or an empty search gets an empty result', async () => {
  const nothing = { query: {}, result: {} };
  expect(await search({ term: 'EK4508' })).toEqual(nothing);
  expect(await search({})).toEqual(nothing);
});

test('a car without a category offers every lowest category', async () => {
  const reply = await search({ vehicle: String(modifications.swift) });
  expect(questionOf(reply)).toMatchObject({ queryName: 'category' });
  expect(questionOf(reply).options.length).toBeGreaterThan(400);
  const { query, result } = await choose(reply, 'Oil Filter');
  expect(query).toMatchObject({ vehicle: modifications.swift, category: categories.lowest });
  expect(result.answer).toContain(`/${modifications.swift}-`);
});

test('a car takes precedence over the text only if it was chosen for this search', async () => {
  const car = { term: 'hyundai oil filter', vehicle: String(modifications.swift) };
  // The category beside the vehicle marks the car as chosen for this search. With the vehicle
  // alone, `hyundai` in the text wins and the line has to be asked.
  const picked = await search({ ...car, category: String(categories.lowest) });
  expect(picked.query.vehicle).toBe(modifications.swift);
  const carried = await search(car);
  expect(carried.query.vehicle).toBeUndefined();
  expect(questionOf(carried).queryName).toBe('line');
});

test('a filter can be removed, even if it comes from the search text', async () => {
  const reply = await search({ term: 'swift oil filter' });
  const filters = reply.result.filters ?? [];
  expect(filters.map(({ type, name }) => [type, name])).toEqual([
    ['category', 'Oil Filter'],
    ['brand', 'Maruti Suzuki'],
    ['line', 'Swift'],
  ]);
  // The assertion above fixes the order of the filters, so index 2 is the line. The word `swift`
  // in the text must not set it again.
  const withoutLine = await follow(filters[2]?.action.clear ?? '');
  expect(withoutLine.query.line).toBeUndefined();
  expect(questionOf(withoutLine).queryName).toBe('line');

  const known = await search({
    vehicle: String(modifications.swift),
    category: String(categories.lowest),
  });
  const car = known.result.filters?.find(({ type }) => type === 'vehicle');
  // A removed car is sent as -1 and not just left out of the URL. The category stays, so the next
  // question is the brand.
  expect(car?.action.clear).toContain('vehicle=-1');
  expect(questionOf(await follow(car?.action.clear ?? '')).queryName).toBe('brand');
});
