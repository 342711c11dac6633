import { composeYears } from '@/store/composeYears';
import type { Aggregation } from '../records/catalogue';
import type { ModificationReply, YearEntry } from '../records/vehicles';
import { byName } from './byName';
import { nameModifications } from './nameModifications';

/** The facets as the backend gives them. */
export type AggregationReply = Omit<Aggregation, 'modification'> & {
  modification?: ModificationReply[];
};

/** Names and orders the cars of a facet reply, with the years in which they were built. */
export function toAggregation(reply: AggregationReply, years?: YearEntry[]): Aggregation {
  const { model_line, modification, ...others } = reply;
  return {
    ...others,
    ...(model_line && { model_line: [...model_line].sort(byName) }),
    ...(modification && describeModifications(modification, years)),
  };
}

function describeModifications(
  items: ModificationReply[],
  years: YearEntry[] = [],
): Pick<Aggregation, 'modification' | 'year'> {
  const modification = nameModifications(
    items.map((item) => ({ ...item, modification_name: item.name })),
  );
  if (items.length === 0) return { modification };
  return { modification, year: years.length > 0 ? years : composeYears(items) };
}
