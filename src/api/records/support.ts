export interface SupportTicket {
  email: string;
  name: string;
  /** The code of one of the configured question types. */
  questionType?: number | string;
  comment: string;
  orderNumber?: string;
  /** Where the attached files are stored. */
  files?: string[];
}
