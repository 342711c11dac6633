import type { OrderAddress } from '@/api/records/orders';
import type { Paise } from '@/api/records/parts';
import type { ReturnDeliveryMode, ReturnMediaFile } from '@/api/records/returns';

/** Delivered units that can still be returned. */
export interface ReturnCandidate {
  orderNumber: string;
  salesItemId: number;
  /** The number of units that can still be returned, without those in prepared returns. */
  canReturnQty: number;
  packQty: number;
  /** The id of the shipment that delivered the units. */
  forwardShipment?: number;
  /** The video of the shipment's unpacking. All prepared items of the shipment have the same. */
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
  /** The address that the units were delivered to. */
  address?: OrderAddress | null;
}

/** An item of a return that is prepared on this device. */
export interface ReturnsPackageItem extends ReturnCandidate {
  /** Generated on the device. An item that moves to another package gets a new id. */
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
  /** `qty` was reduced, as fewer units can be returned now than were chosen. */
  isQuantityReduced?: boolean;
}

/**
 * A return that is prepared on this device and not yet confirmed by the shop. It contains everything that a
 * customer returns to one seller for one reason.
 */
export interface ReturnsPackage {
  /**
   * Generated on the device. Never change it: the shop creates only one return for an id, even if the package
   * is sent several times or with changes.
   */
  id: string;
  /** Made of the customer, seller and reason: items with the same code belong in the same package. */
  packageCode: string;
  customerId: number;
  reasonCode: string;
  reasonName: string;
  warehouseId: number;
  warehouseName: string;
  /** The customer's comment. */
  note: string;
  /** The address from which the courier collects the package. Without one it can't be sent. */
  address?: OrderAddress | null;
  /** Undefined until the customer chooses. The default is the courier. */
  deliveryMode?: ReturnDeliveryMode;
  items: ReturnsPackageItem[];
}

/** The record for a stored video of which only the path is known. */
export const toStoredVideo = (path?: string): ReturnMediaFile | undefined =>
  path ? { type: '', name: '', path, time: 0 } : undefined;
