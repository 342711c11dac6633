/*
 * Reopens the result of an earlier search from its saved category and car. It asks for the
 * category's facets, narrowed to the car if there is one, and then chooses by the reply: the parts
 * list with the car's filters, the list for the category alone, the answer's link, or the search
 * anew. If the customer has moved on meanwhile or the request was given up, nothing is opened.
 */
import { catalogApi } from '@/api/catalogApi';
import { FRESH_REQUEST } from '@/api/freshRequest';
import { navigateByUrl } from '@/api/navigateByUrl';
import { markPlace, push } from '@/api/navigationService';
import type { FacetName, SearchParameters } from '@/api/records/catalogue';
import type { LookwellResult } from '@/api/records/lookwell';
import { failureOf, isGivenUp } from '@/api/RequestFailure';
import { showFailure } from '@/api/showFailure';
import { WEBSITE_HOST } from '@/app/constants';
import { setSearchParameters } from '@/features/catalog/setSearchParameters';
import { getSmartSearch } from '@/features/vehicles/getSmartSearch';
import type { AppThunk } from '@/store/AppThunk';
import { AGGREGATION_PAGE_TYPE } from '@/store/catalogConstants';
import { setAggregationPageType } from '@/store/partsActions';
import { clearSmartSearch } from '@/store/smartSearchActions';
import { getCarFilters } from '../getCarFilters';

const FACETS: FacetName[] = ['category', 'fulfilledByTarvel', 'freeDelivery'];

/** Shows the parts that a search of before led to, without asking its questions again. */
export const openSavedAnswer =
  (term: string, answer: LookwellResult): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A car has an id above zero; 0, a negative number or a missing value means that the search
    // named no car.
    const { category, vehicle = 0, brand, line } = answer.query;
    const ofCategory = { 'filter[category]': category };
    const hasCar = vehicle > 0;
    // With a car, type also asks for the modification facet, because the car is looked up in that
    // list below.
    const params: SearchParameters = {
      ...ofCategory,
      ...(hasCar && {
        'filter[carMaker]': brand,
        'filter[modelLine]': line,
        'filter[modification]': vehicle,
      }),
      type: hasCar ? ['carMaker', 'modelLine', 'modification', ...FACETS] : FACETS,
    };
    // Taken before the request, so that after it the code can tell whether the customer is still
    // on the same page.
    const isStillHere = markPlace();
    // A brand's catalogue may have been the last one.
    dispatch(setAggregationPageType(AGGREGATION_PAGE_TYPE.CATEGORY));
    const { getAggregationParts } = catalogApi.endpoints;
    const { data, error } = await dispatch(getAggregationParts.initiate({ params }, FRESH_REQUEST));

    const hasGoneOn = !isStillHere() || getState().smartSearch.visible;
    if (hasGoneOn || isGivenUp(error)) return;
    if (error) {
      dispatch(showFailure(failureOf(error)));
      return;
    }
    // The category is the base, so open({}) lists its parts for every car. The parameters are
    // dispatched before the page is pushed.
    const open = (query: SearchParameters) => {
      void dispatch(setSearchParameters({ ...ofCategory, ...query }));
      dispatch(clearSmartSearch());
      push('Catalog');
    };
    const cars = data?.modification ?? [];
    // If the saved id is 5 and the reply has cars 5 and 6, the list opens with the filters of car
    // 5. With 6 alone, the saved link is followed, or the term is searched again if there is no
    // link. With no cars in the reply, the list opens for the category alone.
    const car = cars.find(({ id }) => id === vehicle);
    if (car) open(getCarFilters(car, answer));
    else if (!hasCar || cars.length === 0) open({});
    else if (answer.result.answer) {
      void dispatch(navigateByUrl({ url: WEBSITE_HOST + answer.result.answer }));
    } else void dispatch(getSmartSearch({ term }));
  };
