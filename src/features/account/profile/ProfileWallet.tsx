/*
 * Fetches the wallet and shows its funds in a card, or nothing at all if there is no wallet to
 * show. The total balance includes the credit limit, so the customer's own funds are worked out
 * here by subtraction. The split into credit and own funds appears only with a credit limit above
 * zero; otherwise the total stands alone.
 */
import { StyleSheet, View } from 'react-native';
import type { Paise } from '@/api/records/parts';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Icons } from '@/ui/Icons';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { userApi } from '../userApi';
import { ProfileHeading } from './ProfileHeading';

interface FundsProps {
  label: string;
  amount: Paise;
  isMain?: boolean;
}

const Funds = ({ label, amount, isMain }: FundsProps) => (
  <View style={styles.row}>
    <Text style={[styles.label, isMain && styles.main]}>{label}</Text>
    <Text style={[styles.amount, isMain && styles.main]}>
      {formatMoney(amount, { default: '0' })}
    </Text>
  </View>
);

/** The balance and the credit limit of a business customer's wallet. */
export function ProfileWallet() {
  const { data: wallet, isLoading } = userApi.useGetWalletBalanceQuery();
  if (isLoading) return <LoadingSpinner size="small" />;
  // A failed first request leaves `wallet` undefined, and a wallet without an id is treated the
  // same: the heading disappears too.
  if (!wallet?.id) return null;
  // With a total of 80000 and a limit of 50000, Wallet Funds is 30000. With a total of 30000, part
  // of the credit is used up, and `Math.max` shows 0 rather than -20000. An empty `description` is
  // turned into undefined below, since ProfileHeading draws its icon for an empty string as well.
  const { totalBalance, creditLimit, description } = wallet;
  return (
    <View style={styles.section}>
      <ProfileHeading title="tarvel Wallet balance" hint={description || undefined} />
      <ShadowContainer contentContainerStyle={styles.card}>
        <View style={styles.badge}>
          <Icons
            name="wallet"
            width={28}
            height={28}
            fill={colors.FREE_DELIVERY_LABEL_BACKGROUND}
          />
        </View>
        <View style={styles.funds}>
          {creditLimit > 0 && (
            <>
              <Funds label="Credit Limit" amount={creditLimit} />
              <Funds label="Wallet Funds" amount={Math.max(0, totalBalance - creditLimit)} />
            </>
          )}
          <Funds isMain label="Available Funds" amount={totalBalance} />
        </View>
      </ShadowContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 15, padding: 15 },
  badge: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    backgroundColor: colors.BRAND_LABEL_BACKGROUND,
  },
  funds: { flex: 1, gap: 6 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  label: { flexShrink: 1, fontSize: 14, color: colors.BLOCK_TEXT },
  amount: { fontSize: 14, fontFamily: fonts.semiBold, color: colors.PRIMARY },
  main: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
});
