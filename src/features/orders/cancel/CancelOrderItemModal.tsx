import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useCancelOrderItemMutation } from '../ordersApi';
import { CancelModal, type CancelModalHandle } from './CancelModal';

export interface CancelOrderItemModalHandle {
  openModal: (orderItemId: number) => void;
}

interface Props {
  ref: Ref<CancelOrderItemModalHandle>;
  orderId: number;
}

/** The sheet that cancels one item of an order. */
export function CancelOrderItemModal({ ref, orderId }: Props) {
  const sheet = useRef<CancelModalHandle>(null);
  const [itemId, setItemId] = useState<number>();
  const [cancelOrderItem] = useCancelOrderItemMutation();
  useImperativeHandle(ref, () => ({
    openModal(orderItemId) {
      setItemId(orderItemId);
      sheet.current?.open();
    },
  }));

  const cancel = async (reason: string) => {
    if (itemId === undefined) return {};
    return cancelOrderItem({ orderId, body: { order_item_id: itemId, cancel_reason: reason } });
  };
  return <CancelModal ref={sheet} subject="Item" onCancel={cancel} />;
}
