/*
 * Watches the store's actions for received parts and created orders, and turns each into a screen
 * event for the data layer. Two type guards pick the actions by their type, and a builder for each
 * maps the payload to the event's fields. Other actions pass through untouched.
 */
import { isAction, type Middleware } from '@reduxjs/toolkit';
import type { SearchParameters } from '@/api/records/catalogue';
import type { CreatedOrder } from '@/api/records/checkout';
import type { PartListItem } from '@/api/records/parts';
import { CURRENT_CURRENCY } from '@/config/constants';
import { RECEIVE_ORDER, RECEIVE_PARTS } from '@/store/actionTypes';
import type { receiveOrder } from '@/store/checkoutActions';
import type { receiveParts } from '@/store/partsActions';
import type { RootState } from '@/store/rootReducer';
import { getPartFacts, getPriceFacts, getProductsFromCartOffers } from './dataLayerProducts';
import { pushToDataLayer, screenEventCreator } from './pushToDataLayer';
import { toRupees } from './toRupees';

const isPartsPage = (action: unknown): action is ReturnType<typeof receiveParts> =>
  isAction(action) && action.type === RECEIVE_PARTS;

const isPlacedOrder = (action: unknown): action is ReturnType<typeof receiveOrder> =>
  isAction(action) && action.type === RECEIVE_ORDER;

/**
 * Amounts arrive in paise and are reported in rupees. A part without an offer gets the price "0",
 * because `toRupees` turns a missing amount into 0.
 */
function createResultsScreen(items: PartListItem[], total: number, query: SearchParameters) {
  // Despite its name, `page[offset]` is used as a page number that starts at 1. With page 3 and a
  // limit of 20, the first item gets position 0 + 1 + 2 * 20 = 41. Without a limit the positions
  // start at 1 on each page.
  const { 'page[offset]': page = 1, 'page[limit]': pageSize = 0 } = query;
  const impressions = items.map((part, index) => ({
    id: String(part.id),
    ...getPartFacts(part),
    ...getPriceFacts(String(toRupees(part.offer?.price))),
    position: index + 1 + (page - 1) * pageSize,
    list: 'SearchResults',
  }));
  return screenEventCreator({
    screenName: 'SearchResults',
    pageType: 'SearchResults',
    productsQuantityAvailable: String(total),
    productsQuantityTotal: String(total),
    ecommerce: { currencyCode: CURRENT_CURRENCY, impressions },
  });
}

function createPurchaseScreen({ packages, ...order }: CreatedOrder) {
  // An order can be split into packages, so their items are joined into one product list. The ids
  // and the purchase below both use it and therefore agree in order.
  const products = getProductsFromCartOffers(packages.flatMap(({ items }) => items));
  return screenEventCreator({
    screenName: 'ThankYouPage',
    pageType: 'ThankYouPage',
    dynx_pagetype: 'purchase',
    transactionPaymentType: order.paymentMethod,
    transactionShippingMethod: 'delivery',
    eventProductId: products.map(({ id }) => id),
    ecommerce: {
      currencyCode: CURRENT_CURRENCY,
      purchase: {
        actionField: {
          id: String(order.id),
          revenue: toRupees(order.grandTotal),
          shipping: toRupees(order.deliveryTotal),
          affiliation: 'mobile',
        },
        products,
      },
    },
  });
}

/** Pushes search results and placed orders to the data layer, before their actions change the state. */
export const metricsMiddleware: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    if (isPartsPage(action)) {
      // Read before `next`, so these are the parameters that the state held before the reducers
      // see this action.
      const { searchParameters } = getState().parts;
      pushToDataLayer(() => createResultsScreen(action.items, action.total, searchParameters));
    } else if (isPlacedOrder(action)) {
      pushToDataLayer(() => createPurchaseScreen(action.createdOrder));
    }
    // The push isn't awaited, and an error while building the event ends in `sendReport`, so
    // neither delays or stops the action.
    return next(action);
  };
