import type { PaymentReport, PaymentStatus } from '@/api/records/payments';

/** How the customer came back from a provider. */
export interface ProviderResult {
  /** Missing when only the backend can tell. */
  status?: PaymentStatus;
  /** What the backend has to hear of it. */
  report?: PaymentReport;
}
