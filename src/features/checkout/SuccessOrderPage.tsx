import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cartApi } from '@/api/cartApi';
import { resetAboveHome, resetTo } from '@/api/navigationService';
import { refetchQuery } from '@/api/refetchQuery';
import { PRESS_GUARD_MS } from '@/config/waits';
import { userApi } from '@/features/account/userApi';
import type { ScreenProps } from '@/navigation/routes';
import { useBackHandler } from '@/platform/useBackHandler';
import { clearErrors } from '@/store/accountActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setCreatedOrder } from '@/store/ordersActions';
import { resetPaymentState } from '@/store/paymentActions';
import { selectPaymentOf } from '@/store/paymentReducer';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { selectUserProfile } from '@/store/selectors';
import { ButtonFlat } from '@/ui/ButtonFlat';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { FlatList } from '@/ui/FlatList';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { Text } from '@/ui/Text';
import { PayNowModal } from './PayNowModal';
import { askForReview } from './success/askForReview';
import { OrderSummary } from './success/OrderSummary';
import { PaymentBanner } from './success/PaymentBanner';
import { SuccessOrderPackageView } from './success/SuccessOrderPackageView';
import { SuccessOrderTotal } from './success/SuccessOrderTotal';
import { useOpenPayNow } from './useOpenPayNow';

/** Shows the page for a moment before the app store's review dialog covers it. */
const REVIEW_DELAY_MS = 500;

const BUTTON_HEIGHT = 50;

const goHome = () => resetTo('Home');

/** Confirms a placed order and shows the result of its payment. */
export function SuccessOrderPage({ route, navigation }: ScreenProps<'SuccessOrder'>) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const order = useAppSelector((state) => state.orders.createdOrder);
  const payment = useAppSelector(selectPaymentOf(order?.id));
  const { paymentResult, paymentResultError } = payment;
  const accountType = useAppSelector(selectUserProfile)?.account_type;
  const openPayNow = useOpenPayNow();
  const [openedAt] = useState(() => Date.now());
  useBackHandler(useIsFocused(), () => {
    // Ignore a press right after the page has opened: it was meant for the checkout.
    if (Date.now() - openedAt > PRESS_GUARD_MS) goHome();
  });

  // Prefer the shop's result: a payment may have succeeded although its sheet was closed early.
  const status = paymentResultError
    ? PAYMENT_STATUS.FAILED
    : (paymentResult?.status ?? route.params.status);
  const isPaid = status === PAYMENT_STATUS.SUCCESS;

  const refreshProfile = useEffectEvent(() => {
    // An order may change a business customer's tier, and the account type of a new customer.
    const isIndividual = accountType?.business_account === false;
    if (!isIndividual) void dispatch(refetchQuery(userApi.endpoints.getProfile, { isQuiet: true }));
  });
  useEffect(() => {
    refreshProfile();
    // Sync the removal of the ordered lines, and load the new turnover of a business customer.
    void dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
    return () => {
      dispatch(setCreatedOrder(null));
      dispatch(resetPaymentState());
      dispatch(clearErrors());
    };
  }, [dispatch]);

  useEffect(() => {
    if (!isPaid) return;
    const timer = setTimeout(() => void askForReview(), REVIEW_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isPaid]);

  return (
    <View style={styles.page}>
      <FlatList
        data={order?.packages}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item, index }) => (
          <SuccessOrderPackageView item={item} index={index} orderNumber={order?.number ?? ''} />
        )}
        ListHeaderComponent={
          <>
            <PaymentBanner
              payment={payment}
              status={status}
              onPayNow={() => order && openPayNow(order.id)}
              onOpenOrders={() => resetAboveHome('Orders')}
            />
            <View style={styles.thanks}>
              <Icons name="success" />
              <Text style={styles.title}>Thank You For Your Order!</Text>
            </View>
            {order && <OrderSummary order={order} />}
          </>
        }
        ListFooterComponent={
          order && (
            <View style={styles.footer}>
              <SuccessOrderTotal createdOrder={order} />
              <ButtonOutlined
                title="VIEW ORDER"
                onPress={() => resetAboveHome('OrderInfo', { orderId: order.id })}
              />
            </View>
          )
        }
        contentContainerStyle={styles.content}
      />
      <View style={[styles.bar, { height: BUTTON_HEIGHT + bottom }]}>
        <ButtonFlat title="CONTINUE SHOPPING" style={styles.bar} onPress={goHome} />
      </View>
      <PayNowModal
        needPayTotal={order?.grandTotal}
        onComplete={(newStatus) => navigation.setParams({ status: newStatus })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 15, padding: 15 },
  thanks: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: 10 },
  title: { flexShrink: 1, fontSize: 19, fontFamily: fonts.bold, color: colors.PRIMARY },
  footer: { gap: 15 },
  bar: { backgroundColor: colors.MAIN_ACTION },
});
