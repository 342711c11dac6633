/** Paise, also as text, in rupees with their fraction; 0 where there is no amount. */
export const toRupees = (paise: number | string | null | undefined): number =>
  (typeof paise === 'string' ? parseInt(paise, 10) : (paise ?? 0)) / 100 || 0;
