import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

const LONG_MS = 60_000;

/**
 * Looks for changes when the customer sees the screen again after more than a minute in another app or
 * on another screen: meanwhile her orders may have changed, also from another phone of hers. She has
 * asked for nothing, so nothing may show but what is new. `look` tells whether that has come: if not,
 * her next return is another chance, however soon it is.
 */
export function useRefetchAfterAbsence(look: () => Promise<boolean>): void {
  const navigation = useNavigation();
  const run = useEffectEvent(look);
  useEffect(() => {
    /** What has happened since then she may not have seen. */
    let leftAt: number | undefined;
    const follow = async () => {
      const isSeen = AppState.currentState === 'active' && navigation.isFocused();
      if (!isSeen) {
        leftAt ??= Date.now();
        return;
      }
      const since = leftAt;
      leftAt = undefined;
      if (since === undefined || Date.now() - since <= LONG_MS) return;
      if (!(await run())) leftAt = since;
    };
    const start = () => void follow();
    start();
    const appState = AppState.addEventListener('change', start);
    const subscriptions = [
      navigation.addListener('focus', start),
      navigation.addListener('blur', start),
    ];
    return () => {
      appState.remove();
      subscriptions.forEach((unsubscribe) => unsubscribe());
    };
  }, [navigation]);
}
