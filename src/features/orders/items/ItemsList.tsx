/*
 * Shows an order's items as cards and owns the sheets that the cards open. The query hook starts
 * the loading, but the rows are read from the orders state, and part details come from the product
 * state. While either loads again, the previous cards stay under an overlay. A card reports a
 * press through a callback, which opens the matching sheet through its ref, and a successful
 * return invalidates the item data so that it is fetched anew.
 */
import { useDeferredValue, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { OrderDetails, SalesItem } from '@/api/records/orders';
import {
  AlternativePartNumberModal,
  type AlternativePartNumberModalHandle,
} from '@/features/checkout/AlternativePartNumberModal';
import {
  ReturnRequestModal,
  type ReturnRequestModalHandle,
} from '@/features/returns/ReturnRequestModal';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import { selectProductState } from '@/store/productReducer';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import type { CancelModalHandle } from '../cancel/CancelModal';
import { CancelOrderItemModal } from '../cancel/CancelOrderItemModal';
import { ordersApi } from '../ordersApi';
import { RefetchOverlay } from '../RefetchOverlay';
import { ReorderItems } from '../reorder/ReorderItems';
import { useLastDefined } from '../useLastDefined';
import { prepareReturn, transformToReturnsPackageItem } from './prepareReturn';
import { ProductItem } from './ProductItem';

/** The number of items to render at once: more than fit on a screen. */
const FIRST_ITEMS = 5;

interface Props {
  orderInfo: OrderDetails;
  /** The whole order can be cancelled, which hides the buttons to cancel single items. */
  showCancelOrderButton: boolean;
  onOpenShipment: (shipmentId: number) => void;
  onOpenInvoice: (invoiceId: number) => void;
}

/** The items of an order, with their status. */
export function ItemsList({
  orderInfo,
  showCancelOrderButton,
  onOpenShipment,
  onOpenInvoice,
}: Props) {
  const dispatch = useAppDispatch();
  // Only the progress and the retry are taken from the query; its data isn't read here.
  const { isFetching, refetch } = ordersApi.useGetOrderItemsQuery(orderInfo.id);
  const { orderItems: latest, orderItemsError } = useAppSelector(selectOrdersState);
  const { partsSimpleList, partsSimpleListLoading } = useAppSelector(selectProductState);
  // The parts count as well, because each card takes its picture and return rule from them.
  const isLoading = isFetching || partsSimpleListLoading;
  // Nothing is passed on while loading or for an empty list, so neither replaces the rows that
  // were shown before.
  const orderItems = useLastDefined(isLoading || latest.length === 0 ? undefined : latest) ?? [];
  // Render the first items at once, and the others in a deferred render: a long order opens without a delay.
  const deferredCount = useDeferredValue(orderItems.length);
  // Each sheet exists once for the whole list, so the card's item or numbers must be passed when
  // it opens.
  const numbersSheet = useRef<AlternativePartNumberModalHandle>(null);
  const cancelSheet = useRef<CancelModalHandle>(null);
  const returnSheet = useRef<ReturnRequestModalHandle>(null);

  // Undefined if the part isn't in the list; the card must cope with that.
  const findPart = (partId: number) => partsSimpleList.find(({ id }) => id === partId);
  // Receives either all returnable units of a card or a single one in an array.
  const openReturn = (delivered: SalesItem[]) => {
    const candidates = delivered.map((item) =>
      transformToReturnsPackageItem(item, orderInfo, findPart(item.part_id)),
    );
    // The sheet opens only when prepareReturn calls back, and with the items it hands over, not
    // with the candidates directly.
    void dispatch(
      prepareReturn(candidates, (items) =>
        returnSheet.current?.openModal({ formType: 'create', items }),
      ),
    );
  };

  if (isLoading && orderItems.length === 0) return <LoadingSpinner size="small" />;
  // If 12 items arrive after an empty list, deferredCount is still 0 in the first render, so 5
  // cards appear; the deferred render then shows all 12.
  return (
    <View style={styles.list}>
      {orderItemsError && <UnavailableNotice onRetry={refetch} />}
      {orderItems.length > 0 && (
        <ReorderItems orderItems={orderItems} partsSimpleList={partsSimpleList} />
      )}
      {orderItems.slice(0, Math.max(FIRST_ITEMS, deferredCount)).map((item) => (
        <RefetchOverlay key={item.id} isRunning={isLoading}>
          <ProductItem
            item={item}
            part={findPart(item.part_id)}
            canCancel={!showCancelOrderButton}
            onCancel={() => cancelSheet.current?.openModal(item.id)}
            onReturn={openReturn}
            onPressNumber={(numbers) => numbersSheet.current?.openModal(numbers)}
            onOpenShipment={onOpenShipment}
            onOpenInvoice={onOpenInvoice}
          />
        </RefetchOverlay>
      ))}
      <CancelOrderItemModal ref={cancelSheet} orderId={orderInfo.id} />
      <ReturnRequestModal
        ref={returnSheet}
        successUpdate={() => dispatch(marketplaceApi.util.invalidateTags(['OrderItems']))}
      />
      <AlternativePartNumberModal ref={numbersSheet} />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 25 } });
