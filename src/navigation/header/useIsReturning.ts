import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

const PAUSE_MS = 300;

/**
 * Whether the screen has only just come back to the front. A press on it then is the rest of a
 * double tap that has closed the screen before it.
 */
export function useIsReturning(): boolean {
  const navigation = useNavigation();
  const [isReturning, setIsReturning] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const stops = [
      navigation.addListener('blur', () => {
        clearTimeout(timer);
        setIsReturning(true);
      }),
      navigation.addListener('focus', () => {
        timer = setTimeout(() => setIsReturning(false), PAUSE_MS);
      }),
    ];
    return () => {
      clearTimeout(timer);
      stops.forEach((stop) => stop());
    };
  }, [navigation]);
  return isReturning;
}
