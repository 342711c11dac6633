/** Points that are sold together. */
export interface RechargeBundle {
  id: number;
  name: string;
  /** In whole rupees. */
  price: number;
  points: number;
}

export interface PointsBalance {
  tarvelPointsBalance?: number;
  /** The first one is preselected. */
  rechargeBundles?: RechargeBundle[] | null;
}

/** What the payment sheet is opened with to buy a bundle. */
export interface BundlePaymentOrder {
  key: string;
  orderId: string;
  /** In paise. */
  amount: number;
  description: string;
  customerEmail: string;
  customerContact: string;
  customerName: string;
}

/** The changes of one kind on one day. */
export interface PointsHistoryEntry {
  /** In Unix seconds. */
  date: number;
  description: string;
  /** Below zero for points that were spent. */
  amount: number;
}

export interface PointsHistory {
  items?: PointsHistoryEntry[] | null;
  /** `size` is the number of entries on all pages, `page` the requested page, from 1. */
  list?: { size: number; page: number };
}
