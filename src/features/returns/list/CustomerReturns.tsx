import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePartPictures } from '@/features/orders/usePartPictures';
import { FlashList } from '@/ui/FlashList';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { useOnFocus } from '@/ui/useOnFocus';
import { tryToStore } from '../prepared/tryToStore';
import { hideUnconfirmedNotices } from '../unconfirmedReturns';
import { NoReturns } from './NoReturns';
import { reconcileReturns } from './reconcileReturns';
import { ReturnItem } from './ReturnItem';
import { ReturnSheets, type ReturnSheetsHandle } from './ReturnSheets';
import { useReturnEdit } from './useReturnEdit';
import { useReturnPages } from './useReturnPages';

export function CustomerReturns({ customerId }: { customerId: number }) {
  const { bottom } = useSafeAreaInsets();
  const sheets = useRef<ReturnSheetsHandle>(null);
  const pictures = usePartPictures();
  const pages = useReturnPages(customerId, (page, returns) => {
    void pictures.load(page.map(({ partId }) => partId));
    tryToStore(() => {
      reconcileReturns(customerId, returns);
      hideUnconfirmedNotices(customerId);
    });
  });
  const { isEditLoading, edit } = useReturnEdit((item) =>
    sheets.current?.openReturnRequestModal(item),
  );
  useOnFocus(pages.refresh);
  return (
    <View style={styles.page}>
      {pages.isLoading ? (
        <LoadingSpinner style={styles.page} />
      ) : (
        <FlashList
          data={pages.returns}
          keyExtractor={({ returnItemId }) => String(returnItemId)}
          renderItem={({ item }) => (
            <View style={styles.card}>
              <ReturnItem
                returnItem={item}
                picture={pictures.paths.get(item.partId)}
                isEditLoading={isEditLoading}
                onEdit={() => void edit(item)}
                onCancel={() => sheets.current?.openCancelReturnModal(item)}
                onPressNumber={(numbers) => sheets.current?.openNumbersModal(numbers)}
                onChangeReference={pages.refresh}
              />
            </View>
          )}
          extraData={[pictures.paths, isEditLoading]}
          onEndReached={pages.loadNext}
          onEndReachedThreshold={0.01}
          contentContainerStyle={styles.list}
          ListEmptyComponent={<NoReturns hasFailed={pages.hasFailed} onRetry={pages.refresh} />}
          ListFooterComponent={
            <View style={{ height: bottom + 32 }}>
              {pages.isLoadingNext && <LoadingSpinner size="small" />}
            </View>
          }
        />
      )}
      <ReturnSheets ref={sheets} onChange={pages.refresh} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingTop: 6, paddingHorizontal: 20 },
  card: { paddingBottom: 20 },
});
