import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FirebaseService } from '@/analytics/FirebaseService';
import { navigationRef } from '@/api/navigationService';
import { OFFLINE_CHECK_MS } from '@/config/waits';
import { deviceInfo } from '@/platform/deviceInfo';
import { network, type ConnectionInfo } from '@/platform/network';
import { setConnectionInfo } from '@/store/deviceActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectNetworkState } from '@/store/networkReducer';
import { colors } from '@/ui/colors';
import { FadingModal } from '@/ui/FadingModal';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { SignalAnimation } from './SignalAnimation';

/** The splash screen shows a lost connection itself, and the onboarding works without one. */
const ROUTES_WITHOUT_MODAL = ['Splash', 'Onboarding', 'Slide1', 'Slide2'];

/** Covers every other screen while the internet can't be reached. The customer can't close it. */
export function OfflineModal() {
  const dispatch = useAppDispatch();
  const { connectionInfo } = useAppSelector(selectNetworkState);
  const isLost = connectionInfo !== null && !connectionInfo.isInternetReachable;
  /** Whether the connection was read again, a second after its loss. */
  const [isRefreshed, setIsRefreshed] = useState(false);
  if (isRefreshed && !isLost) setIsRefreshed(false);
  // The new reading may still be null: then an iPhone is testing the internet, and reports the result later.
  const isOffline = isRefreshed && connectionInfo?.isInternetReachable === false;

  useEffect(() => {
    if (!isLost || isRefreshed || !navigationRef.isReady()) return;
    const currentRoute = navigationRef.getCurrentRoute()?.name;
    if (!currentRoute || ROUTES_WITHOUT_MODAL.includes(currentRoute)) return;
    // Read the connection again first: most losses are over by then.
    const timer = setTimeout(() => {
      const receive = (info: ConnectionInfo) => {
        dispatch(setConnectionInfo(info));
        setIsRefreshed(true);
      };
      network.refresh().then(receive, () => undefined);
    }, OFFLINE_CHECK_MS);
    return () => clearTimeout(timer);
  }, [connectionInfo, isLost, isRefreshed, dispatch]);

  useEffect(() => {
    if (!isOffline) return;
    void FirebaseService.logEvent('offline', {
      currentRoute: navigationRef.getCurrentRoute()?.name,
      clientId: deviceInfo.uniqueId,
      timestamp: Date.now(),
    });
  }, [isOffline]);

  return (
    <FadingModal visible={isOffline} backdropOpacity={0.55}>
      <View role="alert" style={styles.box}>
        <Text style={styles.title}>No internet connection!</Text>
        <SignalAnimation />
        <Text style={styles.status}>Checking network...</Text>
      </View>
    </FadingModal>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    alignItems: 'center',
    width: 250,
    paddingVertical: 20,
    backgroundColor: '#fff',
    borderRadius: 8,
  },
  title: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  status: { fontSize: 14, color: colors.PRIMARY },
});
