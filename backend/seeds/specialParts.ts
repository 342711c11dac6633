import type { CustomRedirect } from '../../src/api/records/parts';

/** The fixed properties of a special part. Missing ones are random, as for other parts. */
export interface SpecialPart {
  category: string;
  isOem?: boolean;
  number?: string;
  isDamaged?: boolean;
  isNumberMasked?: boolean;
  /** The price and the maximum retail price, in rupees. */
  price?: [number, number];
  /** The number of sellers. */
  offers?: number;
  stock?: number;
  /** The second seller has withdrawn the offer. */
  isSecondOfferDisabled?: boolean;
  /** The main offer comes from the shop's own warehouse and can be collected. */
  isSoldByTarvel?: boolean;
  redirect?: CustomRedirect;
}

/**
 * The first parts of every catalogue, whatever its size, by the names that tests call them.
 * All fit the Maruti Suzuki Swift.
 */
export const SPECIAL_PARTS = {
  ordinary: {
    category: 'Front Brake Pad Set',
    price: [1499, 1999],
    offers: 4,
    isSoldByTarvel: true,
  },
  withoutOffers: { category: 'Cabin Filter', isOem: true, offers: 0 },
  soldInFours: { category: 'Spark Plug', isOem: true, offers: 3 },
  damaged: { category: 'Front Bumper', isDamaged: true, isSoldByTarvel: true, offers: 1 },
  withMaskedNumber: { category: 'Oil Filter', isOem: true, isNumberMasked: true, offers: 3 },
  withTwoInStock: { category: 'Clutch Kit', stock: 2, offers: 1 },
  withDisabledOffer: { category: 'Front Shock Absorber', offers: 3, isSecondOfferDisabled: true },
  notReturnable: { category: 'Engine Control Unit', isOem: true, offers: 1 },
  fittingEveryCar: { category: 'Engine Oil', offers: 2 },
  /** The search sheet gives its number as an example. */
  ofSearchExample: { category: 'Fuel Filter', number: 'EK4508', offers: 2 },
  redirected: {
    category: 'Music System',
    offers: 0,
    redirect: { url: 'https://partner.tarvel.example/music-systems', name: 'Car Sound Partner' },
  },
} satisfies Record<string, SpecialPart>;
