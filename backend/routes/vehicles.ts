/*
 * Answers the steps of choosing a car: makers, a maker's model lines, the cars that match a query
 * and the details of one car. All routes read the same `vehicles` of the catalogue and change
 * nothing. Lists shrink each record to what the reply needs, and a single car goes through
 * `toInfo`.
 */
import { Hono } from 'hono';
import type { ModificationInfo } from '../../src/api/records/vehicles';
import { findCars } from '../catalogue/cars';
import { readCarQuery } from '../catalogue/PartQuery';
import { HttpError } from '../HttpError';
import type { PartDrawing } from '../pictures/partDrawings';
import type { Car } from '../seeds/vehicles';
import type { World } from '../world';

export const vehicleRoutes = ({ catalogue }: World) => {
  const { vehicles } = catalogue;
  return new Hono()
    .get('/catalog/vehicle/car-maker-list', (c) => c.json({ items: vehicles.makers }))
    .get('/catalog/vehicle/model-line-list', (c) => {
      // A missing filter becomes NaN, which equals no id, so the reply is an empty list and not
      // every line.
      const maker = Number(c.req.query('filter[carMaker]'));
      const lines = vehicles.lines.filter((line) => line.maker.id === maker);
      return c.json({ items: lines.map(({ id, name, slug }) => ({ id, name, slug })) });
    })
    .get('/catalog/vehicle/model-line/:id', (c) => {
      const line = vehicles.lines.find(({ id }) => id === Number(c.req.param('id')));
      if (!line) throw new HttpError(404, 'NotFound', 'There is no such model line');
      const { id, name, slug, maker } = line;
      return c.json({ id, name, slug, parent: { car_maker: maker } });
    })
    .get('/catalog/vehicle/modification-list', (c) => {
      const partId = Number(c.req.query('filter[applicableTo]'));
      // A missing, zero or unreadable part id is falsy and leads to the search by car facts. A
      // part id takes precedence over other filters.
      const cars = partId
        ? carsFittedBy(partId)
        : findCars(vehicles, readCarQuery(c.req.query()) ?? {});
      const items = cars.map(({ modification }) => modification);
      // The size is that of the whole list, as nothing is paged here.
      return c.json({ list: { size: items.length }, items });
    })
    .get('/catalog/vehicle/modification/:id', (c) => {
      const [car] = findCars(vehicles, { modification: Number(c.req.param('id')) });
      if (!car) throw new HttpError(404, 'NotFound', 'There is no such car');
      return c.json(toInfo(car));
    });

  function carsFittedBy(partId: number): Car[] {
    // An unknown part gives an empty set and therefore no cars.
    const models = new Set(catalogue.part(partId)?.models);
    // Models are compared by identity, so the part must refer to the same model objects as the
    // cars do.
    return vehicles.cars.filter(({ model }) => models.has(model));
  }
};

/** The categories of the makers' own catalogues, each with its drawing. */
const OEM_CATEGORIES: [string, PartDrawing][] = [
  ['Engine', 'piston'],
  ['Brakes', 'brakeDisc'],
  ['Suspension', 'shockAbsorber'],
  ['Body', 'bumper'],
  ['Electrics', 'battery'],
  ['Interior', 'seat'],
];

/**
 * Builds the details of a car from its modification, with its model line deciding whether
 * technical data is shown.
 */
function toInfo({ modification, model }: Car): ModificationInfo {
  const { engine_type, engine_codes, engine_power, oem_url, parent } = modification;
  const attributes = [
    { label: 'Engine type', value: engine_type },
    { label: 'Engine codes', value: engine_codes },
    { label: 'Power', value: `${engine_power} h.p.` },
  ];
  // Spreading a falsy value adds nothing, so a car still in production has no `date_end` key, and
  // one without `oem_url` has none of the maker's catalogue fields. The category links append to
  // that address directly, "Brakes" as "brakes/", so it has to end with a slash.
  return {
    id: modification.id,
    name: modification.name,
    slug: modification.slug,
    date_start: modification.date_start,
    ...(modification.date_end && { date_end: modification.date_end }),
    attributes: model.line.seed.isWithoutAttributes ? [] : attributes,
    ...(oem_url && {
      oem_brand_url: oem_url,
      vostrina_categories: OEM_CATEGORIES.map(([name, drawing]) => ({
        name: `<b>${name}</b>`,
        url: `${oem_url}${name.toLowerCase()}/`,
        icon_new_url: `/category/${drawing}.svg`,
      })),
    }),
    parent,
  };
}
