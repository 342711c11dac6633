import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { loadScreen } from '../loadScreen';
import { Slide1 } from './Slide1';
import { Slide2 } from './Slide2';

export type OnboardingSlides = {
  Slide1: undefined;
  Slide2: undefined;
};

const Stack = createNativeStackNavigator<OnboardingSlides>();

/** What a new customer sees once, before the home page. */
export function OnboardingStack() {
  useEffect(() => {
    // The home page comes next: it loads while the customer reads.
    loadScreen('Home').catch(() => undefined);
  }, []);

  return (
    <Stack.Navigator initialRouteName="Slide1" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Slide1" component={Slide1} />
      <Stack.Screen name="Slide2" component={Slide2} />
    </Stack.Navigator>
  );
}
