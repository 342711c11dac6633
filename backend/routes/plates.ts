/*
 * Turns a number plate into a query of car facts and has `answerSearch` answer it. Registration,
 * points, the customer's choice of car and the facts are handled in that order, and each step can
 * end the request or narrow the next. The map of chosen cars outlives a request, so a choice made
 * once also shapes later searches for that plate.
 */
import { Hono } from 'hono';
import { spendPoint } from '../customers/points';
import { signedIn } from '../customers/signedIn';
import { HttpError } from '../HttpError';
import { answerSearch, type LookwellQuery } from '../lookwell/answerSearch';
import { CAR_FACT_NAMES, CAR_FACTS } from '../lookwell/facts';
import { DEFAULT_CATEGORY_ID } from '../seeds/categories';
import { findRegistration, type Registration } from '../seeds/plates';
import type { Car } from '../seeds/vehicles';
import type { World } from '../world';

/**
 * The first form asks for parts of a category, the second picks one of several cars. The handler
 * tells them apart by which key is present.
 */
type PlateRequest = { categoryId: number } | { modificationId: number };

/** Finds the car behind a number plate and goes on as the smart search does. */
export const plateRoutes = ({ catalogue, clock }: World) => {
  const { vehicles } = catalogue;
  // The cars that customers have chosen for number plates that match several.
  const chosenCars = new Map<string, Car>();

  return new Hono().post('/pim/vehicle/number-plate/:plate', signedIn, async (c) => {
    const plate = c.req.param('plate');
    const request = await c.req.json<PlateRequest>();
    const registration = findRegistration(vehicles, plate);
    if (!registration) throw new HttpError(404, 'NotFound', 'There is no such number plate');
    const { needsPoints } = registration;
    // `spendPoint` runs only if the plate needs points, and after the 404 check, so an unknown
    // plate costs nothing.
    if (needsPoints && !spendPoint(c.var.customer, 'Number Plate Search', clock.now())) {
      const { body } = new HttpError(422, 'PointsNeeded', 'Top up your points to search by plate');
      return c.json({ ...body, needSubscription: true }, 422);
    }

    if (registration.cars.length === 0) return c.json({ query: null, result: null });

    const chosen =
      'modificationId' in request
        ? vehicles.cars.find(({ modification }) => modification.id === request.modificationId)
        : undefined;
    // An id that matches no car leaves an earlier choice in place. The key is the plate as written
    // in the path.
    if (chosen) chosenCars.set(plate, chosen);
    const car = chosenCars.get(plate);
    const category = 'categoryId' in request ? request.categoryId : DEFAULT_CATEGORY_ID;
    // With a single car, no two cars can disagree, so more facts survive in `factsOf`.
    const facts = factsOf(car ? { ...registration, cars: [car] } : registration);
    const reply = answerSearch(catalogue, {
      query: facts.brand ? { ...facts, category: String(category) } : {},
      address: `//${new URL(c.req.url).host}/lookwell`,
      isVariantNext: true,
    });
    return c.json({
      ...reply,
      query: { ...reply.query, chasiNo: registration.chassisNumber },
    });
  });
};

/** What all cars that the plate can stand for have in common. */
function factsOf({ cars, year }: Registration): LookwellQuery {
  const facts: LookwellQuery = year ? { year: String(year) } : {};
  for (const name of CAR_FACT_NAMES) {
    // The year comes from the registration, set above, and not from the cars.
    if (name === 'year') continue;
    // Two cars of one brand but different models give one brand and two models: the brand becomes
    // a fact, the model is left out. With no value at all, `value` is undefined and the fact is
    // left out too.
    const [value, ...others] = new Set(cars.flatMap(CAR_FACTS[name]));
    if (value !== undefined && others.length === 0) facts[name] = String(value);
  }
  return facts;
}
