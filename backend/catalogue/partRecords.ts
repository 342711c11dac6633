/*
 * Turns a part into the records that the app shows: list items, the details page, cross links and
 * summaries. All of them start from describePart, so a part has the same name, picture and masked
 * number everywhere, and each adds its own fields. Only the list item takes an offer from the
 * caller; the others use the part's own price or none.
 */
import type {
  CrossLinkPart,
  PartInfo,
  PartListItem,
  PartSummary,
} from '../../src/api/records/parts';
import type { Part } from '../seeds/parts';
import { seededRandom, pickSeeded } from '../seeds/seededRandom';
import { altNumbersOf, describePart } from './describePart';
import { isFulfilledByTarvel } from './findParts';
import { classOf, mainOfferId, savingOf, type CatalogueOffer } from './offers';

/**
 * The salts 300 to 302 keep these draws apart from those of describePart, which start at 100, and
 * of the offers, which start at 200.
 */
const FIRST_SALT = 300;
const MATERIALS = ['Steel', 'Aluminium', 'Rubber', 'Plastic', 'Composite'];
const COUNTRIES = ['India', 'India', 'Japan', 'Germany', 'South Korea'];

/** A part in a list, with its main offer if there is one. */
export function toListItem(part: Part, offer?: CatalogueOffer): PartListItem {
  const description = describePart(part);
  // Without an offer the price and the seller are left out and the other figures are 0 or empty.
  // The offer still gets the id that the main offer would have: 1230 for part 123.
  return {
    ...description,
    fulfilled_by_tarvel: isFulfilledByTarvel(part),
    labels: {
      tarvel_choice: part.isTarvelChoice,
      best_offer: part.isBestOffer,
      damaged: part.isDamaged,
    },
    family: classOf(part),
    brand: part.brand,
    offer: {
      id: offer?.id ?? mainOfferId(part.id),
      quantity: description.packQty,
      ...(offer && { price: offer.price, seller: offer.seller }),
      mrp: offer?.mrpPrice ?? 0,
      safe_percent: offer?.safePercent ?? 0,
      delivery_price: offer?.deliveryPrice ?? 0,
      stockQuantity: offer?.stockQuantity ?? 0,
      deliveryLogisticDays: offer?.deliveryLogisticDays ?? 0,
      deliveryDispatchDays: offer?.deliveryDispatchDays ?? 0,
      priceTier: offer?.priceTier ?? 0,
    },
    selfPickup: offer?.selfPickup ?? [],
  };
}

/** `isNumberPaid` tells whether the customer has paid to see a masked part number. */
export function toPartInfo(part: Part, isNumberPaid = false): PartInfo {
  const { category, brand, special } = part;
  const description = describePart(part);
  // The number in the description is already masked, for example ABC...89. Once it is paid for,
  // the full number must be spread after the description to replace it. The alternative numbers
  // begin with the full number and would reveal it, so they stay empty while it is masked.
  const isMasked = special?.isNumberMasked && !isNumberPaid;
  const { name, image } = description;
  return {
    ...description,
    ...(isNumberPaid && { number: part.number }),
    longDescription: `<p><b>${name}</b> by ${brand.name}, checked by our own staff before it is sent.</p><ul><li>Made to the measures of the original part</li><li>Fitting by a garage is advised</li></ul>`,
    altNumbers: isMasked ? [] : altNumbersOf(part),
    image_gallery: image.startsWith('/part/') ? [image.replace('.svg', '-box.svg')] : [],
    ...(brand.oem && { show_draw: String(part.id) }),
    labels: {
      tarvel_photo: part.seller.isFulfilledByTarvel,
      tarvel_choice: part.isTarvelChoice,
      best_offer: part.isBestOffer,
      damaged: part.isDamaged,
    },
    family: { ...classOf(part), isUniversal: category.fitsEveryCar },
    brand,
    attributes: attributesOf(part),
    ...(special?.redirect && { custom_redirect: special.redirect }),
  };
}

function attributesOf(part: Part) {
  // A draw of 0.5 gives 0.1 + 3 and thus the text 3.10: toFixed keeps both decimals.
  const weight = (0.1 + 6 * seededRandom(part.id, FIRST_SALT)).toFixed(2);
  return [
    { name: 'Origin', value: part.brand.oem ? 'OEM' : 'Aftermarket' },
    { name: 'Class', value: part.category.name },
    { name: 'Material', value: pickSeeded(MATERIALS, part.id, FIRST_SALT + 1) },
    { name: 'Weight', value: `${weight} kg` },
    { name: 'Country of origin', value: pickSeeded(COUNTRIES, part.id, FIRST_SALT + 2) },
  ];
}

export function toCrossLinkPart(part: Part): CrossLinkPart {
  const { id, name, number, image, packQty } = describePart(part);
  // The part's own price equals that of its main offer, because createOffer adds nothing at place
  // 0. So no offer has to be created here, and a price of 0 is left out.
  const { brand, price, mrp } = part;
  return {
    id,
    name,
    number,
    image,
    brandName: brand.name,
    brandIsOem: brand.oem,
    brandShowGenuine: brand.genuine,
    brandCustomLabel: brand.customLabel,
    ...(price > 0 && { offerPrice: price }),
    offerMrp: mrp,
    offerSafePercent: savingOf(price, mrp),
    offerDeliveryPrice: part.deliveryPrice,
    offerPackQty: packQty,
    isFbb: isFulfilledByTarvel(part),
    isTarvelChoice: part.isTarvelChoice,
    isBestOffer: part.isBestOffer,
    isDamaged: part.isDamaged,
  };
}

export function toSummary(part: Part): PartSummary {
  const { id, slug, image } = describePart(part);
  // The flag is the opposite of the category's: true means that the part can't be returned.
  return { id, slug, mainImagePath: image, isDisabledReturn: !part.category.isReturnable };
}
