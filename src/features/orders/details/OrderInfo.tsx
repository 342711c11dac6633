/*
 * Renders a card of labelled values for one order: when it was placed, its amounts and its grand
 * total. Everything comes from the `orderInfo` prop, except for one remote flag. The fee row
 * appears only for a charge above zero, and the note about replacements needs both the order's own
 * setting and the flag.
 */
import { StyleSheet, View } from 'react-native';
import type { OrderDetails } from '@/api/records/orders';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { colors } from '@/ui/colors';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { TooltipView } from '@/ui/TooltipView';
import { formatAmount } from '../formatAmount';
import { formatDateTime } from '../orderDates';

/**
 * Used twice for the same row, as its `label` and as the text inside the tooltip, so that the two
 * can't differ.
 */
const PLATFORM_FEE = 'Platform Fee';

/** What an order costs. */
export function OrderInfo({ orderInfo }: { orderInfo: OrderDetails }) {
  // A charge of 0 hides the fee row. The comparison `> 0` also yields a boolean, whereas
  // `service_charge_total && …` would leave a bare 0 to be rendered outside a `Text`.
  const { service_charge_total, paid, isDisabledReplacements } = orderInfo;
  // Read here and not inside the condition below: a hook has to run on each render, whatever
  // `isDisabledReplacements` is.
  const canDisableReplacements = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_DISABLE_REPLACEMENTS);
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <View style={styles.facts}>
        <ParameterValueView label="Order Placed" value={formatDateTime(orderInfo.created_at)} />
        <ParameterValueView label="Order Amount" value={formatAmount(orderInfo.ordered_total)} />
        <ParameterValueView
          label="Delivery Charge"
          value={formatAmount(orderInfo.delivery_total)}
        />
        {service_charge_total > 0 && (
          <ParameterValueView
            label={PLATFORM_FEE}
            labelComponent={
              <TooltipView
                textComponent={() => <Text style={styles.label}>{PLATFORM_FEE}</Text>}
                content="platformFee"
                color={colors.MENU_ICON}
                width={22}
                height={22}
                style={styles.fee}
              />
            }
            value={formatAmount(service_charge_total)}
          />
        )}
        <ParameterValueView
          label="Grand total"
          value={`${formatAmount(orderInfo.grand_total)}${paid ? ' (Paid)' : ''}`}
        />
      </View>
      {isDisabledReplacements && canDisableReplacements && (
        <Text style={styles.note}>Part replacements disabled</Text>
      )}
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { padding: 15, paddingBottom: 0 },
  facts: { flexDirection: 'row', flexWrap: 'wrap' },
  label: { fontSize: 12, color: colors.MENU_ICON },
  // Less than the icon's height, so that the icon doesn't push the value down.
  fee: { height: 15, marginBottom: 5 },
  note: { paddingBottom: 15, fontSize: 14, color: colors.PRIMARY },
});
