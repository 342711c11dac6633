import type { PartsState } from '@/store/partsReducer';

/** The page to load at the end of the list: the current one again if it failed, else the next. */
export function getNextPage({ error, searchParameters }: PartsState): number {
  const page = searchParameters['page[offset]'] ?? 1;
  return error ? page : page + 1;
}
