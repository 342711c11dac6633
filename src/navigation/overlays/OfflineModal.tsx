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

const isOffline = ({ isConnected, isInternetReachable }: ConnectionInfo) =>
  isConnected === false || isInternetReachable === false;

/** Covers every other screen while the internet can't be reached. The customer can't close it. */
export function OfflineModal() {
  const dispatch = useAppDispatch();
  const { connectionInfo } = useAppSelector(selectNetworkState);
  const isLost = connectionInfo !== null && !connectionInfo.isInternetReachable;
  const [isConfirmed, setIsConfirmed] = useState(false);
  if (isConfirmed && !isLost) setIsConfirmed(false);

  useEffect(() => {
    if (!isLost || isConfirmed || !navigationRef.isReady()) return;
    const currentRoute = navigationRef.getCurrentRoute()?.name;
    if (!currentRoute || ROUTES_WITHOUT_MODAL.includes(currentRoute)) return;

    let isCurrent = true;
    const receive = (info: ConnectionInfo) => {
      if (!isCurrent) return;
      dispatch(setConnectionInfo(info));
      if (!isOffline(info)) return;
      setIsConfirmed(true);
      void FirebaseService.logEvent('offline', {
        currentRoute,
        clientId: deviceInfo.uniqueId,
        timestamp: Date.now(),
      });
    };
    // Check again first: most connection losses are over by then.
    const timer = setTimeout(() => {
      network.refresh().then(receive, () => undefined);
    }, OFFLINE_CHECK_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [connectionInfo, isLost, isConfirmed, dispatch]);

  return (
    <FadingModal visible={isConfirmed} backdropOpacity={0.55}>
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
