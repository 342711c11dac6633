import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Paise } from '@/api/records/parts';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteRecord } from '@/platform/useRemoteConfig';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Text } from '@/ui/Text';

interface Props {
  subtotal: Paise;
  style?: StyleProp<ViewStyle>;
}

/** How much more the customer has to buy for free delivery. Renders nothing once that is reached. */
export function FreeDeliveryPromoView({ subtotal, style }: Props) {
  const promo = useRemoteRecord(REMOTE_CONFIG_KEYS.CONFIG_FREE_DELIVERY_PROMO);
  // The promotion's amount is in rupees, the subtotal in paise.
  const remaining = 100 * Number(promo?.amount) - subtotal;
  if (!(remaining > 0) || typeof promo?.text !== 'string') return null;

  const [before, after] = promo.text.split('{amount}');
  return (
    <View style={[styles.box, style]}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
        {before}
        <Text style={styles.amount}>{formatMoney(remaining)}</Text>
        {after}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 6,
    backgroundColor: '#ffe97a',
  },
  text: { fontSize: 13, textAlign: 'center', color: '#000' },
  amount: { fontFamily: fonts.semiBold },
});
