import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';

/** Stands in for a screen that is still to come. */
export function NotBuiltYet() {
  return (
    <View style={styles.screen}>
      <Text style={styles.text}>This page is not available yet</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { color: colors.PRIMARY, textAlign: 'center' },
});
