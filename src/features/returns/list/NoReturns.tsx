import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';

/** Stands in the place of a list's cards. */
export const NoReturns = ({ hasFailed }: { hasFailed: boolean }) => (
  <Text style={styles.text}>{hasFailed ? 'Unable to load returns' : 'No returns found'}</Text>
);

const styles = StyleSheet.create({
  text: { padding: 20, fontSize: 16, textAlign: 'center', color: colors.PRIMARY },
});
