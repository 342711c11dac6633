import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { PayOrderResult, RazorpayNotes, RazorpayPayment } from '@/api/records/payments';
import { razorpay, type RazorpayOptions } from '@/platform/payments';
import { RazorpayError } from '@/platform/RazorpayError';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { razorpayLook } from '@/ui/razorpayLook';
import type { ProviderResult } from './ProviderResult';

/** The error codes for a sheet that the customer has closed. */
const CANCELLED = [0, 2];

const toOptions = (payment: RazorpayPayment, notes: RazorpayNotes): RazorpayOptions => ({
  ...razorpayLook,
  key: payment.api_key,
  description: `#${payment.number}`,
  amount: payment.amount,
  prefill: { email: payment.email, contact: payment.phone, name: payment.name },
  notes,
  ...(payment.token_id && { order_id: payment.token_id }),
});

const toReport = (id: string, notes: RazorpayNotes) => ({
  payload: { payment: { entity: { id, notes } } },
});

export async function payByRazorpay({ data }: PayOrderResult): Promise<ProviderResult> {
  if (!data || !('api_key' in data)) return { status: PAYMENT_STATUS.FAILED };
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
      status: PAYMENT_STATUS.FAILED,
      ...(isCancelled && { report: { paymentCanceled: true, ...toReport('', notes) } }),
    };
  }
}
