import { push } from '@/api/navigationService';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import type { AppThunk } from '@/store/AppThunk';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { AGGREGATION_PAGE_TYPE } from '@/store/catalogConstants';

const OPENING_DELAY_MS = 300;

/** Opens the catalogue at a brand's parts, where the customer is asked for her car. */
export const showBrand =
  (brandId: number): AppThunk =>
  (dispatch) => {
    const pageType = AGGREGATION_PAGE_TYPE.BRAND;
    const query = { 'filter[brand]': [brandId] };
    dispatch(setShouldShowSelectCarModal(true));
    dispatch(prepareCatalogue(query, { pageType, optimizeForCatalog: true }));
    setTimeout(() => push('Catalog', { pageType }), OPENING_DELAY_MS);
  };
