/*
 * Records an analytics event for an opened wishlist, with its address, name, kind and whether it
 * is shared.
 */
import { CleverTapService } from '@/analytics/CleverTapService';
import type { Wishlist } from '@/api/records/cart';
import { redactUrl } from '@/api/redactUrl';
import { WEBSITE_HOST } from '@/config/constants';

/**
 * The default flag wins over the name, whose case doesn't matter: "Moved From Cart" yields 'moved
 * from cart'.
 */
const getType = ({ name, isDefault }: Wishlist) => {
  if (isDefault) return 'default';
  return name.toLowerCase() === 'moved from cart' ? 'moved from cart' : 'not default';
};

/** `url` is the link that the list was opened from. */
export function reportOpening(list: Wishlist, isShared: boolean, url?: string): void {
  // Without a `url` the address is built from the list's id.
  CleverTapService.recordEvent('Wishlist opened', {
    'wishlist URL': redactUrl(url ?? `${WEBSITE_HOST}/u/profile/wishlist/${list.id}/`),
    'wishlist name': list.name,
    'wishlist type': getType(list),
    'is shared': isShared ? 'yes' : 'no',
  });
}
