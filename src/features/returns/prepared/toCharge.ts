import type { Money } from '@/api/records/parts';
import { formatMoney } from '@/ui/formatMoney';

/** What the way back costs, as text. There is none until it is known. */
export const toCharge = (price: Money | undefined) =>
  price === 0 ? 'Free' : formatMoney(price, { paise: true });
