import { marketplaceApi } from '@/api/marketplaceApi';
import type { AppStore } from '@/store/store';

/** Waits until no request runs, nor any that one of them has started. */
export async function waitForRequests(store: Pick<AppStore, 'dispatch'>): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve));
  const running = [
    ...store.dispatch(marketplaceApi.util.getRunningQueriesThunk()),
    ...store.dispatch(marketplaceApi.util.getRunningMutationsThunk()),
  ];
  if (running.length === 0) return;
  await Promise.all(running);
  await waitForRequests(store);
}
