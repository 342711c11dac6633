import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { isAborted } from '@/api/BaseQueryError';
import type { OrdersListReply, OrdersTabKey } from '@/api/records/orders';
import { createUuid } from '@/platform/createUuid';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectNetworkState } from '@/store/networkReducer';
import { refreshOrdersList } from '@/store/ordersActions';
import { selectOrdersState } from '@/store/ordersReducer';
import { useGetOrdersListMutation } from '../ordersApi';
import type { PartPictures } from '../usePartPictures';
import { useRefetchAfterAbsence } from '../useRefetchAfterAbsence';
import { refetchFirstOrders } from './refetchFirstOrders';
import { reportFirstPage } from './reportFirstPage';

const PAGE_SIZE = 10;

interface Props {
  tab: OrdersTabKey;
  pictures: PartPictures;
  /** Called when the orders are refetched: their totals may have changed as well. */
  onRefresh: () => void;
}

/** Loads the orders of one tab, page after page. They are kept in the orders state. */
export function useOrderPages({ tab, pictures, onRefresh }: Props) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { connectionInfo } = useAppSelector(selectNetworkState);
  const isOnline = connectionInfo?.isInternetReachable !== false;
  const { orderList, orderListTotal, orderListOwner, orderListNeedRefresh } =
    useAppSelector(selectOrdersState);
  const [getOrdersList, { originalArgs, isLoading, isError }] = useGetOrdersListMutation();
  const requestedPage = originalArgs?.page ?? 1;
  const isFirst = requestedPage === 1;
  const hasFailed = isError && isFirst;
  // The state may hold the orders of another tab, or of a second orders screen that a link has opened above.
  const [owner] = useState(createUuid);
  const isOwn = orderListOwner === owner;
  const hasOrders = isOwn && orderList.length > 0;
  const needsFirstLoad = !isOwn && !isLoading && !hasFailed;
  /**
   * The last page that was requested. If that was page 1, it may have had the size of several pages: count
   * the orders.
   */
  const page = isFirst ? Math.ceil(orderList.length / PAGE_SIZE) || 1 : requestedPage;

  const loadPictures = ({ data }: OrdersListReply) => {
    const items = data.flatMap((order) => order.items ?? []);
    void pictures.load(items.map(({ partId }) => partId));
  };
  const load = async (next: number, pageCount = 1) => {
    const limit = pageCount * PAGE_SIZE;
    const { data, error } = await getOrdersList({ page: next, limit, tab: [tab], owner });
    if (isAborted(error)) return;
    if (next === 1) dispatch(reportFirstPage(tab, error));
    if (data) loadPictures(data);
  };
  const refresh = () => {
    onRefresh();
    void load(1);
  };
  /** Refetches all loaded orders in one request, so that the scroll position stays. */
  const renew = () => {
    onRefresh();
    void load(1, hasOrders ? page : 1);
  };
  const begin = useEffectEvent(() => {
    if (needsFirstLoad) void load(1);
    else if (isOnline && (orderListNeedRefresh || hasFailed)) renew();
  });
  useEffect(() => {
    if (isFocused) begin();
  }, [isFocused, needsFirstLoad, orderListNeedRefresh, isOnline]);
  useRefetchAfterAbsence(async () => {
    if (isLoading || needsFirstLoad || orderListNeedRefresh) return false;
    if (hasFailed) {
      // No orders are shown, so a failure can't remove any: refetch with a loading state.
      dispatch(refreshOrdersList());
      return true;
    }
    const pageCount = Math.ceil(orderList.length / PAGE_SIZE) || 1;
    const limit = pageCount * PAGE_SIZE;
    const response = await dispatch(refetchFirstOrders({ limit, tab: [tab], owner }));
    if (response) loadPictures(response);
    return Boolean(response);
  });

  return {
    isLoading: needsFirstLoad || (isLoading && isFirst && !hasOrders),
    isRenewing: isLoading && isFirst && hasOrders,
    hasFailed,
    isLoadingNext: isLoading && !isFirst,
    hasFailedNext: isError && !isFirst,
    refresh,
    /** Loads the next page, or retries the one that has failed. */
    loadNext() {
      if (isError) void load(page);
      else if (!isLoading && page * PAGE_SIZE < orderListTotal) void load(page + 1);
    },
  };
}
