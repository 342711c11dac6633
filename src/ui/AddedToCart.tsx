import { StyleSheet, View } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Icons } from './Icons';
import { Text } from './Text';

/** Stands in the place of a part's "ADD TO CART" once that was pressed. */
export const AddedToCart = ({ iconColor }: { iconColor: string }) => (
  <View style={styles.row}>
    <Icons name="success-round" width={18} height={18} fill={iconColor} />
    <Text style={styles.text}>ADDED TO CART</Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minHeight: 44,
  },
  text: { fontSize: 12, fontFamily: fonts.medium, color: colors.PRIMARY },
});
