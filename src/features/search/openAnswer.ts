import { push } from '@/api/navigationService';
import type { LookwellResult } from '@/api/records/lookwell';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import { toCarFilters } from '@/features/vehicles/SelectedCar';
import type { AppThunk } from '@/store/AppThunk';

/** Lists the parts that a search has led to, for the car that it names, however exactly. */
export const openAnswer =
  ({ query, result }: LookwellResult): AppThunk =>
  (dispatch) => {
    const { category, brand, line, year, vehicle } = query;
    const car = {
      carMakerId: brand,
      modelLineId: line,
      // Of a maker alone the years say nothing.
      year: line && year,
      modificationId: vehicle,
    };
    dispatch(prepareCatalogue({ 'filter[category]': category, ...toCarFilters(car) }));
    push('Catalog', { answerPartBrandId: result.answerPartBrandId });
  };
