import { FORCE_REFETCH } from '@/api/forceRefetch';
import type { DocumentTypeInfo } from '@/api/records/documents';
import type { Download } from '@/platform/downloads';
import type { AppThunk } from '@/store/AppThunk';
import { receiveDownloadDocument, requestDownloadDocument } from '@/store/ordersActions';
import { documentsApi } from '../documentsApi';
import { saveDocument } from './saveDocument';

const { getDocumentTemplatesList, getDocumentData, renderPostTemplate } = documentsApi.endpoints;

/** Templates are persisted in the store, and loaded only if the needed one is missing. */
const getTemplate =
  (kind: DocumentTypeInfo['documentTemplateKey']): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    const find = () =>
      getState().orders.documentTemplates.find(({ type }) => type === kind)?.template;
    if (!find()) {
      await dispatch(getDocumentTemplatesList.initiate(undefined, FORCE_REFETCH)).unwrap();
    }
    const template = find();
    if (!template) throw new Error(`No template for ${kind}`);
    return template;
  };

const renderPdf =
  (type: DocumentTypeInfo, id: number): AppThunk<Promise<Download>> =>
  async (dispatch) => {
    const [template, data] = await Promise.all([
      dispatch(getTemplate(type.documentTemplateKey)),
      dispatch(getDocumentData.initiate({ id, type }, FORCE_REFETCH)).unwrap(),
    ]);
    // Without a number use the id, so that no two documents share a file name.
    const facts = ['Tarvel', type.label.replace(' ', '_'), data.number || id];
    const name = `${facts.join('_').replace(/[/\\]/g, '_')}.pdf`;
    const request = renderPostTemplate.initiate(
      { data, template, outputName: name },
      { track: false },
    );
    return { name, bytes: await dispatch(request).unwrap(), mimeType: 'application/pdf' };
  };

/** Renders a document as a PDF and saves it on the phone. Does nothing while another download is running. */
export const downloadDocument =
  (type: DocumentTypeInfo, id: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!type.documentTemplateKey || getState().orders.downloadDocumentFetching) return;
    dispatch(requestDownloadDocument(id));
    await dispatch(saveDocument(dispatch(renderPdf(type, id)), { keepsExisting: true }));
    // Opening another tab resets `downloadDocumentFetching`, so another download may be running: keep its id.
    if (getState().orders.downloadDocumentFetching === id) dispatch(receiveDownloadDocument());
  };
