/*
 * Shows the orders of one tab, which is kept in the route's params, and remounts the list when the
 * tab changes. The totals in the tab labels come from a separate query, which a refresh of the
 * list also triggers. A payment made in the list reports its status up to this screen, which shows
 * a banner until another tab is opened.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { marketplaceApi } from '@/api/marketplaceApi';
import { navigate } from '@/api/navigationService';
import type { OrdersTabKey } from '@/api/records/orders';
import type { PaymentStatus } from '@/api/records/payments';
import { PAYMENT_MESSAGES } from '@/features/checkout/paymentMessages';
import type { ScreenProps } from '@/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import { AlertMessage } from '@/ui/AlertMessage';
import { PageTitle } from '@/ui/PageTitle';
import { OrdersList } from './list/OrdersList';
import { UnopenedOrderModal } from './list/UnopenedOrderModal';
import { ordersApi } from './ordersApi';
import { ORDERS_TABS } from './ordersConstants';
import { OrdersTabBar } from './OrdersTabBar';
import { UnderlinedLink } from './UnderlinedLink';
import { usePartPictures } from './usePartPictures';

/** The screen with the customer's orders, in a tab for each stage. */
export function OrdersPage({ route, navigation }: ScreenProps<'Orders'>) {
  // The route decides the tab, so other screens can open a certain one. Without it the first tab
  // is shown.
  const tab = route.params?.tab || ORDERS_TABS[0].key;
  const dispatch = useAppDispatch();
  // The numbers are read from the store, while the query below starts the request and tells
  // whether it is running.
  const { orderTotals } = useAppSelector(selectOrdersState);
  const totals = ordersApi.useGetOrderTotalsQuery();
  // Loaded here rather than in the list, so that a remount of the list on a tab change doesn't
  // affect them.
  const pictures = usePartPictures();
  // Undefined until a payment is reported. Only 'success' has an effect on what is shown.
  const [paymentStatus, setPaymentStatus] = useState<PaymentStatus>();

  // The banner belongs to the payment just made, so it goes away with the tab. `setParams` then
  // changes `route`, which renders the new tab.
  const openTab = (next: OrdersTabKey) => {
    setPaymentStatus(undefined);
    navigation.setParams({ tab: next });
  };
  // A label gets its number only once totals are there and no request is running. A tab missing
  // from the totals then shows "(0)". Invalidating the `OrderTotals` tag makes the mounted query
  // request them again.
  return (
    <View style={styles.page}>
      <PageTitle startText="Orders" style={styles.title} />
      {/* The shop may list the order as unpaid for some minutes after a successful payment. */}
      {paymentStatus === 'success' && (
        <View style={styles.banner}>
          <AlertMessage type="warning" message={PAYMENT_MESSAGES.pending} />
        </View>
      )}
      <OrdersTabBar
        tabs={ORDERS_TABS.map(({ key, label }) => ({
          key,
          label: totals.isFetching || !orderTotals ? label : `${label} (${orderTotals[key] ?? 0})`,
        }))}
        loading={totals.isFetching}
        selected={tab}
        onSelect={openTab}
      />
      <View style={styles.link}>
        <UnderlinedLink title="Return Items" onPress={() => navigate('PreparedReturns')} />
      </View>
      <OrdersList
        key={tab}
        tab={tab}
        pictures={pictures}
        onRefresh={() => dispatch(marketplaceApi.util.invalidateTags(['OrderTotals']))}
        onPaymentSuccess={setPaymentStatus}
      />
      <UnopenedOrderModal />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { paddingTop: 20, paddingHorizontal: 15 },
  banner: { paddingHorizontal: 15 },
  link: { paddingVertical: 12, paddingHorizontal: 15 },
});
