/*
 * Answers questions about categories, brands and facets from the catalogue in the world it is
 * given. Handlers parse the path and query, look records up in memory and turn them into the
 * records the app expects. A category's info also depends on the car in the query, which toInfo
 * resolves to a header text. An unknown category or brand ends in a 404 error.
 */
import { Hono } from 'hono';
import type { CategoryInfo } from '../../src/api/records/parts';
import type { NamedRecord } from '../../src/api/records/vehicles';
import { findCars } from '../catalogue/cars';
import type { Catalogue } from '../catalogue/Catalogue';
import { toCategoryRecord } from '../catalogue/categoryRecord';
import { createFacets, readFacetNames } from '../catalogue/facets';
import { readPartQuery, type CarQuery } from '../catalogue/PartQuery';
import { HttpError } from '../HttpError';
import type { Category } from '../seeds/categories';
import type { Car } from '../seeds/vehicles';
import type { World } from '../world';

export const catalogueRoutes = ({ catalogue }: World) => {
  const { categories, brands } = catalogue;
  return new Hono()
    .get('/catalog/category/list', (c) =>
      c.json({ items: categories.filter(({ parent }) => !parent).map(toCategoryRecord) }),
    )
    .get('/catalog/category/:id', (c) => {
      // An id that isn't numeric becomes NaN, which equals nothing, so it also ends in the 404
      // below.
      const category = categories.find(({ id }) => id === Number(c.req.param('id')));
      if (!category) throw new HttpError(404, 'NotFound', 'There is no such category');
      // An absent parameter becomes NaN, which is falsy, and toInfo then treats it as not given.
      const car = {
        modification: Number(c.req.query('vehicle[modification]')),
        line: Number(c.req.query('vehicle[modelLine]')),
      };
      return c.json(toInfo(catalogue, category, car));
    })
    .get('/catalog/brand/list', (c) => {
      // Any text that isn't empty switches to the featured brands, even 0 or false.
      const listed = c.req.query('filter[featured]') ? brands.featured : brands.all;
      return c.json({
        items: listed.map(({ id, name, main_image }) => ({ id, name, main_image })),
      });
    })
    .get('/catalog/brand/:id', (c) => {
      const brand = brands.all.find(({ id }) => id === Number(c.req.param('id')));
      if (!brand) throw new HttpError(404, 'NotFound', 'There is no such brand');
      return c.json(brand);
    })
    .get('/catalog/aggregation/:kind{list|search}', (c) => {
      // The path admits list and search, and both get their facets from the same code; the kind
      // itself isn't read.
      const names = readFacetNames(c.req.query('type'));
      return c.json(createFacets(catalogue, readPartQuery(c.req.query()), names));
    });
};

function toInfo(
  { categories, vehicles }: Catalogue,
  category: Category,
  query: CarQuery,
): CategoryInfo & NamedRecord {
  // One of the two ids is enough. A model line can match several cars, and the first one found
  // supplies the header; without a match, car is undefined and there is no header.
  const [car] = query.modification || query.line ? findCars(vehicles, query) : [];
  // Categories refer to their replacement by name, whereas the reply needs its id.
  const replacement = categories.find(({ name }) => name === category.replacedBy);
  return {
    id: category.id,
    name: category.name,
    slug: category.slug,
    description: car && { vehicle_header: headerFor(category, car) },
    custom_redirect: category.redirect,
    replacement_redirect: replacement && { id: replacement.id },
    isCarNotRequired: category.fitsEveryCar,
  };
}

const headerFor = ({ name }: Category, { model: { line } }: Car) =>
  `<p>Here is everything in <b>${name}</b> that fits the <b>${line.maker.name} ${line.name}</b>.</p>`;
