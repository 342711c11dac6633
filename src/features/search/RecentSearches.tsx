import { StyleSheet, View } from 'react-native';
import type { RecentSearch } from '@/api/records/lookwell';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { getShownSearches } from './manualSearchList';

interface Props {
  /** What the field above holds. */
  text: string;
  onPress: (entry: RecentSearch) => void;
  onHide: () => void;
}

/** The customer's last searches, below the field in which she is about to type the next one. */
export function RecentSearches({ text, onPress, onHide }: Props) {
  const { manualSearchList } = useAppSelector(selectUserState);
  const shown = getShownSearches(manualSearchList, text);
  if (shown.length === 0) return null;
  return (
    <View style={styles.card}>
      {shown.map((entry) => (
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
      <Pressable role="button" hitSlop={10} onPress={onHide}>
        <Text style={styles.hide}>Hide</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    gap: 5,
    marginTop: 5,
    padding: 15,
    backgroundColor: '#fafafa',
    borderRadius: 5,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.15)',
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8 },
  term: { flexShrink: 1, fontSize: 14, color: colors.PRIMARY },
  hide: { opacity: 0.7, textAlign: 'center', textDecorationLine: 'underline' },
});
