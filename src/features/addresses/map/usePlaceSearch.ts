import { useEffect, useRef, useState } from 'react';
import type { PlaceSuggestion } from '@/api/records/places';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { setGooglePlacesError, setGooglePlacesUnavailable } from '@/store/serviceActions';
import { GOOGLE_PLACES_ERROR_MESSAGE } from '../openLocationPicker';
import { getAutocomplete, textSearch } from './googlePlaces';
import { useGeoLocationConfig } from './useGeoLocationConfig';

const DELAY_MS = 300;

/** Finds places that a text may mean. `onFailure` is called when Google doesn't help any more. */
export function usePlaceSearch(onFailure: () => void) {
  const dispatch = useAppDispatch();
  const config = useGeoLocationConfig();
  const delayMs = config ? (config.delayPlaceInput ?? 0) : DELAY_MS;
  const [suggestions, setSuggestions] = useState<PlaceSuggestion[]>([]);
  const [isSearching, setIsSearching] = useState(false);

  /** Answers to older texts are ignored. */
  const newest = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const begin = () => {
    clearTimeout(timer.current);
    const id = ++newest.current;
    return () => newest.current === id;
  };
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      newest.current += 1;
    },
    [],
  );

  const suggest = async (text: string, isNewest: () => boolean) => {
    try {
      const { data } = await getAutocomplete(text);
      if (!isNewest()) return;
      setSuggestions(data.predictions ?? []);
      if (data.error_message) {
        onFailure();
        dispatch(setGooglePlacesError(true));
        dispatch(showErrorText(GOOGLE_PLACES_ERROR_MESSAGE));
      }
    } catch {
      if (!isNewest()) return;
      // Those there are were found for another text.
      setSuggestions([]);
      onFailure();
      dispatch(setGooglePlacesUnavailable(true));
    }
    setIsSearching(false);
  };

  return {
    suggestions,
    isSearching,
    /** Suggests places while she types. */
    follow(text: string) {
      const isNewest = begin();
      // Google refuses an empty question, which would read as if it refused them all.
      const isEmpty = text.trim() === '';
      setIsSearching(!isEmpty);
      if (isEmpty) setSuggestions([]);
      else timer.current = setTimeout(() => void suggest(text, isNewest), delayMs);
    },
    /** Searches for the text as a whole, where there is nothing to suggest. */
    async search(text: string) {
      const isNewest = begin();
      setIsSearching(true);
      const results = await textSearch(text).then(
        ({ data }) => data.results ?? [],
        () => [],
      );
      if (!isNewest()) return;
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
