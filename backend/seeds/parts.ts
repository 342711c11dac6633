import type { Brands, PartBrand } from './brands';
import type { Category } from './categories';
import { seededRandom, pickSeeded } from './seededRandom';
import type { Seller } from './sellers';
import { SPECIAL_PARTS, type SpecialPart } from './specialParts';
import type { CarMaker, Model, Vehicles } from './vehicles';

/** The fields by which parts are filtered and sorted. All others are computed when a part is shown. */
export interface Part {
  id: number;
  /** One of the lowest categories, which is also the part's class. */
  category: Category;
  brand: PartBrand;
  number: string;
  /** The models that it fits; none when it fits every car. */
  models: Model[];
  offersCount: number;
  /** Of the best offer, in paise; 0 when nobody offers it. */
  price: number;
  mrp: number;
  deliveryPrice: number;
  /** Who makes the best offer. */
  seller: Seller;
  isTarvelChoice: boolean;
  isBestOffer: boolean;
  isDamaged: boolean;
  special?: SpecialPart;
}

export interface PartSeeds {
  vehicles: Vehicles;
  categories: Category[];
  brands: Brands;
  sellers: Seller[];
}

export const FIRST_PART_ID = 500_001;

/** The parts for a regular service. `createParts` makes original ones and others for every car maker. */
export const SERVICE_PARTS = [
  'Oil Filter',
  'Air Filter',
  'Cabin Filter',
  'Fuel Filter',
  'Spark Plug',
  'Front Brake Pad Set',
  'Front Wiper Blade',
];

/** Categories, of any level, that an electric car has no use for. */
const COMBUSTION = new Set([
  'Engine',
  'Fuel and Air Supply',
  'Exhaust System',
  'Clutch',
  'Plugs',
  'Belts',
  'Oil Filter',
  'Air Filter',
  'Fuel Filter',
  'Transmission Filter',
  'Filter Kit',
]);

/** The salts for the random properties of a part: see `seededRandom`. */
const Salt = {
  Category: 0,
  Line: 1,
  FirstModel: 2,
  ModelCount: 3,
  IsOem: 4,
  Brand: 5,
  Price: 6,
  Saving: 7,
  Offers: 8,
  Seller: 9,
  Delivery: 10,
  Choice: 11,
  BestOffer: 12,
  Damaged: 13,
  Digits: 14,
};

/** What a part is and what it fits, before the rest is worked out. */
interface Plan {
  category: Category;
  models: Model[];
  /** The part is one of this car maker's own. */
  maker?: CarMaker;
  special?: SpecialPart;
}

/** Makes the given number of parts: the special ones first, then those for service, then any. */
export function createParts(size: number, seeds: PartSeeds): Part[] {
  const { makers, lines, models } = seeds.vehicles;
  const classes = seeds.categories.filter((category) => category.trail.length === 3);
  const modelsByMaker = makers.map((maker) => models.filter(({ line }) => line.maker === maker));

  const classNamed = (name: string) => {
    const category = classes.find((candidate) => candidate.name === name);
    if (!category) throw new Error(`There is no category ${name}`);
    return category;
  };

  const planSpecial = (special: SpecialPart): Plan => ({
    category: classNamed(special.category),
    models: models.filter(({ line }) => line.slug === 'swift'),
    maker: special.isOem ? makers[0] : undefined,
    special,
  });

  const planService = (name: string): Plan[] =>
    makers.flatMap((maker, index) => {
      const plan = { category: classNamed(name), models: modelsByMaker[index] ?? [] };
      return [{ ...plan, maker }, plan, plan];
    });

  const planAny = (id: number): Plan => {
    // The popular categories and car makers stand first in their lists.
    const category = pickEarly(classes, id, Salt.Category, 1.3);
    const { maker } = pickEarly(lines, id, Salt.Line, 1.5);
    const ownModels = modelsByMaker[maker.id - 1] ?? [];
    const first = Math.floor(seededRandom(id, Salt.FirstModel) * (ownModels.length - 1));
    const count = 2 + Math.floor(6 * seededRandom(id, Salt.ModelCount));
    return {
      category,
      models: ownModels.slice(first, first + count),
      maker: seededRandom(id, Salt.IsOem) < 0.35 ? maker : undefined,
    };
  };

  const plans = [
    ...Object.values(SPECIAL_PARTS).map(planSpecial),
    ...SERVICE_PARTS.flatMap(planService),
  ];
  return Array.from({ length: size }, (_, index) => {
    const id = FIRST_PART_ID + index;
    return createPart(id, plans[index] ?? planAny(id), seeds);
  });
}

