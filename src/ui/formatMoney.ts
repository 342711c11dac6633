import { CURRENT_CURRENCY } from '@/config/constants';
import { getCurrency } from './currencies';

export type Amount = number | string | null | undefined;

interface Options {
  /** Returned for a missing or zero amount; "0" formats such an amount as zero rupees. */
  default?: string;
  /** Shows two decimals, and never a minus sign. */
  paise?: boolean;
  /** The amount is in rupees already. */
  skipCoins?: boolean;
}

const SIGN = String.fromCodePoint(
  Number(getCurrency(CURRENT_CURRENCY)?.unicode.replace('U+', '0x')),
);

const toNumber = (amount: Amount) =>
  typeof amount === 'string' ? parseInt(amount, 10) || 0 : (amount ?? 0);

/** Groups the digits as India does: 12,34,567. */
export function inrFormat(whole: number | string): string {
  return String(whole).replace(/\B(?=(\d{2})*\d{3}$)/g, ',');
}

/** The text of an amount in paise, in whole rupees unless `paise` is asked for. */
export function formatMoney(amount: Amount, options: Options = {}): string | undefined {
  if (!amount && options.default !== '0') return options.default;
  const rupees = toNumber(amount) / (options.skipCoins ? 1 : 100);
  if (options.paise) {
    const [whole = '', decimals] = Math.abs(rupees).toFixed(2).split('.');
    return `${SIGN}${inrFormat(whole)}.${decimals}`;
  }
  return SIGN + inrFormat(Math.sign(rupees) * Math.round(Math.abs(rupees)));
}

/** An amount in paise as a plain number of rupees, for analytics. */
export function getPrice(amount: Amount): number {
  return toNumber(amount) / 100;
}
