import { useEffect, useEffectEvent } from 'react';
import { selectNotificationTransition } from '@/store/coreSlice';
import { useAppSelector } from '@/store/hooks';

/** Runs when a notification or a link is about to open a screen: whatever covers the screens closes. */
export function useNotificationTransition(onStart: () => void) {
  const isStarting = useAppSelector(selectNotificationTransition);
  const start = useEffectEvent(onStart);
  useEffect(() => {
    if (isStarting) start();
  }, [isStarting]);
}
