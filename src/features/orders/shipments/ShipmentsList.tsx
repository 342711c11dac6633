/*
 * Loads the shipments of an order and draws a card for each box that has parts in it. The query
 * supplies the loading flag and the retry, while the shipments, their error and the running
 * download are read from the orders state. All cards share one sheet for alternative numbers and
 * one permission prompt, which the list opens through refs.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSameId } from '@/api/isSameId';
import type { OrderDetails, Shipment } from '@/api/records/orders';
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
import { RefetchOverlay } from '../RefetchOverlay';
import {
  StoragePermissionPrompt,
  type StoragePermissionPromptHandle,
} from '../StoragePermissionPrompt';
import { useLastDefined } from '../useLastDefined';
import { ShipmentsItem } from './ShipmentsItem';

interface Props {
  /**
   * Its id selects the shipments to load; its order_number lets the cards recognise parts of other
   * orders.
   */
  orderInfo: OrderDetails;
  /** If set, only the shipment with this id is shown. */
  shipmentId?: number;
  /** If set, only the shipment with this box number is shown. */
  boxNumber?: string;
}

/** The boxes that an order is sent in, and those that come back. */
export function ShipmentsList({ orderInfo, shipmentId, boxNumber }: Props) {
  const dispatch = useAppDispatch();
  const { isFetching, refetch } = ordersApi.useGetOrderShipmentsQuery(orderInfo.id);
  const {
    orderShipments: latest,
    orderShipmentsError,
    downloadDocumentFetching,
  } = useAppSelector(selectOrdersState);
  // A running fetch and an empty list both count as undefined, so the previous boxes stay on
  // screen during a refetch. The empty array covers the time before any shipments have arrived.
  const orderShipments =
    useLastDefined(isFetching || latest.length === 0 ? undefined : latest) ?? [];
  const numbersSheet = useRef<AlternativePartNumberModalHandle>(null);
  const permissionPrompt = useRef<StoragePermissionPromptHandle>(null);

  // Only a fetch with nothing to show yet gets the spinner; later ones run under the overlay on
  // each card. Hooks must stay above this return, as React needs the same calls on each render.
  if (isFetching && orderShipments.length === 0) return <LoadingSpinner size="small" />;

  // The id wins over the box number: with shipmentId 7 and boxNumber 'BX1', only shipment 7 is
  // shown, whatever its reference. With neither, every shipment passes.
  const isShown = ({ id, reference }: Shipment) =>
    shipmentId ? isSameId(id, shipmentId) : !boxNumber || isSameId(reference, boxNumber);
  // The download is dispatched from the callback given to the prompt, not directly, so that asking
  // for permission comes first.
  const downloadInvoice = (id: number) =>
    permissionPrompt.current?.ask(() =>
      dispatch(downloadDocument(getDocumentTypeInfo('invoice'), id)),
    );
  return (
    <View style={styles.list}>
      {orderShipmentsError && <UnavailableNotice onRetry={refetch} />}
      {orderShipments.filter(isShown).flatMap((shipment) =>
        (shipment.boxes ?? [])
          .filter(({ items }) => items?.length)
          .map((box) => (
            <RefetchOverlay key={box.box_id} isRunning={isFetching}>
              <ShipmentsItem
                box={box}
                shipment={shipment}
                orderNumber={orderInfo.order_number}
                isDownloading={downloadDocumentFetching === shipment.invoiceInfo?.id}
                onDownloadInvoice={downloadInvoice}
                onPressNumber={(numbers) => numbersSheet.current?.openModal(numbers)}
              />
            </RefetchOverlay>
          )),
      )}
      <AlternativePartNumberModal ref={numbersSheet} />
      <StoragePermissionPrompt
        ref={permissionPrompt}
        message="To download invoice we need your permission to access your external storage."
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 20 } });
