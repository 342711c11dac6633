import type { ReturnReason } from '@/api/records/returns';
import type { SelectItem } from '@/ui/selectRows';

export interface ReasonOption extends SelectItem {
  /** The reason's code. */
  id: string;
  /** Of a stored item's reason only what it asks for is known. */
  type?: ReturnReason['type'];
}

/** The fields of the return request sheet, besides those of the car. */
export interface ReturnValues {
  reason: ReasonOption | null;
  /** By the id of the sales item. */
  salesItemList: SelectItem | null;
  quantity: string;
}
