/*
 * Shows the documents of one order as cards, in a single list. The query returns a separate list
 * for each kind; `newestFirst` merges them and attaches the type info that the cards and the
 * download need. The cards share one permission prompt, which each download passes through, and
 * hand their lines to the parent.
 */
import { useRef } from 'react';
import { isSameId } from '@/api/isSameId';
import type { CustomerDocumentItem, OrderDocuments } from '@/api/records/documents';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { documentsApi } from '../documentsApi';
import { getDocumentTypeInfo } from '../getDocumentTypeInfo';
import {
  StoragePermissionPrompt,
  type StoragePermissionPromptHandle,
} from '../StoragePermissionPrompt';
import { downloadDocument } from './downloadDocument';
import { OrderDocumentsItem } from './OrderDocumentsItem';

/**
 * The order matters for equal dates: `sort` is stable, so an invoice then comes before a credit
 * note.
 */
const KINDS = ['invoices', 'credit_notes', 'debit_notes'] as const;

/**
 * `flatMap` builds a new array, so `sort` doesn't touch the lists in the query cache. A missing
 * kind counts as empty.
 */
const newestFirst = (documents: OrderDocuments) =>
  KINDS.flatMap((kind) =>
    (documents[kind] ?? []).map((document) => ({ ...document, type: getDocumentTypeInfo(kind) })),
  ).sort((a, b) => b.date - a.date);

interface Props {
  orderId: number;
  /** If set, only the documents with this id are shown. */
  invoiceId?: number;
  onOpenDocumentsDetailsModal: (number: string | null, lines: CustomerDocumentItem[]) => void;
}

/** The invoices, credit notes and debit notes of an order. */
export function DocumentsList({ orderId, invoiceId, onOpenDocumentsDetailsModal }: Props) {
  const dispatch = useAppDispatch();
  const { downloadDocumentFetching } = useAppSelector(selectOrdersState);
  const { currentData, isFetching, refetch } = documentsApi.useGetOrderDocumentsQuery(orderId);
  const permissionPrompt = useRef<StoragePermissionPromptHandle>(null);

  // `isFetching` is also true during a refetch, so a retry replaces the notice with the spinner.
  // Unlike `data`, `currentData` doesn't keep the previous order's result when `orderId` changes.
  if (isFetching) return <LoadingSpinner size="small" />;
  if (!currentData) return <UnavailableNotice onRetry={refetch} />;
  // Ids may repeat across kinds, so the key includes the type: `customer-invoice/5` and
  // `credit-note/5` stay apart.
  return (
    <>
      {newestFirst(currentData)
        .filter(({ id }) => !invoiceId || isSameId(id, invoiceId))
        .map((document) => (
          <OrderDocumentsItem
            key={`${document.type.apiKey}/${document.id}`}
            document={document}
            isDownloading={downloadDocumentFetching === document.id}
            onDownload={() =>
              permissionPrompt.current?.ask(() =>
                dispatch(downloadDocument(document.type, document.id)),
              )
            }
            onOpenDetails={(lines) => onOpenDocumentsDetailsModal(document.number, lines)}
          />
        ))}
      <StoragePermissionPrompt ref={permissionPrompt} />
    </>
  );
}
