import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Paise } from '@/api/records/parts';
import type { PaymentStatus } from '@/api/records/payments';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectPaymentState } from '@/store/paymentReducer';
import { BottomSheet } from '@/ui/BottomSheet';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { SHEET_PADDING, SheetBody } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';
import { Text } from '@/ui/Text';
import { closePayNow } from './payment/closePayNow';
import { isWallet } from './payment/isWallet';
import { PaymentProvidersList } from './payment/PaymentProvidersList';
import { payNow } from './payment/payNow';
import { useWallet } from './payment/useWallet';

interface Props {
  needPayTotal?: Paise;
  /**
   * Called with the payment's status: twice for a cancelled payment, if the shop responds to the report
   * of it. `providerCode` is set only for a wallet payment, whose result is already shown as a toast.
   */
  onComplete: (status: PaymentStatus, providerCode?: 'tarvel_wallet') => void;
}

/** The sheet to pay for an existing order. `useOpenPayNow` opens it on the focused screen. */
export function PayNowModal({ needPayTotal = 0, onComplete }: Props) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const payment = useAppSelector(selectPaymentState);
  const { orderId, availablePaymentProviders: providers } = payment;
  const isPaying =
    payment.paymentProviderInfoFetching && payment.startedPayment?.orderId === orderId;

  const { currentData: wallet, isFetching: isWalletLoading } = useWallet(providers);
  const isLoading = payment.availablePaymentProvidersFetching || isWalletLoading;

  const [chosenId, setChosenId] = useState<string>();
  const provider = providers.find(({ id }) => id === chosenId) ?? providers[0];

  const close = () => void dispatch(closePayNow());
  const closeUnlessPaying = isPaying ? undefined : close;
  const confirm = () => {
    if (orderId === null || !provider) return;
    const { id: providerId } = provider;
    const code = isWallet(providerId) ? 'tarvel_wallet' : undefined;
    const onStatus = (status: PaymentStatus) => onComplete(status, code);
    void dispatch(payNow({ orderId, providerId, onStatus }));
  };

  return (
    <BottomSheet
      isVisible={isFocused && orderId !== null}
      accessibilityLabel="Payment Method"
      onBackdropPress={closeUnlessPaying}
      onBackButtonPress={closeUnlessPaying}
      onSwipeDown={closeUnlessPaying}
      onForceClose={close}
    >
      <View style={styles.frame}>
        <SheetHeader
          title={{ startText: 'Payment', endText: 'Method' }}
          cross={isPaying ? undefined : 21}
          onClose={close}
        />
        <SheetBody>
          {needPayTotal > 0 && (
            <Text style={styles.text}>
              {'Select payment method for '}
              <Text style={styles.amount}>{formatMoney(needPayTotal, { paise: true })}</Text>
            </Text>
          )}
          <PaymentProvidersList
            items={providers}
            value={provider?.id}
            onChange={setChosenId}
            loading={isLoading}
            wallet={wallet}
            orderTotal={needPayTotal}
            closeModal={close}
          />
        </SheetBody>
        <ButtonSolid
          fullWidth
          title="CONFIRM"
          loading={isPaying}
          disabled={!provider || isLoading}
          onPress={confirm}
          textStyle={styles.buttonText}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, gap: 15, padding: SHEET_PADDING },
  text: { marginBottom: 15, fontSize: 16, lineHeight: 24, color: colors.PRIMARY },
  amount: { fontFamily: fonts.bold },
  buttonText: { fontSize: 16 },
});
