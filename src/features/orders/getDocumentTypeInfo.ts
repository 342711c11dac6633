import type { DocumentTypeInfo } from '@/api/records/documents';
import {
  CustomerDocumentTemplateTypeApi,
  CustomerDocumentTypeApi,
  CustomerDocumentTypeLabel,
  type DocumentKindKey,
} from './documentConstants';

/** What every row of documents carries as its type. */
export const getDocumentTypeInfo = (kind: DocumentKindKey): DocumentTypeInfo => ({
  label: CustomerDocumentTypeLabel[kind] ?? 'Document',
  apiKey: CustomerDocumentTypeApi[kind],
  documentTemplateKey: CustomerDocumentTemplateTypeApi[kind],
});
