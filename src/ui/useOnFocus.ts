import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/**
 * Runs each time that the screen comes to the front, the first time included. What it loads when she is
 * back nobody has asked for.
 */
export function useOnFocus(onFocus: (isBack: boolean) => void): void {
  const navigation = useNavigation();
  const run = useEffectEvent(onFocus);
  useEffect(() => {
    // A new screen may or may not be told that it is in front.
    let isInFront = navigation.isFocused();
    let isBack = isInFront;
    if (isInFront) run(false);
    const subscriptions = [
      navigation.addListener('focus', () => {
        if (!isInFront) run(isBack);
        isInFront = true;
        isBack = true;
      }),
      navigation.addListener('blur', () => {
        isInFront = false;
      }),
    ];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, [navigation]);
}
