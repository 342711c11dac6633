/*
 * Shows a centred error notice and passes a press on its button to `onRetry`; it keeps no state,
 * so the caller decides what to load and when to remove the notice.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

/** Stands where the catalogue's parts or filters could not be loaded. */
export const LoadFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.notice}>
    <Text role="heading" style={styles.title}>
      Could not load data
    </Text>
    <Text style={styles.text}>Please, try again.</Text>
    <ButtonOutlined title="TRY AGAIN" onPress={onRetry} />
  </View>
);

/**
 * `flex: 1` fills the parent, which gives the centring its height.
 */
const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 20 },
  title: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  text: { marginBottom: 5, fontSize: 14, color: colors.PRIMARY },
});
