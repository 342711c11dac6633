interface Request {
  getCacheEntry: () => { data?: unknown; error?: unknown };
}

/**
 * Whether the query has had a response or an error before. The home page refetches what it lacks on
 * each focus: only the first failure should be shown.
 */
export function isRefetch({ getCacheEntry }: Request): boolean {
  const { data, error } = getCacheEntry();
  return data !== undefined || error !== undefined;
}
