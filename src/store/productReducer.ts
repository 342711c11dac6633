import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { PartInfo, PartSummary, SellerOffer } from '@/api/records/parts';
import type { clearUserInfo } from './accountActions';
import type { ActionOf } from './ActionOf';
import {
  CLEAR_PRODUCT,
  CLEAR_PRODUCT_ERROR,
  LOG_OUT,
  PRODUCT_ADDEDTOCART,
  RECEIVE_ERROR_PARTS_SIMPLE_LIST,
  RECEIVE_ERROR_PRODUCT_ADDTOCART,
  RECEIVE_ERROR_PRODUCT_COMPATIBILITY,
  RECEIVE_ERROR_PRODUCT_PARTINFO,
  RECEIVE_ERROR_PRODUCT_SUPPLIERS,
  RECEIVE_ERROR_PRODUCT_WISHLIST_EXIST,
  RECEIVE_PARTS_SIMPLE_LIST,
  RECEIVE_PRODUCT_ADDTOCART,
  RECEIVE_PRODUCT_COMPATIBILITY,
  RECEIVE_PRODUCT_PARTINFO,
  RECEIVE_PRODUCT_SUPPLIERS,
  RECEIVE_PRODUCT_WISHLIST_EXIST,
  REQUEST_PARTS_SIMPLE_LIST,
  REQUEST_PRODUCT_ADDTOCART,
  REQUEST_PRODUCT_COMPATIBILITY,
  REQUEST_PRODUCT_PARTINFO,
  REQUEST_PRODUCT_SUPPLIERS,
  REQUEST_PRODUCT_WISHLIST_EXIST,
  RESTORE_PRODUCT,
} from './actionTypes';
import type * as productActions from './productActions';

/**
 * The part on the product page. Several pages may load at once: responses with offers, cars or
 * wishlists are dropped unless they are for the part that was requested last. Offers must also be for
 * the PIN that was requested last.
 */
export interface ProductState {
  /**
   * The part whose information was requested last. Drop responses about any other part.
   * `clearProductInfo` keeps this field.
   */
  requestedProduct: number | null;
  /** The part whose information came last. */
  selectedProduct: number | null;
  partInfo: PartInfo | null;
  isFetching: boolean;
  /** A load has ended, well or not. */
  fetched: boolean;
  error: ApiErrorBody | null;

  suppliersRequest: productActions.OffersRequest | null;
  /** The first of the offers. */
  mainSupplier: SellerOffer | null;
  suppliers: SellerOffer[];
  /** The PIN that the offers are priced for. */
  suppliersPin?: number | string | null;
  suppliersIsFetching: boolean;
  suppliersFetched: boolean;
  suppliersError: ApiErrorBody | null;

  compatibilityPart: number | null;
  compatibility: productActions.Compatibility;
  /** Also true before the first request. */
  compatibilityIsFetching: boolean;
  compatibilityFetched: boolean;
  compatibilityError: ApiErrorBody | false;

  addToCartIsFetching: boolean;
  addToCartFetched: boolean;

  /** Pictures of the parts in the customer's orders, and whether the parts can be returned. */
  partsSimpleList: PartSummary[];
  partsSimpleListLoading: boolean;
  partsSimpleListError: ApiErrorBody | null;

  wishlistsPart: number | null;
  wishlistsWithPart: productActions.WishlistIdentifier[];
  wishlistsWithPartLoading: boolean;
  wishlistsWithPartError: ApiErrorBody | null;
}

export type ProductAction =
  | ActionOf<typeof productActions>
  | ReturnType<typeof clearUserInfo>
  | { type: typeof REQUEST_PRODUCT_ADDTOCART }
  | { type: typeof RECEIVE_PRODUCT_ADDTOCART }
  | { type: typeof PRODUCT_ADDEDTOCART }
  | { type: typeof RECEIVE_ERROR_PRODUCT_ADDTOCART };

const noOffers = {
  mainSupplier: null,
  suppliers: [],
  suppliersPin: undefined,
} satisfies Partial<ProductState>;

const noProduct = {
  selectedProduct: null,
  partInfo: null,
  isFetching: false,
  fetched: false,
  error: null,
  suppliersRequest: null,
  ...noOffers,
  suppliersIsFetching: false,
  suppliersFetched: false,
  suppliersError: null,
  compatibilityPart: null,
  compatibility: { list: {}, items: [] },
  compatibilityIsFetching: true,
  compatibilityFetched: false,
  compatibilityError: false,
  addToCartIsFetching: false,
  addToCartFetched: false,
} satisfies Partial<ProductState>;

export const initialState: ProductState = {
  ...noProduct,
  requestedProduct: null,
  partsSimpleList: [],
  partsSimpleListLoading: false,
  partsSimpleListError: null,
  wishlistsPart: null,
  wishlistsWithPart: [],
  wishlistsWithPartLoading: false,
  wishlistsWithPartError: null,
};

export const busyFields = [
  'isFetching',
  'suppliersIsFetching',
  'compatibilityIsFetching',
  'addToCartIsFetching',
  'partsSimpleListLoading',
  'wishlistsWithPartLoading',
] satisfies (keyof ProductState)[];

/** Prices may be out of date after a restart, so offers are requested again. */
export const unsavedFields = [
  'suppliersRequest',
  'mainSupplier',
  'suppliers',
  'suppliersPin',
  'suppliersFetched',
  'suppliersError',
] satisfies (keyof ProductState)[];

const isNewestOffersRequest = (
  { suppliersRequest }: ProductState,
  request: productActions.OffersRequest,
) => suppliersRequest?.partId === request.partId && suppliersRequest.pin === request.pin;

