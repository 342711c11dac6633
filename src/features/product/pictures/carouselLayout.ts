/** The layout of a carousel in which the pictures beside the current one are a little smaller. */
export const CAROUSEL_LAYOUT = {
  type: 'parallax',
  offset: 0,
  scale: 1,
  adjacentScale: 0.95,
} as const;
