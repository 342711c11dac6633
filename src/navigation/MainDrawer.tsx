import {
  createDrawerNavigator,
  useDrawerStatus,
  type DrawerContentComponentProps,
} from '@react-navigation/drawer';
import { StyleSheet, View } from 'react-native';
import { useInert } from '@/platform/useInert';
import { lazyWhenIdle } from '@/ui/lazyWhenIdle';
import { DRAWER_WIDTH } from '@/ui/navigationSizes';
import { useIsTapBlocked } from '@/ui/useIsTapBlocked';
import { MainStack } from './MainStack';

const CustomDrawerContent = lazyWhenIdle(
  async () => (await import('./sideMenu/CustomDrawerContent')).CustomDrawerContent,
);

const Drawer = createDrawerNavigator();

/**
 * Ignores touches just after the menu opens or closes: the second half of a double tap would hit what
 * has just appeared.
 */
const usePointerEvents = (isInFront: boolean) => (useIsTapBlocked(isInFront) ? 'none' : 'auto');

/** A closed menu stands beside the window, where a screen reader would still find it. */
function SideMenu({ state }: DrawerContentComponentProps) {
  const isClosed = useDrawerStatus() === 'closed';
  return (
    <View
      ref={useInert(isClosed)}
      tabIndex={-1}
      aria-hidden={isClosed}
      pointerEvents={usePointerEvents(!isClosed)}
      style={styles.area}
    >
      <CustomDrawerContent state={state} />
    </View>
  );
}

/** In a browser, the page takes no keyboard focus while the menu covers it. */
function Page() {
  const isCovered = useDrawerStatus() === 'open';
  return (
    <View
      ref={useInert(isCovered)}
      tabIndex={-1}
      pointerEvents={usePointerEvents(!isCovered)}
      style={styles.area}
    >
      <MainStack />
    </View>
  );
}

/** The main stack with the side menu, which only the header's menu button opens. */
export function MainDrawer() {
  return (
    <Drawer.Navigator
      backBehavior="history"
      drawerContent={(props) => <SideMenu {...props} />}
      screenOptions={{
        headerShown: false,
        swipeEnabled: false,
        drawerType: 'front',
        drawerStyle: { width: DRAWER_WIDTH, backgroundColor: '#fff' },
      }}
    >
      <Drawer.Screen name="MainStack" component={Page} />
    </Drawer.Navigator>
  );
}

const styles = StyleSheet.create({
  // The `zIndex` keeps React Native from flattening the view. Otherwise each change of `pointerEvents` or
  // `aria-hidden` would move all screens, or the menu's content, into another native view.
  area: { flex: 1, zIndex: 0, outlineWidth: 0 },
});
