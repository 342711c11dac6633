/*
 * Picks one of three views from the state of the request that its parent makes. It requests
 * nothing itself: a retry goes back through `onRetry`.
 */
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import type { KitOrigin } from '../routes';

interface Props {
  origin: KitOrigin;
  isLoading: boolean;
  hasFailed: boolean;
  onRetry: () => void;
}

/** Shown in place of a kit's parts while they load, if that fails, and if there are none. */
export function ServiceKitNotice({ origin, isLoading, hasFailed, onRetry }: Props) {
  // Tested first, so that the spinner wins over an earlier failure while a retry runs.
  if (isLoading) return <LoadingSpinner style={styles.spinner} />;
  // Must come before the text below, or a failed request would be reported as a kit without parts.
  if (hasFailed) return <UnavailableNotice onRetry={onRetry} />;
  // Written out because the two names differ in case: 'oem' becomes "OEM", but 'aftermarket'
  // becomes "Aftermarket".
  const kind = origin === 'oem' ? 'OEM' : 'Aftermarket';
  return (
    <View style={styles.empty}>
      <Text style={styles.text}>
        {`No ${kind} service kit parts can be found for the selected car`}
      </Text>
      <ButtonOutlined title="CONTINUE SHOPPING" onPress={() => navigate('Home')} />
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { paddingVertical: 40 },
  empty: { gap: 20, paddingVertical: 20 },
  text: { fontSize: 15, lineHeight: 22, color: colors.PRIMARY, textAlign: 'center' },
});
