import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SalesReturn } from '@/api/records/returns';
import { Renewal } from '@/features/orders/Renewal';
import { returnsApi } from '@/features/orders/returnsApi';
import { useAppSelector } from '@/store/hooks';
import { selectProductState } from '@/store/productReducer';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { NoReturns } from './NoReturns';
import { ReturnItem } from './ReturnItem';
import { ReturnSheets, type ReturnSheetsHandle } from './ReturnSheets';

/** What is sent back of one order. The order's page scrolls it. */
export function OrderReturns({ orderId }: { orderId: number }) {
  const navigation = useNavigation();
  const returns = returnsApi.useGetOrderReturnsQuery(orderId);
  const { partsSimpleList } = useAppSelector(selectProductState);
  const [isEditLoading, setIsEditLoading] = useState(false);
  const sheets = useRef<ReturnSheetsHandle>(null);

  /** The photos may have been changed elsewhere. */
  const edit = async (shown: SalesReturn) => {
    setIsEditLoading(true);
    const { data } = await returns.refetch();
    setIsEditLoading(false);
    if (!navigation.isFocused()) return;
    const current = data?.find(({ returnItemId }) => returnItemId === shown.returnItemId);
    sheets.current?.openReturnRequestModal(current ?? shown);
  };
  // A record may lack the order's id.
  const cancel = (shown: SalesReturn) =>
    sheets.current?.openCancelReturnModal({ ...shown, orderId: shown.orderId ?? orderId });
  return (
    <View style={styles.list}>
      {returns.isLoading && <LoadingSpinner />}
      {(returns.isError || returns.data?.length === 0) && (
        <NoReturns hasFailed={returns.isError} onRetry={returns.refetch} />
      )}
      {returns.data?.map((item) => (
        <Renewal key={item.returnItemId} isRunning={returns.isFetching && !isEditLoading}>
          <ReturnItem
            returnItem={item}
            picture={partsSimpleList.find(({ id }) => id === item.partId)?.mainImagePath}
            isEditLoading={isEditLoading}
            onEdit={() => void edit(item)}
            onCancel={() => cancel(item)}
            onPressNumber={(numbers) => sheets.current?.openNumbersModal(numbers)}
          />
        </Renewal>
      ))}
      <ReturnSheets ref={sheets} />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 20 } });
