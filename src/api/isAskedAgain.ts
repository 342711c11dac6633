interface Request {
  getCacheEntry: () => { data?: unknown; error?: unknown };
}

/**
 * Whether a query had an answer before, good or bad. What the home page shows is asked for again without
 * the customer, as soon as the line or the page is back.
 */
export function isAskedAgain({ getCacheEntry }: Request): boolean {
  const { data, error } = getCacheEntry();
  return data !== undefined || error !== undefined;
}
