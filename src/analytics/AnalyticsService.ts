import type { CartOffer } from '@/api/records/cart';
import type { PageType, SearchParameters } from '@/api/records/catalogue';
import type { CreatedOrder } from '@/api/records/checkout';
import type { CustomerProfile } from '@/api/records/customer';
import type { PartInfo, SellerOffer } from '@/api/records/parts';
import type { ModificationInfo, NamedRecord } from '@/api/records/vehicles';
import type { CartState } from '@/store/cartReducer';
import type { AppDispatch } from '@/store/store';
import { CleverTapService } from './CleverTapService';
import { CrashlyticsService } from './CrashlyticsService';
import { createSafeService } from './createSafeService';
import { FacebookService } from './FacebookService';
import { FirebaseService } from './FirebaseService';
import { getModificationView } from './getModificationView';
import { GtmService } from './GtmService';
import { metrics, type MetricsReport } from './metrics';
import { toRupees } from './toRupees';

type Profile = CustomerProfile | null;
type Pin = number | string | null;

const { trackAddToCart, trackProductView } = metrics.endpoints;

/** Nobody reads the response: keep no cache entry. */
const UNTRACKED = { track: false };

/** Views of one part in a row count once. */
let lastViewedPart = '';

const createReport = (partId: number, profile?: Profile): MetricsReport => ({
  productId: String(partId),
  userId: String(profile?.id || 'guest'),
  platform: 'android',
});

/**
 * Events that go to several analytics services. With a `dispatch` they also go to the marketplace's own
 * metrics.
 */
export const AnalyticsService = createSafeService({
  viewProduct(
    part: PartInfo,
    offer?: SellerOffer,
    profile?: Profile,
    dispatch?: AppDispatch,
    pin?: Pin,
  ): void {
    FacebookService.viewProduct(part, offer);
    CleverTapService.viewProduct(part, offer, profile, pin);
    FirebaseService.viewProduct(part, offer);
    GtmService.viewProduct(part, offer);

    const report = createReport(part.id, profile);
    if (!dispatch || report.productId === lastViewedPart) return;
    lastViewedPart = report.productId;
    dispatch(trackProductView.initiate(report, UNTRACKED));
  },

  addToCart(offer: CartOffer, profile?: Profile, dispatch?: AppDispatch, pin?: Pin): void {
    FacebookService.logAddToCartEvent(offer);
    CleverTapService.add2cart(offer, profile, pin);
    FirebaseService.addToCart(offer);
    GtmService.addToCart(offer);
    dispatch?.(trackAddToCart.initiate(createReport(offer.part.id, profile), UNTRACKED));
  },

  initiateCheckout(cart?: CartState | null): void {
    if (!cart) return;
    FacebookService.logInitiateCheckoutEvent(cart);
    FirebaseService.beginCheckout(toRupees(cart.subTotal));
  },

  placeOrder(order?: CreatedOrder | null, paymentMode?: string, profile?: Profile): void {
    if (!order || !paymentMode) return;
    FacebookService.logPurchase(order);
    FirebaseService.logPurchase(order);
    CleverTapService.placeOrder(order, paymentMode, profile);
  },

  viewModification(
    modification?: ModificationInfo | null,
    searchParameters?: SearchParameters,
    pageType?: PageType,
    category?: Partial<NamedRecord> | null,
  ): void {
    if (!modification) return;
    const view = getModificationView(modification, searchParameters, pageType, category);
    FacebookService.viewModification(view);
    CleverTapService.viewModification(view);
  },

  /** Null when the customer signs out. */
  setUserId(id: string | null): void {
    FacebookService.setUserID(id);
    FirebaseService.setUserId(id);
    if (id) CrashlyticsService.setUserId(id);
  },

  setUserProperties(properties: Record<string, string>): void {
    FacebookService.updateUserProperties(properties);
    CleverTapService.setUserProperties(properties);
    FirebaseService.setUserProperties(properties);
  },

  signUp(method: string): void {
    FacebookService.signUp(method);
    FirebaseService.signUp(method);
  },
});
