import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { GeoPoint } from '@/api/records/customer';
import type { GeolocationResult } from '@/api/records/places';
import type { MapRegion } from '@/platform/MapView';
import { setGeolocationResult } from '@/store/accountActions';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { setGooglePlacesError, setGooglePlacesUnavailable } from '@/store/serviceActions';
import { GOOGLE_PLACES_ERROR_MESSAGE } from '../openLocationPicker';
import type { AddressesRoutes } from '../routes';
import { findAddressAt, type LookupFailure } from './findAddress';
import { findDevice, findStart } from './findStart';
import { isDeliveryCountry } from './isDeliveryCountry';
import type { GeoLocationConfig } from './useGeoLocationConfig';
import { useRegions } from './useRegions';

type Lookup = Promise<GeolocationResult | null>;

const NO_LOOKUP: Lookup = Promise.resolve(null);

/** An address that takes longer than this shows a loading placeholder. */
const PATIENCE_MS = 1000;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

interface Options {
  params: NonNullable<AddressesRoutes['LocationPicker']>;
  config: GeoLocationConfig | null;
  /** Called when the confirmed location is in the user state. */
  onConfirm: () => void;
}

/** The state of a map to choose a location on: its region, and the address at its centre. */
export function usePlaceChoice({ params, config, onConfirm }: Options) {
  const dispatch = useAppDispatch();
  const { geolocationCoordinates } = useAppSelector(selectUserState);
  const { india, closeTo } = useRegions();
  const [region, setRegion] = useState<MapRegion | null>(null);
  const [address, setAddress] = useState<GeolocationResult | null>(null);
  const [placeText, setPlaceText] = useState<string>();
  const [isLate, setIsLate] = useState(false);
  const [isLocating, setIsLocating] = useState(false);
  const [isConfirming, setIsConfirming] = useState(false);
  const isOnDemand = config?.disableMapDragendGeocode === true;
  /** False while the map shows all of India as a fallback: its centre isn't a chosen location. */
  const isSomewhere = region !== null && region !== india;

  /** The latest request for the address at the centre. Responses to older ones are ignored. */
  const lookup = useRef(NO_LOOKUP);
  /** False until the map has stopped at the region where it opens. */
  const hasOpened = useRef(false);
  /** Counts the changes of location, to notice one that happens during a request. */
  const moves = useRef(0);

  const begin = (find: (isNewest: () => boolean) => Lookup): Lookup => {
    const isNewest = () => lookup.current === started;
    const started = Promise.resolve().then(() => find(isNewest));
    lookup.current = started;
    return started;
  };
  const showLookupError = (failure: LookupFailure) => {
    if (failure === 'refused') {
      dispatch(setGooglePlacesError(true));
      setRegion(india);
    } else {
      dispatch(setGooglePlacesUnavailable(true));
    }
    dispatch(showErrorText(GOOGLE_PLACES_ERROR_MESSAGE));
  };

  const lookUp = (centre: GeoPoint, delayMs = 0): Lookup =>
    begin(async (isNewest) => {
      await pause(delayMs);
      if (!isNewest()) return null;
      const patience = setTimeout(() => isNewest() && setIsLate(true), PATIENCE_MS + delayMs);
      const result = await findAddressAt(centre);
      clearTimeout(patience);
      if (!isNewest()) return null;
      const found = 'address' in result ? result.address : null;
      setIsLate(false);
      setAddress(found);
      if ('failure' in result) showLookupError(result.failure);
      return found;
    });

  const open = useEffectEvent(() =>
    begin(async (isNewest) => {
      const start = await findStart(params, geolocationCoordinates);
      if (!isNewest()) return null;
      setAddress(start.address ?? null);
      setPlaceText(start.placeText);
      setRegion(start.at ? closeTo(start.at) : india);
      if (start.failure) showLookupError(start.failure);
      return start.address ?? null;
    }),
  );
  useEffect(() => {
    void open();
    return () => {
      lookup.current = NO_LOOKUP;
      moves.current += 1;
    };
  }, []);

  /** Resolves to the address at the centre, even if a newer request for it starts meanwhile. */
  const waitForAddress = async (): Lookup => {
    const awaited = lookup.current;
    const found = await awaited;
    return lookup.current === awaited ? found : waitForAddress();
  };

  return {
    region,
    /** The map shows a place that can be confirmed. */
    isSomewhere,
    address,
    /** The address has been loading for more than a second. */
    isLate,
    /** `locate` is waiting for the device's position. */
    isLocating,
    isConfirming,
    /** The address is loaded only by `showAddress` and `confirm`, not after every drag. */
    isOnDemand,
    /** The address of the chosen suggestion, until the map has moved there. */
    placeText,

    drag() {
      moves.current += 1;
      lookup.current = NO_LOOKUP;
      setIsLate(false);
      if (isOnDemand) setAddress(null);
    },
    stop(centre: MapRegion, isGesture: boolean) {
      if (isGesture) setRegion(centre);
      setPlaceText(undefined);
      // Where the map opens, the address may be known (a suggestion) or not needed (all of India). Ignore later
      // moves by the app: `locate` requests the address itself, and after a drag, `setRegion` moves the map again.
      const isNeeded = isGesture || (!hasOpened.current && placeText === undefined && isSomewhere);
      hasOpened.current = true;
      if (isOnDemand || !isNeeded) return;
      void lookUp(centre, config?.delayMapDragendGeocode);
    },
    showAddress() {
      if (region) void lookUp(region);
    },
    async locate() {
      const before = moves.current;
      setIsLocating(true);
      const at = await findDevice();
      setIsLocating(false);
      if (!at || moves.current !== before) return;
      moves.current += 1;
      setRegion(closeTo(at));
      void lookUp(at);
    },
    async confirm() {
      if (!region || !isSomewhere) return;
      const before = moves.current;
      setIsConfirming(true);
      if (isOnDemand && !address) void lookUp(region);
      const found = await waitForAddress();
      setIsConfirming(false);
      // The customer has chosen another location during the request.
      if (moves.current !== before) return;
      if (found && !isDeliveryCountry(found)) {
        dispatch(showErrorText('Only Indian addresses are supported.'));
        return;
      }
      const { latitude, longitude } = region;
      dispatch(
        setGeolocationResult({
          geolocationResult: found,
          geolocationCoordinates: { latitude, longitude },
          geolocationConfirmed: true,
        }),
      );
      onConfirm();
    },
  };
}
