import { useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/** False in unit tests, where views aren't DOM elements. */
const isOnPage = (view: unknown): view is HTMLElement =>
  typeof HTMLElement !== 'undefined' && view instanceof HTMLElement;

/**
 * Keeps the keyboard focus out of an area while the area is covered or out of sight. Afterwards the focus
 * returns to the element that had it last, or to the area itself if that element is gone.
 */
export function useInert(isInert: boolean) {
  const area = useRef<View>(null);
  const lastFocused = useRef<HTMLElement>(null);

  useEffect(() => {
    const element: unknown = area.current;
    if (!isOnPage(element)) return;
    const remember = ({ target }: FocusEvent) => {
      if (isOnPage(target)) lastFocused.current = target;
    };
    element.addEventListener('focusin', remember);
    return () => element.removeEventListener('focusin', remember);
  }, []);

  useLayoutEffect(() => {
    const element: unknown = area.current;
    if (!isOnPage(element) || element.inert === isInert) return;
    element.inert = isInert;
    if (isInert) return;
    const last = lastFocused.current;
    // Don't scroll to the element: the area may still be sliding into place.
    (last?.checkVisibility() ? last : element).focus({ preventScroll: true });
  }, [isInert]);

  return area;
}
