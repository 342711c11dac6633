/*
 * Sets the navigators inside the providers for safe areas, the keyboard and link opening, and ties
 * the listeners' life to this component. One effect hands the store's `dispatch` to five starters
 * and keeps the functions they return, so that unmounting undoes them. The support button and the
 * alert modal are siblings of the navigator, so they don't depend on which screen is open.
 */
import { useEffect } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { navigateByUrl } from '@/api/navigateByUrl';
import { AppNavigator } from '@/navigation/AppNavigator';
import { GestureRoot } from '@/platform/GestureRoot';
import { KeyboardProvider } from '@/platform/KeyboardProvider';
import { useAppDispatch } from '@/store/hooks';
import { lazyWhenIdle } from '@/ui/lazyWhenIdle';
import { LinkOpenerContext } from '@/ui/LinkOpenerContext';
import { startServices } from './startServices';
import { watchAppState } from './watchAppState';
import { watchAuthState } from './watchAuthState';
import { watchConnection } from './watchConnection';
import { watchLinks } from './watchLinks';

/**
 * The import sits inside a function, so the module isn't loaded with the imports above. The loader
 * picks out the named export.
 */
const AlertMessageModal = lazyWhenIdle(
  async () => (await import('@/ui/AlertMessageModal')).AlertMessageModal,
);

const SupportButton = lazyWhenIdle(
  async () => (await import('@/features/support/SupportButton')).SupportButton,
);

/** Renders the navigators, and starts the services and listeners that run as long as the app. */
export function App() {
  const dispatch = useAppDispatch();

  useEffect(() => {
    const starts = [startServices, watchConnection, watchAuthState, watchLinks, watchAppState];
    // They start in the order of the list. Each must return its stop function, because the cleanup
    // calls them all without a check.
    const stops = starts.map((start) => start(dispatch));
    return () => stops.forEach((stop) => stop());
  }, [dispatch]);

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <KeyboardProvider>
        <LinkOpenerContext value={(url) => void dispatch(navigateByUrl({ url }))}>
          <GestureRoot aria-label="App Container" style={styles.app}>
            <StatusBar barStyle="light-content" />
            <AppNavigator />
            <SupportButton />
            <AlertMessageModal />
          </GestureRoot>
        </LinkOpenerContext>
      </KeyboardProvider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
