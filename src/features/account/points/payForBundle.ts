/*
 * Takes an ordered bundle through the Razorpay sheet and reports the outcome as an alert and as a
 * boolean. The callers use the boolean to decide whether to go on, such as by loading the balance
 * again.
 */
import type { BundlePaymentOrder, RechargeBundle } from '@/api/records/points';
import { razorpay, type RazorpayOptions } from '@/platform/payments';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { razorpayLook } from '@/ui/razorpayLook';

/**
 * What is charged comes from the order. The bundle only fills the notes, with its numbers turned
 * into strings.
 */
const toOptions = (order: BundlePaymentOrder, bundle: RechargeBundle): RazorpayOptions => ({
  ...razorpayLook,
  key: order.key,
  description: order.description,
  order_id: order.orderId,
  amount: order.amount,
  prefill: {
    email: order.customerEmail,
    contact: order.customerContact,
    name: order.customerName,
  },
  notes: {
    bundleId: String(bundle.id),
    bundleName: bundle.name,
    bundlePoints: String(bundle.points),
  },
});

/**
 * Also used by the callers when there is no order to pay for.
 */
export const showPaymentFailed = () => showErrorText('Payment was not complete');

/** Opens the payment sheet for a bundle that was ordered. Returns whether it was paid. */
export const payForBundle =
  (order: BundlePaymentOrder, bundle: RechargeBundle): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      // A rejection ends here as `false`, so callers need no `catch`.
      await razorpay.open(toOptions(order, bundle));
    } catch {
      dispatch(showPaymentFailed());
      return false;
    }
    dispatch(showTimeoutAlert({ type: 'success', message: 'Payment was complete!' }));
    return true;
  };
