import { byName } from '@/api/catalog/byName';
import type { ModificationReply } from '@/api/records/vehicles';

export interface MakerGroup {
  id: number;
  name: string;
  /** The maker's cars, by model and then by the start of their production. */
  cars: ModificationReply[];
}

const byModel = (a: ModificationReply, b: ModificationReply) =>
  byName(a.parent.model, b.parent.model) || Number(a.date_start ?? 0) - Number(b.date_start ?? 0);

/** Sorts makers by rank, and from Z to A within a rank. Makers without a rank come last, from A to Z. */
function byRank(a: MakerGroup, b: MakerGroup): number {
  const [rank, otherRank] = [a, b].map(({ cars }) => cars[0]?.parent.car_maker.sort || Infinity);
  if (rank === otherRank) return (rank === Infinity ? 1 : -1) * byName(a, b);
  return Number(rank) - Number(otherRank);
}

/** The cars that a part fits, maker by maker. */
export function groupByMaker(modifications: ModificationReply[]): MakerGroup[] {
  const groups = new Map<string, MakerGroup>();
  for (const car of [...modifications].sort(byModel)) {
    const { id, name } = car.parent.car_maker;
    const group = groups.get(name) ?? { id, name, cars: [] };
    group.cars.push(car);
    groups.set(name, group);
  }
  return [...groups.values()].sort(byRank);
}
