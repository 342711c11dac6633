import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { PartInfo, PartSummary, SellerOffer } from '@/api/records/parts';
import type { ModificationReply } from '@/api/records/vehicles';
import {
  CLEAR_PRODUCT,
  CLEAR_PRODUCT_ERROR,
  RECEIVE_ERROR_PARTS_SIMPLE_LIST,
  RECEIVE_ERROR_PRODUCT_COMPATIBILITY,
  RECEIVE_ERROR_PRODUCT_PARTINFO,
  RECEIVE_ERROR_PRODUCT_SUPPLIERS,
  RECEIVE_ERROR_PRODUCT_WISHLIST_EXIST,
  RECEIVE_PARTS_SIMPLE_LIST,
  RECEIVE_PRODUCT_COMPATIBILITY,
  RECEIVE_PRODUCT_PARTINFO,
  RECEIVE_PRODUCT_SUPPLIERS,
  RECEIVE_PRODUCT_WISHLIST_EXIST,
  REQUEST_PARTS_SIMPLE_LIST,
  REQUEST_PRODUCT_COMPATIBILITY,
  REQUEST_PRODUCT_PARTINFO,
  REQUEST_PRODUCT_SUPPLIERS,
  REQUEST_PRODUCT_WISHLIST_EXIST,
  RESTORE_PRODUCT,
} from './actionTypes';
import type { ProductState } from './productReducer';

/** The arguments of a request for offers. The response actions repeat them, to detect stale responses. */
export interface OffersRequest {
  partId: number;
  pin?: number | string;
}

/** The cars that a part fits. */
export interface Compatibility {
  list?: { size?: number };
  items: ModificationReply[];
}

/** The id of a wishlist, or "default" for the default one. */
export type WishlistIdentifier = number | 'default';

export const requestProduct = (partId: number) => ({ type: REQUEST_PRODUCT_PARTINFO, partId });
export const receiveProduct = (selectedProduct: number, partInfo: PartInfo) => ({
  type: RECEIVE_PRODUCT_PARTINFO,
  selectedProduct,
  partInfo,
});
export const receiveErrorProductPartInfo = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_PRODUCT_PARTINFO,
  error,
});
export const clearProductInfo = () => ({ type: CLEAR_PRODUCT });
export const clearProductInfoError = () => ({ type: CLEAR_PRODUCT_ERROR });
/** Restores a part whose page is in front again. Loads that were pending count as ended. */
export const restoreProduct = (product: ProductState) => ({ type: RESTORE_PRODUCT, product });

export const requestProductSuppliers = (request: OffersRequest) => ({
  type: REQUEST_PRODUCT_SUPPLIERS,
  request,
});
/** `pin` is the delivery PIN that the backend priced the offers for. */
export const receiveProductSuppliers = (
  mainSupplier: SellerOffer | null,
  suppliers: SellerOffer[],
  pin: number | string | null | undefined,
  request: OffersRequest,
) => ({ type: RECEIVE_PRODUCT_SUPPLIERS, mainSupplier, suppliers, pin, request });
export const receiveErrorProductSuppliers = (
  suppliersError: ApiErrorBody,
  request: OffersRequest,
) => ({ type: RECEIVE_ERROR_PRODUCT_SUPPLIERS, suppliersError, request });

export const requestProductCompatibility = (partId: number) => ({
  type: REQUEST_PRODUCT_COMPATIBILITY,
  partId,
});
export const receiveProductCompatibility = (compatibility: Compatibility, partId: number) => ({
  type: RECEIVE_PRODUCT_COMPATIBILITY,
  compatibility,
  partId,
});
export const receiveErrorProductCompatibility = (error: ApiErrorBody, partId: number) => ({
  type: RECEIVE_ERROR_PRODUCT_COMPATIBILITY,
  error,
  partId,
});

export const requestProductWishlistExist = (partId: number) => ({
  type: REQUEST_PRODUCT_WISHLIST_EXIST,
  partId,
});
export const receiveProductWishlistExist = (
  wishlistsWithPart: WishlistIdentifier[],
  partId: number,
) => ({ type: RECEIVE_PRODUCT_WISHLIST_EXIST, wishlistsWithPart, partId });
export const receiveErrorProductWishlistExist = (error: ApiErrorBody, partId: number) => ({
  type: RECEIVE_ERROR_PRODUCT_WISHLIST_EXIST,
  error,
  partId,
});

export const requestPartsSimpleList = () => ({ type: REQUEST_PARTS_SIMPLE_LIST });
export const receivePartsSimpleList = (items: PartSummary[]) => ({
  type: RECEIVE_PARTS_SIMPLE_LIST,
  items,
});
export const receiveErrorPartsSimpleList = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_PARTS_SIMPLE_LIST,
  error,
});
