import { createBrands } from '../seeds/brands';
import { createCategories } from '../seeds/categories';
import { createParts, FIRST_PART_ID, type Part } from '../seeds/parts';
import { seededRandom } from '../seeds/seededRandom';
import { createSellers } from '../seeds/sellers';
import { createVehicles } from '../seeds/vehicles';
import { changeOffer, offersOf, partIdOf, type CatalogueOffer, type OfferChange } from './offers';

/** The parts for sale, indexed by category, brand and car maker. Each list has the best match first. */
export class Catalogue {
  readonly vehicles = createVehicles();
  readonly categories = createCategories();
  readonly brands = createBrands();
  readonly sellers = createSellers();
  readonly ranked: Part[];
  readonly byCategory = new Map<number, Part[]>();
  readonly byBrand = new Map<number, Part[]>();
  /** By car maker. Parts that fit every car stand in each list. */
  readonly byMaker = new Map<number, Part[]>();
  /** What has changed since the start, by the offer's id. */
  private readonly offerChanges = new Map<number, OfferChange>();
  private readonly parts: Part[];

  constructor(partCount: number) {
    this.parts = createParts(partCount, this);
    this.ranked = this.parts.toSorted((a, b) => rankOf(a) - rankOf(b));
    for (const part of this.ranked) this.list(part);
  }

  part(id: number): Part | undefined {
    return this.parts[id - FIRST_PART_ID];
  }

  /** The offers that customers see, the main one first. The delivery time depends on their PIN. */
  offers(part: Part, pin?: string): CatalogueOffer[] {
    return this.allOffers(part, pin).filter((offer) => !offer.isDisabled);
  }

  /** An offer by its id, also a withdrawn one. */
  offer(offerId: number, pin?: string): CatalogueOffer | undefined {
    const part = this.part(partIdOf(offerId));
    return part && this.allOffers(part, pin).find(({ id }) => id === offerId);
  }

  changeOffer(offerId: number, change: OfferChange): void {
    this.offerChanges.set(offerId, { ...this.offerChanges.get(offerId), ...change });
  }

  /** Reduces the seller's stock. Selling the last piece disables the offer. */
  sell(offerId: number, quantity: number): void {
    const stock = this.offer(offerId)?.stockQuantity;
    if (!stock) return;
    const left = stock - quantity;
    this.changeOffer(offerId, left > 0 ? { stockQuantity: left } : { isDisabled: true });
  }

  private allOffers(part: Part, pin?: string): CatalogueOffer[] {
    return offersOf(part, this.sellers, pin).map((offer) =>
      changeOffer(offer, this.offerChanges.get(offer.id)),
    );
  }

  private list(part: Part) {
    for (const { id } of part.category.trail) addTo(this.byCategory, id, part);
    addTo(this.byBrand, part.brand.id, part);
    const makers = part.category.fitsEveryCar
      ? this.vehicles.makers
      : part.models.slice(0, 1).map(({ line }) => line.maker);
    for (const { id } of makers) addTo(this.byMaker, id, part);
  }
}

const RANK_SALT = 400;

/** Special parts come first, then the others in random order, then parts without an offer. */
function rankOf({ id, price, special }: Part): number {
  if (price === 0) return 2;
  return special ? 0 : seededRandom(id, RANK_SALT);
}

function addTo(lists: Map<number, Part[]>, key: number, part: Part) {
  const list = lists.get(key);
  if (list) list.push(part);
  else lists.set(key, [part]);
}
