import { StyleSheet, View } from 'react-native';
import { links } from '@/platform/links';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { Text } from '@/ui/Text';
import { storePage } from './storePage';

const openStore = () => {
  links.open(storePage.url).catch(() => undefined);
};

/** Sends the customer to the store for the newest version. */
export function UpdateView({ message }: { message: string }) {
  return (
    <View style={styles.view}>
      <Text style={styles.message}>{message}</Text>
      <ButtonSolid title="UPDATE" onPress={openStore} />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: 20, marginTop: 15 },
  message: { color: '#fff', textAlign: 'center' },
});
