import type { ProductState } from '@/store/productReducer';

const REFUSED = 422;

/**
 * What a refusal of the offers tells: nobody sells the part to her place. Those that the store still
 * holds were made for another one.
 */
export const dropRefusedOffers = (product: ProductState): ProductState =>
  Number(product.suppliersError?.status) === REFUSED
    ? {
        ...product,
        mainSupplier: null,
        suppliers: [],
        suppliersPin: product.suppliersRequest?.pin,
        suppliersFetched: true,
        suppliersError: null,
      }
    : product;
