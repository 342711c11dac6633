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

/** Where the map opens: at a place, of which the address may be known; else it shows all of India. */
export interface Start extends Partial<FoundPlace> {
  /** The address of the place that she has searched for. */
  placeText?: string;
  failure?: LookupFailure;
}

const POSITION_TIMEOUT_MS = 1000;

/** Where the device is, if she allows that and it finds out. */
export async function findDevice(): Promise<GeoPoint | null> {
  if (!(await checkLocationPermission())) return null;
  return position.getCurrent(POSITION_TIMEOUT_MS).catch(() => null);
}

async function startFromDevice(): Promise<Start> {
  const at = await findDevice();
  if (!at) return {};
  const answer = await findAddressAt(at);
  return 'address' in answer ? { at, address: answer.address } : answer;
}

const startFromAddress = async (text: string): Promise<Start> =>
  (await findByAddress(text)) ?? startFromDevice();

/** The service that knows ids may be closed to the shop: then the text of the place has to do. */
async function startFromPlace(placeId: string, text?: string): Promise<Start> {
  const place = (await findById(placeId)) ?? (text ? await findByAddress(text) : null);
  return place ? { ...place, placeText: getFormattedAddress(place.address) } : startFromDevice();
}

/** Finds out where the map opens: the nearest there is to what she has chosen or typed so far. */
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
