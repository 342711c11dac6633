import { FirebaseService } from '@/analytics/FirebaseService';
import type { AppThunk } from '@/store/AppThunk';
import { afterSheet } from '@/ui/afterSheet';
import type { CarChoice } from '../CarChoice';
import type { LookwellSearch } from '../lookwellApi';
import { openSmartSearch } from '../openSmartSearch';

/** An exact car is searched for by its id, any other by its names: "Maruti Suzuki Swift 2015". */
function toSearch({ car_maker, model_line, year, modification }: CarChoice): LookwellSearch {
  if (modification) return { vehicle: modification.id };
  const names = [car_maker, model_line, year].flatMap((level) => level?.name ?? []);
  return { term: names.join(' ') };
}

/** Opens the search sheet with a search for the chosen car, which may lack its lower levels. */
export const searchByCar =
  (car: CarChoice): AppThunk =>
  (dispatch) => {
    const search = toSearch(car);
    void FirebaseService.logEvent('search_by_car', search);
    afterSheet(() => dispatch(openSmartSearch(search)));
  };
