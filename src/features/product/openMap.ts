import type { GeoPoint } from '@/api/records/customer';
import { settings } from '@/config/settings';
import { links } from '@/platform/links';

const encodeAddress = (address: string) =>
  address.split(/\s/).map(encodeURIComponent).join('+').replaceAll('%2C', ',');

/** A place without known coordinates has no `location`, or one of zeros. */
export const isOnMap = (location?: GeoPoint): location is GeoPoint =>
  Boolean(location?.latitude && location.longitude);

/** Shows a place in the phone's map app, or on the map's site when there is none. */
export function openMap(address = '', location?: GeoPoint): void {
  if (!isOnMap(location)) return;
  const point = `${location.latitude},${location.longitude}`;
  const search = [
    'api=1',
    `query=${point}`,
    `query_place_id=${encodeAddress(address)}`,
    `markers=color:green|${point}`,
    'zoom=13',
  ].join('&');
  links
    .open(`geo:${point}?z=17&q=${point}`)
    .catch(() => links.open(`${settings.MAP_URL}/maps/search/?${search}`))
    .catch(() => undefined);
}
