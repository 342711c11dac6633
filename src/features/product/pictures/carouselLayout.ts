/** A picture of a part that isn't in front is a little smaller. */
export const CAROUSEL_LAYOUT = {
  type: 'parallax',
  offset: 0,
  scale: 1,
  adjacentScale: 0.95,
} as const;
