import { StyleSheet, View } from 'react-native';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';

interface Props {
  hasFailed: boolean;
  onRetry: () => void;
}

/** Shown if a list of returns is empty or has failed to load. */
export const NoReturns = ({ hasFailed, onRetry }: Props) => (
  <View style={styles.notice}>
    <Text style={styles.text}>{hasFailed ? 'Unable to load returns' : 'No returns found'}</Text>
    {hasFailed && <ButtonOutlined title="TRY AGAIN" onPress={onRetry} />}
  </View>
);

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 15, padding: 20 },
  text: { fontSize: 16, textAlign: 'center', color: colors.PRIMARY },
});
