/*
 * Merges a device's changes into the account's cart and prices cart lines against the catalogue.
 * Syncing and changing references replace `customer.cart` with a new array, whereas pricing only
 * reads it, so quantities sent for pricing are not saved. Quantities arrive in records keyed by
 * offer id and are turned into maps with numeric keys before they are compared with the cart.
 */
import type { CartOffer, ServerCart } from '../../src/api/records/cart';
import type { Catalogue } from '../catalogue/Catalogue';
import type { CatalogueOffer } from '../catalogue/offers';
import { roundUpToMultiple } from './charges';
import type { Customer } from './Customer';
import { paymentProvidersFor } from './paymentProviders';

const MINIMUM_ORDER = 10_000;
/** In paise, for each line that a seller other than Tarvel sends, whatever its quantity. */
const PLATFORM_FEE = 1_500;

export interface CartSync {
  mode?: 'no-sort' | 'new-first' | 'old-first';
  /** Parts whose best offer is to be added. */
  partIds?: number[];
  /** The quantity of every line on the device; 0 removes it. */
  offers?: Record<string, number>;
}

export interface CartArgs {
  offer: Record<string, number>;
  pin?: string;
}

/** Lines of the account that the device doesn't name stay: another device may have added them. */
export function syncCart(customer: Customer, catalogue: Catalogue, sync: CartSync): void {
  const wanted = readQuantities(sync.offers ?? {});
  const known = new Set(customer.cart.map(({ offerId }) => offerId));
  // `??` lets a quantity of 0 through, which the filter at the end needs to remove the line. With
  // 4 saved and 0 sent, the line gets 0 and is dropped; with nothing sent, it keeps 4.
  const old = customer.cart.map((line) => ({
    ...line,
    quantity: wanted.get(line.offerId) ?? line.quantity,
  }));
  // `known` holds the ids from before the sync, so a best offer that is already in the cart
  // neither adds a second line nor changes the quantity.
  const added = [...wanted, ...bestOffers(catalogue, sync.partIds ?? [])]
    .filter(([offerId]) => !known.has(offerId))
    .map(([offerId, quantity]) => ({ offerId, quantity, reference: '' }));
  const lines = sync.mode === 'new-first' ? [...added, ...old] : [...old, ...added];
  customer.cart = lines.filter(({ quantity }) => quantity > 0);
}

/** Prices the given lines, and also those that only the account's cart has. */
export function priceCart(
  customer: Customer | undefined,
  catalogue: Catalogue,
  { offer, pin }: CartArgs,
): ServerCart & { pin: { pin: string | null } } {
  const requested = readQuantities(offer);
  const account = new Map(customer?.cart.map((line) => [line.offerId, line]));
  // Account lines come first, in cart order. The set merges an id that both sides have, so it is
  // priced once.
  const ids = [...new Set([...account.keys(), ...requested.keys()])];
  const found = ids.map((id) => ({ id, offer: catalogue.offer(id, pin) }));
  const isGone = (entry: (typeof found)[number]) => !entry.offer || entry.offer.isDisabled;

  return {
    offers: found.flatMap(({ id, offer: current }) => {
      // An offer that is missing or disabled gets no priced line. `isGone` tests the same
      // condition, so each id ends up either here or in `disabledOffersIds`.
      if (!current || current.isDisabled) return [];
      const line = account.get(id);
      // The requested quantity wins over the saved one, even if it is 0.
      const quantity = requested.get(id) ?? line?.quantity ?? current.quantity;
      return [toCartOffer(current, quantity, line?.reference ?? '')];
    }),
    disabledOffersIds: found.filter(isGone).map(({ id }) => id),
    minimumOrderAmount: MINIMUM_ORDER,
    turnover: customer?.turnover ?? 0,
    payments: paymentProvidersFor(customer),
    pin: { pin: pin ?? null },
  };
}

export function changeReferences(customer: Customer, changes: { id: number; value: string }[]) {
  // If an id occurs twice in `changes`, the last value wins. Ids without a line in the cart are
  // ignored.
  const values = new Map(changes.map(({ id, value }) => [id, value]));
  customer.cart = customer.cart.map((line) => ({
    ...line,
    reference: values.get(line.offerId) ?? line.reference,
  }));
}

/**
 * Object keys are strings, and a Map tells '7' from 7, so without `Number` no lookup by offer id
 * would succeed.
 */
const readQuantities = (quantities: Record<string, number>) =>
  new Map(Object.entries(quantities).map(([id, quantity]) => [Number(id), quantity]));

/** The main offer of each part that has one, with the least quantity that can be bought. */
function bestOffers(catalogue: Catalogue, partIds: number[]): [number, number][] {
  return partIds.flatMap((id): [number, number][] => {
    const part = catalogue.part(id);
    // This relies on the catalogue listing a part's main offer first.
    const best = part && catalogue.offers(part)[0];
    return best ? [[best.id, best.part.packQty]] : [];
  });
}

/**
 * The service charge is for the whole line and is rounded up to divide evenly: for 7 pieces, 1500
 * becomes 1505, which is 215 for each.
 */
export function toCartOffer(offer: CatalogueOffer, quantity: number, reference: string): CartOffer {
  const { part, brand, seller, warehouse } = offer;
  return {
    id: offer.id,
    quantity,
    price: offer.price,
    mrpPrice: offer.mrpPrice,
    safePercent: offer.safePercent,
    deliveryPrice: offer.deliveryPrice,
    serviceChargePrice: offer.fulfilledByTarvel ? 0 : roundUpToMultiple(PLATFORM_FEE, quantity),
    fulfilledByTarvel: offer.fulfilledByTarvel,
    stockQuantity: offer.stockQuantity,
    deliveryLogisticDays: offer.deliveryLogisticDays,
    deliveryDispatchDays: offer.deliveryDispatchDays,
    warehouseId: warehouse.id,
    warehouseName: warehouse.name,
    sellerId: seller.id,
    sellerName: seller.name,
    priceTier: offer.priceTier,
    selfPickup: offer.selfPickup,
    reference,
    part: {
      id: part.id,
      slug: part.slug,
      name: part.name,
      number: part.number,
      description: part.description,
      image: part.image,
      labelTarvelChoice: part.labels.tarvelChoice,
      labelBestOffer: part.labels.bestOffer,
      labelDamaged: part.labels.damaged,
      classId: offer.class.id,
      className: offer.class.name,
      classIsDisabledReturn: offer.class.disable_return,
      brandId: brand.id,
      brandName: brand.name,
      brandSlug: brand.slug,
      brandIsOem: brand.oem,
      brandIsGenuine: brand.genuine,
      brandCustomLabel: brand.customLabel,
      packQty: part.packQty,
      altNumbers: offer.altNumbers,
      offersCount: offer.offersCount,
    },
  };
}
