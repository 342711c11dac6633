import { useEffect, useEffectEvent } from 'react';

/** Escape stands for the back key, as it does for sheets. */
export function useBackHandler(isActive: boolean, onPress: () => void): void {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    // Unit tests have no `document`.
    if (!isActive || !globalThis.document) return;
    const onKeyDown = ({ key }: KeyboardEvent) => {
      // As on a phone, an open sheet takes the key for itself.
      if (key === 'Escape' && !document.querySelector('[role=dialog]')) press();
    };
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [isActive]);
}
