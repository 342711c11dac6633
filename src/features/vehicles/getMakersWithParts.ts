import type { CarMaker, NamedRecord } from '@/api/records/vehicles';

/** The makers that have parts. Those that are popular are listed again at the top. */
export function getMakersWithParts(carMakers: CarMaker[], withParts: NamedRecord[]): CarMaker[] {
  const ids = new Set(withParts.map(({ id }) => id));
  const rows = carMakers.filter(({ id }) => id < 0 || ids.has(id));
  return rows.some(({ isFeatured }) => isFeatured) ? rows : rows.filter(({ id }) => id > 0);
}
