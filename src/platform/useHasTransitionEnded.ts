import { useNavigation, type ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';

/** A screen whose code came late has missed the end of its own transition. */
const LONGEST_TRANSITION_MS = 500;

/** Whether the screen has come to rest. What is slow to draw waits for that. */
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
