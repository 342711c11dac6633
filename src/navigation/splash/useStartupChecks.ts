import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { runStartupChecks, type StartupState } from './runStartupChecks';

/** Runs the checks as soon as there is internet, and again when it comes back or on request. */
export function useStartupChecks(isOnline: boolean, onReady: () => void) {
  const dispatch = useAppDispatch();
  const [state, setState] = useState<StartupState>({});
  const [attempt, setAttempt] = useState(1);
  const finish = useEffectEvent(onReady);

  useEffect(() => {
    if (!isOnline) return;
    let isCurrent = true;
    const show = (next: StartupState) => isCurrent && setState(next);
    void dispatch(runStartupChecks(show)).then((isReady) => isReady && isCurrent && finish());
    return () => {
      isCurrent = false;
    };
  }, [isOnline, attempt, dispatch]);

  return { ...state, retry: () => setAttempt(attempt + 1) };
}
