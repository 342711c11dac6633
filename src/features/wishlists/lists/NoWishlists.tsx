/*
 * Fills the place of the missing wishlists with a title, a hint and a button, and leaves it to the
 * `onAdd` callback what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

/** Invites a customer without wishlists to make one. */
export const NoWishlists = ({ onAdd }: { onAdd: () => void }) => (
  <View style={styles.box}>
    <Text style={styles.title}>No Wishlists Created</Text>
    <Text style={styles.text}>
      Add your first wishlist to create a collection of parts for future use
    </Text>
    <ButtonSolid title="ADD WISHLIST NOW" onPress={onAdd} style={styles.button} />
  </View>
);

/**
 * flex: 1 makes the box take up the free height of its parent; without it there would be no room
 * to centre the content vertically.
 */
const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 15, padding: 30 },
  title: { fontSize: 18, fontFamily: fonts.bold, color: colors.PRIMARY, textAlign: 'center' },
  text: { fontSize: 14, lineHeight: 21, color: colors.PRIMARY, textAlign: 'center' },
  button: { height: 50, paddingHorizontal: 20 },
});
