/*
 * Pushes the app's clicks, and the screens known by their route, to the tag manager's data layer.
 * Apart from the screen handler and the click on a search result, the exports only choose
 * category, action, label and extra fields, and leave the rest to pushClick. Events are built
 * inside the function given to pushToDataLayer, so that a failure there doesn't reach the screen
 * that reports. No state is kept between calls.
 */
import type { PartListItem } from '@/api/records/parts';
import { CURRENT_CURRENCY } from '@/config/constants';
import { getPartFacts, getPriceFacts, getVariant } from './dataLayerProducts';
import { eventCreator, pushToDataLayer, screenEventCreator } from './pushToDataLayer';
import { toRupees } from './toRupees';

/** The optional fields of a click event. */
type ClickFields = Omit<
  Parameters<typeof eventCreator>[0],
  'eventCategory' | 'eventAction' | 'eventLabel'
>;

/**
 * The three names are spread after the optional fields, so those can't override them.
 */
const pushClick = (
  eventCategory: 'Interactions' | 'Conversions',
  eventAction: string,
  eventLabel: string,
  fields?: ClickFields,
) => pushToDataLayer(() => eventCreator({ ...fields, eventCategory, eventAction, eventLabel }));

/** The screens that are reported by their route; the others report themselves or stay unreported. */
const SCREENS = new Map([
  ['CatalogFilters', { screenName: 'FilterResults', pageType: 'FilterResults' }],
  ['OrderInfo', { screenName: 'Applicability', pageType: 'InfoPage' }],
  ['Authorization', { screenName: 'Authorization', pageType: 'authorisation' }],
  ['Orders', { screenName: 'MyOrders', pageType: 'Profile' }],
]);

export function metricsScreenHandler(routeName: string): void {
  // A route that isn't in the map gives undefined, and nothing is pushed.
  const screen = SCREENS.get(routeName);
  if (screen) pushToDataLayer(() => screenEventCreator(screen));
}

/**
 * The chosen section goes into eventContent, while the other clicks with a choice use
 * eventContext.
 */
export const metricsMainSectionsSelect = (section: 'Search' | 'Car' | 'Vin') =>
  pushClick('Interactions', 'click', 'section', { eventContent: section });

export const metricsMainSearch = (eventContext: string) =>
  pushClick('Interactions', 'click', 'searchParts', { eventContext });

/** The position counts from 0. */
export const metricsSearchResProductClick = (part: PartListItem, position: number) =>
  pushToDataLayer(() => {
    // The product is named by its part number, but eventProductId by its id. A part without an
    // offer gets the price '0'.
    const product = {
      id: part.number,
      ...getPartFacts(part),
      variant: getVariant(part.brand?.oem),
      ...getPriceFacts(String(toRupees(part.offer?.price))),
      position,
    };
    // The category id is taken from the product's dimension16, so the two agree; without a family
    // both are the text "null".
    return eventCreator({
      eventCategory: 'Interactions',
      eventAction: 'open',
      eventLabel: 'productPage',
      eventProductId: String(part.id),
      eventCategoryId: product.dimension16,
      ecommerce: {
        currencyCode: CURRENT_CURRENCY,
        click: { actionField: { list: 'SearchResults' }, products: [product] },
      },
    });
  });

export const metricsSearchResFilterClick = () => pushClick('Interactions', 'open', 'filterScreen');

export const metricsFilterButtonsClick = (apply: boolean) =>
  pushClick('Interactions', 'click', apply ? 'applyFilters' : 'resetFilters');

export const metricsCartIconClick = () => pushClick('Interactions', 'open', 'shoppingCart');

export const metricsMenuIconClick = () => pushClick('Interactions', 'click', 'menu');

export const metricsCheckoutProceedClick = () =>
  pushClick('Interactions', 'click', 'proceedToCheckout');

export const metricsCheckoutRemoveClick = (fields: ClickFields) =>
  pushClick('Interactions', 'remove', 'cart', fields);

/**
 * The action is taken out of the fields and becomes the event's own: 'add' gives
 * Interactions/add/cart, and 'remove' gives the same event as metricsCheckoutRemoveClick.
 */
export const metricsCheckoutChangeQtyClick = ({
  eventAction,
  ...fields
}: ClickFields & { eventAction: 'add' | 'remove' }) =>
  pushClick('Interactions', eventAction, 'cart', fields);

export const metricsCheckoutContinueStepClick = (fields: ClickFields) =>
  pushClick('Interactions', 'click', 'goAhead', fields);

/**
 * Placing the order counts as a conversion, unlike the checkout clicks before it.
 */
export const metricsCheckoutApplyContinueClick = (eventContext?: string) =>
  pushClick('Conversions', 'click', 'makeOrder', { eventContext });

/**
 * The method is sent twice, as the context of the event and as the option of checkout step 3.
 */
export const metricsCheckoutPaymentMethodSelect = (method: string) =>
  pushClick('Interactions', 'switch', 'paymentMethod', {
    eventContext: method,
    ecommerce: {
      currencyCode: CURRENT_CURRENCY,
      checkout_option: { actionField: { step: 3, option: method } },
    },
  });

export const metricsAuthLoginClick = (eventContext: 'Form' | 'Facebook' | 'Apple') =>
  pushClick('Interactions', 'click', 'signin', { eventContext });

export const metricsAuthForgotPassClick = () =>
  // Spelled as the reports know it.
  pushClick('Interactions', 'click', 'forgotPasword');

export const metricsAuthRecoverClick = () => pushClick('Interactions', 'click', 'recoverPassword');

export const metricsAuthRegistrationClick = (eventContext: 'Form') =>
  pushClick('Conversions', 'click', 'signup', { eventContext });
