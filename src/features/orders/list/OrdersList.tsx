/*
 * Shows one tab's orders as a scrolling list and lets the customer pay for an order from its card.
 * The loading hook supplies the status flags and the functions for refreshing and paging, while
 * the orders themselves come from the shared orders state. A successful payment doesn't touch the
 * list directly: it marks that state as stale after a delay, and the hook then renews whichever
 * list has focus.
 */
import { useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { OrderListEntry, OrdersTabKey } from '@/api/records/orders';
import type { Paise } from '@/api/records/parts';
import type { PaymentStatus } from '@/api/records/payments';
import { CustomerTurnover } from '@/features/account/CustomerTurnover';
import { PayNowModal } from '@/features/checkout/PayNowModal';
import { useOpenPayNow } from '@/features/checkout/useOpenPayNow';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { refreshOrdersList } from '@/store/ordersActions';
import { selectOrdersState } from '@/store/ordersReducer';
import { selectUserProfile } from '@/store/selectors';
import { FlashList } from '@/ui/FlashList';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { openOrder } from '../openOrder';
import { ORDERS_TABS, PAYMENT_DELAY_MS } from '../ordersConstants';
import { PagesFooter } from '../PagesFooter';
import { RefetchOverlay } from '../RefetchOverlay';
import type { PartPictures } from '../usePartPictures';
import { NoOrders } from './NoOrders';
import { OrderCard } from './OrderCard';
import { useOrderPages } from './useOrderPages';

interface Props {
  tab: OrdersTabKey;
  pictures: PartPictures;
  /**
   * Runs before a pull to refresh, a retry of a failed first page and the renewal of a stale list,
   * but not before the first load.
   */
  onRefresh: () => void;
  onPaymentSuccess: (status: PaymentStatus) => void;
}

export function OrdersList({ tab, pictures, onRefresh, onPaymentSuccess }: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const isBusiness = useAppSelector(selectUserProfile)?.b2b;
  const { orderList } = useAppSelector(selectOrdersState);
  const pages = useOrderPages({ tab, pictures, onRefresh });
  const openPayNow = useOpenPayNow();
  // One modal serves all cards, so the amount of the order chosen last is kept here. It is 0 until
  // a card's pay button is pressed.
  const [needPayTotal, setNeedPayTotal] = useState<Paise>(0);

  const pay = (order: OrderListEntry) => {
    setNeedPayTotal(order.need_pay_total);
    openPayNow(order.id);
  };
  const completePayment = (status: PaymentStatus, providerCode?: string) => {
    // Mark the list as stale instead of refetching this tab: another one may be open by then.
    if (status === 'success') setTimeout(() => dispatch(refreshOrdersList()), PAYMENT_DELAY_MS);
    // Receives any status, not just 'success', so the caller has to check it. A payment without a
    // provider code is passed on too.
    if (providerCode !== 'tarvel_wallet') onPaymentSuccess(status);
  };

  const renderContent = () => {
    // Keep these checks ahead of those on orderList: until this tab's first page arrives, the
    // state may still hold another tab's orders, which would appear here under the wrong tab.
    if (pages.isLoading) return <LoadingSpinner style={styles.filling} />;
    if (pages.hasFailed) {
      return (
        <View style={styles.failure}>
          <UnavailableNotice onRetry={pages.refresh} />
        </View>
      );
    }
    if (orderList.length === 0) {
      return <NoOrders label={ORDERS_TABS.find(({ key }) => key === tab)?.label ?? ''} />;
    }
    // Pictures arrive separately from the orders, so extraData makes the visible cards render
    // again. After a failed page, reaching the end loads nothing more; only the footer's retry
    // requests that page again.
    return (
      <FlashList
        data={orderList}
        // Add the index: if a new order shifts the pages, the list may contain an order twice.
        keyExtractor={({ id }, index) => `${id}/${index}`}
        renderItem={({ item }) => (
          <OrderCard
            order={item}
            pictures={pictures.paths}
            onOpen={() => openOrder(item.id)}
            onPayNow={() => pay(item)}
          />
        )}
        extraData={pictures.paths}
        onEndReached={pages.hasFailedNext ? undefined : pages.loadNext}
        refreshControl={<RefreshControl refreshing={false} onRefresh={pages.refresh} />}
        contentContainerStyle={{ paddingTop: 10, paddingBottom: bottom }}
        ListHeaderComponent={isBusiness ? <CustomerTurnover style={styles.turnover} /> : null}
        ListFooterComponent={
          <PagesFooter
            isLoading={pages.isLoadingNext}
            hasFailed={pages.hasFailedNext}
            onRetry={pages.loadNext}
          />
        }
      />
    );
  };
  // The modal stays outside renderContent, so it remains mounted while the content switches
  // between spinner, notice and list.
  return (
    <View style={styles.filling}>
      <RefetchOverlay isRunning={pages.isRenewing} size="large" style={styles.filling}>
        {renderContent()}
      </RefetchOverlay>
      <PayNowModal needPayTotal={needPayTotal} onComplete={completePayment} />
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  failure: { flex: 1, justifyContent: 'center', padding: 15 },
  turnover: { marginHorizontal: 15, marginBottom: 20 },
});
