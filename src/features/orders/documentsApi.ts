import type { BaseQueryError } from '@/api/BaseQueryError';
import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type {
  CustomerDocumentItem,
  DocumentData,
  DocumentKind,
  DocumentsGridEntry,
  DocumentTemplate,
  DocumentTypeInfo,
  OrderDocuments,
} from '@/api/records/documents';
import { Messages } from '@/config/Messages';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import {
  getDocumentTemplatesListError,
  getDocumentTemplatesListSuccess,
  receiveDocumentsGrid,
  receiveDocumentsGridTotal,
  receiveErrorDocumentsGrid,
  receiveErrorDocumentsGridTotal,
  receiveErrorOrderDocuments,
  receiveOrderDocuments,
  requestDocumentsGrid,
  requestDocumentsGridTotal,
  requestOrderDocuments,
} from '@/store/ordersActions';
import { signInExpired } from '@/store/signInExpired';
import { getDocumentTypeInfo } from './getDocumentTypeInfo';
import { idOf, isQuiet, type OrderArg } from './OrderArg';
import { readFile } from './readFile';

export const DOCUMENTS_PER_PAGE = 10;

const LIST_TIMEOUT_MS = 20_000;
/** Rendering a PDF may take minutes, and so may an export of many years. */
const FILE_TIMEOUT_MS = 300_000;

const PAPER = {
  pageSize: 'A4',
  orientation: 'Portrait',
  marginTop: 5,
  marginRight: 5,
  marginBottom: 5,
  marginLeft: 5,
};

export interface DocumentFilters {
  document: DocumentKind | 'all';
  /** Days such as "2026-03-05"; empty for no bound. */
  dateFrom: string;
  dateTo: string;
}

interface DocumentsPageQuery {
  filters: DocumentFilters;
  /** From 1. */
  page: number;
  /** Clear the loaded rows when the request starts. Defaults to true for the first page. */
  reload?: boolean;
}

/** The body of the request that renders a PDF. */
interface PdfRequest {
  outputName: string;
  template: string;
  data: DocumentData;
}

const toSeconds = (time: string) => new Date(time).getTime() / 1000;

/** `dateFrom` starts at midnight UTC, but `dateTo` ends at 23:59 in the phone's time zone. */
const toRequestFilters = ({ document, dateFrom, dateTo }: DocumentFilters) => ({
  ...(document !== 'all' && { document }),
  ...(dateFrom && { dateFrom: toSeconds(dateFrom) }),
  ...(dateTo && { dateTo: toSeconds(`${dateTo}T23:59:00`) }),
});

/** Handles a failure of the list of all documents, or of its total. */
const handleListError =
  ({ data }: BaseQueryError): AppThunk =>
  (dispatch, getState) => {
    // The customer has signed out, or `followRequest` ends the session after a 403: don't show another alert.
    if (!getState().user.access_token || data.status === 403) return;
    if (data.status === 401) {
      dispatch(signInExpired());
      return;
    }
    const alertMessage = data.name === 'AbortError' ? Messages.timeOut : Messages.requestError;
    dispatch(showAlert({ alertHeader: 'Error', alertMessage }));
  };

/** Adds a page to those before it. */
const receivePage =
  (page: number, rows: DocumentsGridEntry[]): AppThunk =>
  (dispatch, getState) => {
    const before = page > 1 ? (getState().orders.documentsGrid ?? []) : [];
    dispatch(receiveDocumentsGrid([...before, ...rows]));
  };

