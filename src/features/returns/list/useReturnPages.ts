import { useRef, useState } from 'react';
import { isAborted } from '@/api/BaseQueryError';
import type { SalesReturn } from '@/api/records/returns';
import { refetchQuery } from '@/api/refetchQuery';
import { useAppDispatch } from '@/store/hooks';
import { returnsApi } from '../returnsApi';

interface Pages {
  /** All that have come. */
  returns: SalesReturn[];
  /** The number of the last one that has come. */
  last: number;
  hasMore: boolean;
  /** Not even the first one has come. */
  hasFailed: boolean;
}

const NONE: Pages = { returns: [], last: 0, hasMore: false, hasFailed: false };

/** A return that was made meanwhile moves the others on: some come again with the next page. */
function addPage({ returns, last }: Pages, page: SalesReturn[]): Pages {
  const byId = new Map([...returns, ...page].map((entry) => [entry.returnItemId, entry]));
  const hasMore = byId.size > returns.length;
  return { returns: [...byId.values()], last: last + 1, hasMore, hasFailed: false };
}

/** All that a customer has ever sent back, page after page. */
export function useReturnPages(
  customerId: number,
  onLoad: (page: SalesReturn[], returns: SalesReturn[]) => void,
) {
  const dispatch = useAppDispatch();
  const [pages, setPages] = useState(NONE);
  const [loadingPage, setLoadingPage] = useState<number | undefined>(1);
  /** Starting again gives up what is under way. */
  const newest = useRef(0);

  const load = async (before: Pages) => {
    const request = ++newest.current;
    const page = before.last + 1;
    setLoadingPage(page);
    const { getCustomerReturns } = returnsApi.endpoints;
    const question = { customerId, page };
    // A failed request still hands on the answer before it.
    const { isSuccess, data, error } = await dispatch(refetchQuery(getCustomerReturns, question));
    if (request !== newest.current || isAborted(error)) return;
    setLoadingPage(undefined);
    if (isSuccess) {
      const shown = addPage(before, data);
      setPages(shown);
      onLoad(data, shown.returns);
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
