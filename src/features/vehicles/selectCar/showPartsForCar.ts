import { FirebaseService } from '@/analytics/FirebaseService';
import { push } from '@/api/navigationService';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import type { AppThunk } from '@/store/AppThunk';
import { afterSheet } from '@/ui/afterSheet';
import { toCarFilters, type SelectedCar } from '../SelectedCar';

/** Lists what the catalogue lists now, but for one car. */
export const showPartsForCar =
  (car: SelectedCar): AppThunk =>
  (dispatch, getState) => {
    const { searchParameters, pageType } = getState().parts;
    // The new list begins with its first page.
    const { 'page[offset]': _page, ...query } = searchParameters;
    const searchParams = { ...query, ...toCarFilters(car) };
    void FirebaseService.logEvent('select_your_car', searchParams);
    afterSheet(() => {
      dispatch(prepareCatalogue(searchParams, { pageType }));
      push('Catalog');
    });
  };
