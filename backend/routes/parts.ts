/*
 * Answers requests about parts from the catalogue. The list and the search share listParts, which
 * reads the query, collects the parts, sorts them and only then cuts out a page. Routes for a
 * single part go through partFrom, which throws a 404 for an unknown id. Asking for the details of
 * a part can change the customer: payForNumber may spend a point and record the part as paid.
 */
import { Hono, type Context } from 'hono';
import type { CatalogueSort } from '../../src/api/records/catalogue';
import type { PartListReply } from '../../src/api/records/parts';
import { findCars } from '../catalogue/cars';
import type { Catalogue } from '../catalogue/Catalogue';
import { countCrossLinks, crossLinksOf, isCrossLinkType } from '../catalogue/crossLinks';
import { findParts } from '../catalogue/findParts';
import { pageOf, readPage, readPartQuery } from '../catalogue/PartQuery';
import { toCrossLinkPart, toListItem, toPartInfo, toSummary } from '../catalogue/partRecords';
import { createServiceKit } from '../catalogue/serviceKit';
import { listPath } from '../catalogue/sitePaths';
import type { Customer } from '../customers/Customer';
import { spendPoint } from '../customers/points';
import { HttpError } from '../HttpError';
import type { Part } from '../seeds/parts';
import type { World } from '../world';

/**
 * Works only in routes whose path has an `:id`. As it throws, callers can use the result without a
 * check.
 */
const partFrom = (catalogue: Catalogue, c: Context) => {
  const part = catalogue.part(Number(c.req.param('id')));
  if (!part) throw new HttpError(404, 'NotFound', 'There is no such part');
  return part;
};

/** Spends a point on a masked part number, unless it is paid already. Returns whether it is paid. */
function payForNumber(customer: Customer, { id, special }: Part, now: number): boolean {
  if (!special?.isNumberMasked) return false;
  // The order matters. A number that is paid already is recognised before a point is spent, so
  // opening the part again costs nothing, and the id is recorded only after `spendPoint` has
  // succeeded.
  if (customer.paidNumbers.includes(id)) return true;
  if (!spendPoint(customer, 'Parts Discovery Program', now)) return false;
  customer.paidNumbers.push(id);
  return true;
}

export const partRoutes = ({ catalogue, clock }: World) =>
  new Hono<{ Variables: { customer?: Customer } }>()
    .get('/catalog/part/list', (c) => c.json(listParts(catalogue, c)))
    .get('/pim/part/search', (c) => {
      // A single letter from a to z or a digit is enough to go on. A missing query is refused like
      // one of mere punctuation.
      if (!/[a-z0-9]/i.test(c.req.query('searchQuery') ?? '')) {
        throw new HttpError(400, 'BadRequest', 'There is nothing to search for');
      }
      return c.json(listParts(catalogue, c));
    })
    .get('/catalog/part/:id', (c) => {
      const part = partFrom(catalogue, c);
      // For a guest this is undefined, and no point is spent.
      const isPaid = c.var.customer && payForNumber(c.var.customer, part, clock.now());
      return c.json(toPartInfo(part, isPaid));
    })
    .post('/pim/part/simple-list', async (c) => {
      const { filters } = await c.req.json<{ filters: { ids: number[] } }>();
      return c.json(partsWith(catalogue, filters.ids).map(toSummary));
    })
    .get('/pim/part/:id/cross-link/count', (c) =>
      c.json(countCrossLinks(catalogue, partFrom(catalogue, c))),
    )
    .get('/checkout/part-offers/:id', (c) => {
      const pin = c.req.query('filter[pin]');
      const items = catalogue.offers(partFrom(catalogue, c), pin);
      // JSON drops undefined values, so null keeps the `pin` key in the reply when no PIN was
      // given.
      return c.json({ items, pin: { pin: pin ?? null } });
    })
    .get('/checkout/part-offers-service-kits/:modification/:origin{oem|aftermarket}', (c) => {
      const modification = Number(c.req.param('modification'));
      const [car] = findCars(catalogue.vehicles, { modification });
      if (!car) throw new HttpError(404, 'NotFound', 'There is no such car');
      const isOem = c.req.param('origin') === 'oem';
      return c.json(createServiceKit(catalogue, car.model, isOem, c.req.query('filter[pin]')));
    });

/** The cross links of a part, in version 2 of the customer API. */
export const crossLinkRoutes = ({ catalogue }: World) =>
  new Hono().get('/pim/part/:id/cross-link/list', (c) => {
    const type = c.req.query('filter[type]');
    if (!isCrossLinkType(type))
      throw new HttpError(422, 'ValidationError', 'Unknown type of links');
    const linked = crossLinksOf(catalogue, partFrom(catalogue, c), type);
    const items = pageOf(linked, readPage(c.req.query())).map(toCrossLinkPart);
    return c.json({ items, list: { size: linked.length } });
  });

/**
 * An unknown id adds an empty array and so disappears. The order of the ids is kept, and a
 * repeated id gives its part twice.
 */
const partsWith = (catalogue: Catalogue, ids: number[]): Part[] =>
  ids.flatMap((id) => catalogue.part(id) ?? []);

function listParts(catalogue: Catalogue, c: Context): PartListReply {
  const query = readPartQuery(c.req.query());
  // Ids replace the search: `findParts` is not called, so its filters do not narrow such a list.
  // The order of the ids survives only if the sort is `new`.
  const parts = query.ids ? partsWith(catalogue, query.ids) : findParts(catalogue, query);
  const page = pageOf(sortParts(parts, query.sort), readPage(c.req.query()));
  return {
    items: page.map((part) => toListItem(part, catalogue.offers(part)[0])),
    list: { size: parts.length },
    optional_data: { filter_url: `${new URL(c.req.url).origin}${listPath(catalogue, query)}` },
  };
}

/** Parts that nobody offers come last, whatever the order. */
function sortParts(parts: Part[], sort: CatalogueSort): Part[] {
  if (sort === 'new') return parts;
  const direction = sort === 'price' ? 1 : -1;
  // The first difference is 1 if only b has a price, which puts b in front. If it is 0, the
  // direction decides: for a descending sort, 300 and 500 give -1 * (300 - 500) = 200, so 500
  // comes first.
  return parts.toSorted(
    (a, b) => Number(b.price > 0) - Number(a.price > 0) || direction * (a.price - b.price),
  );
}
