import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** Calls `onReturn` each time the customer returns to the app, such as from the system settings. */
export function useOnReturnToApp(onReturn: () => void): void {
  const run = useEffectEvent(onReturn);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') run();
    });
    return () => subscription.remove();
  }, []);
}
