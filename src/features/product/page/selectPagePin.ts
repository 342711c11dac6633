import type { RootState } from '@/store/rootReducer';

/** Where a page's offers are delivered to: to the page's own PIN, else the customer's, else the last. */
export function selectPagePin({ user, core }: RootState, own?: number | string) {
  const pin = own || user.profile?.addresses?.shipping?.pin || core.pinInfo?.pin;
  return Number(pin) || undefined;
}
