import { createSameScreenCheck, push } from '@/api/navigationService';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import type { AppThunk } from '@/store/AppThunk';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { AGGREGATION_PAGE_TYPE } from '@/store/catalogConstants';

const OPENING_DELAY_MS = 300;

/** Opens the catalogue at a brand's parts, where the customer is asked for her car. */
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
      // She may have come to another catalogue meanwhile, which has stored its own query.
      if (getState().parts.searchParameters !== prepared) prepare();
      push('Catalog', { pageType });
    }, OPENING_DELAY_MS);
  };
