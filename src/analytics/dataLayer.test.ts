/*
 * Checks the pushes that reach the tag manager's data layer, from three sides: the click and
 * screen functions, GtmService, and the store, whose actions cause reports by themselves. Expected
 * pushes are put together from the base objects below, with the fields of the case spread over
 * them. Whole lists are compared, so a surplus push fails too. The recorder is shared and has to
 * be emptied before each test.
 */
import type { PartListItem } from '@/api/records/parts';
import { recorder } from '@/platform/recorder.web';
import { receiveOrder } from '@/store/checkoutActions';
import { applySearchParameters, receiveParts } from '@/store/partsActions';
import { createStore } from '@/store/store';
import { sampleCartLine, sampleOffer, sampleOrder, samplePart } from '../../test/samples';
import * as dataLayer from './dataLayer';
import { GtmService } from './GtmService';

const pushes = () => recorder.calls('tagManager', 'push').map(([push]) => push);

beforeEach(() => recorder.clear());

/**
 * Only the shape is checked: some text, an underscore and exactly 13 digits at the end.
 */
const hitId = expect.stringMatching(/^.+_\d{13}$/);

/**
 * A screen push names its unused fields as null. Since toEqual tells null from a missing key, a
 * field that is dropped fails the test.
 */
const emptyScreen = {
  event: 'openScreen',
  hitId,
  productsQuantityAvailable: null,
  productsQuantityTotal: null,
  checkoutStepName: null,
  transactionPaymentType: null,
  transactionShippingMethod: null,
  ecommerce: null,
  sectionName: null,
};

/**
 * Click events have another set of empty fields than screens. The expected fields are spread after
 * these, so they replace the nulls.
 */
const emptyEvent = {
  event: 'OWOX',
  hitId,
  eventContent: null,
  eventContext: null,
  eventProductId: null,
  eventCategoryId: null,
  ecommerce: null,
};

/**
 * The given fields come last and replace whole values: { offer: null } removes the offer
 * altogether.
 */
const listedPart = (fields: Partial<PartListItem>): PartListItem => ({
  ...samplePart,
  fulfilled_by_tarvel: true,
  selfPickup: [],
  offer: {
    id: 700,
    quantity: 1,
    price: 905,
    mrp: 1200,
    safe_percent: 24,
    delivery_price: 0,
    stockQuantity: 8,
    deliveryLogisticDays: 2,
    deliveryDispatchDays: 1,
    priceTier: 0,
  },
  ...fields,
});

/**
 * There is no id in here, because a clicked search result is named by its part number and the
 * other pushes by the part's id.
 */
const partFacts = {
  name: 'Brake Pad',
  category: 'Brake Pads',
  dimension16: '40',
  brand: 'Brakora',
};

/**
 * For a cart line, category and dimension16 come from the part's class (41), not from its family
 * (40).
 */
const cartPartFacts = {
  id: '12',
  name: 'Brake Pad',
  category: 'Brake Pad Set',
  dimension16: '41',
  brand: 'Brakora',
  variant: 'Aftermarket',
};

/**
 * The checkout clicks pass such fields through unchanged, so the same object serves as input and
 * as expectation.
 */
const step = { eventContext: 'REVIEW', ecommerce: { currencyCode: 'INR', checkout: {} } };
const payment = {
  eventContext: 'razorpay',
  ecommerce: {
    currencyCode: 'INR',
    checkout_option: { actionField: { step: 3, option: 'razorpay' } },
  },
};

