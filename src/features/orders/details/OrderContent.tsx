/*
 * Loads one order and shows it under a row of tabs, with a header that stays across them. The
 * query only triggers the loading: the order and its error are read from the orders state in the
 * store. The last order received stays visible during a refetch, and an error either leaves the
 * screen or is shown above that order. Which tab is open, and which single shipment or document it
 * is limited to, is kept as one value, which a box number from the route overrides.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { OrderInfoFailure } from '@/api/records/orders';
import type { PaymentStatus } from '@/api/records/payments';
import { showErrorBody } from '@/api/showErrorBody';
import { PayNowModal } from '@/features/checkout/PayNowModal';
import { ReturnList } from '@/features/returns/ReturnList';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { receiveDownloadDocument, resetOrderInfoError } from '@/store/ordersActions';
import { selectOrdersState } from '@/store/ordersReducer';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { ScrollView, type ScrollViewRef } from '@/ui/ScrollView';
import { DocumentsList } from '../documents/DocumentsList';
import {
  InvoiceDetailsModal,
  type InvoiceDetailsModalHandle,
} from '../documents/InvoiceDetailsModal';
import { ItemsList } from '../items/ItemsList';
import { ordersApi, refetchOrder } from '../ordersApi';
import { OrderTabs, PAYMENT_DELAY_MS, type OrderTab } from '../ordersConstants';
import { OrdersTabBar } from '../OrdersTabBar';
import { PaymentsList } from '../payments/PaymentsList';
import { RefundsModal, type RefundsModalHandle } from '../payments/RefundsModal';
import { RefetchOverlay } from '../RefetchOverlay';
import { ShipmentsList } from '../shipments/ShipmentsList';
import { useLastDefined } from '../useLastDefined';
import { useRefetchAfterAbsence } from '../useRefetchAfterAbsence';
import { leaveOrder } from './leaveOrder';
import { OrderHeader } from './OrderHeader';
import { refetchOpenOrder } from './refetchOpenOrder';

const { ITEMS, PAYMENTS, SHIPMENTS, RETURNS, DOCUMENTS } = OrderTabs;
/**
 * Each value of `OrderTabs` is both the tab's key and its visible label, and their order there is
 * the order in the bar.
 */
const TABS = Object.values(OrderTabs).map((tab) => ({ key: tab, label: tab }));

interface Opened {
  tab: OrderTab;
  /** If set, the tab shows only the shipment or document with this id. */
  id?: number;
}

interface Props {
  /** The order's id, or its number with ":" for each "/". */
  orderKey: string;
  /** The number of a box from a deep link: only this box is shown. */
  boxNumber?: string;
  /** Called when something else in the order is opened, to remove `boxNumber`. */
  onForgetBox: () => void;
  /** The order can't be shown. */
  onFail: () => void;
}

/**
 * The statuses that close the screen even if the order is already shown. A status that isn't
 * numeric becomes NaN in the check and matches neither.
 */
const REFUSALS = [403, 404];

