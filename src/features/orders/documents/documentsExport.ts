/*
 * Exports the matching documents as a spreadsheet and saves it. `documentsExport` sets a loading
 * flag, starts `getSpreadsheet` and passes on its promise, not its result, so `saveDocument` also
 * gets to handle a failed request.
 */
import type { Download } from '@/platform/downloads';
import type { AppThunk } from '@/store/AppThunk';
import { receiveDocumentsExport, requestDocumentsExport } from '@/store/ordersActions';
import { documentsApi, type DocumentFilters } from '../documentsApi';
import { saveDocument } from './saveDocument';

const SPREADSHEET = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

/** The local time and the kind of document, without characters that file names can't contain. */
const toFileName = (document: DocumentFilters['document']) =>
  `${new Date().toLocaleString().replace(',', '').replace(/\s/g, '_')}_${document}.xlsx`.replace(
    /[:/\\]/g,
    '-',
  );

const getSpreadsheet =
  (filters: DocumentFilters): AppThunk<Promise<Download>> =>
  async (dispatch) => {
    // For example, `3/5/2024, 4:07:09 PM` gives `3-5-2024_4-07-09_PM_invoice.xlsx`.
    const name = toFileName(filters.document);
    const { getDocumentsExport } = documentsApi.endpoints;
    // `track: false` keeps the result out of the store, and `unwrap` turns an error into a
    // rejection.
    const bytes = await dispatch(getDocumentsExport.initiate(filters, { track: false })).unwrap();
    return { name, bytes, mimeType: SPREADSHEET };
  };

/** Saves a spreadsheet of all documents that match the filters. */
export const documentsExport =
  (filters: DocumentFilters): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().orders.documentsExportLoading) return;
    dispatch(requestDocumentsExport());
    // `saveDocument` has to resolve even on failure, or the flag would stay set and block later
    // exports.
    await dispatch(saveDocument(dispatch(getSpreadsheet(filters))));
    dispatch(receiveDocumentsExport());
  };
