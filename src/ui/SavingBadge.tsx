import { StyleSheet } from 'react-native';
import { fonts } from './fonts';
import { Text } from './Text';

/** What a price saves against the maximum retail price. There is no badge when it saves nothing. */
export const SavingBadge = ({ percent }: { percent: number }) =>
  percent > 0 && <Text style={styles.badge}>{`-${percent}%`}</Text>;

const styles = StyleSheet.create({
  badge: {
    flexShrink: 0,
    paddingVertical: 2,
    paddingHorizontal: 5,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    fontFamily: fonts.bold,
    color: '#fff',
    backgroundColor: '#00c3ff',
  },
});
