/*
 * Ties the shared cancel sheet to the mutation for one item: the id given to `openModal` comes
 * back as `order_item_id`.
 */
import type { Ref } from 'react';
import { useCancelOrderItemMutation } from '../ordersApi';
import { CancelModal, type CancelModalHandle } from './CancelModal';

interface Props {
  /** Pass the item's id to `openModal`. */
  ref: Ref<CancelModalHandle>;
  /**
   * Travels beside the request's body, not in it.
   */
  orderId: number;
}

export function CancelOrderItemModal({ ref, orderId }: Props) {
  const [cancelOrderItem] = useCancelOrderItemMutation();
  return (
    <CancelModal
      ref={ref}
      subject="Item"
      onCancel={(order_item_id, cancel_reason) =>
        cancelOrderItem({ orderId, body: { order_item_id, cancel_reason } })
      }
    />
  );
}
