import type { PayOrderResult } from '@/api/records/payments';
import { settings } from '@/app/settings';
import { isRecord } from '@/platform/isRecord';
import { paytm } from '@/platform/payments';
import type { PaymentEnding } from './PaymentEnding';

export async function payByPaytm({ data }: PayOrderResult): Promise<PaymentEnding> {
  if (!data || !('txnToken' in data)) return { status: 'failed' };
  try {
    const answer = await paytm.startTransaction({
      orderId: data.order_id,
      mid: data.mid,
      txnToken: data.txnToken,
      amount: String(data.txn_amount),
      callbackUrl: data.callback_url,
      isStaging: settings.ENV !== 'production',
    });
    const isPaid = isRecord(answer) && answer.STATUS === 'TXN_SUCCESS';
    return isPaid ? { report: answer } : { status: 'failed' };
  } catch {
    return { status: 'failed' };
  }
}
