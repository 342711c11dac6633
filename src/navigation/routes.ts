import type { RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { accountScreens, type AccountRoutes } from '@/features/account/routes';
import { addressesScreens, type AddressesRoutes } from '@/features/addresses/routes';
import { catalogScreens, type CatalogRoutes } from '@/features/catalog/routes';
import { checkoutScreens, type CheckoutRoutes } from '@/features/checkout/routes';
import { ordersScreens, type OrdersRoutes } from '@/features/orders/routes';
import { productScreens, type ProductRoutes } from '@/features/product/routes';
import { returnsScreens, type ReturnsRoutes } from '@/features/returns/routes';
import { searchScreens, type SearchRoutes } from '@/features/search/routes';
import { supportScreens, type SupportRoutes } from '@/features/support/routes';
import { vehiclesScreens, type VehiclesRoutes } from '@/features/vehicles/routes';
import { wishlistsScreens, type WishlistsRoutes } from '@/features/wishlists/routes';
import { shellScreens, type ShellRoutes } from './shellRoutes';

/** The parameters of every route. */
export type RouteParams = AccountRoutes &
  AddressesRoutes &
  CatalogRoutes &
  CheckoutRoutes &
  OrdersRoutes &
  ProductRoutes &
  ReturnsRoutes &
  SearchRoutes &
  ShellRoutes &
  SupportRoutes &
  VehiclesRoutes &
  WishlistsRoutes;

export type RouteName = keyof RouteParams;

export interface ScreenProps<Name extends RouteName> {
  route: RouteProp<RouteParams, Name>;
  /** Only what concerns the screen itself. To open other screens, use `navigationService`. */
  navigation: Pick<
    NativeStackNavigationProp<RouteParams, Name>,
    | 'addListener'
    | 'canGoBack'
    | 'goBack'
    | 'isFocused'
    | 'popTo'
    | 'replace'
    | 'setOptions'
    | 'setParams'
  >;
}

/** How the code of each screen is loaded, which happens when the screen is first opened. */
export type Screens<Names extends RouteName> = {
  [Name in Names]: () => Promise<(props: ScreenProps<Name>) => ReactNode>;
};

/** The two halves of a pop-up screen's title, which its header shows. */
export type PopupTitle = {
  startText?: string;
  endText?: string;
  /** Stands out in red after the title. */
  badge?: string;
};

/** All screens that are loaded when first opened: every one but the splash screen. */
export const screens: Screens<Exclude<RouteName, 'Splash'>> = {
  ...accountScreens,
  ...addressesScreens,
  ...catalogScreens,
  ...checkoutScreens,
  ...ordersScreens,
  ...productScreens,
  ...returnsScreens,
  ...searchScreens,
  ...shellScreens,
  ...supportScreens,
  ...vehiclesScreens,
  ...wishlistsScreens,
};
