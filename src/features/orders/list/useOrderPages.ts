import type { OrdersTabKey } from '@/api/records/orders';
import { isGivenUp } from '@/api/RequestFailure';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import { useOnFocus } from '@/ui/useOnFocus';
import { useGetOrdersListMutation } from '../ordersApi';
import type { PartPictures } from '../usePartPictures';
import { reportPage } from './reportPage';

const PAGE_SIZE = 10;

interface Props {
  tab: OrdersTabKey;
  pictures: PartPictures;
  /** The orders are loaded anew, so their numbers may have changed as well. */
  onRefresh: () => void;
}

/** Loads the orders of one tab, page after page. They are kept in the orders state. */
export function useOrderPages({ tab, pictures, onRefresh }: Props) {
  const dispatch = useAppDispatch();
  const { orderListTotal, orderListNeedRefresh } = useAppSelector(selectOrdersState);
  const [getOrdersList, { originalArgs, isUninitialized, isLoading, isError }] =
    useGetOrdersListMutation();
  const page = originalArgs?.page ?? 1;
  const isFirst = page === 1;

  const load = async (next: number) => {
    const { data, error } = await getOrdersList({ page: next, limit: PAGE_SIZE, tab: [tab] });
    if (isGivenUp(error)) return;
    dispatch(reportPage({ tab, page: next, error }));
    const items = data?.data.flatMap((order) => order.items) ?? [];
    void pictures.load(items.map(({ partId }) => partId));
  };
  const refresh = () => {
    onRefresh();
    void load(1);
  };
  useOnFocus(() => {
    if (isUninitialized) void load(1);
    else if (orderListNeedRefresh) refresh();
  });

  return {
    isLoading: isUninitialized || (isLoading && isFirst),
    hasFailed: isError && isFirst,
    isLoadingNext: isLoading && !isFirst,
    hasFailedNext: isError && !isFirst,
    refresh,
    /** A page that has failed is asked for again. */
    loadNext() {
      if (isError) void load(page);
      else if (!isLoading && page * PAGE_SIZE < orderListTotal) void load(page + 1);
    },
  };
}
