import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectCartState } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { countItems } from './countItems';
import { FreeDeliveryPromoView } from './FreeDeliveryPromoView';
import { getSavings } from './getSavings';
import { TarvelPointsEarnedView } from './TarvelPointsEarnedView';

/** The cart's totals, with `children` below them. */
export function CartSummary({ children }: { children: ReactNode }) {
  const { offers, total, subTotal } = useAppSelector(selectCartState);
  const savings = getSavings(offers);
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <View style={styles.row}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.label}>
          {`SUBTOTAL (${countItems(total)}):`}
        </Text>
        <Text style={styles.amount}>{formatMoney(subTotal, { paise: true })}</Text>
      </View>
      {savings.amount > 0 && (
        <View style={styles.row}>
          <Text style={styles.label}>{`Total Savings (${countItems(savings.items)}):`}</Text>
          <Text style={[styles.amount, styles.savings]}>
            {formatMoney(savings.amount, { paise: true })}
          </Text>
        </View>
      )}
      <TarvelPointsEarnedView subtotal={subTotal} />
      <FreeDeliveryPromoView subtotal={subTotal} />
      {children}
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 15 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  label: { flexShrink: 1, fontSize: 14, color: colors.PRIMARY },
  amount: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  savings: { color: colors.CART_SAVINGS },
});
