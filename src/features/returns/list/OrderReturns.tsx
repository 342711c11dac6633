import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SalesReturn } from '@/api/records/returns';
import { returnsApi } from '@/features/orders/returnsApi';
import { useAppSelector } from '@/store/hooks';
import { selectProductState } from '@/store/productReducer';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { NoReturns } from './NoReturns';
import { ReturnItem } from './ReturnItem';
import { ReturnSheets, type ReturnSheetsHandle } from './ReturnSheets';

/** What is sent back of one order. The order's page scrolls it. */
export function OrderReturns({ orderId }: { orderId: number }) {
  const returns = returnsApi.useGetOrderReturnsQuery(orderId);
  const { partsSimpleList } = useAppSelector(selectProductState);
  const [isEditLoading, setIsEditLoading] = useState(false);
  const sheets = useRef<ReturnSheetsHandle>(null);

  /** The photos may have been changed elsewhere. */
  const edit = async (shown: SalesReturn) => {
    setIsEditLoading(true);
    const { data } = await returns.refetch();
    setIsEditLoading(false);
    const current = data?.find(({ returnItemId }) => returnItemId === shown.returnItemId);
    sheets.current?.openReturnRequestModal(current ?? shown);
  };
  const draw = () => {
    if (returns.isFetching && !isEditLoading) return <LoadingSpinner />;
    if (!returns.data?.length) return <NoReturns hasFailed={returns.isError} />;
    return returns.data.map((item) => (
      <ReturnItem
        key={item.returnItemId}
        returnItem={item}
        picture={partsSimpleList.find(({ id }) => id === item.partId)?.mainImagePath}
        isEditLoading={isEditLoading}
        onEdit={() => void edit(item)}
        onCancel={() => sheets.current?.openCancelReturnModal(item)}
        onPressNumber={(numbers) => sheets.current?.openNumbersModal(numbers)}
        onChangeReference={returns.refetch}
      />
    ));
  };
  return (
    <View style={styles.list}>
      {draw()}
      <ReturnSheets ref={sheets} onChange={returns.refetch} />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 20 } });
