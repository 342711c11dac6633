import { StyleSheet, View } from 'react-native';
import { colors } from './colors';
import { Icons } from './Icons';

/** The box that shows whether a row is ticked. The row itself is what is pressed. */
export const CheckMark = ({ checked }: { checked: boolean }) => (
  <View style={[styles.box, checked && styles.checkedBox]}>
    {checked && <Icons name="success" width={16} height={16} fill="#fff" />}
  </View>
);

const styles = StyleSheet.create({
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.PRIMARY,
    borderRadius: 3,
  },
  checkedBox: { backgroundColor: colors.PRIMARY },
});
