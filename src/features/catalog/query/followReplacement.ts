import type { SearchParameters } from '@/api/records/catalogue';
import type { CategoryInfo } from '@/api/records/parts';

/** The query with the category that has taken the place of its own, where one has. */
export function followReplacement(
  query: SearchParameters,
  info: CategoryInfo | null,
): SearchParameters {
  const replacement = info?.id === query['filter[category]'] && info?.replacement_redirect?.id;
  return replacement ? { ...query, 'filter[category]': replacement } : query;
}
