import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { isReadyRef, navigationRef } from '@/api/navigationService';
import { screens, type RouteName, type RouteParams } from '@/navigation/routes';
import { createStore, type AppStore } from '@/store/store';

const Stack = createNativeStackNavigator();
const Blank = () => null;

interface Options<Name extends RouteName> {
  store?: AppStore;
  /** The route that the screen stands at. */
  name?: Name;
  params?: RouteParams[Name];
  /** Another route that she is at first: the screen is drawn once she comes to it. */
  startAt?: RouteName;
}

/**
 * Draws a screen, or a piece of one, with a store and a place in the history. All other screens are
 * there too, but blank: `getMainRoute()` tells where the customer was led. Gives the store.
 */
export function renderScreen<Name extends RouteName = 'Home'>(
  // A screen takes the props of its own route, which the navigator gives it.
  Screen: ComponentType<never>,
  { store = createStore(), name, params, startAt }: Options<Name> = {},
): AppStore {
  const shown = name ?? 'Home';
  const others = Object.keys(screens).filter((other) => other !== shown);
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} onReady={() => (isReadyRef.current = true)}>
        <Stack.Navigator initialRouteName={startAt ?? shown}>
          <Stack.Screen
            name={shown}
            component={Screen as ComponentType<object>}
            initialParams={params}
          />
          {others.map((other) => (
            <Stack.Screen key={other} name={other} component={Blank} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return store;
}
