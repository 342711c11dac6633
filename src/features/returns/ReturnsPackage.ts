import type { OrderAddress } from '@/api/records/orders';
import type { Paise } from '@/api/records/parts';
import type { ReturnDeliveryMode, ReturnMediaFile } from '@/api/records/returns';

/** Delivered units that can still be returned. */
export interface ReturnCandidate {
  orderNumber: string;
  salesItemId: number;
  /** How many, without those that are prepared already. */
  canReturnQty: number;
  packQty: number;
  /** The shipment that brought them. */
  forwardShipment?: number;
  /** Of its unpacking. All prepared items of the shipment name the same. */
  forwardShipmentVideo?: ReturnMediaFile;
  warehouseId: number;
  warehouseName: string;
  partId: number;
  partName: string;
  partNumber: string;
  brandName: string;
  partSlug?: string;
  partImage?: string;
  price: Paise;
  deliveryPrice: Paise;
  serviceChargePrice: Paise;
  /** Where they were delivered. */
  address?: OrderAddress | null;
}

/** An item that she has prepared to be returned. */
export interface ReturnsPackageItem extends ReturnCandidate {
  /** Made on the device. It stays while the item is in the same package. */
  id: string;
  qty: number;
  reasonCode: string;
  reasonName: string;
  photos: ReturnMediaFile[];
  /** The car that the part didn't fit. */
  modification?: number;
  modificationCarMakerId?: number;
  modificationModelLineId?: number;
  modificationYear?: number;
  vin?: string;
  /** Fewer can be returned now than she wanted to. */
  isQuantityReduced?: boolean;
}

/**
 * A return that is prepared on this device and that the marketplace doesn't know of yet: all that a
 * customer sends back to one seller for one reason.
 */
export interface ReturnsPackage {
  /**
   * Made on the device. The marketplace makes one return for it, however often and with whatever changes
   * it is sent: so it stays.
   */
  id: string;
  /** Equal for items that belong together. */
  packageCode: string;
  customerId: number;
  reasonCode: string;
  reasonName: string;
  warehouseId: number;
  warehouseName: string;
  /** Her comment. */
  note: string;
  /** Where the courier fetches it. Without one it can't be sent. */
  address?: OrderAddress | null;
  /** Absent until she has chosen. */
  deliveryMode?: ReturnDeliveryMode;
  items: ReturnsPackageItem[];
}

/** Describes a stored video of which only the place is known. */
export const toStoredVideo = (path?: string): ReturnMediaFile | undefined =>
  path ? { type: '', name: '', path, time: 0 } : undefined;
