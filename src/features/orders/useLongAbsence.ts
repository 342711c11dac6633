import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

const LONG_MS = 60_000;

/**
 * Runs when the customer sees the screen again after more than a minute in another app or on another
 * screen: meanwhile its orders may have changed, also from another phone of hers.
 */
export function useLongAbsence(onReturn: () => void): void {
  const navigation = useNavigation();
  const run = useEffectEvent(onReturn);
  useEffect(() => {
    let leftAt: number | undefined;
    const look = () => {
      const isSeen = AppState.currentState === 'active' && navigation.isFocused();
      if (!isSeen) {
        leftAt ??= Date.now();
        return;
      }
      if (leftAt !== undefined && Date.now() - leftAt > LONG_MS) run();
      leftAt = undefined;
    };
    look();
    const appState = AppState.addEventListener('change', look);
    const subscriptions = [
      navigation.addListener('focus', look),
      navigation.addListener('blur', look),
    ];
    return () => {
      appState.remove();
      subscriptions.forEach((unsubscribe) => unsubscribe());
    };
  }, [navigation]);
}