/** Invoices, credit notes and debit notes: of one order, and of all. */
export const documentsApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getOrderDocuments: build.query<OrderDocuments, OrderArg>({
      query: (order) => `/sales/order/${idOf(order)}/documents`,
      // The response may be null for an order without documents.
      transformResponse: (documents: OrderDocuments | null) => documents ?? {},
      providesTags: (_documents, _error, order) => [{ type: 'OrderInfo', id: idOf(order) }],
      onQueryStarted: (order, request) =>
        followRequest(request, {
          name: 'getOrderDocuments',
          attempt: requestOrderDocuments(),
          success: receiveOrderDocuments,
          error: ({ data }) => receiveErrorOrderDocuments(data),
          isQuiet: isQuiet(order),
          private: true,
          replacesOlder: true,
        }),
    }),

    /** The lines of a document. */
    getCustomerDocumentItems: build.query<
      CustomerDocumentItem[],
      { id: number; type: DocumentTypeInfo['apiKey'] }
    >({
      query: ({ id, type }) => `/sales/${type}/${id}/items`,
      extraOptions: { needs: 'list' },
      // Every document of a list makes this request. With 0, leaving the list aborts the pending ones: they
      // would block other requests.
      keepUnusedDataFor: 0,
      onQueryStarted: (_document, request) =>
        followRequest(request, { name: 'getCustomerDocumentItems', private: true }),
    }),

    getDocumentTemplatesList: build.query<DocumentTemplate[], void>({
      query: () => '/document-template/list',
      extraOptions: { needs: 'list' },
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'getDocumentTemplatesList',
          success: getDocumentTemplatesListSuccess,
          error: ({ data }) => getDocumentTemplatesListError(data),
          private: true,
        }),
    }),

    getDocumentData: build.query<DocumentData, { id: number; type: DocumentTypeInfo }>({
      query: ({ id, type }) => `/sales/${type.apiKey}/${id}/document-data`,
      extraOptions: { needs: [] },
      onQueryStarted: (_document, request) =>
        followRequest(request, { name: 'getDocumentData', private: true }),
    }),

    /** Renders a document as a PDF. */
    renderPostTemplate: build.mutation<ArrayBuffer, PdfRequest>({
      query: (body) => ({
        url: '/render-post-template',
        method: 'POST',
        body: { ...body, documentOptions: PAPER },
        responseHandler: readFile,
      }),
      extraOptions: { api: 'documents', timeout: FILE_TIMEOUT_MS, onlyReads: true },
      onQueryStarted: (_body, request) => followRequest(request, { name: 'renderPostTemplate' }),
    }),

    /** The newest first. */
    getDocumentsGrid: build.query<DocumentsGridEntry[], DocumentsPageQuery>({
      query: ({ filters, page }) => ({
        url: '/sales/documents/grid',
        method: 'POST',
        body: {
          filters: toRequestFilters(filters),
          sorting: '-date',
          page,
          limit: DOCUMENTS_PER_PAGE,
        },
      }),
      transformResponse: (rows: Omit<DocumentsGridEntry, 'type'>[]) =>
        rows.map((row) => ({ ...row, type: getDocumentTypeInfo(row.document) })),
      extraOptions: { timeout: LIST_TIMEOUT_MS, needs: 'list', onlyReads: true },
      onQueryStarted: ({ page, reload = page === 1 }, request) =>
        followRequest(request, {
          name: 'getDocumentsGrid',
          attempt: requestDocumentsGrid(reload),
          success: (rows) => receivePage(page, rows),
          error: (failure) => (dispatch) => {
            // Keep the pages that are loaded if a later one fails.
            dispatch(page > 1 ? receivePage(page, []) : receiveErrorDocumentsGrid(failure.data));
            dispatch(handleListError(failure));
          },
          private: true,
          replacesOlder: true,
        }),
    }),

    /** The number of documents that match the filters. `total` may be missing if there are none. */
    getDocumentsGridTotal: build.query<{ total?: number | null }, DocumentFilters>({
      query: (filters) => ({
        url: '/sales/documents/total',
        params: Object.fromEntries(
          Object.entries(toRequestFilters(filters)).map(([name, value]) => [
            `filters[${name}]`,
            value,
          ]),
        ),
      }),
      extraOptions: { timeout: LIST_TIMEOUT_MS, needs: [] },
      onQueryStarted: (_filters, request) =>
        followRequest(request, {
          name: 'getDocumentsGridTotal',
          attempt: requestDocumentsGridTotal(),
          success: ({ total }) => receiveDocumentsGridTotal(total ?? 0),
          error: (failure) => (dispatch) => {
            dispatch(receiveErrorDocumentsGridTotal(failure.data));
            dispatch(handleListError(failure));
          },
          private: true,
          replacesOlder: true,
        }),
    }),

    /** A spreadsheet of all documents that match the filters. */
    getDocumentsExport: build.mutation<ArrayBuffer, DocumentFilters>({
      query: (filters) => ({
        url: '/sales/documents/export',
        method: 'POST',
        body: { filters: toRequestFilters(filters) },
        responseHandler: readFile,
      }),
      extraOptions: { timeout: FILE_TIMEOUT_MS, onlyReads: true },
      onQueryStarted: (_filters, request) =>
        followRequest(request, { name: 'getDocumentsExport', private: true }),
    }),
  }),
});

export const {
  useLazyGetOrderDocumentsQuery,
  useLazyGetCustomerDocumentItemsQuery,
  useLazyGetDocumentsGridQuery,
  useLazyGetDocumentsGridTotalQuery,
} = documentsApi;
