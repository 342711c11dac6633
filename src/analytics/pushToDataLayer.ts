import { deviceInfo } from '@/platform/deviceInfo';
import { tagManager } from '@/platform/tagManager';
import type { DataLayerPush } from '@/platform/toAnalyticsEvent';
import { sendReport } from './sendReport';

type Fields = Record<string, unknown> & Pick<DataLayerPush, 'ecommerce'>;

/** Marks all pushes of one run of the app. */
const hitId = `${deviceInfo.uniqueId}_${Date.now()}`;

/** A screen that the customer sees. */
export const screenEventCreator = (
  fields: Fields & { screenName: string; pageType: string },
): DataLayerPush => ({
  event: 'openScreen',
  hitId,
  productsQuantityAvailable: null,
  productsQuantityTotal: null,
  checkoutStepName: null,
  transactionPaymentType: null,
  transactionShippingMethod: null,
  ecommerce: null,
  sectionName: null,
  ...fields,
});

/** Something that the customer does. */
export const eventCreator = (
  fields: Fields & { eventCategory: string; eventAction: string; eventLabel: string },
): DataLayerPush => ({
  event: 'OWOX',
  hitId,
  ...fields,
  eventContent: fields.eventContent || null,
  eventContext: fields.eventContext || null,
  eventProductId: fields.eventProductId || null,
  eventCategoryId: fields.eventCategoryId || null,
  ecommerce: fields.ecommerce || null,
});

/** Takes a function, so that an error while building the event is caught, too. */
export const pushToDataLayer = (createPush: () => DataLayerPush): Promise<void> =>
  sendReport(() => tagManager.push(createPush()));
