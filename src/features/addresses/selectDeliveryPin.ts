import type { RootState } from '@/store/rootReducer';

/** Where parts are delivered to, as far as that is known: it decides their prices and times. */
export const selectDeliveryPin = ({ user, core }: RootState) =>
  user.profile?.addresses?.shipping?.pin || core.guestPinInfo?.pin;