// A row holds the event as category/action/label, the fields that differ from the empty event, and
// the click. The search with an empty text expects no fields: its context comes out as null, not
// as ''.
test.each<[string, object, () => unknown]>([
  [
    'Interactions/click/section',
    { eventContent: 'Vin' },
    () => dataLayer.metricsMainSectionsSelect('Vin'),
  ],
  [
    'Interactions/click/searchParts',
    { eventContext: 'Part Number' },
    () => dataLayer.metricsMainSearch('Part Number'),
  ],
  ['Interactions/open/filterScreen', {}, dataLayer.metricsSearchResFilterClick],
  ['Interactions/click/applyFilters', {}, () => dataLayer.metricsFilterButtonsClick(true)],
  ['Interactions/click/resetFilters', {}, () => dataLayer.metricsFilterButtonsClick(false)],
  ['Interactions/click/searchParts', {}, () => dataLayer.metricsMainSearch('')],
  ['Interactions/open/shoppingCart', {}, dataLayer.metricsCartIconClick],
  ['Interactions/click/menu', {}, dataLayer.metricsMenuIconClick],
  ['Interactions/click/proceedToCheckout', {}, dataLayer.metricsCheckoutProceedClick],
  ['Interactions/remove/cart', step, () => dataLayer.metricsCheckoutRemoveClick(step)],
  [
    'Interactions/add/cart',
    step,
    () => dataLayer.metricsCheckoutChangeQtyClick({ eventAction: 'add', ...step }),
  ],
  ['Interactions/click/goAhead', step, () => dataLayer.metricsCheckoutContinueStepClick(step)],
  [
    'Conversions/click/makeOrder',
    { eventContext: 'Card' },
    () => dataLayer.metricsCheckoutApplyContinueClick('Card'),
  ],
  [
    'Interactions/switch/paymentMethod',
    payment,
    () => dataLayer.metricsCheckoutPaymentMethodSelect('razorpay'),
  ],
  [
    'Interactions/click/signin',
    { eventContext: 'Apple' },
    () => dataLayer.metricsAuthLoginClick('Apple'),
  ],
  ['Interactions/click/forgotPasword', {}, dataLayer.metricsAuthForgotPassClick],
  ['Interactions/click/recoverPassword', {}, dataLayer.metricsAuthRecoverClick],
  [
    'Conversions/click/signup',
    { eventContext: 'Form' },
    () => dataLayer.metricsAuthRegistrationClick('Form'),
  ],
])('the click %s is pushed with its fields', (event, fields, click) => {
  click();
  // The title of the row doubles as the expectation, so none of the three names may contain a
  // slash.
  const [eventCategory, eventAction, eventLabel] = event.split('/');
  expect(pushes()).toEqual([{ ...emptyEvent, eventCategory, eventAction, eventLabel, ...fields }]);
});

test('a click on a search result names the part by its number', () => {
  dataLayer.metricsSearchResProductClick(listedPart({}), 4);
  const price = { price: '9.05', metric1: '9.05' };
  // The product's id is the part number, while eventProductId below is the part's id, 12. The
  // position 4 is passed on as given.
  const product = { id: 'BK 1043', ...partFacts, variant: 'Aftermarket', ...price, position: 4 };
  expect(pushes()).toEqual([
    {
      ...emptyEvent,
      eventCategory: 'Interactions',
      eventAction: 'open',
      eventLabel: 'productPage',
      eventProductId: '12',
      eventCategoryId: '40',
      ecommerce: {
        currencyCode: 'INR',
        click: { actionField: { list: 'SearchResults' }, products: [product] },
      },
    },
  ]);
});

test('four routes are reported as screens', () => {
  // Home is the fifth route and has no entry among the reported screens, so it must leave no push
  // behind.
  for (const route of ['Home', 'CatalogFilters', 'OrderInfo', 'Authorization', 'Orders']) {
    dataLayer.metricsScreenHandler(route);
  }
  expect(pushes()).toEqual([
    { ...emptyScreen, screenName: 'FilterResults', pageType: 'FilterResults' },
    { ...emptyScreen, screenName: 'Applicability', pageType: 'InfoPage' },
    { ...emptyScreen, screenName: 'Authorization', pageType: 'authorisation' },
    { ...emptyScreen, screenName: 'MyOrders', pageType: 'Profile' },
  ]);
});

test.each([
  [sampleOffer, 905.5],
  [undefined, 0],
])('a product page is pushed with the price of the offer, or 0', (offer, price) => {
  // The maker's flag is switched on here, so that the variant changes from Aftermarket to OEM.
  const part = { ...samplePart, brand: { ...samplePart.brand, oem: true } };
  GtmService.viewProduct(part, offer);
  // These prices are numbers; a click on a search result has them as text.
  const product = { id: '12', ...partFacts, variant: 'OEM', price, metric1: price };
  expect(pushes()).toEqual([
    {
      ...emptyScreen,
      screenName: 'ProductPage',
      pageType: 'ProductPage',
      dynx_pagetype: 'product',
      eventProductId: '12',
      ecommerce: {
        currencyCode: 'INR',
        detail: { actionField: { list: 'ProductPage' }, products: [product] },
      },
    },
  ]);
});

