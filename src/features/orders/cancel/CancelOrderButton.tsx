/*
 * Opens the reason sheet through its ref with the order's id, then sends the id that the sheet
 * hands back, together with the reason and comment, as one mutation.
 */
import { useRef } from 'react';
import { useCancelOrderMutation } from '../ordersApi';
import { UnderlinedLink } from '../UnderlinedLink';
import { CancelModal, type CancelModalHandle } from './CancelModal';

/** The link that cancels a whole order, after a sheet that asks for the reason. */
export function CancelOrderButton({ orderId }: { orderId: number }) {
  const sheet = useRef<CancelModalHandle>(null);
  // This trigger resolves to an object with `error` instead of rejecting, as `CancelModal`
  // expects.
  const [cancelOrder] = useCancelOrderMutation();
  return (
    <>
      <UnderlinedLink
        title="CANCEL"
        aria-label="Cancel order"
        hitSlop={{ top: 40, right: 40, bottom: 20, left: 20 }}
        onPress={() => sheet.current?.openModal(orderId)}
      />
      <CancelModal
        ref={sheet}
        subject="Order"
        onCancel={(order_id, reason, note) =>
          cancelOrder({ order_id, cancel_reason: { reason, note } })
        }
      />
    </>
  );
}
