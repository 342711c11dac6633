import type { ReturnReason } from '@/api/records/returns';
import type { SelectItem } from '@/ui/selectRows';

export interface ReasonOption extends SelectItem {
  /** The reason's code. */
  id: string;
  /** For the reason of a stored item only "modification" is known. */
  type?: ReturnReason['type'];
}

/** The fields of the return request sheet, besides those of the car. */
export interface ReturnValues {
  reason: ReasonOption | null;
  /** The chosen item. The option's id is the item's `salesItemId`. */
  salesItemList: SelectItem | null;
  quantity: string;
}
