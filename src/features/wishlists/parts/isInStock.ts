import type { PartListItem } from '@/api/records/parts';
import type { WishlistPart } from '@/api/wishlistsApi';

/** Whether somebody sells the part at the moment. */
export const isInStock = (part: WishlistPart): part is PartListItem => Boolean(part.offer?.price);
