import type { SearchParameters } from '@/api/records/catalogue';
import type { CategoryInfo } from '@/api/records/parts';

/**
 * The query with the category that replaces its own, if there is one. Two categories can name each
 * other, so the screen returns to none that it has tried.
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
