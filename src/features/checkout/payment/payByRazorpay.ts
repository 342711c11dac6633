import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { PayOrderResult, RazorpayNotes, RazorpayPayment } from '@/api/records/payments';
import { CURRENT_CURRENCY, TARVEL_LOGO_SMALL } from '@/app/constants';
import { settings } from '@/app/settings';
import { razorpay, type RazorpayOptions } from '@/platform/payments';
import { RazorpayError } from '@/platform/RazorpayError';
import { colors } from '@/ui/colors';
import type { PaymentEnding } from './PaymentEnding';

/** The customer has closed the sheet. */
const CANCELLED = [0, 2];

const toOptions = (payment: RazorpayPayment, notes: RazorpayNotes): RazorpayOptions => ({
  key: payment.api_key,
  name: settings.MERCHANT_NAME,
  description: `#${payment.number}`,
  image: TARVEL_LOGO_SMALL,
  currency: CURRENT_CURRENCY,
  amount: payment.amount,
  prefill: { email: payment.email, contact: payment.phone, name: payment.name },
  notes,
  theme: { color: colors.RAZORPAY_THEME },
  ...(payment.token_id && { order_id: payment.token_id }),
});

const toReport = (id: string, notes: RazorpayNotes) => ({
  payload: { payment: { entity: { id, notes } } },
});

export async function payByRazorpay({ data }: PayOrderResult): Promise<PaymentEnding> {
  if (!data || !('api_key' in data)) return { status: 'failed' };
  const notes: RazorpayNotes = {
    order_number: data.number,
    order_id: String(data.order_id),
    payment_id: String(data.payment_id),
  };
  try {
    const { payment_id, razorpay_payment_id } = await razorpay.open(toOptions(data, notes));
    void CrashlyticsService.log('razorpay_success');
    return { report: toReport(payment_id || razorpay_payment_id || '', notes) };
  } catch (error) {
    void CrashlyticsService.log('razorpay_error');
    const isCancelled = error instanceof RazorpayError && CANCELLED.includes(error.code);
    return {
      status: 'failed',
      ...(isCancelled && { report: { paymentCanceled: true, ...toReport('', notes) } }),
    };
  }
}
