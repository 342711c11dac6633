import type { DocumentKind, DocumentTypeInfo, OrderDocuments } from '@/api/records/documents';

/** An order's documents come under plural names, the list of all documents has singular ones. */
export type DocumentKindKey = DocumentKind | keyof OrderDocuments;

/** Each kind's name in the URLs of a document's data and items. */
export const CustomerDocumentTypeApi = {
  credit_notes: 'credit-note',
  creditNote: 'credit-note',
  debit_notes: 'debit-note',
  debitNote: 'debit-note',
  invoices: 'customer-invoice',
  invoice: 'customer-invoice',
} as const satisfies Record<DocumentKindKey, DocumentTypeInfo['apiKey']>;

/** The type of the template for each kind's PDF. Debit notes have none. */
export const CustomerDocumentTemplateTypeApi: Partial<
  Record<DocumentKindKey, DocumentTypeInfo['documentTemplateKey']>
> = {
  credit_notes: 'customer_creditnote',
  creditNote: 'customer_creditnote',
  invoices: 'customer_invoice',
  invoice: 'customer_invoice',
};

export const CustomerDocumentTypeLabel = {
  credit_notes: 'Credit note',
  creditNote: 'Credit note',
  debit_notes: 'Debit note',
  debitNote: 'Debit note',
  invoices: 'Invoice',
  invoice: 'Invoice',
} as const satisfies Record<DocumentKindKey, string>;
