import { isRecord } from './isRecord';

/** A push to the tag manager's data layer. */
export type DataLayerPush = { event: string; ecommerce?: Ecommerce | null } & Record<
  string,
  unknown
>;

/** The currency, and either a list of impressions or one action with its products. */
type Ecommerce = Record<string, unknown>;

/** Firebase Analytics has its own names for the fields of a product. */
const ITEM_FIELDS: Record<string, string> = {
  id: 'item_id',
  name: 'item_name',
  category: 'item_category',
  brand: 'item_brand',
  variant: 'item_variant',
  list: 'item_list_name',
  position: 'index',
};

const isPrimitive = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);

function flattenFields(record: Record<string, unknown>): Record<string, unknown> {
  const fields = Object.entries(record).map(([name, value]) => [
    name,
    Array.isArray(value) ? value.filter(isPrimitive).join() : value,
  ]);
  return Object.fromEntries(fields.filter(([, value]) => isPrimitive(value)));
}

function toItem(product: unknown): Record<string, unknown> {
  if (!isRecord(product)) return {};
  const fields = Object.entries(flattenFields(product));
  return Object.fromEntries(fields.map(([name, value]) => [ITEM_FIELDS[name] ?? name, value]));
}

function flattenEcommerce({ currencyCode, impressions, ...actions }: Ecommerce) {
  const [name, action] = Object.entries(actions)[0] ?? [];
  const { actionField, products } = isRecord(action) ? action : {};
  const items = impressions ?? products;
  return {
    currency: currencyCode,
    ...(name && { ecommerce_action: name }),
    ...(isRecord(actionField) && flattenFields(actionField)),
    ...(Array.isArray(items) && { items: items.map(toItem) }),
  };
}

/**
 * Flattens a push into an event for Firebase Analytics, which drops nested values, except those in the
 * array `items`.
 */
export function toAnalyticsEvent({ event, ecommerce, ...fields }: DataLayerPush) {
  return {
    name: event,
    parameters: { ...flattenFields(fields), ...(ecommerce && flattenEcommerce(ecommerce)) },
  };
}
