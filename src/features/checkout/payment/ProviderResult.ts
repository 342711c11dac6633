import type { PaymentReport, PaymentStatus } from '@/api/records/payments';

/** How a payment at a provider ended. */
export interface ProviderResult {
  /** Missing when only the shop can tell. */
  status?: PaymentStatus;
  /** What to report to the shop. */
  report?: PaymentReport;
}
