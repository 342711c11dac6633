/*
 * Loads the payments of an order and shows a spinner, a notice with a retry, or the cards. The
 * query hook starts the request and reports its progress, but the payments and the error are read
 * from the orders state in the store, not from the hook's result.
 */
import { StyleSheet, View } from 'react-native';
import type { Refund } from '@/api/records/payments';
import { useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { ordersApi } from '../ordersApi';
import { PaymentsItem } from './PaymentsItem';

interface Props {
  orderId: number;
  onOpenPaymentsRefundsModal: (refunds: Refund[]) => void;
}

export function PaymentsList({ orderId, onOpenPaymentsRefundsModal }: Props) {
  const { isFetching, refetch } = ordersApi.useGetOrderPaymentsQuery(orderId);
  const { orderPayments, orderPaymentsError } = useAppSelector(selectOrdersState);
  // `isFetching` is also true during a refetch, so a retry replaces the notice with the spinner.
  if (isFetching) return <LoadingSpinner size="small" />;
  if (orderPaymentsError) return <UnavailableNotice onRetry={refetch} />;
  return (
    <View style={styles.list}>
      {orderPayments.map((payment) => (
        <PaymentsItem
          key={payment.id}
          payment={payment}
          onOpenPaymentsRefundsModal={onOpenPaymentsRefundsModal}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 20 } });
