import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ButtonFlat } from '@/ui/ButtonFlat';
import { colors } from '@/ui/colors';

/** The room that a list leaves for the button. */
export const ADD_BUTTON_ROOM = 65;

/** Lies over the foot of a page with addresses. */
export const AddAddressButton = ({ onPress }: { onPress: () => void }) => (
  <View style={[styles.bar, { bottom: useSafeAreaInsets().bottom }]}>
    <ButtonFlat title="ADD NEW ADDRESS" style={styles.button} onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, height: 50 },
  button: { backgroundColor: colors.MAIN_ACTION, borderRadius: 5 },
});
