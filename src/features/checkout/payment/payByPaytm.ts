import type { PayOrderResult } from '@/api/records/payments';
import { settings } from '@/config/settings';
import { isRecord } from '@/platform/isRecord';
import { paytm } from '@/platform/payments';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import type { ProviderResult } from './ProviderResult';

export async function payByPaytm({ data }: PayOrderResult): Promise<ProviderResult> {
  if (!data || !('txnToken' in data)) return { status: PAYMENT_STATUS.FAILED };
  try {
    const transaction = await paytm.startTransaction({
      orderId: data.order_id,
      mid: data.mid,
      txnToken: data.txnToken,
      amount: String(data.txn_amount),
      callbackUrl: data.callback_url,
      isStaging: settings.ENV !== 'production',
    });
    if (!isRecord(transaction)) return { status: PAYMENT_STATUS.FAILED };
    if (transaction.STATUS === 'TXN_SUCCESS') return { report: transaction };
    // The bank may still accept a pending payment: a second one would charge the customer twice.
    return {
      status: transaction.STATUS === 'PENDING' ? PAYMENT_STATUS.PENDING : PAYMENT_STATUS.FAILED,
    };
  } catch {
    return { status: PAYMENT_STATUS.FAILED };
  }
}
