import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CleverTapService } from '@/analytics/CleverTapService';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { Messages } from '@/config/Messages';
import { cleverTap } from '@/platform/cleverTap';
import { performance } from '@/platform/performance';
import { useConnectionInfo } from '@/platform/useConnectionInfo';
import { setSupportButtonVisibility } from '@/store/coreSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectNetworkState } from '@/store/networkReducer';
import { selectUserState } from '@/store/selectors';
import { setGooglePlacesError, setGooglePlacesUnavailable } from '@/store/serviceActions';
import { clearSmartSearch } from '@/store/smartSearchActions';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { Text } from '@/ui/Text';
import { loadScreen } from '../loadScreen';
import type { ScreenProps } from '../routes';
import { StartupProblem } from './StartupProblem';
import { useStartupChecks } from './useStartupChecks';

const IN_APP_MESSAGES_DELAY_MS = 1000;

const STEPS = {
  version: 'Checking new version from store...',
  server: 'Checking server connection...',
  data: '',
};

/** Loads the code of the next screen and its header, while the checks are still under way. */
const loadNext = (name: 'Home' | 'Onboarding') =>
  Promise.all([loadScreen(name), import('../header/HeaderIcons')]);

/** The first screen: checks whether the app may open, and loads what all later screens need. */
export function SplashPage({ navigation }: ScreenProps<'Splash'>) {
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { isInternetReachable } = useConnectionInfo();
  const { connectionInfo } = useAppSelector(selectNetworkState);
  const { onboarding } = useAppSelector(selectUserState);
  const nextScreen = onboarding ? 'Home' : 'Onboarding';

  const { step, problem, canRetry, retry } = useStartupChecks(isInternetReachable === true, () => {
    if (onboarding) setTimeout(cleverTap.resumeInAppNotifications, IN_APP_MESSAGES_DELAY_MS);
    CleverTapService.recordEvent('Splash screen complete', { connection: 'online' });
    const open = () => navigation.replace(nextScreen);
    loadNext(nextScreen).then(open, open);
  });

  useEffect(() => {
    const trace = performance.startTrace('splash_screen');
    dispatch(setSupportButtonVisibility(true));
    dispatch(setGooglePlacesUnavailable(false));
    dispatch(setGooglePlacesError(false));
    dispatch(clearSmartSearch());
    return () => {
      CrashlyticsService.log('Splash done');
      trace.stop();
    };
  }, [dispatch]);

  const isOffline = isInternetReachable === false;
  useEffect(() => {
    if (!isOffline) loadNext(nextScreen).catch(() => undefined);
  }, [isOffline, nextScreen]);

  const isChecking = !isOffline && !problem;
  return (
    <View style={[styles.screen, { paddingBottom: bottom + 20 }]}>
      <View style={{ height: height / 2 - 60, flexShrink: 1 }} />
      <Icons name="logo" width={165} height={61.5} />
      <View style={styles.status}>
        {isChecking && (
          <>
            <ActivityIndicator size="large" color="#fff" style={styles.spinner} />
            <Text style={styles.step}>
              {connectionInfo ? step && STEPS[step] : 'Checking internet connection...'}
            </Text>
          </>
        )}
        {isOffline && <Text style={styles.offline}>{Messages.offline}</Text>}
        {problem && <StartupProblem problem={problem} />}
        {canRetry && !isOffline && (
          <ButtonSolid title="TRY AGAIN" onPress={retry} style={styles.retry} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingHorizontal: 20,
    backgroundColor: colors.PRIMARY,
  },
  // Narrow, so that the texts wrap between their phrases.
  status: { alignItems: 'center', maxWidth: 260 },
  spinner: { marginVertical: 10 },
  step: { fontSize: 13, color: '#fff', textAlign: 'center' },
  offline: { marginTop: 40, color: '#fff', textAlign: 'center' },
  retry: { marginTop: 20 },
});
