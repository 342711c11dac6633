import { push } from '@/api/navigationService';
import type { LookwellResult } from '@/api/records/lookwell';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import { toCarFilters } from '@/features/vehicles/SelectedCar';
import type { AppThunk } from '@/store/AppThunk';

/** Opens the catalogue with the category and the car that the smart search has found. */
export const openSearchResult =
  ({ query, result }: LookwellResult): AppThunk =>
  (dispatch) => {
    const { category, brand, line, year, vehicle } = query;
    const car = {
      carMakerId: brand,
      modelLineId: line,
      // A year only counts together with a model line.
      year: line && year,
      modificationId: vehicle,
    };
    dispatch(prepareCatalogue({ 'filter[category]': category, ...toCarFilters(car) }));
    push('Catalog', { answerPartBrandId: result.answerPartBrandId });
  };
