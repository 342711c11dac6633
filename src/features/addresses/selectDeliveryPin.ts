import type { RootState } from '@/store/rootReducer';

/** The PIN code for prices and delivery times: the customer's default one, or the one entered as a guest. */
export const selectDeliveryPin = ({ user, core }: RootState) =>
  user.profile?.addresses?.shipping?.pin || core.guestPinInfo?.pin;
