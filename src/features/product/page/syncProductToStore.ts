import { FORCE_REFETCH } from '@/api/forceRefetch';
import { partApi } from '@/api/partApi';
import { getCompatibility } from '@/api/product/getCompatibility';
import { getOtherProductInfo } from '@/api/product/getOtherProductInfo';
import { isMasked } from '@/api/product/isMasked';
import type { AppThunk } from '@/store/AppThunk';
import { restoreProduct } from '@/store/productActions';
import type { ProductState } from '@/store/productReducer';
import { loadProduct, type ProductArgs } from './loadProduct';

/** Whether the offers or the fitting cars are missing, without a pending request or an error. */
const isIncomplete = (product: ProductState) =>
  !(product.suppliersIsFetching || product.suppliersFetched || product.suppliersError) ||
  !(product.compatibilityIsFetching || product.compatibilityFetched || product.compatibilityError);

/**
 * Puts the focused page's part back into the store, which holds one part at a time, and loads what is
 * missing, such as the offers for another PIN. `kept` is the part's state when the store last held it.
 */
export const syncProductToStore =
  ({ partId, pin }: ProductArgs, kept?: ProductState): AppThunk =>
  (dispatch, getState) => {
    const { product, sessionStorage } = getState();
    const isHeld = product.requestedProduct === partId;
    // Part numbers are shown in full by now, but this one was loaded while it was masked.
    const hasStaleNumber =
      isMasked(kept?.partInfo?.number) && sessionStorage.hasFullPartNumberSubscription;
    if (!kept || (!isHeld && (kept.isFetching || hasStaleNumber))) {
      dispatch(loadProduct({ partId, pin }));
      return;
    }
    if (!isHeld) dispatch(restoreProduct(kept));
    if (!kept.partInfo || kept.isFetching) return;

    const held = getState().product;
    if (isIncomplete(held)) {
      dispatch(getOtherProductInfo(partId, pin));
      return;
    }
    if (held.compatibilityError) void dispatch(getCompatibility(partId, { showAlert: false }));
    if (Number(held.suppliersRequest?.pin ?? 0) !== (pin ?? 0)) {
      const { getSuppliers } = partApi.endpoints;
      void dispatch(getSuppliers.initiate({ productId: partId, pin }, FORCE_REFETCH));
    }
  };
