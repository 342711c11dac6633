import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PlaceSuggestion } from '@/api/records/places';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { setGooglePlacesError, setGooglePlacesUnavailable } from '@/store/serviceActions';
import { useLatestRequest } from '@/ui/useLatestRequest';
import { GOOGLE_PLACES_ERROR_MESSAGE } from '../openLocationPicker';
import { getAutocomplete, textSearch } from './googlePlaces';
import { useGeoLocationConfig } from './useGeoLocationConfig';

const DELAY_MS = 300;

/** Searches for places by a text. `onFailure` is called if the request for suggestions fails. */
export function usePlaceSearch(onFailure: () => void) {
  const dispatch = useAppDispatch();
  const config = useGeoLocationConfig();
  const delayMs = config ? (config.delayPlaceInput ?? 0) : DELAY_MS;
  const [suggestions, setSuggestions] = useState<PlaceSuggestion[]>([]);
  const [isSearching, setIsSearching] = useState(false);

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const startRequest = useLatestRequest();
  const startSearch = () => {
    clearTimeout(timer.current);
    return startRequest();
  };
  const cancelSearch = useEffectEvent(() => void startSearch());
  useEffect(() => () => cancelSearch(), []);

  const suggest = async (text: string, isLatest: () => boolean) => {
    try {
      const { data } = await getAutocomplete(text);
      if (!isLatest()) return;
      setSuggestions(data.predictions ?? []);
      if (data.error_message) {
        onFailure();
        dispatch(setGooglePlacesError(true));
        dispatch(showErrorText(GOOGLE_PLACES_ERROR_MESSAGE));
      }
    } catch {
      if (!isLatest()) return;
      // The current suggestions are for another text.
      setSuggestions([]);
      onFailure();
      dispatch(setGooglePlacesUnavailable(true));
    }
    setIsSearching(false);
  };

  return {
    suggestions,
    isSearching,
    /** Loads suggestions for the text in the field. Call it after every change. */
    follow(text: string) {
      const isLatest = startSearch();
      // Don't send an empty text: Google's refusal would look as if it refused all requests.
      const isEmpty = text.trim() === '';
      setIsSearching(!isEmpty);
      if (isEmpty) setSuggestions([]);
      else timer.current = setTimeout(() => void suggest(text, isLatest), delayMs);
    },
    /** Searches for the whole text, if there are no suggestions for it. */
    async search(text: string) {
      const isLatest = startSearch();
      setIsSearching(true);
      const results = await textSearch(text).then(
        ({ data }) => data.results ?? [],
        () => [],
      );
      if (!isLatest()) return;
      setIsSearching(false);
      if (results.length === 0) return;
      setSuggestions(
        results.map(({ place_id, name, formatted_address }) => ({
          place_id,
          structured_formatting: { main_text: name, secondary_text: formatted_address },
        })),
      );
    },
  };
}
