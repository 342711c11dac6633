/*
 * Builds flat records of properties from a part with its offer, or from a cart line. Both builders
 * share the helpers for flags, images and the customer's tier, and give prices in rupees. Optional
 * fields are spread in on a condition, so that their keys are absent rather than undefined.
 * Nothing is sent or stored here.
 */
import type { CartOffer } from '@/api/records/cart';
import type { CustomerProfile } from '@/api/records/customer';
import type { PartInfo, SellerOffer } from '@/api/records/parts';
import { CURRENT_CURRENCY, MEDIA_URL, PRODUCT_URL_PREFIX, WEBSITE_HOST } from '@/config/constants';
import { toRupees } from './toRupees';

type Profile = Pick<CustomerProfile, 'BT'> | null;
/**
 * The checks below go by truthiness, so null, 0 and an empty string all count as no pin.
 */
type Pin = number | string | null;

/** From where the customer opened the part. Only some offers have it. */
interface ViewedFrom {
  'PV Type'?: string;
}

/**
 * A missing value gives '0', just as false does.
 */
const toFlag = (value: unknown) => (value ? '1' : '0');

/**
 * The image name is joined to the base address without a slash in between.
 */
const getImageUrl = (image: string) =>
  image ? `${MEDIA_URL.catalogList}${image}` : MEDIA_URL.placeholder;

/** The text "null" stands for a customer without a profile. */
export const getCustomerTier = (profile?: Profile) => String(profile?.BT ?? null);

export function getProductParams(
  part: PartInfo,
  offer?: SellerOffer & ViewedFrom,
  profile?: Profile,
  pin?: Pin,
) {
  const price = toRupees(offer?.price);
  // The empty object allows destructuring without an offer; both counts are then undefined, and
  // their fields are left out.
  const { deliveryLogisticDays, deliveryDispatchDays } = offer ?? {};
  // The days of delivery need a pin and both counts: 2 and 1 give 3. Free delivery is compared
  // with 0 strictly, so that a missing offer or price doesn't pass as free.
  return {
    brandName: part.brand?.name,
    id: String(part.id),
    sku: part.number,
    name: part.name,
    image_url: getImageUrl(part.image),
    product_url: `${PRODUCT_URL_PREFIX}-${part.slug}-${part.id}/`,
    price,
    MRP: toRupees(offer?.mrpPrice),
    s_price: price,
    currency: CURRENT_CURRENCY,
    product_group_id: String(part.family?.id ?? null),
    product_group_name: part.family?.name,
    origin: part.brand?.oem ? 'OEM' : 'Aftermarket',
    best_offer: toFlag(part.labels?.best_offer),
    fulfilled_by_tarvel: toFlag(offer?.fulfilledByTarvel),
    damaged: toFlag(part.labels?.damaged),
    free_delivery: toFlag(offer?.deliveryPrice === 0),
    offer_business_tier: String(offer?.priceTier ?? null),
    customer_business_tier: getCustomerTier(profile),
    ...(pin &&
      deliveryLogisticDays &&
      deliveryDispatchDays && { delivery_days: deliveryLogisticDays + deliveryDispatchDays }),
    ...(deliveryDispatchDays && { dispatch_days: deliveryDispatchDays }),
    ...(offer?.['PV Type'] && { 'PV Type': offer['PV Type'] }),
    ...(pin && { pin }),
  };
}

/** A cart line knows its part's class, where the product page knows the family and the labels. */
export function getCartParams(offer: CartOffer & ViewedFrom, profile?: Profile, pin?: Pin) {
  const { part, deliveryLogisticDays, deliveryDispatchDays } = offer;
  // A cart line has its day counts, so only the pin decides about delivery_days, and dispatch_days
  // is there in any case. A quantity of 0 becomes 1. Without a class the group id is left out,
  // where getProductParams sends the text "null" for a missing family.
  return {
    brandName: part.brandName,
    id: String(part.id),
    sku: part.number,
    name: part.name,
    image_url: getImageUrl(part.image),
    product_url: `${WEBSITE_HOST}/catalog/part-${part.slug}-${part.id}/`,
    price: toRupees(offer.price),
    MRP: toRupees(offer.mrpPrice),
    currency: CURRENT_CURRENCY,
    product_group_name: part.className,
    quantity: offer.quantity || 1,
    fulfilled_by_tarvel: toFlag(offer.fulfilledByTarvel),
    free_delivery: toFlag(offer.deliveryPrice === 0),
    damaged: toFlag(part.labelDamaged),
    offer_business_tier: String(offer.priceTier),
    customer_business_tier: getCustomerTier(profile),
    ...(pin && { delivery_days: deliveryLogisticDays + deliveryDispatchDays }),
    dispatch_days: deliveryDispatchDays,
    ...(pin && { pin }),
    ...(part.classId && { product_group_id: String(part.classId) }),
    ...(offer.Source && { Source: offer.Source }),
    ...(offer['PV Type'] && { 'PV Type': offer['PV Type'] }),
  };
}
