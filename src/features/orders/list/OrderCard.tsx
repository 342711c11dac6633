/*
 * Draws one order as a card: number and status, dates, pictures and total, followed by a payment
 * button where one applies. The order comes from the parent, while the store tells whether a
 * payment for it is being processed. That flag both replaces the status badge and hides the
 * button, so a customer isn't asked to pay again in the meantime. Opening and paying are left to
 * the parent's callbacks.
 */
import { StyleSheet, View } from 'react-native';
import type { OrderListEntry } from '@/api/records/orders';
import { useAppSelector } from '@/store/hooks';
import { isProcessingPaymentStatus } from '@/store/processingPayments';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { Pressable } from '@/ui/Pressable';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { CreatedByLabel } from '../CreatedByLabel';
import { formatAmount } from '../formatAmount';
import { formatDay } from '../orderDates';
import { OrderPictures } from '../OrderPictures';
import { OrderStatusBadge } from '../OrderStatusBadge';

interface Props {
  /**
   * Its dates are in seconds and its sums in hundredths, and both are passed on unconverted to
   * formatDay and formatAmount.
   */
  order: OrderListEntry;
  /** The pictures known so far, by the parts' ids. */
  pictures: ReadonlyMap<number, string>;
  onOpen: () => void;
  onPayNow: () => void;
}

/** The expected or actual date of delivery. Undefined for an order that is closed without one. */
function getArrival({ status, estimated_delivery, event_history }: OrderListEntry) {
  // An open order gets a label even while its date is unknown; the card then reads 'Calculating'
  // in place of a date.
  if (status === 'New' || status === 'Processing') {
    return { label: 'ETA:', date: estimated_delivery };
  }
  // The history may be missing, and then no delivery is found. Otherwise the first matching event
  // counts.
  const delivery = event_history?.find(({ eventName }) => eventName === 'FULLY_DELIVERED');
  // Both conditions are needed: a cancelled order shows no delivery date even if its history has
  // such an event.
  return status === 'Completed' && delivery
    ? { label: 'Delivered:', date: delivery.date }
    : undefined;
}

/**
 * The label and value wrap onto two lines when the half of the row that they get is too narrow.
 */
const Fact = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.bold}>{value}</Text>
  </View>
);

/** One order of the list, with a way to pay it while it isn't paid. */
export function OrderCard({ order, pictures, onOpen, onPayNow }: Props) {
  const { id, order_number, status, paid, total, need_pay_total } = order;
  // The check of paid comes first, so a paid order shows its status badge even if its id is still
  // among the processing payments.
  const isBeingPaid = useAppSelector(
    ({ orders }) => !paid && isProcessingPaymentStatus(id, orders.processingPayments),
  );
  // Payment is offered for open orders only: an unpaid order that is completed or cancelled has no
  // button.
  const isOpen = status === 'New' || status === 'Processing';
  // Undefined leaves 'Created:' as the only date in the row.
  const arrival = getArrival(order);
  return (
    <ShadowContainer style={styles.card} contentContainerStyle={styles.content}>
      <Pressable role="button" onPress={onOpen} style={styles.order}>
        <View style={styles.row}>
          <Text style={styles.number}>{`#${order_number}`}</Text>
          {isBeingPaid ? (
            <Text style={styles.bold}>Payment Processing</Text>
          ) : (
            <OrderStatusBadge status={status} />
          )}
        </View>
        <View style={styles.row}>
          <Fact label="Created:" value={formatDay(order.createdat)} />
          {arrival && (
            <Fact
              label={arrival.label}
              value={arrival.date ? formatDay(arrival.date) : 'Calculating'}
            />
          )}
        </View>
        <OrderPictures items={order.items} pictures={pictures} />
        <HorizontalLine />
        <View style={styles.row}>
          <Text style={styles.label}>Total</Text>
          <Text style={styles.total}>{formatAmount(total)}</Text>
        </View>
      </Pressable>
      {isOpen && !paid && !isBeingPaid && (
        <>
          <Text style={styles.pending}>Payment Pending</Text>
          <ButtonSolid
            fullWidth
            title={`PAY NOW ${formatAmount(need_pay_total)}`}
            onPress={onPayNow}
          />
        </>
      )}
      {order.createdBy && <CreatedByLabel />}
    </ShadowContainer>
  );
}

/**
 * The gap of 12 occurs twice because the pressable part is a single child of the content: order
 * spaces the rows inside it, and content spaces it from the payment button and label below.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginBottom: 20 },
  content: { gap: 12, padding: 15 },
  order: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  number: { flexShrink: 1, fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  fact: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  label: { color: '#c0cce6' },
  bold: { fontFamily: fonts.bold, color: colors.PRIMARY },
  total: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  pending: { fontSize: 16, textAlign: 'right', color: '#dca200' },
});
