import type { Paise } from '@/api/records/parts';
import { formatMoney } from '@/ui/formatMoney';

/** Formats an amount with two decimals, such as "₹1,234.50". A missing amount becomes "₹0.00". */
export const formatAmount = (amount: Paise | undefined) =>
  formatMoney(amount, { paise: true, default: '0' });
