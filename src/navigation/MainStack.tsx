import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useAppSelector } from '@/store/hooks';
import { selectHasAccessToken } from '@/store/selectors';
import { MainHeader } from './header/MainHeader';
import type { RouteName, RouteParams } from './routes';
import { ScreenLoader } from './ScreenLoader';
import { SplashPage } from './splash/SplashPage';
import { stackOptions } from './stackOptions';

/** The routes that exist only while a customer is signed in. */
const SIGNED_IN_ROUTES = [
  'BillingAddresses',
  'Garage',
  'Orders',
  'MyReturns',
  'OrderInfo',
  'PreparedReturns',
  'Wishlists',
  'Profile',
  'RemoveAccount',
  'EditProfile',
  'ShippingAddresses',
  'DocumentsPage',
  'DocumentsFilters',
  'SuccessOrder',
] as const satisfies readonly RouteName[];

const PUBLIC_ROUTES = [
  'Authorization',
  'Browser',
  'Catalog',
  'CatalogCategories',
  'CatalogFilters',
  'Checkout',
  'Home',
  'Notifications',
  'Onboarding',
  'Product',
  'ServiceKits',
  'SupportBrowser',
  'WishlistSingle',
] as const satisfies readonly RouteName[];

const OPTIONS: Partial<Record<RouteName, NativeStackNavigationOptions>> = {
  Browser: { animation: 'none' },
  SupportBrowser: { animation: 'none' },
  // On iOS, a swipe back would leave the checkout instead of going back one step.
  Checkout: { gestureEnabled: false },
  Onboarding: { headerShown: false },
};

const Stack = createNativeStackNavigator<RouteParams>();

/** The full screens, all under the same header. */
export function MainStack() {
  const isSignedIn = useAppSelector(selectHasAccessToken);
  const routes = isSignedIn ? [...SIGNED_IN_ROUTES, ...PUBLIC_ROUTES] : PUBLIC_ROUTES;
  return (
    <Stack.Navigator
      initialRouteName="Splash"
      screenOptions={{
        ...stackOptions,
        header: ({ route, options }) => <MainHeader route={route} options={options} />,
      }}
    >
      {routes.map((name) => (
        <Stack.Screen key={name} name={name} component={ScreenLoader} options={OPTIONS[name]} />
      ))}
      <Stack.Screen name="Splash" component={SplashPage} options={{ headerShown: false }} />
    </Stack.Navigator>
  );
}
