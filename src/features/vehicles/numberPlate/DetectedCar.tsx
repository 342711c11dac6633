import { StyleSheet, View } from 'react-native';
import type { LookwellFilter, LookwellQuestion } from '@/api/records/lookwell';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { Text } from '@/ui/Text';
import { getFiltersName, getQuestionTitle } from '../lookwellReply';
import { SelectedFilterListItem } from '../SelectedFilterListItem';

interface Props {
  filters: LookwellFilter[];
  question: LookwellQuestion | undefined;
  isLoading: boolean;
  onRemoveFilter: (filter: LookwellFilter) => void;
}

/** What is known of a number plate's car, each fact to be taken back, and what is still to be asked. */
export function DetectedCar({ filters, question, isLoading, onRemoveFilter }: Props) {
  return (
    <View style={styles.header}>
      {filters.length > 0 && (
        <>
          <Text style={styles.title}>Details of the Detected Car</Text>
          <View style={styles.filters}>
            {filters.map((filter) => (
              <SelectedFilterListItem
                key={`${filter.type} ${filter.name}`}
                icon
                value={getFiltersName(filter)}
                onPress={() => onRemoveFilter(filter)}
              />
            ))}
          </View>
        </>
      )}
      {question && <Text style={styles.title}>{getQuestionTitle(question)}</Text>}
      {isLoading && <LoadingPlaceholder style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 10, paddingBottom: 10 },
  title: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  filters: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 4 },
});