test('an added cart line without a quantity is pushed as one piece', () => {
  GtmService.addToCart(sampleCartLine({ quantity: 0 }));
  const price = { price: '905.5', metric1: '905.5' };
  // The dispatch days are the number 1 here, but the text '1' in a placed order.
  const product = { ...cartPartFacts, dimension11: 1, ...price, quantity: 1 };
  expect(pushes()).toEqual([
    {
      ...emptyEvent,
      eventCategory: 'Conversions',
      eventAction: 'add',
      eventLabel: 'cart',
      dynx_pagetype: 'cart',
      eventProductId: '12',
      ecommerce: {
        currencyCode: 'INR',
        add: { actionField: { list: 'ProductPage' }, products: [product] },
      },
    },
  ]);
});

describe('the store', () => {
  const results = { ...emptyScreen, screenName: 'SearchResults', pageType: 'SearchResults' };

  test('reports a page of results with the positions of its parts', () => {
    const { dispatch } = createStore();
    // The page has to be set before the parts arrive, because their positions are worked out from
    // it. The parts on page 2 are expected at 26 and 27, so 25 come before them, and these
    // positions count from 1. Setting the page must not push anything itself.
    dispatch(applySearchParameters({ 'page[offset]': 2 }, false));
    // The second part has no offer and is still listed, with the price '0'.
    dispatch(receiveParts([listedPart({}), listedPart({ id: 13, offer: null })], 27));

    const list = 'SearchResults';
    expect(pushes()).toEqual([
      {
        ...results,
        productsQuantityAvailable: '27',
        productsQuantityTotal: '27',
        ecommerce: {
          currencyCode: 'INR',
          impressions: [
            { id: '12', ...partFacts, price: '9.05', metric1: '9.05', position: 26, list },
            { id: '13', ...partFacts, price: '0', metric1: '0', position: 27, list },
          ],
        },
      },
    ]);
  });

  test('reports that nothing was found', () => {
    // An empty result is reported too: the quantities are the text '0' and the impressions an
    // empty list, not null.
    createStore().dispatch(receiveParts([], 0));
    expect(pushes()).toEqual([
      {
        ...results,
        productsQuantityAvailable: '0',
        productsQuantityTotal: '0',
        ecommerce: { currencyCode: 'INR', impressions: [] },
      },
    ]);
  });

  test('stores parts that can’t be reported', () => {
    const store = createStore();
    // The cast gets a null past the type check. Building the report from it fails, and that must
    // neither keep the parts out of the state nor leave a partial push.
    const odd = null as never;
    store.dispatch(receiveParts([odd], 1));
    expect(store.getState().parts.items).toEqual([odd]);
    expect(pushes()).toEqual([]);
  });

  test('reports a placed order with the lines of all its packages', () => {
    const lines = [sampleCartLine(), sampleCartLine({ part: { id: 13, brandIsOem: true } })];
    createStore().dispatch(receiveOrder(sampleOrder([], lines)));
    // Price and metric1 are numbers in a purchase, and dimension11 is text. The quantity is that
    // of the line, 2.
    const facts = { ...cartPartFacts, dimension11: '1', price: 905.5, metric1: 905.5, quantity: 2 };
    // The product ids are a list here, in the order of the lines, where a single product gives one
    // string.
    expect(pushes()).toEqual([
      {
        ...emptyScreen,
        screenName: 'ThankYouPage',
        pageType: 'ThankYouPage',
        dynx_pagetype: 'purchase',
        transactionPaymentType: 'razorpay',
        transactionShippingMethod: 'delivery',
        eventProductId: ['12', '13'],
        ecommerce: {
          currencyCode: 'INR',
          purchase: {
            actionField: { id: '9001', revenue: 7.6, shipping: 0.5, affiliation: 'mobile' },
            products: [facts, { ...facts, id: '13', variant: 'OEM' }],
          },
        },
      },
    ]);
  });
});
