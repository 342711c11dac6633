import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/**
 * Calls `onFocus` each time the screen gets the focus, the first time included. From the second time on
 * `isBack` is true: refetch quietly then, as the customer hasn't asked for new data.
 */
export function useOnFocus(onFocus: (isBack: boolean) => void): void {
  const navigation = useNavigation();
  const run = useEffectEvent(onFocus);
  useEffect(() => {
    // On mount, the first "focus" event may be over or still to come: run once in either case.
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
