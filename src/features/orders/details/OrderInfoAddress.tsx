/*
 * Renders a card that says where an order is shipped or where it is picked up. The type of the
 * delivery option picks the branch: a pickup shows its details, or a fixed text if there are none,
 * and anything else shows the shipping address, if the order has one.
 */
import { StyleSheet } from 'react-native';
import type { OrderAddress, OrderDetails } from '@/api/records/orders';
import { SelfPickupInfoView } from '@/features/checkout/SelfPickupInfoView';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { formatContact } from '../formatContact';

function Address({ address }: { address: OrderAddress }) {
  const { addressLine, state, cityName, pin } = address;
  // Missing or empty parts are dropped, so that no stray commas appear: without a state, `Pune`
  // and `411001` give `Pune, 411001`. If all three are missing, this is an empty string, which the
  // `filter` below drops.
  const place = [state?.name, cityName, pin].filter(Boolean).join(', ');
  return (
    <Text style={styles.text}>
      <Text style={styles.bold}>{formatContact(address)}</Text>
      {` ${[addressLine, place].filter(Boolean).join(' ')}`}
    </Text>
  );
}

/** Where an order goes, or where it is collected. */
export function OrderInfoAddress({ orderInfo }: { orderInfo: OrderDetails }) {
  const { addresses, delivery_option } = orderInfo;
  // An order without a `delivery_option` counts as shipped.
  const isPickup = delivery_option?.type === 'self-pickup';
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <Text style={styles.title}>{isPickup ? 'Self Pickup Info' : 'Shipping to'}</Text>
      {!isPickup && addresses?.shipping && <Address address={addresses.shipping} />}
      {isPickup &&
        (delivery_option.info ? (
          <SelfPickupInfoView selfPickup={delivery_option.info} />
        ) : (
          <Text style={styles.text}>Self Pickup Points</Text>
        ))}
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 15 },
  title: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  text: { fontSize: 14, lineHeight: 22, color: colors.PRIMARY },
  bold: { fontFamily: fonts.bold },
});
