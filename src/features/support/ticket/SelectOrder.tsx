import { useWatch, type Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { OrderListEntry } from '@/api/records/orders';
import { formatAmount } from '@/features/orders/formatAmount';
import { formatDay } from '@/features/orders/orderDates';
import { OrderPictures } from '@/features/orders/OrderPictures';
import { OrderStatusBadge } from '@/features/orders/OrderStatusBadge';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatDate } from '@/ui/formatDate';
import { formatMoney } from '@/ui/formatMoney';
import { Select } from '@/ui/Select';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import type { TicketValues } from './TicketValues';

/** An order as an option of `Select`. */
export interface OrderChoice {
  id: number;
  /** The order's number. */
  value: string;
  name: string;
  order: OrderListEntry;
}

function toChoice(order: OrderListEntry): OrderChoice {
  const { id, order_number, createdat, status, total } = order;
  const day = formatDate(new Date(createdat * 1000), 'DD-MM-YYYY');
  const amount = formatMoney(total, { default: '0' });
  return {
    id,
    value: order_number,
    name: `#${order_number}, ${day}, ${amount} (${status})`,
    order,
  };
}

interface Props {
  control: Control<TicketValues>;
  orders: OrderListEntry[];
  /** By the parts' ids. */
  pictures: ReadonlyMap<number, string>;
  loading: boolean;
}

/** The field that names the order a ticket is about. */
export function SelectOrder({ control, orders, pictures, loading }: Props) {
  const chosen = useWatch({ control, name: 'orderNumber' });
  return (
    <Select
      shouldUnregister
      control={control}
      name="orderNumber"
      placeholder="Order number"
      rules={REQUIRED}
      data={orders.map(toChoice)}
      loading={loading}
      disabled={loading || orders.length === 0}
      startText="Select"
      endText="Your Order"
      renderItem={({ id, order }) => (
        <OrderOption order={order} pictures={pictures} isChosen={id === chosen?.id} />
      )}
      onValueChange={() => undefined}
    />
  );
}

const REQUIRED = { required: true };

interface OptionProps {
  order: OrderListEntry;
  pictures: ReadonlyMap<number, string>;
  isChosen: boolean;
}

const OrderOption = ({ order, pictures, isChosen }: OptionProps) => (
  <ShadowContainer
    style={styles.card}
    contentContainerStyle={[styles.order, isChosen && styles.chosen]}
  >
    <View style={styles.row}>
      <Text style={styles.number}>{`#${order.order_number}`}</Text>
      <OrderStatusBadge status={order.status} />
    </View>
    <OrderPictures items={order.items} pictures={pictures} />
    <View style={styles.row}>
      <Text style={styles.text}>{`Created ${formatDay(order.createdat)}`}</Text>
      <Text style={styles.text}>{`Total ${formatAmount(order.total)}`}</Text>
    </View>
  </ShadowContainer>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: 10, marginBottom: 15 },
  order: { gap: 12, padding: 15, borderWidth: 2, borderColor: 'transparent' },
  chosen: { borderColor: colors.PRIMARY },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  number: { flexShrink: 1, fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  text: { color: colors.PRIMARY },
});
