import type { UnixTime } from './orders';
import type { Paise } from './parts';

export interface DocumentTypeInfo {
  label: string;
  apiKey: 'customer-invoice' | 'credit-note' | 'debit-note';
  /** Debit notes have no template and can't be downloaded. */
  documentTemplateKey?: 'customer_invoice' | 'customer_creditnote';
}

export interface OrderDocument {
  id: number;
  number: string | null;
  date: UnixTime;
  sellerName: string;
  amount: Paise;
  taxAmount: Paise;
  totalAmount: Paise;
}

export type OrderDocuments = Partial<
  Record<'invoices' | 'credit_notes' | 'debit_notes', OrderDocument[] | null>
>;

export type DocumentKind = 'invoice' | 'creditNote' | 'debitNote';

/** A row of the customer's documents. */
export interface DocumentsGridEntry {
  id: number;
  document: DocumentKind;
  number: string | null;
  orderNumber: string;
  total: Paise;
  date: UnixTime;
  /** Added by the app. */
  type: DocumentTypeInfo;
}

export interface DocumentTemplate {
  /** A `documentTemplateKey`, or a kind that the app doesn't draw. */
  type: string;
  template: string;
}

/** The data of a document. The app only passes it on to the backend, which renders the PDF. */
export interface DocumentData {
  number: string | null;
  [field: string]: unknown;
}

export interface CustomerDocumentItem {
  partNumber: string;
  description: string;
  /** The tax code of the goods. */
  hsn: string;
  qty: number;
  amount: Paise;
  gstPercent: number;
  gstAmount: Paise;
  total: Paise;
}
