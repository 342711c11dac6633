import type { CarMaker, NamedRecord } from '@/api/records/vehicles';

/**
 * Keeps the makers that have parts, and the headings, which have negative ids. Popular makers are listed
 * twice. Without any, the list needs no headings.
 */
export function getMakersWithParts(carMakers: CarMaker[], withParts: NamedRecord[]): CarMaker[] {
  const ids = new Set(withParts.map(({ id }) => id));
  const rows = carMakers.filter(({ id }) => id < 0 || ids.has(id));
  return rows.some(({ isFeatured }) => isFeatured) ? rows : rows.filter(({ id }) => id > 0);
}
