/*
 * Renders the order's title, its cancel link and its payment state, plus the costs and address
 * where the parent asks for them. The order comes from the props, but its items and the payments
 * in process come from the store. A paid order shows no payment notice. An unpaid one shows either
 * that a payment is being processed or, if the order is open and money is due, the way to pay.
 */
import { StyleSheet, View } from 'react-native';
import type { OrderDetails } from '@/api/records/orders';
import { PAYMENT_MESSAGES } from '@/features/checkout/paymentMessages';
import { useOpenPayNow } from '@/features/checkout/useOpenPayNow';
import { useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import { isProcessingPaymentStatus } from '@/store/processingPayments';
import { AlertMessage } from '@/ui/AlertMessage';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { CancelOrderButton } from '../cancel/CancelOrderButton';
import { CreatedByLabel } from '../CreatedByLabel';
import { ordersApi } from '../ordersApi';
import { OrderInfo } from './OrderInfo';
import { OrderInfoAddress } from './OrderInfoAddress';
import { PaymentInfo } from './PaymentInfo';

interface Props {
  orderInfo: OrderDetails;
  /** Show the costs and the address. */
  hasFacts: boolean;
  /** The whole order can still be cancelled. */
  canCancel: boolean;
  /** A payment has just succeeded, but `orderInfo.paid` may still be false. */
  isJustPaid: boolean;
}

/** The header above the content of each of the order's tabs. */
export function OrderHeader({ orderInfo, hasFacts, canCancel, isJustPaid }: Props) {
  const { id, order_number, paid, status, need_pay, createdBy } = orderInfo;
  const { orderItems, processingPayments } = useAppSelector(selectOrdersState);
  // Load the items on every tab: the title shows whether all of them are cancelled.
  const { isError } = ordersApi.endpoints.getOrderItems.useQueryState(id);
  // `isError` is read beforehand because this hook can't use its own result as an option. A failed
  // load of the items is repeated on reconnect.
  ordersApi.useGetOrderItemsQuery(id, { refetchOnReconnect: isError });
  const openPayNow = useOpenPayNow();
  // `every` is true for an empty list, so without the length check an order would appear cancelled
  // until its items arrive. Quantities 2 and 3 with 2 and 1 cancelled give false, as the second
  // item still has 2 left.
  const isCancelled =
    orderItems.length > 0 && orderItems.every(({ qty, cancelled_qty }) => qty === cancelled_qty);
  // `isJustPaid` covers a payment made since this screen was mounted, and the store's list can
  // cover others. Once `paid` is true, neither counts.
  const isBeingPaid = !paid && (isJustPaid || isProcessingPaymentStatus(id, processingPayments));
  // Payment is offered in these two statuses only. With `need_pay` at 0 nothing is offered even
  // then.
  const isOpen = status === 'New' || status === 'Processing';
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <Text role="heading" style={styles.title}>
          {'Order '}
          <Text style={styles.number}>{`#${order_number}`}</Text>
          {isCancelled && <Text style={styles.cancelled}> (Cancelled)</Text>}
        </Text>
        {canCancel && <CancelOrderButton orderId={id} />}
      </View>
      {createdBy && <CreatedByLabel />}
      {hasFacts && <OrderInfo orderInfo={orderInfo} />}
      {isJustPaid && !paid && <AlertMessage type="warning" message={PAYMENT_MESSAGES.pending} />}
      {isBeingPaid && <Text style={styles.processing}>Payment Processing</Text>}
      {!isBeingPaid && !paid && need_pay > 0 && isOpen && (
        <PaymentInfo orderInfo={orderInfo} onPayNow={() => openPayNow(id)} />
      )}
      {hasFacts && <OrderInfoAddress orderInfo={orderInfo} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  title: { flex: 1, fontSize: 18, fontFamily: fonts.bold, color: '#12477a' },
  number: { fontFamily: fonts.bold, color: '#59d8fd' },
  cancelled: { fontSize: 16, color: '#ff3313' },
  processing: { fontSize: 16, fontFamily: fonts.bold, color: '#dca200' },
});
