import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import {
  DOCUMENTS_PER_PAGE,
  documentsApi,
  useLazyGetDocumentsGridQuery,
  type DocumentFilters,
} from '../documentsApi';

/** Loads the documents that the filters let through, page after page. The orders state keeps them. */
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
    /** The rows stay until there are new ones. */
    refresh: () => load(1, { reload: false }),
    loadAgain: () => load(page),
    loadNext() {
      // She may reach the end before the total comes, if it does: then a full page promises another.
      const hasMore = documentsTotal
        ? page * DOCUMENTS_PER_PAGE < documentsTotal
        : rows?.length === DOCUMENTS_PER_PAGE;
      if (!isFetching && hasMore) void getPage({ filters, page: page + 1 });
    },
  };
}
