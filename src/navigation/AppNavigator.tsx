/*
 * Sets up the navigation container and its root stack. `navigationRef` is attached here, and link
 * handling reads the current route and the root state through it. When the container is ready,
 * `begin` sets the shared flag, registers error monitoring and lets the overlays mount. Later
 * state changes go to the tracker, whose callback can bring up the notifications prompt.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { isReadyRef, navigationRef } from '@/api/navigationService';
import { errorMonitor } from '@/platform/errorMonitor';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { lazyWhenIdle } from '@/ui/lazyWhenIdle';
import { createScreenTracker } from './createScreenTracker';
import { MainDrawer } from './MainDrawer';
import { NotificationsPrompt } from './overlays/NotificationsPrompt';
import { PopupHeader } from './PopupHeader';
import type { RouteName, RouteParams } from './routes';
import { ScreenLoader } from './ScreenLoader';
import { stackOptions } from './stackOptions';

const Overlays = lazyWhenIdle(async () => (await import('./Overlays')).Overlays);

/**
 * Names listed here become routes of the root stack, which `show` in `navigateTo` relies on: with
 * "ProductGallery" in front at index 1, a link to "Static" first goes back to index 0 and then
 * pushes, so pop-ups don't pile up.
 */
const POPUPS = [
  'Contacts',
  'BillingAddressEdit',
  'BalanceHistoryPage',
  'ProductGallery',
  'Debug',
  'ShippingAddressEdit',
  'ChangePassword',
  'InAppBrowser',
  'Static',
] as const satisfies readonly RouteName[];

/**
 * Also root routes, so links replace them in the same way; only the header differs.
 */
const POPUPS_WITHOUT_HEADER = [
  'LocationPicker',
  'LocationAutocomplete',
] as const satisfies readonly RouteName[];

// On iOS a modal screen is a window of its own, which would cover toasts and keep alerts away.
const popupHeaderOptions: NativeStackNavigationOptions = {
  presentation: 'card',
  // The route's params become the header's props, so the names of params matter to how it looks.
  header: ({ route }) => <PopupHeader {...route.params} />,
};

const popupWithoutHeaderOptions: NativeStackNavigationOptions = {
  presentation: 'card',
  headerShown: false,
};

/**
 * The inner spread keeps the other default colours, which a plain `colors` object would drop.
 */
const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, primary: colors.PRIMARY, background: 'transparent' },
};

const RootStack = createNativeStackNavigator<RouteParams & { Main: undefined }>();

/** The root navigator: the side menu with the main stack, and the pop-up screens in front of them. */
export function AppNavigator() {
  const dispatch = useAppDispatch();
  const [isReady, setIsReady] = useState(false);
  const [hasRefusedNotifications, setHasRefusedNotifications] = useState(false);
  // The initializer runs once per mount, so later renders keep the same tracker and
  // `onStateChange` handler.
  const [tracker] = useState(() =>
    createScreenTracker(dispatch, () => setHasRefusedNotifications(true)),
  );

  // Does nothing on mount; the returned cleanup lowers the flag on unmount, as the ref outlives
  // this component.
  useEffect(() => () => void (isReadyRef.current = false), []);

  // Both flags are needed: changing the ref renders nothing, while the state causes the render
  // that mounts `Overlays`.
  const begin = () => {
    isReadyRef.current = true;
    errorMonitor.registerNavigation(navigationRef);
    setIsReady(true);
  };

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={begin}
      onStateChange={tracker.onStateChange}
    >
      {isReady && <Overlays />}
      <NotificationsPrompt
        visible={hasRefusedNotifications}
        onClose={() => setHasRefusedNotifications(false)}
      />
      <RootStack.Navigator screenOptions={stackOptions}>
        <RootStack.Screen name="Main" component={MainDrawer} options={{ headerShown: false }} />
        <RootStack.Group screenOptions={popupHeaderOptions}>
          {POPUPS.map((name) => (
            <RootStack.Screen key={name} name={name} component={ScreenLoader} />
          ))}
        </RootStack.Group>
        <RootStack.Group screenOptions={popupWithoutHeaderOptions}>
          {POPUPS_WITHOUT_HEADER.map((name) => (
            <RootStack.Screen key={name} name={name} component={ScreenLoader} />
          ))}
        </RootStack.Group>
      </RootStack.Navigator>
    </NavigationContainer>
  );
}
