import type { ShipmentBox } from '@/api/records/orders';

/** One of the parts in a box. */
export type PackedItem = NonNullable<ShipmentBox['items']>[number];