function pickEarly<T>(list: T[], id: number, salt: number, bias: number): T {
  const entry = list[Math.floor(seededRandom(id, salt) ** bias * list.length)];
  if (entry === undefined) throw new Error('There is nothing to pick from');
  return entry;
}

function createPart(id: number, plan: Plan, { brands, sellers }: PartSeeds): Part {
  const { category, special } = plan;
  const top = category.trail[0]?.name ?? '';
  const makerBrand = category.fitsEveryCar ? undefined : brands.byMaker.get(plan.maker?.slug ?? '');
  const brand = makerBrand ?? pickSeeded(brands.byTopCategory.get(top) ?? [], id, Salt.Brand);
  const models = category.fitsEveryCar
    ? []
    : plan.models.filter((model) => fits(model, category, brand));

  const isDamaged = special ? (special.isDamaged ?? false) : seededRandom(id, Salt.Damaged) < 0.02;
  const offersCount = special?.offers ?? Math.ceil(4.2 * seededRandom(id, Salt.Offers) - 0.25);
  const [price, mrp] = offersCount > 0 ? pricesOf(id, plan, brand, isDamaged) : ([0, 0] as const);
  const seller = special?.isSoldByTarvel ? sellers[0] : undefined;
  const isDeliveryFree = special?.isSoldByTarvel ?? seededRandom(id, Salt.Delivery) < 0.4;
  return {
    id,
    category,
    brand,
    number: special?.number ?? numberOf(id, brand),
    models,
    offersCount,
    price,
    mrp,
    deliveryPrice: isDeliveryFree
      ? 0
      : 4900 + 1000 * Math.floor(10 * seededRandom(id, Salt.Delivery)),
    seller: seller ?? pickSeeded(sellers, id, Salt.Seller),
    isTarvelChoice: seededRandom(id, Salt.Choice) < 0.05,
    isBestOffer: seededRandom(id, Salt.BestOffer) < 0.07,
    isDamaged,
    special,
  };
}

/** For electric cars only their makers have parts yet. */
const fits = (model: Model, category: Category, brand: PartBrand) =>
  !model.isElectric || (brand.oem && !category.trail.some(({ name }) => COMBUSTION.has(name)));

/** The price and the maximum retail price, in paise. */
function pricesOf(id: number, { category, special }: Plan, brand: PartBrand, isDamaged: boolean) {
  const [lowest, highest] = category.price;
  // Cheap parts are more common than dear ones.
  const usual = lowest * (highest / lowest) ** (seededRandom(id, Salt.Price) ** 1.5);
  const price = usual * (brand.oem ? 1.3 : 1) * (isDamaged ? 0.55 : 1);
  const saving = Math.max(0, seededRandom(id, Salt.Saving) * 0.5 - 0.1);
  const [own, retail] = special?.price ?? [price, price / (1 - saving)];
  return [Math.round(own) * 100, Math.round(retail) * 100] as const;
}

function numberOf(id: number, brand: PartBrand): string {
  const digits = 10_000 + Math.floor(seededRandom(id, Salt.Digits) * 90_000);
  if (brand.oem) return `${digits}${id.toString(36).toUpperCase()}`;
  return `${brand.name.replace(' ', '').slice(0, 3).toUpperCase()}${id}`;
}
