/** The height of the badges of parts and offers. */
export const PRODUCT_LABEL_HEIGHT = 24;

/** The explanations of two badges, which a press on them shows. */
export const FULFILLEDBYTARVEL_LABEL =
  'Products with this label are stored and packed by tarvel. Dispatched on the same day as order payment';
export const DELIVERY_LABEL = 'Products with this label are available for free delivery';
