import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Runs each time that the screen comes to the front, the first time included. */
export function useOnFocus(onFocus: () => void): void {
  const navigation = useNavigation();
  const run = useEffectEvent(onFocus);
  useEffect(() => {
    // A new screen may or may not be told that it is in front.
    let isInFront = navigation.isFocused();
    if (isInFront) run();
    const subscriptions = [
      navigation.addListener('focus', () => {
        if (!isInFront) run();
        isInFront = true;
      }),
      navigation.addListener('blur', () => {
        isInFront = false;
      }),
    ];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, [navigation]);
}
