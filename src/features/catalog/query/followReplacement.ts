import type { SearchParameters } from '@/api/records/catalogue';
import type { CategoryInfo } from '@/api/records/parts';

/**
 * Returns the query with the category that replaces its own, or the query itself if there is none. Skips
 * `triedIds`, as two categories may name each other as the replacement.
 */
export function followReplacement(
  query: SearchParameters,
  info: CategoryInfo | null,
  triedIds: (number | undefined)[],
): SearchParameters {
  const category = query['filter[category]'];
  const replacement = info?.id === category && info?.replacement_redirect?.id;
  return replacement && ![...triedIds, category].includes(replacement)
    ? { ...query, 'filter[category]': replacement }
    : query;
}
