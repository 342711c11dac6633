/*
 * Shows the documents that match the filters, above a bar that opens the filter screen.
 * `useDocumentPages` loads the pages and reports their state, while the rows come from
 * `documentsGrid` in the orders store. A spinner or a notice can replace the whole list, but a
 * next page that fails only changes the footer, so the loaded rows stay. A download goes through
 * `onSave`, which lets the parent ask for the permission first.
 */
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '@/api/navigationService';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { FlashList } from '@/ui/FlashList';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import type { DocumentFilters } from '../documentsApi';
import { openOrder } from '../openOrder';
import { PagesFooter } from '../PagesFooter';
import { DocumentsItem } from './DocumentsItem';
import { downloadDocument } from './downloadDocument';
import { useDocumentPages } from './useDocumentPages';

/** From this API level on, an app can save its own files without a permission. */
const ANDROID_11 = 30;

interface Props {
  filters: DocumentFilters;
  /**
   * Calls `save`, after asking for the storage permission if Android's API level is below `firstFreeLevel`.
   */
  onSave: (save: () => void, firstFreeLevel: number) => void;
}

/** The list of documents that match the filters. */
export function DocumentsGrid({ filters, onSave }: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  // `downloadDocumentFetching` is the id of the document that is being downloaded, or `false`. The
  // list also gets it as `extraData`: the rows depend on it, but `data` doesn't change with it, so
  // without that the spinner might not appear.
  const { documentsGrid, downloadDocumentFetching } = useAppSelector(selectOrdersState);
  const pages = useDocumentPages(filters);

  const renderContent = () => {
    // Checked before the failure, so that the spinner wins if both flags are set.
    if (pages.isLoading) return <LoadingSpinner style={styles.filling} />;
    if (pages.hasFailed) {
      return (
        <View style={styles.message}>
          <UnavailableNotice onRetry={pages.loadAgain} />
        </View>
      );
    }
    // After a next page has failed, `onEndReached` is unset, so that scrolling at the end doesn't
    // repeat the request; the footer's retry calls `loadAgain` instead. The threshold is a
    // fraction of the visible length: in a list 700 points high, the next page is requested 7
    // points before the end.
    return (
      <FlashList
        data={documentsGrid}
        // Add the index: an invoice and a credit note may have the same id.
        keyExtractor={({ id }, index) => `${id}/${index}`}
        renderItem={({ item }) => (
          <DocumentsItem
            document={item}
            isDownloading={downloadDocumentFetching === item.id}
            onPress={() => openOrder(item.orderNumber)}
            onDownload={() =>
              onSave(() => void dispatch(downloadDocument(item.type, item.id)), ANDROID_11)
            }
          />
        )}
        extraData={downloadDocumentFetching}
        onEndReached={pages.hasFailedNext ? undefined : pages.loadNext}
        onEndReachedThreshold={0.01}
        refreshControl={
          <RefreshControl refreshing={pages.isRefreshing} onRefresh={pages.refresh} />
        }
        contentContainerStyle={styles.list}
        ListEmptyComponent={<Text style={styles.empty}>No items found</Text>}
        ListFooterComponent={
          <PagesFooter
            isLoading={pages.isLoadingNext}
            hasFailed={pages.hasFailedNext}
            onRetry={pages.loadAgain}
          />
        }
      />
    );
  };
  // The bar follows the content in a column, so it doesn't cover the last row. Its padding
  // includes the safe area: an inset of 34 gives 44.
  return (
    <View style={styles.filling}>
      {renderContent()}
      {!pages.isBusy && (
        <View style={[styles.bar, { paddingBottom: 10 + bottom }]}>
          <ButtonOutlined
            fullWidth
            title="FILTERS"
            icon="filter"
            onPress={() =>
              navigate('DocumentsFilters', { dateFrom: filters.dateFrom, dateTo: filters.dateTo })
            }
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  message: { flex: 1, justifyContent: 'center', padding: 15 },
  list: { padding: 15 },
  empty: { padding: 15, textAlign: 'center', color: colors.PRIMARY },
  bar: { paddingTop: 10, paddingHorizontal: 15 },
});
