/*
 * Lists the amounts of an order from its subtotal down to the grand total. They are taken from the
 * order as they are, so a row changes when the parent passes a new order. The platform fee and the
 * savings appear only when they are above zero.
 */
import { StyleSheet, View } from 'react-native';
import type { CheckoutOrder } from '@/api/records/checkout';
import type { Paise } from '@/api/records/parts';
import { useAppSelector } from '@/store/hooks';
import { selectCartState } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { formatMoney } from '@/ui/formatMoney';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { TooltipView } from '@/ui/TooltipView';
import { countItems } from '../cart/countItems';
import { getSavings } from '../cart/getSavings';
import { PointsRow } from '../success/PointsRow';
import { TotalRow } from '../success/TotalRow';

/**
 * Can come back without a text, which is why the delivery row has Free as its fallback.
 */
const format = (amount: Paise) => formatMoney(amount, { paise: true });

/** What the order will cost, and what that is made of. */
export function ReviewSummary({ order }: { order: CheckoutOrder }) {
  // The cart is needed just for the number of items in the savings label. The amount beside it is
  // the order's own savingsTotal, so the two come from different sources.
  const { offers: lines } = useAppSelector(selectCartState);
  const { serviceChargeTotal, savingsTotal } = order;
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <TotalRow label={countItems(order.quantityTotal)} value={format(order.subTotal)} />
      <TotalRow label="Delivery Charge" value={format(order.deliveryTotal) ?? 'Free'} />
      {serviceChargeTotal > 0 && (
        <TooltipView
          hideIcon
          content="platformFee"
          textComponent={() => (
            <View style={styles.wide}>
              <TotalRow label="Platform Fee" value={format(serviceChargeTotal)} />
            </View>
          )}
        />
      )}
      {savingsTotal > 0 && (
        <TotalRow
          label={`Total Savings (${countItems(getSavings(lines).items)})`}
          value={format(savingsTotal)}
          valueStyle={styles.savings}
        />
      )}
      <PointsRow grandTotal={order.grandTotal} />
      <HorizontalLine style={styles.line} />
      <TotalRow isGrand label="Grand Total" value={format(order.grandTotal)} />
    </ShadowContainer>
  );
}

/**
 * The fee's row sits inside a tooltip, and wide stretches it so that its value lines up with the
 * other rows.
 */
const styles = StyleSheet.create({
  card: { padding: 15 },
  wide: { flex: 1 },
  savings: { color: colors.CART_SAVINGS },
  line: { marginVertical: 10 },
});
