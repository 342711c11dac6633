/** How many replacements a page shows. */
export const PAGE_LIMIT = 10;

/** The arguments of `getCrossLinkList` for a page of a part's replacements. */
export const getReplacementArgs = (partId: number, pin?: number | string, page = 1) => ({
  partId,
  type: 'isAllReplacement' as const,
  pin,
  offset: page,
  limit: PAGE_LIMIT,
});
