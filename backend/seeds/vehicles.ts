/*
 * Expands the seeds of the car makers into flat lists of makers, model lines, models and cars.
 * `createVehicles` goes through the makers in order, and `addLine` appends to the lists that they
 * share. Each start year of a line becomes a model with a building period; this is split by
 * emission norms and multiplied by engines and trims to give the cars. Ids are counted from list
 * positions, so a seed inserted in the middle shifts the ids after it. Dates are strings with the
 * year first, which lets them be compared as text.
 */
import type {
  CarMakerReply,
  CatalogueDate,
  ModificationReply,
  SluggedRecord,
} from '../../src/api/records/vehicles';
import { CAR_MAKERS, type CarMakerSeed, type EngineSeed, type ModelLineSeed } from './carMakers';
import { slugify } from './slugify';

/** The site of the makers' catalogues of original parts, which is not ours. */
const OEM_CATALOGUE_URL = 'https://oem.tarvel.example';

export interface CarMaker extends CarMakerReply {
  /** The rank in lists of makers; 0 is none. */
  sort: number;
}

export interface ModelLine extends SluggedRecord {
  maker: CarMaker;
  seed: ModelLineSeed;
}

/** One generation of a model line. Parts fit whole models. */
export interface Model {
  id: number;
  name: string;
  image: string;
  line: ModelLine;
  isElectric: boolean;
}

/** A modification with the model that it belongs to. */
export interface Car {
  model: Model;
  modification: ModificationReply & { date_start: CatalogueDate };
}

export interface Vehicles {
  makers: CarMaker[];
  lines: ModelLine[];
  models: Model[];
  cars: Car[];
}

interface Period {
  start: string;
  end?: string;
}

interface EmissionNorms extends Period {
  name: string;
}

/**
 * The periods follow each other without a gap. Some dates have a day and others end with the
 * month, so compare them through `month`.
 */
const EMISSION_NORMS: EmissionNorms[] = [
  { name: '', start: '198001', end: '200503' },
  { name: 'BS III', start: '200504', end: '201003' },
  { name: 'BS IV', start: '201004', end: '20200331' },
  { name: 'BS VI', start: '20200401' },
];

const CAR_TINTS = 8;
/**
 * A line can have at most five generations, as the numeral is looked up by position. A line with a
 * single one goes without a numeral.
 */
const GENERATIONS = ['I', 'II', 'III', 'IV', 'V'];

/**
 * Cuts off the day. As text, "20200401" sorts after "202004", though both mean the same month.
 */
const month = (date: string) => date.slice(0, 6);

/** The time in which a model was built under the given norms, if there was any. */
function overlap(model: Period, norms: Period): Period | undefined {
  // The later start and the earlier end win. A model built from 201803 to 202112 is split into
  // 201803 to 20200331 under BS IV and 20200401 to 202112 under BS VI.
  const start = month(norms.start) > model.start ? norms.start : model.start;
  const ends = [model.end, norms.end].filter((end) => end !== undefined);
  const end = ends.sort()[0];
  // This also drops a period that ends in the month in which it starts. A model from 202003
  // therefore has no BS IV cars, but begins with BS VI. Without any end, the model is still being
  // built.
  if (end !== undefined && month(end) <= month(start)) return undefined;
  return { start, end };
}

/**
 * A generation starts in March and ends in December of the year before the next one. Years 2005
 * and 2011 without `until` give 200503 to 201012, and 201103 with an open end. The years must be
 * in ascending order.
 */
function periodsOf({ since, until }: ModelLineSeed): Period[] {
  return since.map((year, index) => {
    const next = since[index + 1];
    const lastYear = next === undefined ? until : next - 1;
    return { start: `${year}03`, end: lastYear === undefined ? undefined : `${lastYear}12` };
  });
}

const engineName = ([litres, fuel, power]: EngineSeed) =>
  fuel === 'Electric' ? `${power} hp` : litres.toFixed(1);

