import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

const LONG_ABSENCE_MS = 60_000;

/**
 * Calls `refetch` when the customer returns to the screen after more than a minute in another app or on
 * another screen. `refetch` must run in the background, without a loading state or an error message. If it
 * resolves to false, the next return calls it again, however short the absence was.
 */
export function useRefetchAfterAbsence(refetch: () => Promise<boolean>): void {
  const navigation = useNavigation();
  const run = useEffectEvent(refetch);
  useEffect(() => {
    /** When the screen was left: later changes may not be shown yet. */
    let leftAt: number | undefined;
    const checkAbsence = async () => {
      const isVisible = AppState.currentState === 'active' && navigation.isFocused();
      if (!isVisible) {
        leftAt ??= Date.now();
        return;
      }
      const since = leftAt;
      leftAt = undefined;
      if (since === undefined || Date.now() - since <= LONG_ABSENCE_MS) return;
      if (!(await run())) leftAt = since;
    };
    const onChange = () => void checkAbsence();
    onChange();
    const appState = AppState.addEventListener('change', onChange);
    const subscriptions = [
      navigation.addListener('focus', onChange),
      navigation.addListener('blur', onChange),
    ];
    return () => {
      appState.remove();
      subscriptions.forEach((unsubscribe) => unsubscribe());
    };
  }, [navigation]);
}
