import type { PartsState } from '@/store/partsReducer';

/** The page to load when the end of the list is reached: one that failed is asked for again. */
export function getNextPage({ error, searchParameters }: PartsState): number {
  const page = searchParameters['page[offset]'] ?? 1;
  return error ? page : page + 1;
}
