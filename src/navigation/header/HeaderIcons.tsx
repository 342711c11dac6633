/*
 * Puts together the header's row of icons from the route's name, the customer's session and the
 * profile in the store. The two share icons are placed without a condition and decide for
 * themselves whether to draw anything. The cart is the one icon that every route and customer
 * gets. A press handled here is logged first, and then navigates or opens the search through the
 * store.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { metricsCartIconClick } from '@/analytics/dataLayer';
import { navigate } from '@/api/navigationService';
import { useIsSignedIn } from '@/features/account/useIsSignedIn';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCartTotal, selectUserProfile } from '@/store/selectors';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { selectWishlistTotalParts } from '@/store/wishlistSlice';
import { GarageIcon } from './GarageIcon';
import { HeaderIcon } from './HeaderIcon';
import { ListShareIcon } from './ListShareIcon';
import { NARROW_WINDOW } from './narrowWindow';
import { NotificationsIcon } from './NotificationsIcon';
import { PageShareIcon } from './PageShareIcon';

interface Props {
  route: { name: string; params?: object };
}

/**
 * Returns a handler and runs nothing yet: `press('Cart', openCart)` gives a function that logs
 * "Header: press Cart" and then calls `openCart`. The log comes first, so it is written even if
 * the action throws.
 */
const press = (breadcrumb: string, action: () => void) => () => {
  CrashlyticsService.log(`Header: press ${breadcrumb}`);
  action();
};

/** The icons on the right side of the header. The route decides which ones. */
export function HeaderIcons({ route }: Props) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const isSignedIn = useIsSignedIn();
  // Needs both, so a profile without a session doesn't count. A signed-in customer whose profile
  // hasn't arrived sees neither the sign-in icon nor the garage and the wishlists.
  const hasProfile = Boolean(useAppSelector(selectUserProfile)) && isSignedIn;
  const cartTotal = useAppSelector(selectCartTotal);
  const wishlistTotal = useAppSelector(selectWishlistTotalParts);

  const { name } = route;
  const isCheckout = name === 'Checkout';
  const isNarrow = width < NARROW_WINDOW;
  // Only the catalog gets smaller icons: at a width of 339 they are 20 there and 24 elsewhere, and
  // from 340 on they are 24 everywhere.
  const size = isNarrow && name === 'Catalog' ? 20 : 24;

  const openSearch = () => dispatch(setSmartSearchVisibility(true));
  const openCart = () => {
    // Not awaited, so opening the cart doesn't wait for the metrics.
    void metricsCartIconClick();
    // `MainHeader` reads this step as well: on the checkout route it shows the back arrow only for
    // the cart step.
    navigate('Checkout', { step: CHECKOUT_STEPS.CART });
  };

  return (
    <View style={[styles.row, isNarrow && styles.narrowRow]}>
      <ListShareIcon size={size} route={route} />
      {!isSignedIn && (
        <HeaderIcon
          name="user"
          label="Sign in"
          size={size}
          onPress={press('Authorization', () => navigate('Authorization'))}
        />
      )}
      {hasProfile && !isCheckout && <GarageIcon size={size} />}
      <PageShareIcon size={size} routeName={name} />
      {!isCheckout && name !== 'Home' && (
        <HeaderIcon
          name="search"
          label="Search"
          size={size}
          onPress={press('Search', openSearch)}
        />
      )}
      {!isCheckout && <NotificationsIcon size={size} />}
      {hasProfile && !isCheckout && (
        <HeaderIcon
          name="wishlist"
          label="Wishlists"
          size={size}
          count={wishlistTotal}
          onPress={press('Wishlists', () => navigate('Wishlists'))}
        />
      )}
      <HeaderIcon
        name="cart"
        label="Cart"
        size={size}
        count={cartTotal}
        onPress={press('Cart', openCart)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  narrowRow: { gap: 12 },
});
