import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** While `isActive`, Android's back key calls `onPress` instead of closing the screen. */
export function useBackHandler(isActive: boolean, onPress: () => void): void {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    if (!isActive) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      press();
      return true;
    });
    return () => subscription.remove();
  }, [isActive]);
}
