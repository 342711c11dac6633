import type { DeliveryInfo } from '@/api/records/checkout';
import type { CartState } from '@/store/cartReducer';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import type { ReviewedOrder } from '../review/composeCheckoutOrder';
import { getCartChange, type CartChange } from './getCartChange';
import { isBelowMinimum } from './orderMinimum';

const { CART, AUTHORIZATION, DELIVERY, PAYMENT } = CHECKOUT_STEPS;

/** How far the customer has come, and what she has decided on her way. */
export interface CheckoutProgress {
  step: CHECKOUT_STEPS;
  deliveryInfo: DeliveryInfo;
  /** As she has reviewed it. */
  order?: ReviewedOrder;
  /** The order is being placed or paid. Until that has ended, nothing leads back from it. */
  isPlacing?: boolean;
  /** Leads on to the order while its payment is at the provider's, who may never answer. */
  goOn?: () => void;
}

/** Why the cart can't be ordered as it is. */
export type CartProblem = CartChange | 'minimum';

/** What she decided holds until she goes back to the cart, and for nobody else. */
export function moveTo(progress: CheckoutProgress, step: CHECKOUT_STEPS): CheckoutProgress {
  if (progress.isPlacing) return progress;
  return step > AUTHORIZATION ? { ...progress, step } : { step, deliveryInfo: {} };
}

export function findCartProblem(
  { step, isPlacing }: CheckoutProgress,
  cart: CartState,
): CartProblem | undefined {
  // A cart that is being priced tells nothing, nor does the one that an order has emptied.
  if (cart.isFetching || isPlacing) return undefined;
  const change = step === AUTHORIZATION ? undefined : getCartChange(cart);
  return change ?? (step > CART && isBelowMinimum(cart) ? 'minimum' : undefined);
}

/** Leads her from a step that lacks something to the one where that can be mended. */
export function toPossibleStep(
  progress: CheckoutProgress,
  problem: CartProblem | undefined,
  isSignedIn: boolean,
): CheckoutProgress {
  const { step, deliveryInfo, order, isPlacing } = progress;
  if (isPlacing) return progress;
  // She hasn't gone back by herself: her order still goes to the address that she has chosen.
  if (problem) return step === CART ? progress : { step: CART, deliveryInfo };
  if (step > AUTHORIZATION && !isSignedIn) return moveTo(progress, AUTHORIZATION);
  return step === PAYMENT && !order ? moveTo(progress, DELIVERY) : progress;
}
