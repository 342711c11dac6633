import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { colors } from '@/ui/colors';
import { loadLater } from '@/ui/loadLater';
import { NAVIGATION_HEADER_HEIGHT } from '@/ui/navigationSizes';
import { BackButton } from './BackButton';
import { HomeButton } from './HomeButton';
import { MenuButton } from './MenuButton';
import { useIsReturning } from './useIsReturning';

const HeaderIcons = loadLater(async () => (await import('./HeaderIcons')).HeaderIcons);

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

/** Leads back or home. A checkout under way has neither: its own steps lead back. */
function WayBack({ route: { name, params } }: { route: HeaderRoute }) {
  if (name === 'Checkout') {
    const isCart = params && 'step' in params && params.step === CHECKOUT_STEPS.CART;
    return isCart ? <BackButton /> : null;
  }
  return ROUTES_WITH_BACK_ARROW.includes(name) ? <BackButton /> : <HomeButton />;
}

/** Stands above every screen of the main stack. */
export function MainHeader({ route }: { route: HeaderRoute }) {
  const { top } = useSafeAreaInsets();
  const isReturning = useIsReturning();
  return (
    <View
      pointerEvents={isReturning ? 'none' : 'auto'}
      style={[styles.header, { height: NAVIGATION_HEADER_HEIGHT + top, paddingTop: top }]}
    >
      <View style={styles.controls}>
        <MenuButton />
        <WayBack route={route} />
      </View>
      <HeaderIcons route={route} />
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
