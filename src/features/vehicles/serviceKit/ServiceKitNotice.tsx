import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';
import type { KitOrigin } from '../routes';

interface Props {
  origin: KitOrigin;
  isLoading: boolean;
  hasFailed: boolean;
  onRetry: () => void;
}

/** What there is to say while a kit shows no parts. */
export function ServiceKitNotice({ origin, isLoading, hasFailed, onRetry }: Props) {
  if (isLoading) {
    return (
      <ActivityIndicator
        size="large"
        color={colors.PRIMARY}
        accessibilityLabel="Loading"
        style={styles.spinner}
      />
    );
  }
  if (hasFailed) {
    return (
      <View>
        <AlertMessage
          type="error"
          message={'This service is currently not available.\nPlease try again later'}
        />
        <ButtonOutlined title="TRY AGAIN" onPress={onRetry} />
      </View>
    );
  }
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
