/*
 * Draws a fixed badge of a text and a logo that completes it, without props, so the caller decides
 * which orders get it.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/ui/Icons';
import { Text } from '@/ui/Text';

/** Marks an order that the marketplace's staff made for the customer. */
export const CreatedByLabel = () => (
  <View style={styles.badge}>
    <Text style={styles.text}>Order was created by</Text>
    <Icons name="logo-small" width={51} height={10} />
  </View>
);

/**
 * `alignSelf` keeps the badge as wide as its content instead of stretching it.
 */
const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingVertical: 5,
    paddingHorizontal: 8,
    borderRadius: 5,
    backgroundColor: '#12477a',
  },
  text: { fontSize: 12, color: '#fff' },
});
