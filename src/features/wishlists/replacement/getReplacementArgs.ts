/** How many replacements a page shows. */
export const PAGE_LIMIT = 10;

/** Asks for a page of the parts that can take the place of one. */
export const getReplacementArgs = (partId: number, pin?: number | string, page = 1) => ({
  partId,
  type: 'isAllReplacement' as const,
  pin,
  offset: page,
  limit: PAGE_LIMIT,
});
