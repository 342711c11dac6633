import type { AppThunk } from '@/store/AppThunk';
import { getAggregationSuccess } from '@/store/partsActions';
import type { YearEntry } from '../records/vehicles';
import { toAggregation, type AggregationReply } from './toAggregation';

/**
 * Stores a facet reply: in place of the facets held, or laid over them (`merge`). The years are
 * those of its cars, unless given.
 */
export const parseAggregationData =
  (data: AggregationReply, years?: YearEntry[], merge = false): AppThunk =>
  (dispatch, getState) => {
    const aggregation = toAggregation(data, years);
    if (aggregation.brand) {
      aggregation.brand = aggregation.brand.filter(({ quantity }) => quantity);
    }
    const held = merge ? getState().parts.aggregation : undefined;
    dispatch(getAggregationSuccess({ ...held, ...aggregation }));
  };
