import { useState } from 'react';
import { getTooltipShownStatus, setTooltipShownStatus } from './tooltipFlags';

const isAvailable = (key: string) => !getTooltipShownStatus(key);

/** Whether a one-time tooltip is still to be shown, as it was when last read. */
export function useTooltipPersistence(key: string) {
  const [isTooltipAvailable, setIsTooltipAvailable] = useState(() => isAvailable(key));
  return {
    isTooltipAvailable,
    markAsShown() {
      setTooltipShownStatus(key, true);
      setIsTooltipAvailable(false);
    },
    /** Reads the flag again: it may have been set elsewhere. */
    refreshStatus: () => setIsTooltipAvailable(isAvailable(key)),
  };
}
