import type { ProductState } from '@/store/productReducer';

const REFUSED = 422;

/**
 * A 422 for the offers means that nobody sells the part to this PIN. The store may still hold the offers for
 * the previous PIN: this removes them, so that the page shows the part as unavailable.
 */
export const dropUndeliverableOffers = (product: ProductState): ProductState =>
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
