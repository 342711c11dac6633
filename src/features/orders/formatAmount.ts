import type { Paise } from '@/api/records/parts';
import { formatMoney } from '@/ui/formatMoney';

/** An amount of an order as it is written everywhere: in rupees and paise, also when it is nothing. */
export const formatAmount = (amount: Paise | undefined) =>
  formatMoney(amount, { paise: true, default: '0' });
