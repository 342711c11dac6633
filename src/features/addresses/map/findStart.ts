import type { GeoPoint } from '@/api/records/customer';
import { position } from '@/platform/position';
import { getAddressQuery } from '../addressTexts';
import type { AddressesRoutes } from '../routes';
import { checkLocationPermission } from './checkLocationPermission';
import {
  findAddressAt,
  findByAddress,
  findById,
  type FoundPlace,
  type LookupFailure,
} from './findAddress';
import { getFormattedAddress } from './mapAddress';

type Params = NonNullable<AddressesRoutes['LocationPicker']>;

/** Where the map opens. Without `at` it shows all of India. */
export interface Start extends Partial<FoundPlace> {
  /** The address of the chosen suggestion, to be shown in the search field. */
  placeText?: string;
  failure?: LookupFailure;
}

const POSITION_TIMEOUT_MS = 10_000;

/** The device's position. Null without the permission, or if the device can't determine it in time. */
export async function findDevice(): Promise<GeoPoint | null> {
  if (!(await checkLocationPermission())) return null;
  return position.getCurrent(POSITION_TIMEOUT_MS).catch(() => null);
}

async function startFromDevice(): Promise<Start> {
  const at = await findDevice();
  if (!at) return {};
  const result = await findAddressAt(at);
  return 'address' in result ? { at, address: result.address } : result;
}

const startFromAddress = async (text: string): Promise<Start> =>
  (await findByAddress(text)) ?? startFromDevice();

/** Searches by id, then by text: Google's look-up by id may not be enabled for the shop's API key. */
async function startFromPlace(placeId: string, text?: string): Promise<Start> {
  const place = (await findById(placeId)) ?? (text ? await findByAddress(text) : null);
  return place ? { ...place, placeText: getFormattedAddress(place.address) } : startFromDevice();
}

/** Finds where the map opens: at what the customer has chosen or typed, else at the device's position. */
export function findStart(
  { placeId, address, permissionGranted, initialAddress }: Params,
  chosenBefore: GeoPoint | null,
): Promise<Start> {
  if (placeId) return startFromPlace(placeId, address);
  if (chosenBefore) return Promise.resolve({ at: chosenBefore });
  if (address && address !== 'undefined') return startFromAddress(address);
  if (permissionGranted || !initialAddress) return startFromDevice();
  if (initialAddress.geoLocation) return Promise.resolve({ at: initialAddress.geoLocation });
  return startFromAddress(getAddressQuery(initialAddress));
}
