import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SalesReturn } from '@/api/records/returns';
import { RefetchOverlay } from '@/features/orders/RefetchOverlay';
import { useAppSelector } from '@/store/hooks';
import { selectProductState } from '@/store/productReducer';
import { selectUserProfile } from '@/store/selectors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { tryToStore } from '../prepared/tryToStore';
import { returnsApi } from '../returnsApi';
import { NoReturns } from './NoReturns';
import { reconcileReturns } from './reconcileReturns';
import { ReturnItem } from './ReturnItem';
import { ReturnSheets, type ReturnSheetsHandle } from './ReturnSheets';
import { useReturnEdit } from './useReturnEdit';

/** The returns of one order. The order's screen scrolls them. */
export function OrderReturns({ orderId }: { orderId: number }) {
  const returns = returnsApi.useGetOrderReturnsQuery(orderId);
  const { partsSimpleList } = useAppSelector(selectProductState);
  const sheets = useRef<ReturnSheetsHandle>(null);
  const { isEditLoading, edit } = useReturnEdit((item) =>
    sheets.current?.openReturnRequestModal(item),
  );
  const customerId = useAppSelector(selectUserProfile)?.id;
  const { data } = returns;
  useEffect(() => {
    if (customerId !== undefined && data) tryToStore(() => reconcileReturns(customerId, data));
  }, [customerId, data]);
  // A record may lack the order's id.
  const cancel = (item: SalesReturn) =>
    sheets.current?.openCancelReturnModal({ ...item, orderId: item.orderId ?? orderId });
  return (
    <View style={styles.list}>
      {returns.isLoading && <LoadingSpinner />}
      {(returns.isError || data?.length === 0) && (
        <NoReturns hasFailed={returns.isError} onRetry={returns.refetch} />
      )}
      {data?.map((item) => (
        <RefetchOverlay key={item.returnItemId} isRunning={returns.isFetching && !isEditLoading}>
          <ReturnItem
            returnItem={item}
            picture={partsSimpleList.find(({ id }) => id === item.partId)?.mainImagePath}
            isEditLoading={isEditLoading}
            onEdit={() => void edit(item, orderId)}
            onCancel={() => cancel(item)}
            onPressNumber={(numbers) => sheets.current?.openNumbersModal(numbers)}
          />
        </RefetchOverlay>
      ))}
      <ReturnSheets ref={sheets} />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 20 } });
