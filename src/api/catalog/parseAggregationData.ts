import type { AppThunk } from '@/store/AppThunk';
import { getAggregationSuccess } from '@/store/partsActions';
import type { YearEntry } from '../records/vehicles';
import { toAggregation, type AggregationReply } from './toAggregation';

/**
 * Stores a response with facets. With `merge`, facets that it lacks are kept. `years` replaces those
 * computed from the cars.
 */
export const parseAggregationData =
  (data: AggregationReply, years?: YearEntry[], merge = false): AppThunk =>
  (dispatch, getState) => {
    const aggregation = toAggregation(data, years);
    if (aggregation.brand) {
      aggregation.brand = aggregation.brand.filter(({ quantity }) => quantity);
    }
    const stored = merge ? getState().parts.aggregation : undefined;
    dispatch(getAggregationSuccess({ ...stored, ...aggregation }));
  };
