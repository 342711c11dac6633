import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Has Android's back key do something else than close the screen, for as long as `isActive`. */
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
