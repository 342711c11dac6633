import { useNavigation, type ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';

/** The longest wait: a screen whose code loads late is mounted after its `transitionEnd` event. */
const LONGEST_TRANSITION_MS = 500;

/** Whether the screen has stopped moving. Render slow content only then, or the animation stutters. */
export function useHasTransitionEnded(): boolean {
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const [hasArrived, setHasArrived] = useState(false);
  useEffect(() => {
    const arrive = () => setHasArrived(true);
    const timer = setTimeout(arrive, LONGEST_TRANSITION_MS);
    const unsubscribe = navigation.addListener('transitionEnd', arrive);
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [navigation]);
  return hasArrived;
}
