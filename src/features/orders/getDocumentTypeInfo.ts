import type { DocumentTypeInfo } from '@/api/records/documents';
import {
  CustomerDocumentTemplateTypeApi,
  CustomerDocumentTypeApi,
  CustomerDocumentTypeLabel,
  type DocumentKindKey,
} from './documentConstants';

/** The label of a kind of document, and its names in the shop's URLs and templates. */
export const getDocumentTypeInfo = (kind: DocumentKindKey): DocumentTypeInfo => ({
  label: CustomerDocumentTypeLabel[kind] ?? 'Document',
  apiKey: CustomerDocumentTypeApi[kind],
  documentTemplateKey: CustomerDocumentTemplateTypeApi[kind],
});
