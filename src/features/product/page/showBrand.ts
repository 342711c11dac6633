import { createSameScreenCheck, push } from '@/api/navigationService';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import type { AppThunk } from '@/store/AppThunk';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { AGGREGATION_PAGE_TYPE } from '@/store/catalogConstants';

const OPENING_DELAY_MS = 300;

/** Opens the catalogue with a brand's parts. A sheet asks for the customer's car there. */
export const showBrand =
  (brandId: number): AppThunk =>
  (dispatch, getState) => {
    const pageType = AGGREGATION_PAGE_TYPE.BRAND;
    const query = { 'filter[brand]': [brandId] };
    const prepare = () => {
      dispatch(prepareCatalogue(query, { pageType, optimizeForCatalog: true }));
      return getState().parts.searchParameters;
    };
    dispatch(setShouldShowSelectCarModal(true));
    const prepared = prepare();
    const isStillHere = createSameScreenCheck();
    setTimeout(() => {
      if (!isStillHere()) return;
      // If another catalogue was opened and closed during the delay, the store holds its query.
      if (getState().parts.searchParameters !== prepared) prepare();
      push('Catalog', { pageType });
    }, OPENING_DELAY_MS);
  };
