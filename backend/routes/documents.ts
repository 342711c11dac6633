/*
 * Lists, filters, exports and prints the documents that belong to a customer's orders. The
 * documents are obtained anew for each request from the customer or order and the current time,
 * then mapped to the shape that the route needs. For a PDF, the app fetches a template and the
 * document's data separately and sends both to the drawing route, which fills in the fields.
 */
import { Hono } from 'hono';
import type { DocumentData, DocumentKind, DocumentTemplate } from '../../src/api/records/documents';
import type { Customer } from '../customers/Customer';
import {
  documentsOf,
  findDocuments,
  toGridEntry,
  toOrderDocument,
  type DocumentsQuery,
  type StoredDocument,
} from '../customers/documents';
import { findOrder } from '../customers/orders';
import { signedIn } from '../customers/signedIn';
import { createPdf } from '../documents/createPdf';
import { createSpreadsheet } from '../documents/createSpreadsheet';
import { HttpError } from '../HttpError';
import type { World } from '../world';

/**
 * The pattern admits just the three names that are keys of KINDS, so the lookup there always finds
 * a kind.
 */
const ONE_DOCUMENT = '/sales/:apiKey{customer-invoice|credit-note|debit-note}/:id';

const KINDS: Record<string, DocumentKind> = {
  'customer-invoice': 'invoice',
  'credit-note': 'creditNote',
  'debit-note': 'debitNote',
};

/**
 * Pages are counted from 1. The export reads the filters alone and so covers all matching
 * documents.
 */
interface GridRequest {
  filters: DocumentsQuery;
  page: number;
  limit: number;
}

/** Debit notes have no template, so the app can't download them as PDF. */
const TEMPLATES: DocumentTemplate[] = [
  {
    type: 'customer_invoice',
    template: 'INVOICE {{number}}\n\n{{seller}}\n\n{{lines}}\n\n{{total}}',
  },
  { type: 'customer_creditnote', template: 'CREDIT NOTE {{number}}\n\n{{lines}}\n\n{{total}}' },
];

/**
 * Amounts are stored in paise: 12345 becomes INR 123.45.
 */
const toRupees = (paise: number) => `INR ${(paise / 100).toFixed(2)}`;

/**
 * The keys must match the field names in TEMPLATES, because the drawing route fills placeholders
 * by name. The line breaks between items later become separate lines of the PDF.
 */
const toData = ({ number, sellerName, lines, totalAmount }: StoredDocument): DocumentData => ({
  number,
  seller: sellerName,
  lines: lines
    .map(({ qty, description, total }) => `${qty} x ${description}: ${toRupees(total)}`)
    .join('\n'),
  total: `Total ${toRupees(totalAmount)}`,
});

const SPREADSHEET_HEAD = ['Type', 'Number', 'Order', 'Date', 'Total'];

/**
 * The cells must stay in the order of SPREADSHEET_HEAD. Dates are stored in seconds, hence the
 * factor of 1000, and the total stays a number so that a spreadsheet can add it up.
 */
const toCells = ({ kind, number, orderNumber, date, totalAmount }: StoredDocument) => [
  kind,
  number,
  orderNumber,
  new Date(date * 1000).toISOString(),
  totalAmount / 100,
];

/** The invoices, credit notes and debit notes of the customer's orders. */
export function documentRoutes({ clock }: World) {
  // Searches among this customer's documents of one kind, so the id of somebody else's document
  // gives the same 404 as an unknown one.
  const find = (customer: Customer, apiKey: string, id: string) => {
    const wanted = findDocuments(customer, { document: KINDS[apiKey] }, clock.now());
    const found = wanted.find((document) => String(document.id) === id);
    if (!found) throw new HttpError(404, 'NotFound', 'There is no such document');
    return found;
  };
  return new Hono()
    .get('/sales/order/:id/documents', signedIn, (c) => {
      const documents = documentsOf(findOrder(c.var.customer, c.req.param('id')), clock.now());
      // Splits one list by kind, so the three groups in the reply are based on the same moment.
      const ofKind = (wanted: DocumentKind) =>
        documents.filter(({ kind }) => kind === wanted).map(toOrderDocument);
      return c.json({
        invoices: ofKind('invoice'),
        credit_notes: ofKind('creditNote'),
        debit_notes: ofKind('debitNote'),
      });
    })
    .get(`${ONE_DOCUMENT}/items`, signedIn, (c) => {
      const { apiKey, id } = c.req.param();
      return c.json(find(c.var.customer, apiKey, id).lines);
    })
    .get(`${ONE_DOCUMENT}/document-data`, signedIn, (c) => {
      const { apiKey, id } = c.req.param();
      return c.json(toData(find(c.var.customer, apiKey, id)));
    })
    .get('/document-template/list', signedIn, (c) => c.json(TEMPLATES))
    .get('/sales/documents/total', signedIn, (c) => {
      // The values come back in the order of the names, which the destructuring relies on.
      const [document, dateFrom, dateTo] = ['document', 'dateFrom', 'dateTo'].map((name) =>
        c.req.query(`filters[${name}]`),
      );
      // Absent dates stay undefined, meaning no limit; passing them to Number would produce NaN
      // instead.
      const query = {
        document: document as DocumentKind | undefined,
        dateFrom: dateFrom ? Number(dateFrom) : undefined,
        dateTo: dateTo ? Number(dateTo) : undefined,
      };
      return c.json({ total: findDocuments(c.var.customer, query, clock.now()).length });
    })
    .post('/sales/documents/grid', signedIn, async (c) => {
      const { filters, page, limit } = await c.req.json<GridRequest>();
      const found = findDocuments(c.var.customer, filters, clock.now());
      // Page 2 with a limit of 10 takes the indexes 10 to 19. A page past the end is an empty
      // list.
      return c.json(found.slice((page - 1) * limit, page * limit).map(toGridEntry));
    })
    .post('/sales/documents/export', signedIn, async (c) => {
      const { filters } = await c.req.json<Pick<GridRequest, 'filters'>>();
      const rows = findDocuments(c.var.customer, filters, clock.now()).map(toCells);
      return c.body(createSpreadsheet([SPREADSHEET_HEAD, ...rows]));
    });
}

/** Draws a document from a template with "{{field}}" in it. */
export const drawingRoutes = new Hono().post('/render-post-template', async (c) => {
  const { template, data } = await c.req.json<{ template: string; data: DocumentData }>();
  // Fields without a value turn into empty text. A function supplies the replacement because a $
  // in the data would have a special meaning in a replacement string.
  const text = template.replace(/{{(\w+)}}/g, (_, field: string) => String(data[field] ?? ''));
  return c.body(createPdf(text.split('\n')), 200, { 'Content-Type': 'application/pdf' });
});
