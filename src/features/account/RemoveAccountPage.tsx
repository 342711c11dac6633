/*
 * Lays out a title, a warning and the button below them. The page keeps no state and doesn't
 * remove anything itself: the request and whatever follows it are left to `RemoveAccount`.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { PageTitle } from '@/ui/PageTitle';
import { Text } from '@/ui/Text';
import { RemoveAccount } from './profile/RemoveAccount';

/** Explains what it means to remove the account, above the button that does it. */
export const RemoveAccountPage = () => (
  <View style={styles.page}>
    <PageTitle startText="Remove Account" />
    <Text style={styles.text}>
      By pressing the Remove Account button you will remove your tarvel account. You will not be
      able to log in to tarvel using this email anymore.
    </Text>
    <RemoveAccount />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: 15, padding: 15 },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
});
