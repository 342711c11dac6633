/*
 * Builds the brands of the shop from two sources: the car makers, whose brands count as genuine,
 * and the seeds below, which make parts for certain top categories. `createBrands` fills all the
 * indexes in one pass over each source, and they share the same brand objects, so a change to a
 * brand shows in each of them.
 */
import type { Brand } from '../../src/api/records/parts';
import { CAR_MAKERS } from './carMakers';
import { slugify } from './slugify';

interface BrandSeed {
  name: string;
  /** The top categories that it makes parts for. */
  makes: string[];
  /**
   * Shown to the customer as `customLabel`; brands without it lack that key altogether.
   */
  label?: string;
  /**
   * Empties the brand's two logo fields and keeps it off the featured list.
   */
  isWithoutLogo?: true;
}

/**
 * The order matters: it decides the ids and the order within each top category. The category names
 * serve as map keys and must be spelt the same wherever they are looked up.
 */
const SEEDS: BrandSeed[] = [
  { name: 'Brakora', makes: ['Brake System'] },
  { name: 'Stopwell', makes: ['Brake System', 'Clutch and Transmission'] },
  { name: 'Clenair', makes: ['Maintenance Service Parts', 'Fuel and Air Supply'] },
  { name: 'Filtovant', makes: ['Maintenance Service Parts', 'Engine'] },
  { name: 'Ridewell', makes: ['Suspension and Axles', 'Steering'] },
  { name: 'Dampora', makes: ['Suspension and Axles'] },
  { name: 'Steerix', makes: ['Steering', 'Suspension and Axles'] },
  { name: 'Pistora', makes: ['Engine', 'Exhaust System'] },
  { name: 'Sealora', makes: ['Engine', 'Cooling and Air Conditioning'] },
  { name: 'Koolvant', makes: ['Cooling and Air Conditioning'] },
  { name: 'Injectra', makes: ['Fuel and Air Supply', 'Exhaust System'] },
  { name: 'Clutchera', makes: ['Clutch and Transmission'] },
  { name: 'Voltaro', makes: ['Electric Components', 'Lighting', 'Maintenance Service Parts'] },
  { name: 'Sparkvant', makes: ['Electric Components', 'Maintenance Service Parts'] },
  { name: 'Lumivant', makes: ['Lighting', 'Body Parts'] },
  { name: 'Panelora', makes: ['Body Parts', 'Interior and Comfort'] },
  { name: 'Cabinette', makes: ['Interior and Comfort', 'Oils, Care and Accessories'] },
  { name: 'Lubrivant', makes: ['Oils, Care and Accessories'] },
  { name: 'Glossora', makes: ['Oils, Care and Accessories'] },
  {
    name: 'Tarvel Basics',
    label: 'Best Value',
    makes: [
      'Maintenance Service Parts',
      'Brake System',
      'Electric Components',
      'Oils, Care and Accessories',
    ],
  },
  {
    name: 'City Auto Parts',
    isWithoutLogo: true,
    makes: [
      'Steering',
      'Engine',
      'Exhaust System',
      'Fuel and Air Supply',
      'Clutch and Transmission',
      'Body Parts',
      'Cooling and Air Conditioning',
    ],
  },
];

export interface PartBrand extends Brand {
  main_image: string;
}

export interface Brands {
  /** The car makers' own. */
  byMaker: Map<string, PartBrand>;
  /**
   * Keyed by category name. The car makers' brands aren't in it, and a category that no seed names
   * has no entry, not an empty list.
   */
  byTopCategory: Map<string, PartBrand[]>;
  /** Those on the home page. */
  featured: PartBrand[];
  all: PartBrand[];
}

/**
 * A missing seed marks a car maker's own brand, which sets both `oem` and `genuine`.
 */
function createBrand(id: number, name: string, seed?: BrandSeed): PartBrand {
  const slug = slugify(name);
  // The empty logo applies to the catalogue and product images; `main_image` keeps its path in
  // either case.
  const logo = seed?.isWithoutLogo ? '' : `/brand/${slug}.svg`;
  return {
    id,
    name,
    slug,
    oem: !seed,
    genuine: !seed,
    ...(seed?.label && { customLabel: seed.label }),
    image_for_catalog: logo,
    logo_for_product: logo,
    main_image: `/brand/${slug}.svg`,
  };
}

export function createBrands(): Brands {
  const brands: Brands = { byMaker: new Map(), byTopCategory: new Map(), featured: [], all: [] };
  for (const { name, isFeatured } of CAR_MAKERS) {
    // Ids are positions counted from 1. The 18 car makers take 1 to 18, so the first seed,
    // Brakora, gets 19, and a maker added later shifts the ids of all brands after it.
    const brand = createBrand(brands.all.length + 1, name);
    brands.all.push(brand);
    // Keyed by slug, not by the maker's name.
    brands.byMaker.set(brand.slug, brand);
    if (isFeatured) brands.featured.push(brand);
  }
  for (const seed of SEEDS) {
    const brand = createBrand(brands.all.length + 1, seed.name, seed);
    brands.all.push(brand);
    if (!seed.isWithoutLogo) brands.featured.push(brand);
    for (const top of seed.makes) {
      // Copies the list with the brand at its end. "Brake System" thus ends up with Brakora,
      // Stopwell and Tarvel Basics, in the order of the seeds.
      brands.byTopCategory.set(top, [...(brands.byTopCategory.get(top) ?? []), brand]);
    }
  }
  return brands;
}
