import type { RootState } from '@/store/rootReducer';

/** The PIN for a page's offers: the page's own, else the shipping address's, else the last checked one. */
export function selectPagePin({ user, core }: RootState, own?: number | string) {
  const pin = own || user.profile?.addresses?.shipping?.pin || core.pinInfo?.pin;
  return Number(pin) || undefined;
}
