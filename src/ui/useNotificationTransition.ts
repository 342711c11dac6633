import { useEffect, useEffectEvent } from 'react';
import { selectNotificationTransition } from '@/store/coreSlice';
import { useAppSelector } from '@/store/hooks';

/** Calls `onStart` when a notification or a link is about to open a screen, to close what would cover it. */
export function useNotificationTransition(onStart: () => void) {
  const isStarting = useAppSelector(selectNotificationTransition);
  const start = useEffectEvent(onStart);
  useEffect(() => {
    if (isStarting) start();
  }, [isStarting]);
}
