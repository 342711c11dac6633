import type { CarMaker } from '@/api/records/vehicles';

const TATA_COMMERCIAL = 'tata_commercial';

const withoutDashes = (slug = '') => slug.replaceAll('-', '_');

/**
 * Replaces the dashes in a maker's name by underscores, as a path segment is split at its dashes:
 * "m1-rolls-royce" becomes "m1-rolls_royce".
 */
export function joinMakerName(carMakers: CarMaker[], segment: string): string {
  const start = segment.indexOf('-') + 1;
  const car = `${withoutDashes(segment.slice(start))}_`;
  const names = carMakers
    .map(({ slug }) => withoutDashes(slug))
    .filter((name) => name && car.startsWith(`${name}_`));
  // One maker's name may begin with another's.
  const length = Math.max(0, ...names.map((name) => name.length));
  return segment.slice(0, start) + car.slice(0, length) + segment.slice(start + length);
}

const findBySlugStart = (carMakers: CarMaker[], start: string) =>
  carMakers.find(({ slug }) => slug && withoutDashes(slug) === start) ??
  carMakers.find(({ slug }) => slug && withoutDashes(slug).startsWith(start));

/** The maker in the path segment of a model line, as "m7-maruti_suzuki-swift". */
export const findMakerOfModelLine = (carMakers: CarMaker[], segment: string) =>
  findBySlugStart(carMakers, segment.split('-')[1] ?? '');

/**
 * The maker in the path segment of a modification, as "12-maruti_suzuki_swift-vxi". The segment doesn't
 * mark where the maker's name ends, so search by its first word. Two makers' names begin with "tata", so
 * they need an exact match.
 */
export function findMakerOfModification(carMakers: CarMaker[], segment: string) {
  const [, car] = segment.split('-');
  if (car === undefined) throw new Error('The link names no car');
  const [word = ''] = car.split('_');
  const slug = car.includes(TATA_COMMERCIAL) ? TATA_COMMERCIAL : word;
  return slug.startsWith('tata')
    ? carMakers.find((maker) => withoutDashes(maker.slug) === slug)
    : findBySlugStart(carMakers, slug);
}
