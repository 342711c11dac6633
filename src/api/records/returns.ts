import type { OrderAddress, UnixTime } from './orders';
import type { Paise } from './parts';

export type ReturnDeliveryMode = 'TARVEL_PICKUP' | 'CUSTOMER_SELF_SHIP';

export interface ReturnReason {
  code: string;
  name: string;
  type: 'damage' | 'simple' | 'wrong' | 'modification';
}

/** A stored photo, or the stored video of an unpacking. */
export interface ReturnMediaFile {
  /** The kind of photo that the returns' configuration asks for, or "video". */
  type: string;
  name: string;
  /** The full path in the file storage. */
  path: string;
  /** Milliseconds since 1970. */
  time: number;
}

/** One returned item of a return. */
export interface SalesReturn {
  /** Tells the item apart from all others; a return may hold several. */
  returnItemId: number;
  returnId: number;
  returnNumber: string;
  /** A record may lack it. */
  orderId?: number | null;
  orderItemId: number;
  orderItemReference?: string;
  partId: number;
  partName: string;
  partNumber: string;
  brandName: string;
  altNumbers: string[] | null;
  qty: number;
  price: Paise;
  deliveryPrice: Paise;
  serviceChargePrice: Paise;
  returnStatus: string;
  /** "RMA" for a return that the customer asked for. */
  type: string;
  reasonCode: string;
  reasonName: string;
  /** These two are known once the return is complete. */
  approved?: number;
  rejected?: number;
  boxNumber?: string;
  deliveryMode?: ReturnDeliveryMode;
  shippingFeeAmount?: Paise;
  pickupAddress?: OrderAddress;
  created: UnixTime;
  seller: string;
  photos: ReturnMediaFile[] | null;
  forwardShipmentId: number;
  forwardShipmentVideo?: string;
}

export interface ReturnableSalesItem {
  salesItemId: number;
  canReturnQty: number;
  orderNumber: string;
  partId: number;
  partName: string;
  partNumber: string;
  brandName: string;
  packQty?: number;
  price: Paise;
  deliveryPrice: Paise;
  serviceChargePrice: Paise;
  warehouseId: number;
  warehouseName: string;
  /** The shipment that brought the item. */
  forwardShipment: number;
  forwardShipmentVideo?: string;
  /** May be null for self-pickup. */
  shippingAddress: OrderAddress | null;
}

/** An address with its state's abbreviation alone. */
export interface ReturnPickupAddress extends Omit<OrderAddress, 'state' | 'stateName'> {
  state: string;
}

export interface SalesReturnRequest {
  /** Made on the device. */
  id: string;
  customerId: number;
  pickupAddress: ReturnPickupAddress;
  reasonCode: string;
  note: string;
  deliveryMode: ReturnDeliveryMode;
  items: {
    salesItemId: number;
    qty: number;
    forwardShipmentId?: number;
    modification?: number;
    vin?: string;
    photos?: ReturnMediaFile[];
  }[];
}

export interface CreatedSalesReturn {
  id: number;
  number: string;
}

export interface ReturnDeliveryOptionsRequest {
  customerId: number;
  pickupAddress: ReturnPickupAddress;
  items: { salesItemId: number; qty: number }[];
}

export interface ReturnDeliveryOptions {
  TARVEL_PICKUP?: { deliveryPrice: Paise };
  CUSTOMER_SELF_SHIP?: { destAddress: OrderAddress };
}
