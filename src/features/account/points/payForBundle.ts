import type { BundlePaymentOrder, RechargeBundle } from '@/api/records/points';
import { CURRENT_CURRENCY, TARVEL_LOGO_SMALL } from '@/app/constants';
import { settings } from '@/app/settings';
import { razorpay, type RazorpayOptions } from '@/platform/payments';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { colors } from '@/ui/colors';

const toOptions = (order: BundlePaymentOrder, bundle: RechargeBundle): RazorpayOptions => ({
  key: order.key,
  name: settings.MERCHANT_NAME,
  description: order.description,
  image: TARVEL_LOGO_SMALL,
  order_id: order.orderId,
  currency: CURRENT_CURRENCY,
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
  theme: { color: colors.RAZORPAY_THEME },
});

export const tellNotPaid = () =>
  showTimeoutAlert({ type: 'error', message: 'Payment was not complete' });

/** Shows the payment sheet for a bundle that was ordered. Answers whether she has paid. */
export const payForBundle =
  (order: BundlePaymentOrder, bundle: RechargeBundle): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      await razorpay.open(toOptions(order, bundle));
    } catch {
      dispatch(tellNotPaid());
      return false;
    }
    dispatch(showTimeoutAlert({ type: 'success', message: 'Payment was complete!' }));
    return true;
  };
