import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ButtonFlat } from '@/ui/ButtonFlat';
import { colors } from '@/ui/colors';

/** The bottom padding of a list, so that the button doesn't cover its last row. */
export const ADD_BUTTON_ROOM = 65;

/** The button that floats over the bottom of the address lists. */
export const AddAddressButton = ({ onPress }: { onPress: () => void }) => (
  <View style={[styles.bar, { bottom: useSafeAreaInsets().bottom }]}>
    <ButtonFlat title="ADD NEW ADDRESS" style={styles.button} onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, height: 50 },
  button: { backgroundColor: colors.MAIN_ACTION, borderRadius: 5 },
});
