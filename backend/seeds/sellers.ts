/*
 * Builds the sellers from a table of tuples, and puts one without history after them. Ids follow
 * from the position: the first seller is 301 with warehouse 401, the next 302 with 402. The shares
 * of rejected and late orders aren't in the table but are computed from the stars.
 */
import type { WarehouseRating } from '../../src/api/records/parts';
import type { NamedRecord } from '../../src/api/records/vehicles';

export interface Seller extends NamedRecord {
  warehouse: NamedRecord;
  rating: WarehouseRating;
  /** The shop itself stores and sends what it sells. */
  isFulfilledByTarvel: boolean;
  dispatchDays: number;
  /** The ids of the points where its parts can be collected. */
  selfPickup: number[];
}

type SellerSeed = [
  name: string,
  city: string,
  star: number,
  dispatchDays: number,
  selfPickup: number[],
];

/**
 * Two columns have a meaning beyond their text: a name that starts with "Tarvel" marks the shop's
 * own warehouse, and the last column holds ids of pickup points.
 */
const SEEDS: SellerSeed[] = [
  ['Tarvel Warehouse Delhi', 'Delhi', 4.9, 0, [1, 2]],
  ['Tarvel Warehouse Bengaluru', 'Bengaluru', 4.8, 0, [3]],
  ['Karol Bagh Auto Spares', 'Delhi', 4.6, 1, [1]],
  ['Lamington Motors', 'Mumbai', 4.4, 1, []],
  ['Deccan Car Parts', 'Hyderabad', 4.5, 2, []],
  ['Marina Spares', 'Chennai', 4.2, 2, []],
  ['Howrah Auto Agency', 'Kolkata', 3.9, 3, []],
  ['Pink City Motors', 'Jaipur', 4.1, 2, []],
  ['Sabarmati Auto Store', 'Ahmedabad', 4.3, 1, []],
  ['Residency Road Spares', 'Bengaluru', 4.0, 2, []],
  ['Gomti Auto Traders', 'Lucknow', 3.6, 4, []],
];

/** A seller without history, as new ones are. */
const NEW_SELLER: SellerSeed = ['Mula Mutha Parts', 'Pune', 1, 2, []];

export function createSellers(): Seller[] {
  return [...SEEDS, NEW_SELLER].map(([name, city, star, dispatchDays, selfPickup], index) => {
    // The new seller is recognised by its position alone, so it has to stay last in the list.
    const isNew = index === SEEDS.length;
    // The three rates are percentages that add up to 100. With 3.6 stars, 1.4 are lacking, which
    // gives 4 rejected, 6 late and 90 successful. The new seller has 0 for all three.
    const rejections = isNew ? 0 : Math.round((5 - star) * 3);
    const late = isNew ? 0 : Math.round((5 - star) * 4);
    return {
      id: 301 + index,
      name,
      warehouse: { id: 401 + index, name: `${city} ${index + 1}` },
      rating: { star, rejections, late, success: isNew ? 0 : 100 - rejections - late },
      isFulfilledByTarvel: name.startsWith('Tarvel'),
      dispatchDays,
      selfPickup,
    };
  });
}
