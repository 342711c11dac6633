/*
 * Runs downloads and exports through a real store and a test backend, then checks which files were
 * saved and which alert is shown. Each test starts with a new store, a new sign-in and an empty
 * recorder, but files saved by earlier tests still count as existing, so the order of the tests
 * matters. `backend.misbehave` sets up the failures.
 */
import type { DocumentsGridEntry } from '@/api/records/documents';
import { Messages } from '@/config/Messages';
import { standIns } from '@/platform/standIns.web';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS } from '../../../../backend/seeds/customers';
import { backend } from '../../../../test/backend';
import { signIn } from '../../../../test/signIn';
import { documentsApi } from '../documentsApi';
import { getDocumentTypeInfo } from '../getDocumentTypeInfo';
import { documentsExport } from './documentsExport';
import { downloadDocument } from './downloadDocument';

const FILTERS = { document: 'invoice', dateFrom: '', dateTo: '' } as const;
const INVOICE = getDocumentTypeInfo('invoice');

let store: AppStore;
let invoices: DocumentsGridEntry[];

beforeEach(async () => {
  await backend.forgetRequests();
  standIns.recorder.clear();
  // Set again for each test, because a test may take the room away.
  standIns.setRoomForDownloads(true);
  store = createStore();
  await signIn(store, EMAILS.business);
  const { getDocumentsGrid } = documentsApi.endpoints;
  const args = { filters: FILTERS, page: 1 };
  invoices = await store.dispatch(getDocumentsGrid.initiate(args)).unwrap();
});

/** The names and the first bytes of the saved files, and the last alert. */
function getOutcome() {
  // The first four bytes tell the format: `%PDF`, or `PK\x03\x04` for a spreadsheet, which is a
  // ZIP archive. `latin1` turns each byte into one character.
  const files = standIns.recorder
    .calls('downloads', 'save')
    .map(([name, bytes]) => [name, Buffer.from(bytes as ArrayBuffer).toString('latin1', 0, 4)]);
  const { alertHeader, alertMessage } = store.getState().alert;
  return { files, alert: [alertHeader, alertMessage] };
}

test('an invoice is rendered with its template, which is loaded only once', async () => {
  // The expected file name contains the number, so invoices without one are left out.
  const [first, second] = invoices.filter(({ number }) => number);
  if (!first || !second) throw new Error('The customer has too few invoices');
  const name = `Tarvel_Invoice_${first.number}.pdf`;
  // The second download is ignored, as the first is still running.
  const both = [first, second].map(({ id }) => store.dispatch(downloadDocument(INVOICE, id)));
  // Checked before anything is awaited: the flag is set during the dispatch itself, and the second
  // call must not have replaced the first id.
  expect(store.getState().orders.downloadDocumentFetching).toBe(first.id);
  await Promise.all(both);
  const alert = ['Download successful', `File ${name} saved to the Download dir`];
  expect(getOutcome()).toEqual({ files: [[name, '%PDF']], alert });
  expect(store.getState().orders.downloadDocumentFetching).toBe(false);

  // The same invoice that was ignored above is saved now that no download is running. The template
  // list has still been requested only once, so the second download reuses it.
  await store.dispatch(downloadDocument(INVOICE, second.id));
  expect(getOutcome().files).toHaveLength(2);
  expect(await backend.requests('/document-template/list')).toHaveLength(1);

  // An existing file isn't written again.
  await store.dispatch(downloadDocument(INVOICE, first.id));
  expect(getOutcome().files).toHaveLength(2);
  expect(getOutcome().alert).toEqual(alert);
});

test('invoices without a number are saved under their ids', async () => {
  const drafts = invoices.filter(({ number }) => !number);
  // With a single draft, the test couldn't show that each one gets a name of its own.
  expect(drafts.length).toBeGreaterThan(1);
  // The number may also be null instead of empty: simulate that with another invoice.
  const [other] = invoices.filter(({ number }) => number);
  const all = [...drafts, ...(other ? [other] : [])];
  for (const { id } of drafts) await store.dispatch(downloadDocument(INVOICE, id));
  // Set up only after the drafts have been downloaded, so that they keep their empty numbers and
  // just the last download gets `null`.
  await backend.misbehave({ path: '/document-data', nulls: ['number'] });
  await store.dispatch(downloadDocument(INVOICE, other?.id ?? 0));
  expect(getOutcome().files).toEqual(all.map(({ id }) => [`Tarvel_Invoice_${id}.pdf`, '%PDF']));
});

test('slashes in a number are replaced in the file name', async () => {
  // The escaped `\\` is one backslash, so the number has a slash of each kind, and both become
  // underscores.
  await backend.misbehave({ path: '/document-data', body: { number: 'KA/24\\7' } });
  await store.dispatch(downloadDocument(getDocumentTypeInfo('credit_notes'), 1));
  expect(getOutcome().files).toEqual([['Tarvel_Credit_note_KA_24_7.pdf', '%PDF']]);
});

test.each(['/document-template/list', '/document-data', '/render-post-template'])(
  'nothing is saved when %s fails',
  async (path) => {
    await backend.misbehave({ path, status: 500, times: 1 });
    await store.dispatch(downloadDocument(INVOICE, invoices[0]?.id ?? 0));
    expect(getOutcome()).toEqual({ files: [], alert: ['Error', Messages.requestError] });
    // The flag must be reset after a failure too, or later downloads would be ignored.
    expect(store.getState().orders.downloadDocumentFetching).toBe(false);
  },
);

test('an empty file isn’t saved, and an incomplete one is replaced by the next download', async () => {
  // Earlier tests have saved the first two, and an existing file isn't written again.
  const [, , invoice] = invoices.filter(({ number }) => number);
  const download = () => store.dispatch(downloadDocument(INVOICE, invoice?.id ?? 0));
  const rendering = { path: '/render-post-template', times: 1 };
  await backend.misbehave({ ...rendering, body: '' });
  await download();
  expect(getOutcome()).toEqual({ files: [], alert: ['Error', Messages.requestError] });

  // These four bytes are saved, but they aren't a complete PDF. The second call gets the normal
  // rendering, as `times: 1` is used up, and must write the file again: hence two saves.
  await backend.misbehave({ ...rendering, body: '%PDF' });
  await download();
  await download();
  expect(getOutcome().files).toHaveLength(2);
});

test('an export sends the filters, and saves a spreadsheet', async () => {
  await store.dispatch(documentsExport({ ...FILTERS, dateTo: '2024-03-05' }));
  const { files, alert } = getOutcome();
  // The pattern allows no spaces, colons or slashes before `_invoice.xlsx`, so it holds for local
  // times in various formats.
  expect(files).toEqual([[expect.stringMatching(/^[^\s:/\\]+_invoice\.xlsx$/), 'PK\x03\x04']]);
  expect(alert).toEqual(['Download successful', `File ${files[0]?.[0]} saved to the Download dir`]);
  // The empty `dateFrom` is left out, and `dateTo` becomes 23:59 local time on that day, in
  // seconds. Month 2 is March, as `Date` counts months from 0.
  const [request] = await backend.requests('/documents/export');
  expect(JSON.parse(request?.body ?? '')).toEqual({
    filters: { document: 'invoice', dateTo: new Date(2024, 2, 5, 23, 59).getTime() / 1000 },
  });
});

test('an export to a full phone shows an error', async () => {
  standIns.setRoomForDownloads(false);
  await store.dispatch(documentsExport(FILTERS));
  expect(getOutcome().alert).toEqual(['Error', 'Unable to save document']);
  expect(store.getState().orders.documentsExportLoading).toBe(false);
});