/** The content of an order's screen. It is unmounted while another screen is focused. */
export function OrderContent({ orderKey, boxNumber, onForgetBox, onFail }: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { orderInfo: latest, orderInfoError } = useAppSelector(selectOrdersState);
  // Read separately, because the hook below needs it as an option and can't use its own result.
  // Only a failed request is repeated when the connection returns.
  const { isError } = ordersApi.endpoints.getOrderInfo.useQueryState(orderKey);
  const { isFetching } = ordersApi.useGetOrderInfoQuery(orderKey, {
    refetchOnReconnect: isError,
  });
  // Passing undefined during a fetch keeps the previous order on screen. On the first load there
  // is none, so the spinner shows instead of an order that the store may still hold from before.
  const orderInfo = useLastDefined(isFetching ? undefined : latest);
  const [chosen, setChosen] = useState<Opened>({ tab: ITEMS });
  const [isJustPaid, setIsJustPaid] = useState(false);
  const scroller = useRef<ScrollViewRef>(null);
  const refundsSheet = useRef<RefundsModalHandle>(null);
  const invoiceSheet = useRef<InvoiceDetailsModalHandle>(null);
  // A box number wins over `chosen` and sets no id, as `ShipmentsList` gets the box number itself.
  const { tab, id }: Opened = boxNumber ? { tab: SHIPMENTS } : chosen;

  // Does nothing on mount. The returned function runs on unmount, also when a new `key` replaces
  // this order with another.
  useEffect(() => () => dispatch(leaveOrder()), [dispatch]);
  // An effect event sees the current `orderInfo` and `onFail` without being a dependency.
  // Otherwise each newly loaded order would run the effect again for the same error.
  const fail = useEffectEvent((failure: OrderInfoFailure) => {
    // For example, a 500 during a refetch keeps the order and shows the error, while a 404 leaves
    // the screen. Without an order, any failure leaves it.
    if (!orderInfo || REFUSALS.includes(Number(failure.status))) {
      onFail();
      return;
    }
    // A refetch failed: keep showing the order we have.
    dispatch(showErrorBody(failure));
    dispatch(resetOrderInfoError());
  });
  useEffect(() => {
    if (orderInfoError) fail(orderInfoError);
  }, [orderInfoError]);

  const reload = () => {
    // The id comes from the loaded order, since `orderKey` may be an order number instead. Before
    // the first load there is nothing to refetch.
    if (orderInfo) dispatch(refetchOrder(orderInfo.id, orderKey));
  };
  useRefetchAfterAbsence(async () => {
    // Don't start a second fetch beside a running one.
    if (!orderInfo || isFetching) return false;
    return dispatch(refetchOpenOrder({ id: orderInfo.id, orderKey, tab }));
  });

  const open = (next: Opened) => {
    dispatch(receiveDownloadDocument());
    scroller.current?.scrollTo({ y: 0, animated: false });
    setChosen(next);
    // Without this, `boxNumber` would keep the shipments tab open: a press on another tab would
    // change `chosen`, but not `tab`.
    if (boxNumber) onForgetBox();
  };
  const completePayment = (status: PaymentStatus, providerCode?: string) => {
    if (status !== 'success') return;
    // For a payment by any other provider, or without a provider code, the header shows it as
    // pending until the order is marked as paid.
    setIsJustPaid(providerCode !== 'tarvel_wallet');
    // Right after a success the order may still be unpaid on the server, so the refetch waits.
    setTimeout(reload, PAYMENT_DELAY_MS);
  };

  // False while no order is loaded. The header and the items list get the same value, so they
  // agree on whether the order can be cancelled.
  const canCancel = orderInfo?.status === 'New' && !orderInfo.paid;
  return (
    <View style={styles.page}>
      <OrdersTabBar tabs={TABS} selected={tab} onSelect={(next) => open({ tab: next })} />
      <View style={styles.page}>
        <ScrollView
          ref={scroller}
          refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
          contentContainerStyle={[styles.content, { paddingBottom: 20 + bottom }]}
        >
          {!orderInfo && <LoadingSpinner />}
          {orderInfo && (
            <>
              <RefetchOverlay isRunning={isFetching}>
                <OrderHeader
                  orderInfo={orderInfo}
                  hasFacts={tab === ITEMS}
                  canCancel={canCancel}
                  isJustPaid={isJustPaid}
                />
              </RefetchOverlay>
              {tab === ITEMS && (
                <ItemsList
                  orderInfo={orderInfo}
                  showCancelOrderButton={canCancel}
                  onOpenShipment={(shipment) => open({ tab: SHIPMENTS, id: shipment })}
                  onOpenInvoice={(invoice) => open({ tab: DOCUMENTS, id: invoice })}
                />
              )}
              {tab === PAYMENTS && (
                <PaymentsList
                  orderId={orderInfo.id}
                  onOpenPaymentsRefundsModal={(refunds) => refundsSheet.current?.openModal(refunds)}
                />
              )}
              {tab === SHIPMENTS && (
                <ShipmentsList orderInfo={orderInfo} shipmentId={id} boxNumber={boxNumber} />
              )}
              {tab === RETURNS && <ReturnList orderId={orderInfo.id} />}
              {tab === DOCUMENTS && (
                <DocumentsList
                  orderId={orderInfo.id}
                  invoiceId={id}
                  onOpenDocumentsDetailsModal={(number, lines) =>
                    invoiceSheet.current?.openModal(number, lines)
                  }
                />
              )}
            </>
          )}
        </ScrollView>
        <LinearGradient colors={['#fff', 'rgba(255, 255, 255, 0)']} style={styles.fade} />
      </View>
      <RefundsModal ref={refundsSheet} />
      <InvoiceDetailsModal ref={invoiceSheet} />
      <PayNowModal needPayTotal={orderInfo?.need_pay} onComplete={completePayment} />
    </View>
  );
}

/**
 * `fade` lies over the top 35 points of the scrolling content, so it has to let touches through.
 * The content starts at 30, under the nearly transparent end of the gradient.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 25, paddingTop: 30, paddingHorizontal: 15 },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: 35, pointerEvents: 'none' },
});