/** Every engine of the model line, in every trim, under each of the norms of the time. */
function modificationsOf(maker: CarMakerSeed, model: Model, period: Period) {
  // A line without trims gets one empty trim. With an empty list, `flatMap` would produce no cars
  // at all.
  const { engines, trims = [''] } = model.line.seed;
  return EMISSION_NORMS.flatMap((norms) => {
    const built = overlap(period, norms);
    if (!built) return [];
    const variants = engines.split(' ').flatMap((code) => trims.map((trim) => ({ code, trim })));
    return variants.map(({ code, trim }) => ({
      ...describeEngine(maker, code, trim),
      emissionNorms: norms.name,
      date_start: built.start,
      ...(built.end && { date_end: built.end }),
      ...placeInCatalogue(model),
    }));
  });
}

/**
 * A code that the maker lacks stops the seeding with an error. A code that starts with "?" serves
 * to look up the engine, but is left out of the record. The fuel is part of the slug and not of
 * the name, so a petrol and a diesel engine of 1.2 litres share a name and still have different
 * slugs.
 */
function describeEngine(maker: CarMakerSeed, code: string, trim: string) {
  const engine = maker.engines[code];
  if (!engine) throw new Error(`${maker.name} has no engine ${code}`);
  const [litres, fuel, power] = engine;
  const name = `${engineName(engine)} ${trim}`.trim();
  return {
    slug: slugify(`${name} ${fuel}`),
    name,
    engine_type: fuel,
    engine_codes: code.startsWith('?') ? '' : code,
    engine_power: power,
    engine_liters: litres,
  };
}

/**
 * The path has to match the `/:maker/:line/:model/` route of the catalogue's site, which slugifies
 * the model's name in the same way.
 */
function placeInCatalogue({ id, name, image, line }: Model) {
  const page = `${OEM_CATALOGUE_URL}/${line.maker.slug}/${line.slug}/${slugify(name)}/`;
  return {
    oem_url: line.seed.isMissingInOemCatalogue ? '' : page,
    parent: {
      car_maker: line.maker,
      model_line: { id: line.id, name: line.name, slug: line.slug },
      model: { id, name, image },
    },
  };
}

export function createVehicles(): Vehicles {
  const vehicles: Vehicles = { makers: [], lines: [], models: [], cars: [] };
  CAR_MAKERS.forEach((makerSeed, index) => {
    const slug = slugify(makerSeed.name);
    const isFeatured = makerSeed.isFeatured ?? false;
    const maker: CarMaker = {
      id: index + 1,
      name: makerSeed.name,
      slug,
      is_featured: isFeatured,
      sort: isFeatured ? index + 1 : 0,
      ...(makerSeed.hasVinPage && { vin_url: `${OEM_CATALOGUE_URL}/${slug}/vin/` }),
    };
    vehicles.makers.push(maker);
    for (const seed of makerSeed.lines) addLine(vehicles, makerSeed, maker, seed);
  });
  return vehicles;
}

function addLine(
  { lines, models, cars }: Vehicles,
  makerSeed: CarMakerSeed,
  maker: CarMaker,
  seed: ModelLineSeed,
) {
  // Each id is taken from the length of its list before the record is pushed: lines count from
  // 101, models from 1001 and cars from 20001, across all makers.
  const line = { id: 101 + lines.length, name: seed.name, slug: slugify(seed.name), maker, seed };
  lines.push(line);
  const periods = periodsOf(seed);
  periods.forEach((period, index) => {
    const id = 1001 + models.length;
    // The model's id also picks the tint of its image: 1001 % 8 is 1. A model counts as electric
    // only if all engines of its line are.
    const model: Model = {
      id,
      name: periods.length > 1 ? `${seed.name} ${GENERATIONS[index]}` : seed.name,
      image: `/car/${seed.body}-${id % CAR_TINTS}.svg`,
      line,
      isElectric: seed.engines
        .split(' ')
        .every((code) => makerSeed.engines[code]?.[1] === 'Electric'),
    };
    models.push(model);
    for (const modification of modificationsOf(makerSeed, model, period)) {
      cars.push({ model, modification: { id: 20_001 + cars.length, ...modification } });
    }
  });
}
