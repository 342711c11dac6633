/*
 * Renders nested navigators whose screens draw nothing, so that tests can navigate through the
 * shared `navigationRef` and follow the state. The root stack holds the pop-ups beside "Main",
 * which contains the drawer, which in turn contains the main stack. Callers choose the route names
 * of both stacks.
 */
import {
  createNavigatorFactory,
  DrawerRouter,
  NavigationContainer,
  useNavigationBuilder,
  type NavigationState,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import { useEffect, type ReactNode } from 'react';
import { isReadyRef, navigationRef } from '@/api/navigationService';
import type { RouteName } from '@/navigation/routes';

/** A drawer that never renders its menu: it only stores whether the menu is open. */
function SideMenu({ children }: { children: ReactNode }) {
  const menu = useNavigationBuilder(DrawerRouter, { children });
  // The first route is enough, as the menu has a single screen.
  const [route] = menu.state.routes;
  return (
    <menu.NavigationContent>
      {route && menu.descriptors[route.key]?.render()}
    </menu.NavigationContent>
  );
}

const Root = createNativeStackNavigator();
const Menu = createNavigatorFactory(SideMenu)();
const Main = createNativeStackNavigator();
const Screen = () => null;

/** The app's navigators with empty screens: pop-ups above the side menu and the main stack. */
export function renderNavigator(
  mainScreens: RouteName[],
  popups: RouteName[],
  onStateChange?: (state: NavigationState | undefined) => void,
): void {
  // Created outside `App`, like the drawer below: a component made anew in each render would be a
  // new type to React, which would remount the navigator and lose its state.
  const MainStack = () => (
    <Main.Navigator>
      {mainScreens.map((name) => (
        <Main.Screen key={name} name={name} component={Screen} />
      ))}
    </Main.Navigator>
  );
  const MainDrawer = () => (
    <Menu.Navigator>
      <Menu.Screen name="MainStack" component={MainStack} />
    </Menu.Navigator>
  );
  const App = () => {
    useEffect(() => {
      isReadyRef.current = true;
      // Resets the shared flag on unmount, so that it doesn't claim a navigator that is gone.
      return () => {
        isReadyRef.current = false;
      };
    }, []);
    return (
      <NavigationContainer ref={navigationRef} onStateChange={onStateChange}>
        <Root.Navigator>
          <Root.Screen name="Main" component={MainDrawer} />
          {popups.map((name) => (
            <Root.Screen key={name} name={name} component={Screen} />
          ))}
        </Root.Navigator>
      </NavigationContainer>
    );
  };
  render(<App />);
}
