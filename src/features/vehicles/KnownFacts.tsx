import { StyleSheet, View } from 'react-native';
import type { LookwellFilter } from '@/api/records/lookwell';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { getFiltersName } from './lookwellReply';
import { SelectedFilterListItem } from './SelectedFilterListItem';
import { SmartSearchHeading } from './SmartSearchHeading';

interface Props {
  title: string;
  filters: LookwellFilter[];
  isLoading?: boolean;
  onRemove: (filter: LookwellFilter) => void;
}

/** The filters that the smart search has recognised. A press on one removes it. */
export function KnownFacts({ title, filters, isLoading = false, onRemove }: Props) {
  if (filters.length === 0) return null;
  return (
    <View style={styles.block}>
      <SmartSearchHeading>{title}</SmartSearchHeading>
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
