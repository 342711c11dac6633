import type { ReturnDeliveryMode as Mode } from '@/api/records/returns';

export const ReturnDeliveryMode = {
  /** The marketplace's courier fetches the parts. */
  TARVEL_PICKUP: 'TARVEL_PICKUP',
  /** The customer ships the parts. */
  CUSTOMER_SELF_SHIP: 'CUSTOMER_SELF_SHIP',
} as const satisfies Record<Mode, Mode>;
