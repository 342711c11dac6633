import { useIsFocused } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { colors } from '@/ui/colors';
import { lazyComponent } from '@/ui/lazyComponent';
import { NAVIGATION_HEADER_HEIGHT } from '@/ui/navigationSizes';
import { useIsTapBlocked } from '@/ui/useIsTapBlocked';
import { BackButton } from './BackButton';
import { HomeButton } from './HomeButton';
import { MenuButton } from './MenuButton';

const HeaderIcons = lazyComponent(async () => (await import('./HeaderIcons')).HeaderIcons);

interface HeaderRoute {
  name: string;
  params?: object;
}

const ROUTES_WITH_BACK_ARROW: readonly string[] = [
  'Browser',
  'Catalog',
  'CatalogCategories',
  'Notifications',
  'OrderInfo',
  'PreparedReturns',
  'Product',
  'WishlistSingle',
  'ServiceKits',
];

/**
 * Ignores touches just after the screen has appeared: the second half of a double tap would hit these
 * controls. Not used for the back arrow, which has a shorter delay so that several steps back are quick.
 */
function TapGuard({ children }: { children: ReactNode }) {
  const isTapBlocked = useIsTapBlocked(useIsFocused());
  return <View pointerEvents={isTapBlocked ? 'none' : 'auto'}>{children}</View>;
}

/** Leads back or home. A checkout under way has neither: its own steps lead back. */
function WayBack({ route: { name, params } }: { route: HeaderRoute }) {
  if (name === 'Checkout') {
    const isCart = params && 'step' in params && params.step === CHECKOUT_STEPS.CART;
    return isCart ? <BackButton /> : null;
  }
  if (ROUTES_WITH_BACK_ARROW.includes(name)) return <BackButton />;
  return (
    <TapGuard>
      <HomeButton />
    </TapGuard>
  );
}

interface Props {
  route: HeaderRoute;
  /** Set by the screen: `headerLeft` replaces the back or home button, `headerRight` the icons. */
  options?: Pick<NativeStackNavigationOptions, 'headerLeft' | 'headerRight'>;
}

/** Stands above every screen of the main stack. */
export function MainHeader({ route, options: { headerLeft, headerRight } = {} }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { height: NAVIGATION_HEADER_HEIGHT + top, paddingTop: top }]}>
      <View style={styles.controls}>
        <TapGuard>
          <MenuButton />
        </TapGuard>
        {headerLeft ? headerLeft({}) : <WayBack route={route} />}
      </View>
      <TapGuard>{headerRight ? headerRight({}) : <HeaderIcons route={route} />}</TapGuard>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
    backgroundColor: colors.PRIMARY,
  },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 15 },
});
