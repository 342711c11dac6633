import type { CarMaker } from '@/api/records/vehicles';

const TATA_COMMERCIAL = 'tata_commercial';

const findBySlugStart = (carMakers: CarMaker[], start: string) =>
  carMakers.find(({ slug }) => slug?.startsWith(start));

/** The maker in a model line's part of a path, as "m7-maruti_suzuki-swift". */
export const findMakerOfModelLine = (carMakers: CarMaker[], segment: string) =>
  findBySlugStart(carMakers, segment.split('-')[1] ?? '');

/**
 * The maker in a modification's part of a path, as "12-maruti_suzuki_swift-vxi". Nothing there tells
 * where the maker's name ends, so its first word has to do; two makers share the word "tata".
 */
export function findMakerOfModification(carMakers: CarMaker[], segment: string) {
  const [, car] = segment.split('-');
  if (car === undefined) throw new Error('The link names no car');
  const [word = ''] = car.split('_');
  const slug = car.includes(TATA_COMMERCIAL) ? TATA_COMMERCIAL : word;
  return slug.startsWith('tata')
    ? carMakers.find((maker) => maker.slug === slug)
    : findBySlugStart(carMakers, slug);
}
