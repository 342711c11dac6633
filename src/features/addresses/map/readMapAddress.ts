import type { GeolocationResult } from '@/api/records/places';
import { toPlainPunctuation } from '@/ui/toPlainPunctuation';
import { getAddressComponents, getFormattedAddress } from './mapAddress';

interface MapAddress {
  /** Street and town, without state and PIN. Empty if the location has no address. */
  address: string;
  pin?: string;
}

/** Everything before the last occurrence; the whole text if there is none. */
const cutAtLast = (text: string, part: string) =>
  text.includes(part) ? text.slice(0, text.lastIndexOf(part)) : text;

/** The text without any occurrence, and without what follows the last one. */
const dropFrom = (text: string, part: string) => cutAtLast(text, part).replaceAll(part, '');

/** Reads the values for an address form. `admitted` matches the characters that its field allows. */
export function readMapAddress(found: GeolocationResult, admitted: RegExp): MapAddress {
  const parts = getAddressComponents(found);
  let text = parts.length > 0 ? getFormattedAddress(found) : '';
  let pin: string | undefined;
  for (const { name, types } of parts) {
    if (types.includes('plus_code')) {
      text = text.replace(name, '').replace(/^,/, '');
    } else if (types.includes('postal_code')) {
      text = dropFrom(text, name);
      pin = name;
    } else if (types.includes('administrative_area_level_1')) {
      text = cutAtLast(text, name);
    }
  }
  const characters = Array.from(toPlainPunctuation(text)).filter((character) =>
    admitted.test(character),
  );
  return { address: characters.join('').trim().replace(/,$/, ''), pin };
}
