import type {
  CustomerDocumentItem,
  DocumentKind,
  DocumentsGridEntry,
  OrderDocument,
} from '../../src/api/records/documents';
import type { Box } from './boxes';
import { totalOf } from './charges';
import type { Customer } from './Customer';
import { contentsOf } from './orderRecords';
import type { Order } from './orders';
import { sum } from './sum';

const GST_PERCENT = 18;
/** For picking up a return, in paise. */
export const COURIER_FEE = 11_800;

/** An invoice, a credit note or a debit note for one of an order's boxes. */
export interface StoredDocument extends OrderDocument {
  kind: DocumentKind;
  number: string;
  orderNumber: string;
  lines: CustomerDocumentItem[];
}

/** `total` includes the tax. */
function toLine(partNumber: string, description: string, hsn: string, qty: number, total: number) {
  const amount = Math.round((total * 100) / (100 + GST_PERCENT));
  const tax = { gstPercent: GST_PERCENT, gstAmount: total - amount };
  return {
    partNumber,
    description,
    hsn,
    qty,
    amount,
    ...tax,
    total,
  } satisfies CustomerDocumentItem;
}

const PICKUP = toLine('', 'Pickup by the courier', '996812', 1, COURIER_FEE);

const toLines = (box: Box, order: Order) =>
  contentsOf(box, order).flatMap(({ line: { offer, charges }, units }) => {
    const { part } = units.replacement ?? offer;
    const quantity = units.quantity - (box.isReturn ? (units.rejected ?? 0) : 0);
    if (quantity === 0) return [];
    return toLine(part.number, part.name, '8708', quantity, quantity * totalOf(charges));
  });

/** Until the courier has taken over the box, its invoice is a draft with today's date and no number. */
function describe(box: Box, now: number): Pick<StoredDocument, 'kind' | 'id' | 'number' | 'date'> {
  const date = box.history.at(-1)?.date ?? now;
  if (!box.invoice) {
    const hasArrived = box.status === 'Delivered';
    const [kind, prefix] = hasArrived
      ? (['creditNote', 'CN'] as const)
      : (['debitNote', 'DN'] as const);
    return { kind, id: box.id, number: `${prefix}-${box.id}`, date };
  }
  const isDraft = box.status === 'New';
  return {
    kind: 'invoice',
    id: box.invoice.id,
    number: isDraft ? '' : box.invoice.number,
    date: isDraft ? now : date,
  };
}

/** An invoice for each delivery. For each return a debit note until it arrives, then a credit note. */
export const documentsOf = (order: Order, now: number): StoredDocument[] =>
  order.boxes.flatMap((box) => {
    const facts = describe(box, Math.floor(now / 1000));
    const lines = facts.kind === 'debitNote' ? [PICKUP] : toLines(box, order);
    if (lines.length === 0) return [];
    return {
      ...facts,
      orderNumber: order.number,
      sellerName: box.seller.name,
      amount: sum(lines.map(({ amount }) => amount)),
      taxAmount: sum(lines.map(({ gstAmount }) => gstAmount)),
      totalAmount: sum(lines.map(({ total }) => total)),
      lines,
    };
  });

export const toOrderDocument = (document: StoredDocument): OrderDocument => {
  const { id, number, date, sellerName, amount, taxAmount, totalAmount } = document;
  return { id, number, date, sellerName, amount, taxAmount, totalAmount };
};

export interface DocumentsQuery {
  document?: DocumentKind;
  /** In seconds. */
  dateFrom?: number;
  dateTo?: number;
}

/** The documents of all the customer's orders that match the filters, the newest first. */
export const findDocuments = (
  { orders }: Customer,
  { document, dateFrom = 0, dateTo = Infinity }: DocumentsQuery,
  now: number,
): StoredDocument[] =>
  orders
    .flatMap((order) => documentsOf(order, now))
    .filter(
      ({ kind, date }) => (!document || kind === document) && date >= dateFrom && date <= dateTo,
    )
    .sort((a, b) => b.date - a.date);

export const toGridEntry = (document: StoredDocument): Omit<DocumentsGridEntry, 'type'> => {
  const { id, kind, number, orderNumber, totalAmount, date } = document;
  return { id, document: kind, number, orderNumber, total: totalAmount, date };
};
