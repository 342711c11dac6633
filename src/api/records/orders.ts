import type { ApiErrorBody } from './ApiErrorBody';
import type { DeliveryType, PickupPoint } from './checkout';
import type { GeoPoint } from './customer';
import type { Paise } from './parts';

/** Seconds since 1970. */
export type UnixTime = number;

export interface OrderAddress {
  contactFirstName: string;
  contactLastName: string;
  contactPhone: string;
  addressLine: string;
  cityName: string;
  /** Returns and shipments may give `stateName` in its place. */
  state?: { name: string; abbr: string };
  stateName?: string;
  pin: number | string;
  title?: string;
  geoLocation?: GeoPoint;
}

/** "New", "Processing", "Completed", "Cancelled" or a status of the backend's own. */
export type OrderStatus = string;

export type OrdersTabKey = 'processing' | 'delivered' | 'returned' | 'cancelled';

export interface OrdersListRequest {
  page?: number;
  limit: number;
  filters: { status?: OrderStatus[]; tab?: OrdersTabKey[] };
  sorting: { orderNumber: 'DESC' };
}

export interface OrderListEntry {
  id: number;
  order_number: string;
  status: OrderStatus;
  paid: boolean;
  total: Paise;
  need_pay_total: Paise;
  createdat: UnixTime;
  estimated_delivery?: UnixTime;
  /** "FULLY_DELIVERED" tells when the order arrived. */
  event_history: { eventName: string; date: UnixTime }[] | null;
  items: { partId: number }[] | null;
  /** Set when the marketplace's staff made the order for the customer. */
  createdBy?: string;
}

/** The failure of an order that can't be shown. */
export interface OrderInfoFailure extends ApiErrorBody {
  /** The account that owns the order. */
  email?: string;
  /** The id or number that was requested, set by the app. */
  orderNumber?: number | string;
}

export interface OrdersListReply {
  data: OrderListEntry[];
  total: number;
}

/** The number of orders in each tab. */
export type OrderTotals = Record<OrdersTabKey, number>;

export interface ActiveOrderItem {
  order_number: string;
  part_name: string;
  number: string;
  brand_name: string;
  qty: number;
  price: Paise;
  status: OrderStatus;
  main_image: string;
  createdat: UnixTime | string;
  dispatch_days: number;
  logistic_days: number;
}

export interface OrderDeliveryOption {
  type: DeliveryType;
  name?: string;
  info?: PickupPoint;
}

export interface OrderDetails {
  id: number;
  order_number: string;
  status: OrderStatus;
  paid: boolean;
  need_pay: Paise;
  created_at: UnixTime;
  ordered_total: Paise;
  delivery_total: Paise;
  service_charge_total: Paise;
  grand_total: Paise;
  isDisabledReplacements?: boolean;
  createdBy?: string;
  /** May be null for self-pickup. */
  addresses: { shipping: OrderAddress } | null;
  delivery_option?: OrderDeliveryOption;
}

export type SalesItemState =
  | 'new'
  | 'in_work'
  | 'packed'
  | 'preparing_to_dispatch'
  | 'dispatched'
  | 'delivered'
  | 'ready_for_pickup'
  | 'cancelled'
  | 'cancel_requested'
  | 'looking_for_supplier'
  | 'in_return'
  | 'returned'
  | 'delivery_rejected';

/** Units of an ordered part that one seller serves and that share a state. */
export interface SalesItem {
  sales_item_id: number;
  part_id: number;
  part_name: string;
  number: string;
  alt_numbers: string[] | null;
  brand_name: string;
  qty: number;
  price: Paise;
  delivery_price: Paise;
  service_charge_price: Paise;
  packQty?: number;
  /** For display. */
  state: string;
  warehouse_id: number;
  warehouse_name: string;
  estimated_delivery?: UnixTime;
  /** How many can still be returned. */
  able_return?: number;
  forward_shipment_id?: number;
  reverse_shipment_id?: number;
  invoice_id?: number;
  /** Where the video of the unpacking is stored. */
  forwardShipmentVideo?: string;
}

export interface OrderItem {
  id: number;
  part_id: number;
  part_name: string;
  number: string;
  alt_numbers: string[] | null;
  brand_name: string;
  qty: number;
  cancelled_qty: number;
  price: Paise;
  status: OrderStatus;
  /** An ISO date, unlike the other times. */
  created_at: string;
  dispatch_days: number;
  logistic_days: number;
  estimated_delivery?: UnixTime;
  delivery_option?: OrderDeliveryOption;
  /** The customer's own reference for the line. */
  reference?: string;
  item_details: Partial<Record<SalesItemState, SalesItem[] | null>> | null;
}

export interface CancelReason {
  /** "other" asks for a comment. */
  reason: string;
  name: string;
}

export interface ShipmentBox {
  box_id: number;
  deliveryOption: OrderDeliveryOption | null;
  items:
    | {
        partId: number;
        partName: string;
        brandName: string;
        number: string;
        altNumbers: string[] | null;
        qty: number;
        orderNumber: string;
        orderItemId: number;
        reference?: string;
        price: Paise;
        deliveryPrice: Paise;
        serviceCharge: Paise;
      }[]
    | null;
}

export interface Shipment {
  id: number;
  /** The box's number. */
  reference: string;
  /** A box on its way back. */
  reverse: boolean;
  status: string;
  history: { to: string; date: UnixTime }[] | null;
  createdAt: UnixTime;
  shipment_eta?: UnixTime;
  sellerName: string;
  carrier?: { name: string };
  trackNumber?: string;
  /** The code of the service that tracks the box. */
  provider?: string;
  invoiceInfo?: { id: number };
  /** Why the box comes back. */
  optionalInfo?: { reasonName: string };
  pickupAddress?: OrderAddress;
  boxes: ShipmentBox[] | null;
}
