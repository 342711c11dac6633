import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Shipment } from '@/api/records/orders';
import {
  AlternativePartNumberModal,
  type AlternativePartNumberModalHandle,
} from '@/features/checkout/AlternativePartNumberModal';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { downloadDocument } from '../documents/downloadDocument';
import { getDocumentTypeInfo } from '../getDocumentTypeInfo';
import { ordersApi } from '../ordersApi';
import { SaveFileQuestion, type SaveFileQuestionHandle } from '../SaveFileQuestion';
import { ShipmentsItem } from './ShipmentsItem';

interface Props {
  orderId: number;
  /** The one to show alone. */
  shipmentId?: number;
  /** The box of the one to show alone. */
  boxNumber?: string;
}

/** The boxes that an order is sent in, and those that come back. */
export function ShipmentsList({ orderId, shipmentId, boxNumber }: Props) {
  const dispatch = useAppDispatch();
  const { isFetching, isError, refetch } = ordersApi.useGetOrderShipmentsQuery(orderId);
  const { orderShipments, orderInfo, downloadDocumentFetching } = useAppSelector(selectOrdersState);
  const numbersSheet = useRef<AlternativePartNumberModalHandle>(null);
  const question = useRef<SaveFileQuestionHandle>(null);

  if (isFetching) return <LoadingSpinner size="small" />;
  if (isError) return <UnavailableNotice onRetry={refetch} />;

  const isShown = ({ id, reference }: Shipment) =>
    shipmentId ? id === shipmentId : !boxNumber || reference === boxNumber;
  const downloadInvoice = (id: number) =>
    question.current?.ask(() => dispatch(downloadDocument(getDocumentTypeInfo('invoice'), id)));
  return (
    <View style={styles.list}>
      {orderShipments
        .filter(isShown)
        .flatMap((shipment) =>
          shipment.boxes
            .filter(({ items }) => items.length > 0)
            .map((box) => (
              <ShipmentsItem
                key={box.box_id}
                box={box}
                shipment={shipment}
                orderNumber={orderInfo?.order_number ?? ''}
                isDownloading={downloadDocumentFetching === shipment.invoiceInfo?.id}
                onDownloadInvoice={downloadInvoice}
                onPressNumber={(numbers) => numbersSheet.current?.openModal(numbers)}
              />
            )),
        )}
      <AlternativePartNumberModal ref={numbersSheet} />
      <SaveFileQuestion
        ref={question}
        message="To download invoice we need your permission to access your external storage."
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 20 } });
