/** Shown in place of an amount or an address that is missing or still loading. */
export const UNKNOWN = '–';
