/** In seconds. */
export const DAY = 86_400;
export const QUARTER_HOUR = 900;
