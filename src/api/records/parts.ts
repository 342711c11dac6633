import type { NamedRecord, SluggedRecord } from './vehicles';

export interface Brand extends SluggedRecord {
  oem: boolean;
  genuine: boolean;
  /** The brand's own label, shown in place of the OEM badge. */
  customLabel?: string;
  image_for_catalog?: string;
  logo_for_product?: string;
  main_image?: string;
}

/** One item of the list of featured brands. */
export interface FeaturedBrand extends NamedRecord {
  main_image: string;
}

export interface BrandInfo extends SluggedRecord {
  description?: string;
  main_image?: string;
}

export interface Category extends SluggedRecord {
  sort: number;
  image: string;
  image_svg: string;
}

export interface CategoryInfo extends SluggedRecord {
  /** HTML. */
  description?: { vehicle_header?: string };
  /** A page outside the catalogue that the category leads to. */
  custom_redirect?: CustomRedirect;
  /** The category that takes the place of this one. */
  replacement_redirect?: { id: number | null };
  isCarNotRequired?: boolean;
  /** The vehicle that the information was asked for, set by the app. */
  modification?: number;
  modelLine?: number;
  carMaker?: number;
}

export interface CustomRedirect {
  url: string;
  name: string;
}

/** An amount of money: 100 paise are one rupee. */
export type Paise = number;

/** The best offer of a part in a list. Without a price the part has no offer. */
export interface PartListOffer {
  id: number;
  quantity: number;
  price?: Paise;
  mrp: Paise;
  /** The saving against the maximum retail price in whole percent. */
  safe_percent: number;
  /** 0 is free delivery. */
  delivery_price: Paise;
  stockQuantity: number;
  deliveryLogisticDays: number;
  deliveryDispatchDays: number;
  priceTier: number;
  seller?: NamedRecord;
}

export interface PartListItem extends SluggedRecord {
  number: string;
  description: string;
  image: string;
  packQty: number;
  fulfilled_by_tarvel: boolean;
  labels: { tarvel_choice: boolean; best_offer: boolean; damaged: boolean } | null;
  family: (NamedRecord & { disable_return: boolean }) | null;
  brand: Brand | null;
  /** A part that nobody sells may come without one. */
  offer?: PartListOffer | null;
  /** Ids of the points where the part can be collected. */
  selfPickup: number[] | null;
}

export interface PartInStock extends PartListItem {
  offer: PartListOffer;
}

export interface PartListReply {
  items: PartListItem[];
  list: { size: number };
  optional_data?: { filter_url?: string };
}

export interface PartInfo extends SluggedRecord {
  description: string;
  /** HTML. */
  longDescription: string;
  /** Holds "..." where the customer may not see it whole. */
  number: string;
  altNumbers: string[] | null;
  image: string;
  image_gallery: string[] | null;
  packQty: number;
  /** The part's drawing in the maker's catalogue of original parts. */
  show_draw?: string;
  labels: {
    tarvel_photo: boolean;
    tarvel_choice: boolean;
    best_offer: boolean;
    damaged: boolean;
  } | null;
  family: (NamedRecord & { isUniversal: boolean; disable_return: boolean }) | null;
  brand: Brand | null;
  attributes: { name: string; value: string }[] | null;
  custom_attributes?: { gmc_title?: string };
  custom_redirect?: CustomRedirect;
}

interface OfferedPart extends SluggedRecord {
  number: string;
  description: string;
  image: string;
  labels: { tarvelChoice: boolean; bestOffer: boolean; damaged: boolean } | null;
  packQty: number;
}

interface Offer {
  id: number;
  quantity: number;
  price?: Paise;
  mrpPrice: Paise;
  safePercent: number;
  deliveryPrice: Paise;
  fulfilledByTarvel: boolean;
  stockQuantity: number;
  deliveryLogisticDays: number;
  deliveryDispatchDays: number;
  priceTier: number;
  part: OfferedPart;
  brand: Brand | null;
  seller: NamedRecord | null;
}

export interface WarehouseRating {
  star: number;
  success: number;
  rejections: number;
  late: number;
}

export interface SellerOffer extends Offer {
  /** Out of 5 stars and in percent. */
  warehouseRating?: WarehouseRating;
  selfPickup: number[] | null;
  class: (NamedRecord & { disable_return: boolean }) | null;
}

export interface ServiceKitOffer extends Offer {
  class: (NamedRecord & { disableReturn: boolean }) | null;
}

export interface PartOffersReply {
  /** The first is the main offer. */
  items: SellerOffer[];
  pin?: { pin: number | string | null };
}

export interface PartSummary {
  id: number;
  slug: string;
  mainImagePath: string;
  isDisabledReturn: boolean;
}

export type CrossLinkType =
  'isReplacement' | 'isOemReplacement' | 'isRelated' | 'isAllReplacement' | 'allSortedByFbb';

export interface CrossLinkPart extends NamedRecord {
  number: string;
  image: string;
  brandName: string;
  brandIsOem: boolean;
  brandShowGenuine: boolean;
  brandCustomLabel?: string;
  offerPrice?: Paise;
  offerMrp: Paise;
  offerSafePercent: number;
  offerDeliveryPrice: Paise;
  offerPackQty: number;
  isFbb: boolean;
  isTarvelChoice: boolean;
  isBestOffer: boolean;
  isDamaged: boolean;
}

export interface CrossLinkReply {
  items: CrossLinkPart[];
  list?: { size: number } | null;
}

export interface CrossLinkPage extends CrossLinkReply {
  /** `page` is the number of the requested page, from 1. */
  list: { size: number; page: number };
}

export interface CrossLinkCounts {
  isReplacementCount: number;
  isReplacementMinPrice: Paise;
  isOemReplacementCount: number;
  isOemReplacementMinPrice: Paise;
  isRelatedCount: number;
  isRelatedMinPrice: Paise;
}
