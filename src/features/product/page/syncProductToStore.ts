import { FORCE_REFETCH } from '@/api/forceRefetch';
import { partApi } from '@/api/partApi';
import { getCompatibility } from '@/api/product/getCompatibility';
import { getOtherProductInfo } from '@/api/product/getOtherProductInfo';
import { isMasked } from '@/api/product/isMasked';
import type { AppThunk } from '@/store/AppThunk';
import { restoreProduct } from '@/store/productActions';
import type { ProductState } from '@/store/productReducer';
import { loadProduct, type ProductArgs } from './loadProduct';

/** Something of the part has neither arrived nor failed, and isn't on its way. */
const isIncomplete = (product: ProductState) =>
  !(product.suppliersIsFetching || product.suppliersFetched || product.suppliersError) ||
  !(product.compatibilityIsFetching || product.compatibilityFetched || product.compatibilityError);

/**
 * Lets the store, which holds one part at a time, hold that of the page in front again, with offers
 * for the right place. `kept` is what it held of the part before.
 */
export const syncProductToStore =
  ({ partId, pin }: ProductArgs, kept?: ProductState): AppThunk =>
  (dispatch, getState) => {
    const { product, sessionStorage } = getState();
    const isHeld = product.requestedProduct === partId;
    const isReadable =
      isMasked(kept?.partInfo?.number) && sessionStorage.hasFullPartNumberSubscription;
    if (!kept || (!isHeld && (kept.isFetching || isReadable))) {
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
