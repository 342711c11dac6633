/*
 * Lists the filters of a search under a heading, each as an item that reports its own removal. The
 * list belongs to the owner: a press only calls `onRemove`, and the item goes once new `filters`
 * come in.
 */
import { StyleSheet, View } from 'react-native';
import type { LookwellFilter } from '@/api/records/lookwell';
import { getFiltersName } from '@/features/vehicles/lookwellReply';
import { SelectedFilterListItem } from '@/features/vehicles/SelectedFilterListItem';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { Heading } from './Heading';

interface Props {
  title: string;
  filters: LookwellFilter[];
  isLoading: boolean;
  onRemove: (filter: LookwellFilter) => void;
}

/** What the search has understood. The customer can take each fact back. */
export function KnownFacts({ title, filters, isLoading, onRemove }: Props) {
  // Without facts the heading would stand alone, so the whole block is left out, even while
  // loading.
  if (filters.length === 0) return null;
  // The key joins type and name, so a pair may occur only once. The placeholder comes last and is
  // positioned absolutely, so it covers the block without changing its height.
  return (
    <View style={styles.block}>
      <Heading>{title}</Heading>
      <View style={styles.filters}>
        {filters.map((filter) => (
          <SelectedFilterListItem
            key={`${filter.type} ${filter.name}`}
            icon
            value={getFiltersName(filter)}
            onPress={() => onRemove(filter)}
          />
        ))}
      </View>
      {isLoading && <LoadingPlaceholder style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  filters: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
