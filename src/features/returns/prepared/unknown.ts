/** Stands for an amount or a place that the marketplace has not named yet. */
export const UNKNOWN = '–';
