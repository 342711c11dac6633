/** Converts paise, a number or a string, to rupees: 905 to 9.05. Returns 0 if there is no amount. */
export const toRupees = (paise: number | string | null | undefined): number =>
  (typeof paise === 'string' ? parseInt(paise, 10) : (paise ?? 0)) / 100 || 0;
