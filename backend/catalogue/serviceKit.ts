/*
 * Puts together the service kit for a car model, either from OEM parts or from others. For each
 * name in SERVICE_PARTS it looks up the category, picks one part that fits the model and turns
 * that part's main offer into a kit record. A kind without a fitting part is left out, so the kit
 * can be shorter than the list.
 */
import type { ServiceKitOffer } from '../../src/api/records/parts';
import { SERVICE_PARTS, type Part } from '../seeds/parts';
import type { Model } from '../seeds/vehicles';
import type { Catalogue } from './Catalogue';
import { createOffer } from './offers';

/**
 * The parts for a car's regular service, one of each kind. The kit names them whether or not
 * anybody has them at the moment.
 */
export function createServiceKit(
  catalogue: Catalogue,
  model: Model,
  isOem: boolean,
  pin?: string,
): ServiceKitOffer[] {
  // Models are compared by identity, so the model must be the very object that the parts refer to.
  const isInKit = (part: Part) => part.brand.oem === isOem && part.models.includes(model);
  return SERVICE_PARTS.flatMap((name) => {
    const category = catalogue.categories.find((candidate) => candidate.name === name);
    const parts = catalogue.byCategory.get(category?.id ?? 0) ?? [];
    // The lowest id wins, which makes the choice independent of the list's order. The filter
    // returns a new array, so sorting leaves the catalogue's index as it is.
    const [part] = parts.filter(isInKit).sort((a, b) => a.id - b.id);
    return part ? [toKitOffer(catalogue, part, pin)] : [];
  });
}

function toKitOffer({ sellers }: Catalogue, part: Part, pin?: string): ServiceKitOffer {
  const offer = createOffer(part, 0, sellers, pin);
  const { id, name, disable_return: disableReturn } = offer.class;
  return {
    id: offer.id,
    quantity: offer.quantity,
    ...(offer.price > 0 && { price: offer.price }),
    mrpPrice: offer.mrpPrice,
    safePercent: offer.safePercent,
    deliveryPrice: offer.deliveryPrice,
    fulfilledByTarvel: offer.fulfilledByTarvel,
    stockQuantity: offer.stockQuantity,
    deliveryLogisticDays: offer.deliveryLogisticDays,
    deliveryDispatchDays: offer.deliveryDispatchDays,
    priceTier: offer.priceTier,
    seller: offer.seller,
    part: offer.part,
    brand: offer.brand,
    class: { id, name, disableReturn },
  };
}
