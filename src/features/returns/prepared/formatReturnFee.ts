import type { Paise } from '@/api/records/parts';
import { formatMoney } from '@/ui/formatMoney';

/** What the way back costs, as text. There is none until it is known. */
export const formatReturnFee = (price: Paise | undefined) =>
  price === 0 ? 'Free' : formatMoney(price, { paise: true });
