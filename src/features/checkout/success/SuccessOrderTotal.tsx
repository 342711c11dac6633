/*
 * Lays out the amounts of a created order as rows, from the items down to the grand total. All
 * figures are taken from the order as they are, and nothing is added up here. Each amount goes
 * through `format` before it reaches a `TotalRow`, while `PointsRow` gets the raw grand total.
 */
import { StyleSheet } from 'react-native';
import type { CreatedOrder } from '@/api/records/checkout';
import type { Paise } from '@/api/records/parts';
import { colors } from '@/ui/colors';
import { formatMoney } from '@/ui/formatMoney';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { TooltipView } from '@/ui/TooltipView';
import { countItems } from '../cart/countItems';
import { PointsRow } from './PointsRow';
import { TotalRow } from './TotalRow';

/**
 * May give no text for an amount. The delivery row then says "Free", while the other rows pass the
 * missing value on.
 */
const format = (amount: Paise) => formatMoney(amount, { paise: true });

/** What the order costs, and what that is made of. */
export function SuccessOrderTotal({ createdOrder }: { createdOrder: CreatedOrder }) {
  const { quantityTotal, subTotal, deliveryTotal, serviceChargeTotal, grandTotal } = createdOrder;
  // The fee row is left out at 0. The comparison with 0 matters: a bare `serviceChargeTotal &&`
  // would yield the number 0, which React Native can't render outside a `Text`.
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <TotalRow label={`${countItems(quantityTotal)}:`} value={format(subTotal)} />
      <TotalRow label="Delivery charge:" value={format(deliveryTotal) ?? 'Free'} />
      {serviceChargeTotal > 0 && (
        <TotalRow
          label="Platform Fee"
          value={format(serviceChargeTotal)}
          hint={
            <TooltipView content="platformFee" width={22} height={22} color={colors.MENU_ICON} />
          }
        />
      )}
      <PointsRow grandTotal={grandTotal} />
      <HorizontalLine style={styles.line} />
      <TotalRow isGrand label="Grand Total:" value={format(grandTotal)} />
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { padding: 15 },
  line: { marginVertical: 10 },
});
