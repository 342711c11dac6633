/*
 * Tells the customer where the order goes, judging by the delivery options chosen in its packages.
 * The helpers from destination decide whether something is shipped and whether there is a pickup
 * point to show, and the card is put together from these two answers.
 */
import { StyleSheet } from 'react-native';
import type { CheckoutOrder } from '@/api/records/checkout';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { SelfPickupInfoView } from '../SelfPickupInfoView';
import { getPickupPoint, needsShipping } from './destination';
import { ShippingAddressView } from './ShippingAddressView';

/** The order's shipping address or pickup point. Renders nothing if there are several pickup points. */
export function DeliveryAddress({ checkoutOrder }: { checkoutOrder: CheckoutOrder }) {
  const { packages, address } = checkoutOrder;
  // The two answers are independent. If both hold, the card is titled Shipping Address and shows
  // the address with the pickup point below it.
  const isSent = needsShipping(packages);
  const pickupPoint = getPickupPoint(packages);
  if (!isSent && !pickupPoint) return null;
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <Text role="heading" style={styles.title}>
        {isSent ? 'Shipping Address' : 'Self Pickup Info'}
      </Text>
      {isSent && <ShippingAddressView address={address.shipping} />}
      {pickupPoint && <SelfPickupInfoView selfPickup={pickupPoint} />}
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 15 },
  title: { fontSize: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
});
