/*
 * Fills an empty tab with a centred message, which names the kind of orders by the given label,
 * and a button that leads to the Home screen.
 */
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { Text } from '@/ui/Text';

/** Shown in a tab without orders. */
export const NoOrders = ({ label }: { label: string }) => (
  <View style={styles.view}>
    <Text style={styles.text}>{`No ${label} orders `}</Text>
    <ButtonSolid title="CONTINUE SHOPPING" onPress={() => navigate('Home')} />
  </View>
);

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 30 },
  text: { fontSize: 16, color: '#12477a' },
});
