import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import {
  DOCUMENTS_PER_PAGE,
  documentsApi,
  useLazyGetDocumentsGridQuery,
  type DocumentFilters,
} from '../documentsApi';

/** Loads the documents that match the filters, page by page, into the orders state. */
export function useDocumentPages(filters: DocumentFilters) {
  const { documentsTotal } = useAppSelector(selectOrdersState);
  const total = documentsApi.useGetDocumentsGridTotalQuery(filters);
  const [getPage, { data: rows, originalArgs, isUninitialized, isFetching, isError }] =
    useLazyGetDocumentsGridQuery();
  const { page = 1, reload = true } = originalArgs ?? {};
  const isFirst = page === 1;

  const load = (next: number, options?: { reload: boolean }) => {
    void getPage({ filters, page: next, ...options });
    if (total.isError) void total.refetch();
  };
  const loadFirst = useEffectEvent(() => load(1));
  useEffect(() => loadFirst(), []);

  return {
    isLoading: isUninitialized || (isFetching && isFirst && reload),
    isRefreshing: isFetching && isFirst && !reload,
    isLoadingNext: isFetching && !isFirst,
    isBusy: isUninitialized || isFetching || total.isFetching,
    hasFailed: isError && isFirst,
    hasFailedNext: isError && !isFirst,
    /** Reloads the first page. The old rows stay visible until the response. */
    refresh: () => load(1, { reload: false }),
    loadAgain: () => load(page),
    loadNext() {
      // Without the total, which may be loading or have failed, a full page means that there may be more.
      const hasMore = documentsTotal
        ? page * DOCUMENTS_PER_PAGE < documentsTotal
        : rows?.length === DOCUMENTS_PER_PAGE;
      if (!isFetching && hasMore) void getPage({ filters, page: page + 1 });
    },
  };
}
