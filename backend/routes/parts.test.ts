/*
 * Checks the part routes over HTTP against the seeded catalogue: paging, sorting and filters of
 * lists, text search, offers, cross links and service kits. `list` and `search` wrap getJson for
 * the two routes that reply with a list of parts. The refused search goes through
 * requestWithToken, because its status is what counts, and the cross links are fetched with a full
 * path, as they belong to version 2 of the API.
 */
import type {
  CrossLinkCounts,
  PartListItem,
  PartListReply,
  PartOffersReply,
  ServiceKitOffer,
} from '../../src/api/records/parts';
import { getJson, type Query } from '../../test/getJson';
import { requestWithToken } from '../../test/requestAsCustomer';
import { seedIds } from '../seeds/seedIds';

const { parts, categories, carMakers, modelLines, modifications } = seedIds;
const list = (query: Query) => getJson<PartListReply>('/catalog/part/list', query);

const search = (searchQuery: string) => getJson<PartListReply>('/pim/part/search', { searchQuery });

test('the pages of a list hold each part once', async () => {
  const query = { 'filter[category]': categories.lowest, 'page[limit]': 25 };
  const first = await list(query);
  expect(first.items).toHaveLength(25);
  // The size is that of the whole list and not of the page: 60 parts would make 3 pages.
  const pages = Math.ceil(first.list.size / 25);
  const items: PartListItem[] = [];
  for (let page = 1; page <= pages; page++) {
    items.push(...(await list({ ...query, 'page[offset]': page })).items);
  }
  // As many different ids as the list has parts means that none is missing. The same number of
  // items then means that none came twice.
  expect(new Set(items.map(({ id }) => id)).size).toBe(first.list.size);
  expect(items).toHaveLength(first.list.size);
});

test.each([
  ['price', 1],
  ['-price', -1],
])('sorted by %s, parts without an offer come last', async (sort, direction) => {
  // One large page lets the order be checked without joining pages.
  const query = { 'filter[category]': categories.lowest, sort, 'page[limit]': 1000 };
  const prices = (await list(query)).items.map(({ offer }) => offer?.price);
  const known = prices.filter((price) => price !== undefined);
  // Makes sure that the category has parts without an offer, or the next check would prove
  // nothing.
  expect(known.length).toBeLessThan(prices.length);
  // Prices of 100, undefined and 200 would fail here: the known ones are 100 and 200, but the
  // first two of the list are 100 and undefined.
  expect(prices.slice(0, known.length)).toEqual(known);
  expect(known).toEqual(known.toSorted((a, b) => direction * (a - b)));
});

test('a list by ids keeps the order of the ids and skips unknown ones', async () => {
  // The id 1 belongs to no part, so it has to drop out without leaving a gap.
  const ids = [parts.damaged, parts.ordinary, 1];
  const { items } = await list({ 'filter[id]': ids.join(), 'page[limit]': 25 });
  expect(items.map(({ id }) => id)).toEqual([parts.damaged, parts.ordinary]);
});

test('a list comes with the URL of the same list on the web site', async () => {
  const { optional_data } = await list({
    'filter[category]': categories.lowest,
    'filter[modelLine]': modelLines.swift,
    'filter[price][from]': 100,
    'filter[price][to]': 900,
    sort: 'price',
  });
  const url = new URL(optional_data?.filter_url ?? '');
  expect(url.pathname).toBe(
    `/catalog/${categories.lowest}-oil_filter/m${modelLines.swift}-maruti_suzuki-swift/`,
  );
  // The category and the model line are in the path already. Only the price range and the sorting
  // stay in the query, under other names than the API uses.
  expect(Object.fromEntries(url.searchParams)).toEqual({
    'filter[priceRange]': '100-900',
    'price-order': 'price',
  });
});

