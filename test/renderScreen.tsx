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
  /** The route of the screen: "Home" unless a test needs another. */
  name?: Name;
  params?: RouteParams[Name];
  /** Another route to start on: the screen renders once the app navigates to it. */
  startAt?: RouteName;
}

/**
 * Renders a screen, or a component of one, with a store and a navigator. All other routes exist,
 * but are blank: `getMainRoute()` tells where the app has navigated. Returns the store.
 */
export function renderScreen<Name extends RouteName = 'Home'>(
  // `never` accepts every screen, whatever props it takes from its route.
  Screen: ComponentType<never>,
  { store = createStore(), name, params, startAt }: Options<Name> = {},
): AppStore {
  const routeName = name ?? 'Home';
  const others = Object.keys(screens).filter((other) => other !== routeName);
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} onReady={() => (isReadyRef.current = true)}>
        <Stack.Navigator initialRouteName={startAt ?? routeName}>
          <Stack.Screen
            name={routeName}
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
