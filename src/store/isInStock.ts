import type { PartInStock, PartListItem } from '@/api/records/parts';

/** Whether somebody sells the part at the moment. */
export const isInStock = (part: PartListItem): part is PartInStock => Boolean(part.offer?.price);
