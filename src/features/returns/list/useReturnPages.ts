import { useState } from 'react';
import { isAborted } from '@/api/BaseQueryError';
import type { SalesReturn } from '@/api/records/returns';
import { refetchQuery } from '@/api/refetchQuery';
import { useAppDispatch } from '@/store/hooks';
import { useLatestRequest } from '@/ui/useLatestRequest';
import { returnsApi } from '../returnsApi';

interface Pages {
  /** The returns of all loaded pages. */
  returns: SalesReturn[];
  /** The number of the last loaded page; 0 if there is none. */
  last: number;
  hasMore: boolean;
  /** The first page has failed to load. */
  hasFailed: boolean;
}

const NONE: Pages = { returns: [], last: 0, hasMore: false, hasFailed: false };

/**
 * Adds a page to the loaded returns. New returns shift the older ones to later pages, so a page may repeat
 * returns of the previous page: add each return only once.
 */
function addPage({ returns, last }: Pages, page: SalesReturn[]): Pages {
  const byId = new Map([...returns, ...page].map((entry) => [entry.returnItemId, entry]));
  // The shop doesn't say how many pages there are: a page without new returns is the last one.
  const hasMore = byId.size > returns.length;
  return { returns: [...byId.values()], last: last + 1, hasMore, hasFailed: false };
}

/** Loads all returns of a customer, page by page. */
export function useReturnPages(
  customerId: number,
  onLoad: (page: SalesReturn[], returns: SalesReturn[]) => void,
) {
  const dispatch = useAppDispatch();
  const [pages, setPages] = useState(NONE);
  const [loadingPage, setLoadingPage] = useState<number | undefined>(1);
  const startRequest = useLatestRequest();

  const load = async (before: Pages) => {
    const isLatest = startRequest();
    const page = before.last + 1;
    setLoadingPage(page);
    const { getCustomerReturns } = returnsApi.endpoints;
    const args = { customerId, page };
    const { isSuccess, data, error } = await dispatch(refetchQuery(getCustomerReturns, args));
    if (!isLatest() || isAborted(error)) return;
    setLoadingPage(undefined);
    if (isSuccess) {
      const loaded = addPage(before, data);
      setPages(loaded);
      onLoad(data, loaded.returns);
    } else if (page === 1) {
      setPages({ ...NONE, hasFailed: true });
    }
  };
  return {
    returns: pages.returns,
    hasFailed: pages.hasFailed,
    isLoading: loadingPage === 1,
    isLoadingNext: loadingPage !== undefined,
    refresh: () => void load(NONE),
    loadNext() {
      if (pages.hasMore && !loadingPage) void load(pages);
    },
  };
}
