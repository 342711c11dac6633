import type { Paise } from '@/api/records/parts';
import { formatMoney } from '@/ui/formatMoney';

/** Formats the price of the return delivery. Returns undefined if it isn't known yet. */
export const formatReturnFee = (price: Paise | undefined) =>
  price === 0 ? 'Free' : formatMoney(price, { paise: true });
