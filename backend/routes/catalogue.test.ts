/*
 * Compares two replies of the backend: the quantities that the aggregation route promises and the
 * sizes that the list routes report. A test builds one set of filters, fetches facets for it, then
 * adds a facet's id as a further filter and asks for the list. Both helpers look at searchQuery to
 * choose between the list and the search route, so a query is counted the way it was aggregated.
 * Later tests cover the price range, the category tree and the special fields of a single
 * category.
 */
import type { Aggregation } from '../../src/api/records/catalogue';
import type { CategoryInfo, PartListReply } from '../../src/api/records/parts';
import { getJson, type Query } from '../../test/getJson';
import { seedIds } from '../seeds/seedIds';

const { categories, carMakers, modelLines } = seedIds;

const facets = (query: Query) =>
  getJson<Aggregation>(`/catalog/aggregation/${query.searchQuery ? 'search' : 'list'}`, query);

const size = async (query: Query) => {
  const path = query.searchQuery ? '/pim/part/search' : '/catalog/part/list';
  return (await getJson<PartListReply>(path, query)).list.size;
};

describe('each facet promises as many parts as the list then shows', () => {
  test.each<[string, Query]>([
    ['in a category', { 'filter[category]': categories.top }],
    ['for a car', { 'filter[carMaker]': carMakers.popular, 'filter[modelLine]': modelLines.swift }],
    ['in a search', { searchQuery: 'filter' }],
    ['beside other filters', { 'filter[category]': categories.top, 'filter[oem]': 0 }],
  ])('%s', async (_, query) => {
    const type = 'brand,family,origin,fulfilledByTarvel,freeDelivery';
    // The three named facets are lists with ids, while the two left in switches are plain numbers.
    // They are requested in camel case but come back in snake case.
    const { brand, family, origin, ...switches } = await facets({ ...query, type });
    // The origin facet is applied through a filter of another name, filter[oem].
    const promised = {
      'filter[brand]': brand,
      'filter[family]': family,
      'filter[oem]': origin,
    };
    for (const [filter, entries] of Object.entries(promised)) {
      // Without this check, an empty facet would skip the loop below and the test would pass
      // without comparing anything.
      expect(entries?.length).toBeGreaterThan(0);
      for (const { id, quantity } of entries ?? []) {
        // The computed key overwrites a filter of the same name. In the last case, filter[oem] 0
        // gives way to the origin's id, so origin quantities must be counted as if that filter
        // were not set.
        expect(await size({ ...query, [filter]: id })).toBe(quantity);
      }
    }
    expect(await size({ ...query, 'filter[fulfilledByTarvel]': 1 })).toBe(
      switches.fulfilled_by_tarvel,
    );
    expect(await size({ ...query, 'filter[freeDelivery]': 1 })).toBe(switches.free_delivery);
  });

  test('for each modification of a model line', async () => {
    const query = { 'filter[category]': categories.top, 'filter[modelLine]': modelLines.swift };
    const { modification = [] } = await facets({ ...query, type: 'modification' });
    expect(modification.length).toBeGreaterThan(0);
    for (const { id, quantity } of modification) {
      expect(await size({ ...query, 'filter[modification]': id })).toBe(quantity);
    }
  });
});

test('choosing a brand removes no other brand from the facet', async () => {
  const query = { 'filter[category]': categories.top, type: 'brand' };
  const before = await facets(query);
  const chosen = before.brand?.[0]?.id ?? 0;
  // The comparison includes quantities, so the brand facet has to ignore the brand filter
  // altogether.
  expect(await facets({ ...query, 'filter[brand]': chosen })).toEqual(before);
});

test('the price range holds every part that is offered', async () => {
  const query = { 'filter[category]': categories.top };
  const { price } = await facets({ ...query, type: 'price' });
  const within = (from: number, to: number) =>
    size({ ...query, 'filter[price][from]': from, 'filter[price][to]': to });
  const { min = 0, max = 0 } = price ?? {};
  // A very wide range serves as the baseline, so all the sizes compared here have passed through
  // the price filter.
  const all = await within(1, 10_000_000);
  expect(all).toBeGreaterThan(0);
  expect(await within(min, max)).toBe(all);
  // Narrowing either end by one must lose parts. That proves that min and max are prices of real
  // parts and that both bounds are inclusive.
  expect(await within(min + 1, max)).toBeLessThan(all);
  expect(await within(min, max - 1)).toBeLessThan(all);
});

test('the category facet contains only categories with parts, and their parents', async () => {
  const { category } = await facets({ 'filter[carMaker]': carMakers.plain, type: 'category' });
  const ids = new Set(category?.map(({ id }) => id));
  for (const { id, parent_id: parent, path } of category ?? []) {
    // A path is a chain of ids joined by dots that ends with the category itself, such as 3.17 for
    // category 17.
    expect(path.split('.').at(-1)).toBe(String(id));
    if (parent !== null) expect(ids).toContain(parent);
    expect(await size({ 'filter[carMaker]': carMakers.plain, 'filter[category]': id })).not.toBe(0);
  }
});

test.each([
  [
    'a category that was replaced',
    categories.replaced,
    { replacement_redirect: { id: categories.replacement } },
  ],
  [
    'a category that a partner sells',
    categories.redirected,
    { custom_redirect: { url: expect.any(String) } },
  ],
  ['a category that fits every car', categories.fittingEveryCar, { isCarNotRequired: true }],
])('the category info describes %s', async (_, id, special) => {
  expect(await getJson<CategoryInfo>(`/catalog/category/${id}`)).toMatchObject(special);
});
