import { StyleSheet, View } from 'react-native';
import type { RecentSearch } from '@/api/records/lookwell';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { ScrollView } from '@/ui/ScrollView';
import { Text } from '@/ui/Text';

interface Props {
  searches: RecentSearch[];
  /** Whether the list covers the content below it, instead of pushing it down. */
  isFloating: boolean;
  onPress: (entry: RecentSearch) => void;
  onHide: () => void;
}

/** The customer's recent searches, below the search field. */
export const RecentSearches = ({ searches, isFloating, onPress, onHide }: Props) => (
  <View style={[styles.card, isFloating && styles.floating]}>
    <ScrollView style={styles.entries}>
      {searches.map((entry) => (
        <Pressable
          key={entry.term}
          role="button"
          onPress={() => onPress(entry)}
          style={styles.entry}
        >
          <Icons name="search" width={20} height={20} fill={colors.BLOCK_TEXT} />
          <Text numberOfLines={1} style={styles.term}>
            {entry.term}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
    <Pressable role="button" hitSlop={10} onPress={onHide}>
      <Text style={styles.hide}>Hide</Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    gap: 5,
    marginTop: 5,
    marginBottom: 20,
    padding: 15,
    backgroundColor: '#fafafa',
    borderRadius: 5,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.15)',
  },
  floating: { position: 'absolute', top: '100%', left: 0, right: 0 },
  entries: { flexGrow: 0 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 10 },
  term: { flexShrink: 1, fontSize: 14, color: colors.PRIMARY },
  hide: { opacity: 0.7, textAlign: 'center', textDecorationLine: 'underline' },
});
