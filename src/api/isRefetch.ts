interface Request {
  getCacheEntry: () => { data?: unknown; error?: unknown };
}

/**
 * Whether a query had an answer before, good or bad. The home page asks anew for what it lacks whenever
 * she comes back to it: she needn't hear of each failure.
 */
export function isRefetch({ getCacheEntry }: Request): boolean {
  const { data, error } = getCacheEntry();
  return data !== undefined || error !== undefined;
}
