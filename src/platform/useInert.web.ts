import { useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Unit tests draw the same views without a page. */
const isOnPage = (view: unknown): view is HTMLElement =>
  typeof HTMLElement !== 'undefined' && view instanceof HTMLElement;

/**
 * Keeps the keyboard out of an area while it is covered or out of sight. Afterwards the area takes
 * the focus: what had it last, or the area itself when that is gone.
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
    // Scrolling to it would disturb what is sliding into place.
    (last?.checkVisibility() ? last : element).focus({ preventScroll: true });
  }, [isInert]);

  return area;
}
