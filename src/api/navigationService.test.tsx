/*
 * Mounts a small navigator, with a main stack nested in a pop-up level, and checks how the
 * navigation functions change the history of both. After the first test, which mounts nothing,
 * each test calls `showApp`, dispatches inside `act` and compares `history()`, whose first list is
 * the pop-up level and whose second is the main stack. The functions reach the navigator through
 * the shared `navigationRef` and `isReadyRef`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import {
  clearRoutesFromHistory,
  getNavigationState,
  isReadyRef,
  navigate,
  navigationRef,
  push,
  resetAboveHome,
  resetTo,
} from './navigationService';

const RootStack = createNativeStackNavigator();
const Stack = createNativeStackNavigator();
const Screen = () => null;

const MainStack = () => (
  <Stack.Navigator>
    {['Splash', 'Home', 'Catalog'].map((name) => (
      <Stack.Screen key={name} name={name} component={Screen} />
    ))}
  </Stack.Navigator>
);

/**
 * `Main` has to be the first route, as `history` looks for the main stack under `routes[0]`.
 * Without the flag set in `onReady`, `getNavigationState` returns undefined and every action is
 * dropped.
 */
function showApp() {
  render(
    <NavigationContainer ref={navigationRef} onReady={() => (isReadyRef.current = true)}>
      <RootStack.Navigator>
        <RootStack.Screen name="Main" component={MainStack} />
        <RootStack.Screen name="Contacts" component={Screen} />
      </RootStack.Navigator>
    </NavigationContainer>,
  );
}

afterEach(() => {
  isReadyRef.current = false;
});

const namesOf = (routes: { name: string }[] = []) => routes.map(({ name }) => name);

/** The routes of the pop-up level, then those of the main stack. */
function history() {
  const root = getNavigationState();
  return [namesOf(root?.routes), namesOf(root?.routes[0]?.state?.routes as { name: string }[])];
}

test('does nothing before the navigator is ready', () => {
  navigate('Home');
  push('Home');
  resetTo('Splash');
  clearRoutesFromHistory(['Home']);
  // Without a state, no stack is found, so the four calls above return before they dispatch
  // anything.
  expect(getNavigationState()).toBeUndefined();
});

test('pushes above a route of the same name and navigates back to one', () => {
  showApp();
  act(() => push('Catalog', { pageType: 'brand' }));
  act(() => push('Catalog', { pageType: 'category' }));
  expect(history()).toEqual([['Main'], ['Splash', 'Catalog', 'Catalog']]);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ pageType: 'category' });

  // `Splash` is at the bottom of the history, so going back to it drops both `Catalog` routes.
  act(() => navigate('Splash'));
  expect(history()).toEqual([['Main'], ['Splash']]);
});

test('resets the stack to the home page with a route above it', () => {
  showApp();
  act(() => push('Catalog'));
  act(() => resetAboveHome('Catalog', { pageType: 'brand' }));
  expect(history()).toEqual([['Main'], ['Home', 'Catalog']]);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ pageType: 'brand' });
});

test('reaches the main stack from a pop-up screen', () => {
  showApp();
  act(() => navigate('Contacts'));
  // `Catalog` belongs to the nested stack, not to the root, so `Contacts` is popped before the
  // push.
  act(() => push('Catalog'));
  expect(history()).toEqual([['Main'], ['Splash', 'Catalog']]);

  act(() => navigate('Contacts'));
  act(() => navigate('Home'));
  expect(history()).toEqual([['Main'], ['Splash', 'Catalog', 'Home']]);
});

test('resets the stack to one route, and closes pop-up screens', () => {
  showApp();
  act(() => push('Home'));
  act(() => navigate('Contacts'));
  act(() => resetTo('Splash'));
  expect(history()).toEqual([['Main'], ['Splash']]);
});

test('removes routes from their stack’s history, even from a pop-up screen', () => {
  showApp();
  act(() => push('Catalog'));
  act(() => push('Home'));
  act(() => push('Catalog'));
  act(() => navigate('Contacts'));
  // The main stack goes from Splash, Catalog, Home, Catalog to Splash, Home. Unlike `push` or
  // `navigate`, this leaves the pop-up screen open.
  act(() => clearRoutesFromHistory(['Catalog']));
  expect(history()).toEqual([
    ['Main', 'Contacts'],
    ['Splash', 'Home'],
  ]);

  // Now the first name selects the root stack. Only `Main` is left there, so the current route is
  // the top of the main stack.
  act(() => clearRoutesFromHistory(['Contacts']));
  expect(navigationRef.getCurrentRoute()?.name).toBe('Home');
});
