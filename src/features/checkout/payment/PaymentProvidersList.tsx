import { StyleSheet, View } from 'react-native';
import type { WalletBalance } from '@/api/records/customer';
import type { Paise } from '@/api/records/parts';
import type { PaymentProvider } from '@/api/records/payments';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { getPaymentMethodIcon } from '@/ui/getPaymentMethodIcon';
import { Icons } from '@/ui/Icons';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Pressable } from '@/ui/Pressable';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { WalletBalanceView } from './WalletBalanceView';

/** What screen readers call the logos. */
const NAMES: Partial<Record<string, string>> = {
  'razorpay-slim': 'Razorpay',
  'paytm-slim': 'Paytm',
  'bank-icici-slim': 'ICICI bank transfer',
  'bank-transfer-slim': 'Bank transfer',
  'bank-tarvel-wallet': 'tarvel Wallet',
};

interface Props {
  items: PaymentProvider[];
  /** The id of the chosen provider. */
  value?: string;
  onChange: (providerId: string) => void;
  loading: boolean;
  /** The customer's wallet, if it is among the providers. */
  wallet?: WalletBalance;
  /** The amount to pay, which is compared with the wallet's balance. */
  orderTotal: Paise;
  /** Closes the sheet around the list, if there is one, before an explanation opens. */
  closeModal?: () => void;
}

/** The ways to pay, to choose one from. */
export function PaymentProvidersList({
  items,
  value,
  onChange,
  loading,
  wallet,
  orderTotal,
  closeModal,
}: Props) {
  if (loading) return <LoadingSpinner style={styles.loading} />;
  return (
    <View>
      <View role="radiogroup" style={styles.tiles}>
        {items.map(({ id }) => {
          const icon = getPaymentMethodIcon(id);
          const name = (icon && NAMES[icon]) ?? id;
          const isChosen = id === value;
          return (
            <Pressable
              key={id}
              role="radio"
              aria-label={name}
              aria-checked={isChosen}
              onPress={() => onChange(id)}
              style={styles.tile}
            >
              <ShadowContainer
                style={[styles.card, isChosen && styles.chosen]}
                contentContainerStyle={styles.logo}
              >
                {icon ? (
                  <Icons name={icon} width={110} height={66} />
                ) : (
                  <Text style={styles.name}>{name}</Text>
                )}
              </ShadowContainer>
            </Pressable>
          );
        })}
      </View>
      {wallet?.id ? (
        <WalletBalanceView wallet={wallet} orderTotal={orderTotal} onPressHint={closeModal} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { marginVertical: 40 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  tile: { width: '48.5%' },
  card: { borderWidth: 2, borderColor: '#fff' },
  chosen: { borderColor: colors.PRIMARY, elevation: 0, shadowOpacity: 0 },
  logo: { height: 90, alignItems: 'center', justifyContent: 'center', padding: 5 },
  name: { fontFamily: fonts.bold, color: colors.PRIMARY, textAlign: 'center' },
});
