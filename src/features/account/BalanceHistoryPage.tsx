/*
 * Shows the points history of a range of days as a sortable table with pages. `usePointsHistory`
 * holds the data, and the picker, the table and the page control only call its functions, so a new
 * range, order or page comes back as new `history`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/navigation/routes';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PaginationView } from '@/ui/PaginationView';
import { ScrollView } from '@/ui/ScrollView';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { DayRangePicker } from './points/DayRangePicker';
import { HistoryTable } from './points/HistoryTable';
import { ENTRIES_PER_PAGE, getLastDays, usePointsHistory } from './points/usePointsHistory';

/** The screen that lists how the customer got and spent points. */
export function BalanceHistoryPage({ navigation }: ScreenProps<'BalanceHistoryPage'>) {
  const { bottom } = useSafeAreaInsets();
  // `getLastDays` is passed uncalled, so it runs on the first render only. The picker and the hook
  // thus start from the same range, which later renders don't shift.
  const [lastDays] = useState(getLastDays);
  const { history, isLoading, hasFailed, retry, showRange, showPage, sort } =
    usePointsHistory(lastDays);
  // Without a history, the table gets an empty list and the placeholder below it appears.
  const entries = history?.items ?? [];

  useEffect(() => {
    navigation.setParams({ startText: 'Points usage', endText: 'History' });
  }, [navigation]);

  // Loading is checked before failure, and "No history" is claimed only when neither applies.
  // Entries already shown stay visible during a reload, since the placeholder needs an empty list.
  const renderPlaceholder = () => {
    if (isLoading) return <LoadingSpinner />;
    if (hasFailed) return <UnavailableNotice onRetry={retry} />;
    return <Text style={styles.empty}>No history</Text>;
  };
  return (
    <ScrollView
      style={styles.view}
      contentContainerStyle={[styles.page, { paddingBottom: bottom + 15 }]}
    >
      <DayRangePicker initial={lastDays} disabled={isLoading} onApply={showRange} />
      <HistoryTable entries={entries} isLoading={isLoading} onSort={sort} />
      {entries.length === 0 && renderPlaceholder()}
      {history?.list && entries.length > 0 && (
        <PaginationView
          size={history.list.size}
          limit={ENTRIES_PER_PAGE}
          page={history.list.page}
          onChangePage={showPage}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  view: { backgroundColor: '#fff' },
  page: { gap: 10, padding: 15 },
  empty: { paddingVertical: 40, fontSize: 16, color: colors.PRIMARY, textAlign: 'center' },
});
