/*
 * Summarises a created order in a card: its number, a fixed status and its destination. The
 * destination is worked out from the delivery options chosen for the packages, and decides which
 * of the optional cells appear.
 */
import { StyleSheet, View } from 'react-native';
import type { CreatedOrder } from '@/api/records/checkout';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { getPickupPoint, needsShipping } from '../review/destination';
import { ShippingAddressView } from '../review/ShippingAddressView';
import { SelfPickupInfoView } from '../SelfPickupInfoView';

/** The order's number, and where it goes. */
export function OrderSummary({ order }: { order: CreatedOrder }) {
  const { number, packages, address } = order;
  // One package that isn't self-pickup is enough: an order with a standard and a self-pickup
  // package shows the shipping address.
  const isSent = needsShipping(packages);
  // Undefined if a package is shipped or if the packages have different pickup options, so this
  // cell and the shipping address never appear together. With two different pickup options neither
  // appears, and the title is left out too.
  const pickupPoint = getPickupPoint(packages);
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      {(isSent || pickupPoint) && <Text style={styles.title}>Shipping To</Text>}
      <View style={styles.cells}>
        <ParameterValueView label="Order No" value={number} />
        <ParameterValueView label="Status" value="Accepted" />
        {isSent && (
          <ParameterValueView
            fullWidth
            label="Shipping Address"
            valueComponent={<ShippingAddressView address={address.shipping} />}
          />
        )}
        {pickupPoint && (
          <ParameterValueView
            fullWidth
            label="Self Pickup Info"
            valueComponent={<SelfPickupInfoView selfPickup={pickupPoint} />}
          />
        )}
      </View>
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { padding: 15, paddingBottom: 0 },
  title: { marginBottom: 15, fontSize: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
});