export function productReducer(state = initialState, action: ProductAction): ProductState {
  switch (action.type) {
    case REQUEST_PRODUCT_PARTINFO:
      return {
        ...state,
        requestedProduct: action.partId,
        isFetching: true,
        fetched: false,
        suppliersFetched: false,
        error: null,
      };
    case RECEIVE_PRODUCT_PARTINFO: {
      const { selectedProduct, partInfo } = action;
      const loaded = { isFetching: false, fetched: true, error: null };
      return { ...state, ...loaded, selectedProduct, partInfo };
    }
    case RECEIVE_ERROR_PRODUCT_PARTINFO:
      return { ...state, partInfo: null, isFetching: false, fetched: true, error: action.error };
    case CLEAR_PRODUCT_ERROR:
      return { ...state, error: null, fetched: false };
    case CLEAR_PRODUCT:
      return { ...state, ...noProduct };
    case RESTORE_PRODUCT: {
      const { partsSimpleList, partsSimpleListLoading, partsSimpleListError } = state;
      return {
        ...action.product,
        isFetching: false,
        suppliersIsFetching: false,
        compatibilityIsFetching: false,
        // Wishlists that were still loading when the page was left count as not loaded.
        wishlistsPart: action.product.wishlistsWithPartLoading
          ? null
          : action.product.wishlistsPart,
        wishlistsWithPartLoading: false,
        partsSimpleList,
        partsSimpleListLoading,
        partsSimpleListError,
      };
    }

    case REQUEST_PRODUCT_SUPPLIERS: {
      const { request } = action;
      const isSamePart = state.suppliersRequest?.partId === request.partId;
      return {
        ...state,
        ...(isSamePart ? {} : noOffers),
        suppliersRequest: request,
        suppliersIsFetching: true,
        suppliersFetched: false,
        suppliersError: null,
      };
    }
    case RECEIVE_PRODUCT_SUPPLIERS:
      if (!isNewestOffersRequest(state, action.request)) return state;
      return {
        ...state,
        mainSupplier: action.mainSupplier,
        suppliers: action.suppliers,
        suppliersPin: action.pin,
        suppliersIsFetching: false,
        suppliersFetched: true,
        suppliersError: null,
      };
    case RECEIVE_ERROR_PRODUCT_SUPPLIERS:
      if (!isNewestOffersRequest(state, action.request)) return state;
      return {
        ...state,
        suppliersIsFetching: false,
        suppliersFetched: false,
        suppliersError: action.suppliersError,
      };

    case REQUEST_PRODUCT_COMPATIBILITY:
      return {
        ...state,
        compatibilityPart: action.partId,
        compatibility:
          action.partId === state.compatibilityPart ? state.compatibility : noProduct.compatibility,
        compatibilityIsFetching: true,
        compatibilityFetched: false,
        compatibilityError: false,
      };
    case RECEIVE_PRODUCT_COMPATIBILITY:
      if (action.partId !== state.compatibilityPart) return state;
      return {
        ...state,
        compatibility: action.compatibility,
        compatibilityIsFetching: false,
        compatibilityFetched: true,
        compatibilityError: false,
      };
    case RECEIVE_ERROR_PRODUCT_COMPATIBILITY:
      if (action.partId !== state.compatibilityPart) return state;
      return {
        ...state,
        compatibilityIsFetching: false,
        compatibilityFetched: false,
        compatibilityError: action.error,
      };

    case REQUEST_PRODUCT_WISHLIST_EXIST:
      return {
        ...state,
        wishlistsPart: action.partId,
        wishlistsWithPart: action.partId === state.wishlistsPart ? state.wishlistsWithPart : [],
        wishlistsWithPartLoading: true,
        wishlistsWithPartError: null,
      };
    case RECEIVE_PRODUCT_WISHLIST_EXIST: {
      if (action.partId !== state.wishlistsPart) return state;
      const { wishlistsWithPart } = action;
      return { ...state, wishlistsWithPart, wishlistsWithPartLoading: false };
    }
    case RECEIVE_ERROR_PRODUCT_WISHLIST_EXIST:
      if (action.partId !== state.wishlistsPart) return state;
      return { ...state, wishlistsWithPartLoading: false, wishlistsWithPartError: action.error };

    case REQUEST_PARTS_SIMPLE_LIST:
      return { ...state, partsSimpleListLoading: true, partsSimpleListError: null };
    case RECEIVE_PARTS_SIMPLE_LIST:
      return {
        ...state,
        partsSimpleList: action.items,
        partsSimpleListLoading: false,
        partsSimpleListError: null,
      };
    case RECEIVE_ERROR_PARTS_SIMPLE_LIST:
      return { ...state, partsSimpleListLoading: false, partsSimpleListError: action.error };

    case REQUEST_PRODUCT_ADDTOCART:
      return { ...state, addToCartIsFetching: true };
    case RECEIVE_PRODUCT_ADDTOCART:
      return { ...state, addToCartIsFetching: false, addToCartFetched: true };
    case PRODUCT_ADDEDTOCART:
    case RECEIVE_ERROR_PRODUCT_ADDTOCART:
      return { ...state, addToCartIsFetching: false, addToCartFetched: false };
    case LOG_OUT:
      return {
        ...state,
        // The full part number may be visible only because this customer paid for it. A part that is still
        // loading may finish, as guests can see it, too.
        ...(state.partInfo && { ...noProduct, requestedProduct: null }),
        partsSimpleList: [],
        partsSimpleListLoading: false,
        partsSimpleListError: null,
        wishlistsPart: null,
        wishlistsWithPart: [],
        wishlistsWithPartLoading: false,
        wishlistsWithPartError: null,
      };
    default:
      return state;
  }
}

export const selectProductState = (state: { product: ProductState }) => state.product;
