import type { OrderChoice } from './SelectOrder';
import type { SupportFormQuestion } from './SupportFormConfig';

/** What the ticket form holds. Fields that the question doesn't ask for are undefined. */
export interface TicketValues {
  email: string;
  name: string;
  ticketFields: SupportFormQuestion | null;
  orderNumber?: OrderChoice | null;
  description?: string;
}
