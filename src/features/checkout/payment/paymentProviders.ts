import {
  EVENT_CHECKOUT_STEP_PAYMENT_BANK,
  EVENT_CHECKOUT_STEP_PAYMENT_PAYTM,
  EVENT_CHECKOUT_STEP_PAYMENT_RAZOR,
  EVENT_CHECKOUT_STEP_PAYMENT_TARVEL_WALLET,
} from '@/analytics/events';
import type { PayOrderResult } from '@/api/records/payments';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { payByPaytm } from './payByPaytm';
import { payByRazorpay } from './payByRazorpay';
import type { ProviderResult } from './ProviderResult';

interface Provider {
  /** The provider's id contains this text. */
  name: string;
  event: string;
  /** The customer pays in the provider's own sheet. Without one, the payment is made as soon as it starts. */
  opensSheet: boolean;
  /** Opens the provider's sheet, or reads from the started payment whether it was successful. */
  pay: (payment: PayOrderResult) => ProviderResult | Promise<ProviderResult>;
}

const toResult = (isPaid: boolean | undefined): ProviderResult => ({
  status: isPaid ? PAYMENT_STATUS.SUCCESS : PAYMENT_STATUS.FAILED,
});

/**
 * The supported providers. The first one whose name matches counts. A new provider also needs:
 * - an event in `src/analytics/events.ts`
 * - a logo in `src/ui/iconDrawings.tsx` and `getPaymentMethodIcon.ts`, and its name for screen readers in
 *   `PaymentProvidersList.tsx`
 * - for a sheet of its own: the SDK in `src/platform/payments.ts`, a stand-in in `payments.web.ts`, the
 *   records in `src/api/records/payments.ts`, and a function like `payByPaytm`
 * - in the local backend: `paymentProviders.ts` and `orderPayments.ts` in `backend/customers`
 */
const PAYMENT_PROVIDERS: Provider[] = [
  {
    name: 'razorpay',
    event: EVENT_CHECKOUT_STEP_PAYMENT_RAZOR,
    opensSheet: true,
    pay: payByRazorpay,
  },
  {
    name: 'paytm',
    event: EVENT_CHECKOUT_STEP_PAYMENT_PAYTM,
    opensSheet: true,
    pay: payByPaytm,
  },
  {
    name: 'bank',
    event: EVENT_CHECKOUT_STEP_PAYMENT_BANK,
    opensSheet: false,
    pay: ({ data }) => toResult(data && 'success' in data && data.success),
  },
  {
    name: 'tarvel_wallet',
    event: EVENT_CHECKOUT_STEP_PAYMENT_TARVEL_WALLET,
    opensSheet: false,
    pay: ({ paid }) => toResult(paid),
  },
];

export const findProvider = (id: string) => PAYMENT_PROVIDERS.find(({ name }) => id.includes(name));

export const opensSheet = (providerId: string) => findProvider(providerId)?.opensSheet ?? false;
