/*
 * Pushes product views and added cart lines to the tag manager's data layer. Each method passes on
 * a function that builds the push, not a finished one, so that an error in reading the part or the
 * offer arises inside pushToDataLayer. The product facts come from helpers shared with the other
 * data layer reports.
 */
import type { CartOffer } from '@/api/records/cart';
import type { PartInfo, SellerOffer } from '@/api/records/parts';
import { CURRENT_CURRENCY } from '@/config/constants';
import { devConsoleLog } from '@/config/devConsoleLog';
import { getCartPartFacts, getPartFacts, getPriceFacts, getVariant } from './dataLayerProducts';
import { eventCreator, pushToDataLayer, screenEventCreator } from './pushToDataLayer';
import { toRupees } from './toRupees';

/** The tag manager's share of the events that go to several services. */
export const GtmService = {
  viewProduct: (part: PartInfo, offer?: SellerOffer) =>
    pushToDataLayer(() => {
      // The prices are numbers here, 905.5 for example, while addToCart sends them as text.
      // Without an offer they are 0.
      const product = {
        id: String(part.id),
        ...getPartFacts(part),
        variant: getVariant(part.brand?.oem),
        ...getPriceFacts(toRupees(offer?.price)),
      };
      return screenEventCreator({
        screenName: 'ProductPage',
        pageType: 'ProductPage',
        dynx_pagetype: 'product',
        eventProductId: product.id,
        ecommerce: {
          currencyCode: CURRENT_CURRENCY,
          detail: { actionField: { list: 'ProductPage' }, products: [product] },
        },
      });
    }),

  addToCart: (offer: CartOffer) =>
    pushToDataLayer(() => {
      // A quantity of 0 is pushed as 1, since || passes over 0. The price stays that of one piece.
      const product = {
        ...getCartPartFacts(offer),
        dimension11: offer.deliveryDispatchDays,
        ...getPriceFacts(String(toRupees(offer.price))),
        quantity: offer.quantity || 1,
      };
      const push = eventCreator({
        eventCategory: 'Conversions',
        eventAction: 'add',
        eventLabel: 'cart',
        dynx_pagetype: 'cart',
        eventProductId: product.id,
        ecommerce: {
          currencyCode: CURRENT_CURRENCY,
          add: { actionField: { list: 'ProductPage' }, products: [product] },
        },
      });
      devConsoleLog('GtmService addToCart data', push);
      return push;
    }),
};
