import { isRecord } from './isRecord';

/** A push to the tag manager's data layer. */
export type DataLayerPush = { event: string; ecommerce?: Ecommerce | null } & Record<
  string,
  unknown
>;

/** The currency, and either a list of impressions or one action with its products. */
type Ecommerce = Record<string, unknown>;

/** What Firebase Analytics calls the facts of a product. */
const ITEM_FACTS: Record<string, string> = {
  id: 'item_id',
  name: 'item_name',
  category: 'item_category',
  brand: 'item_brand',
  variant: 'item_variant',
  list: 'item_list_name',
  position: 'index',
};

const isPlain = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);

function plainFacts(record: Record<string, unknown>): Record<string, unknown> {
  const facts = Object.entries(record).map(([name, value]) => [
    name,
    Array.isArray(value) ? value.filter(isPlain).join() : value,
  ]);
  return Object.fromEntries(facts.filter(([, value]) => isPlain(value)));
}

function toItem(product: unknown): Record<string, unknown> {
  if (!isRecord(product)) return {};
  const facts = Object.entries(plainFacts(product));
  return Object.fromEntries(facts.map(([name, value]) => [ITEM_FACTS[name] ?? name, value]));
}

function ecommerceFacts({ currencyCode, impressions, ...actions }: Ecommerce) {
  const [name, action] = Object.entries(actions)[0] ?? [];
  const { actionField, products } = isRecord(action) ? action : {};
  const items = impressions ?? products;
  return {
    currency: currencyCode,
    ...(name && { ecommerce_action: name }),
    ...(isRecord(actionField) && plainFacts(actionField)),
    ...(Array.isArray(items) && { items: items.map(toItem) }),
  };
}

/**
 * An analytics event holds texts and numbers, and the one list `items`; anything deeper would be
 * dropped on its way. So the e-commerce object is laid flat.
 */
export function toAnalyticsEvent({ event, ecommerce, ...fields }: DataLayerPush) {
  return {
    name: event,
    parameters: { ...plainFacts(fields), ...(ecommerce && ecommerceFacts(ecommerce)) },
  };
}
