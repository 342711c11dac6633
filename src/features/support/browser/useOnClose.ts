import { useEffect, useEffectEvent } from 'react';

/** Runs once, when the screen is removed. */
export function useOnClose(onClose?: () => void): void {
  const close = useEffectEvent(() => onClose?.());
  useEffect(() => () => close(), []);
}
