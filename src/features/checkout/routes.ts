/*
 * Declares the parameters of the checkout's routes and how their screens are loaded.
 */
import type { PaymentStatus } from '@/api/records/payments';
import type { Screens } from '@/navigation/routes';
import type { CHECKOUT_STEPS } from '@/store/checkoutSteps';

export type CheckoutRoutes = {
  /** The cart is the checkout's first step. */
  Checkout: { step: CHECKOUT_STEPS };
  SuccessOrder: { status: PaymentStatus };
};

/**
 * Each screen's module is imported when its loader is called. `satisfies` checks the names but
 * keeps the exact types.
 */
export const checkoutScreens = {
  Checkout: async () => (await import('./CheckoutPage')).CheckoutPage,
  SuccessOrder: async () => (await import('./SuccessOrderPage')).SuccessOrderPage,
} satisfies Partial<Screens<keyof CheckoutRoutes>>;
