/*
 * Turns the outcome of a first page into analytics events, using the totals and connection that
 * the store holds at that moment.
 */
import { CleverTapService } from '@/analytics/CleverTapService';
import type { OrdersTabKey } from '@/api/records/orders';
import type { AppThunk } from '@/store/AppThunk';

/**
 * An unknown value, null or undefined, is reported as 'no' as well.
 */
const toYesOrNo = (value: boolean | null | undefined) => (value ? 'yes' : 'no');

/**
 * Reports to analytics that the first page of a tab has loaded, or the error with the state of the
 * connection.
 */
export const reportFirstPage =
  (tab: OrdersTabKey, error: unknown): AppThunk =>
  (_dispatch, getState) => {
    const { orders, network } = getState();
    const { orderTotals, orderTotalsLoading } = orders;
    // Known totals win even while newer ones load, so 'loading' appears only if there are none
    // yet.
    const count = orderTotals ? orderTotals[tab] : orderTotalsLoading ? 'loading' : 'undefined';
    if (!error) {
      CleverTapService.recordEvent('Orders loaded', { tab, page: 1, count });
      return;
    }
    const connection = network.connectionInfo;
    // Without connection details this event is skipped, but the error below is still reported.
    if (connection) {
      CleverTapService.recordEvent('Net Info', {
        type: connection.type,
        isConnected: toYesOrNo(connection.isConnected),
        isInternetReachable: toYesOrNo(connection.isInternetReachable),
        isWifiEnabled: toYesOrNo(connection.isWifiEnabled),
      });
    }
    CleverTapService.recordEvent('Can’t load orders', {
      Platform: 'app',
      'Opened tab': tab,
      Count: count,
      Error: JSON.stringify(error),
    });
  };