describe('part search', () => {
  test.each([
    ['the number', 'EK4508', parts.ofSearchExample],
    ['the beginning of a number in small letters', 'ek45', parts.ofSearchExample],
    ['words of the name in any order, singular or plural', 'swift pads brake', parts.ordinary],
  ])('finds a part by %s', async (_, text, id) => {
    expect((await search(text)).items.map((part) => part.id)).toContain(id);
  });

  test('finds parts by brand', async () => {
    const { items } = await search('brakora');
    expect(items.length).toBeGreaterThan(0);
    expect(new Set(items.map(({ brand }) => brand?.name))).toEqual(new Set(['Brakora']));
  });

  test('refuses a text without letters and digits, and finds nothing for nonsense', async () => {
    // The query decodes to a space and a hyphen.
    expect((await requestWithToken()('GET', '/pim/part/search?searchQuery=%20-')).status).toBe(400);
    // A list without any items arrives as null, not as an empty array.
    expect(await search('qwertyuiop')).toMatchObject({ items: null, list: { size: 0 } });
  });
});

test('an offer that its seller has withdrawn is not shown', async () => {
  const { items, pin } = await getJson<PartOffersReply>(
    `/checkout/part-offers/${parts.withDisabledOffer}`,
    { 'filter[pin]': '110001' },
  );
  // The exact count keeps an empty reply from passing as a hidden offer.
  expect(items).toHaveLength(2);
  expect(items.map(({ id }) => id)).not.toContain(seedIds.offers.disabled);
  expect(pin).toEqual({ pin: '110001' });
});

test('the counts of cross links match the lengths of their lists', async () => {
  const counts = await getJson<CrossLinkCounts>(`/pim/part/${parts.ordinary}/cross-link/count`);
  const path = `/marketplace/v2/customer/api/pim/part/${parts.ordinary}/cross-link/list`;
  const linked = async (type: string) => {
    const response = await fetch(`${location.origin}${path}?filter[type]=${type}&page[limit]=4`);
    return (await response.json()) as { items: unknown[]; list: { size: number } };
  };
  // Counts of 0 would also match empty lists, so at least one kind of link must exist. The sizes
  // below cover all links, though a page holds at most 4.
  expect(counts.isReplacementCount).toBeGreaterThan(0);
  expect((await linked('isReplacement')).list.size).toBe(counts.isReplacementCount);
  expect((await linked('isOemReplacement')).list.size).toBe(counts.isOemReplacementCount);
  expect((await linked('isRelated')).list.size).toBe(counts.isRelatedCount);
});

describe('service kits', () => {
  const kit = (modification: number, origin: string) =>
    getJson<ServiceKitOffer[]>(`/checkout/part-offers-service-kits/${modification}/${origin}`);

  test('a kit of original parts includes parts without an offer and parts sold in fours', async () => {
    const offers = await kit(modifications.swift, 'oem');
    const found = (id: number) => offers.find(({ part }) => part.id === id);
    // The part must be in the kit with a null price. If it were left out, the value would be
    // undefined and the check would fail.
    expect(found(parts.withoutOffers)?.price).toBeNull();
    expect(found(parts.soldInFours)?.part.packQty).toBe(4);
    expect(new Set(offers.map(({ brand }) => brand?.name))).toEqual(new Set(['Maruti Suzuki']));
  });

  test('electric cars have only a kit of original parts', async () => {
    expect(await kit(modifications.swift, 'aftermarket')).not.toHaveLength(0);
    expect(await kit(modifications.electric, 'aftermarket')).toBeNull();
    expect(await kit(modifications.electric, 'oem')).not.toHaveLength(0);
  });
});

test('a car maker’s list holds the parts that fit every car', async () => {
  const query = { 'filter[category]': categories.fittingEveryCar, 'page[limit]': 100 };
  const all = await list(query);
  const forKia = await list({ ...query, 'filter[carMaker]': carMakers.plain });
  // `list` holds the size, so equal objects mean that the filter by car maker took nothing away.
  expect(forKia.list).toEqual(all.list);
});
