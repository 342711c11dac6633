import { StyleSheet, View } from 'react-native';
import type { WalletBalance } from '@/api/records/customer';
import type { Paise } from '@/api/records/parts';
import { SHEET_CLOSING_MS } from '@/config/waits';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Text } from '@/ui/Text';
import { TooltipView } from '@/ui/TooltipView';

const format = (amount: Paise) => formatMoney(amount, { paise: true, default: '0' });

interface Props {
  wallet: WalletBalance;
  /** The amount to pay from the wallet. */
  orderTotal: Paise;
  /** Called before the explanation opens. */
  onPressHint?: () => void;
}

/** What the customer's own wallet holds. */
export function WalletBalanceView({ wallet, orderTotal, onPressHint }: Props) {
  const { totalBalance, creditLimit, description } = wallet;
  return (
    <View style={styles.box}>
      <Text style={styles.text}>
        {'tarvel Wallet balance: '}
        <Text style={orderTotal > totalBalance && styles.missing}>{format(totalBalance)}</Text>
        {creditLimit ? ` (Incl. Credit: ${format(creditLimit)})` : ''}
      </Text>
      {description && (
        <TooltipView
          icon="question-circle"
          message={description}
          delay={SHEET_CLOSING_MS}
          onPress={onPressHint}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 15,
    padding: 12,
    borderRadius: 10,
    backgroundColor: '#cdf3ff',
  },
  text: { flexShrink: 1, lineHeight: 20, fontFamily: fonts.bold, color: colors.PRIMARY },
  missing: { color: colors.ALERT_ERROR_TEXT },
});
