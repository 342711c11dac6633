/*
 * Lists the given groups of units as rows and owns the two dialogs that the rows share: the
 * actions menu and the notice about a replaced part. A row's menu button stores its item in state
 * and then opens the actions sheet, whose buttons are built from that stored item. A row's product
 * number opens the product directly, or the notice if the seller sends another part. Returns,
 * shipments and invoices are handled by the parent through callbacks.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { SalesItem } from '@/api/records/orders';
import { useAppSelector } from '@/store/hooks';
import { selectProductState } from '@/store/productReducer';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { TooltipView } from '@/ui/TooltipView';
import { ReplacedPartModal, type ReplacedPartModalHandle } from './ReplacedPartModal';
import { SalesItemRow } from './SalesItemRow';
import type { SalesItemsGroup } from './salesStates';

const LOOKING_FOR_SUPPLIER =
  "The original seller was not able to provide all units of this item. Currently we're looking for another seller to send the rest";

interface Props {
  /** The units in the selected state, or in all states. */
  salesItems: SalesItemsGroup[];
  /** The id of the ordered part. The seller may send another one. */
  partId: number;
  partNumber: string;
  /** The item is completed or cancelled, so no delivery dates are shown. */
  isFinalStatus: boolean;
  onPressNumber: (altNumbers: string[]) => void;
  onOpenShipment: (shipmentId: number) => void;
  onOpenInvoice: (invoiceId: number) => void;
  onReturn: (salesItem: SalesItem) => void;
}

/**
 * A reverse shipment takes precedence over the forward one. With neither, the result is falsy and
 * the shipment button is left out.
 */
const getShipmentId = ({ reverse_shipment_id, forward_shipment_id }: SalesItem) =>
  reverse_shipment_id || forward_shipment_id;

/** The units of an ordered part, by state and seller, with a menu of actions for each row. */
export function SalesItemsTable({
  salesItems,
  partId,
  partNumber,
  isFinalStatus,
  onPressNumber,
  onOpenShipment,
  onOpenInvoice,
  onReturn,
}: Props) {
  // Supplies the isDisabledReturn flag by part id, which the sales item itself isn't asked for.
  const { partsSimpleList } = useAppSelector(selectProductState);
  const actionsSheet = useRef<ConfirmModalHandle>(null);
  const replacedSheet = useRef<ReplacedPartModalHandle>(null);
  // Stays undefined until a menu is first opened, and keeps the last item after the sheet closes.
  const [chosen, setChosen] = useState<SalesItem>();
  // Worked out when the menu opens, because it depends on the group's state, which isn't kept with
  // the chosen item.
  const [canReturn, setCanReturn] = useState(false);
  // One answer for the whole table, taken from the first group. With a single group of
  // 'ready_for_pickup' no row shows a date; with 'packed' followed by 'ready_for_pickup' the first
  // key is 'packed', so dates are allowed in both groups.
  const hasEta = !isFinalStatus && salesItems[0]?.key !== 'ready_for_pickup';
  const invoiceId = chosen?.invoice_id;
  const shipmentId = chosen && getShipmentId(chosen);

  // All three conditions must hold. A part that is absent from partsSimpleList can't be returned,
  // since some() then finds no match.
  const isRequestReturn = (state: string, { able_return, part_id }: SalesItem) =>
    state === 'delivered' &&
    Boolean(able_return) &&
    partsSimpleList.some(({ id, isDisabledReturn }) => id === part_id && !isDisabledReturn);
  // Sets the item and its return flag along with opening the sheet, so that the buttons belong to
  // the pressed row and not to the one opened before.
  const openActions = (state: string, item: SalesItem) => {
    setChosen(item);
    setCanReturn(isRequestReturn(state, item));
    actionsSheet.current?.open();
  };
  return (
    <View>
      {salesItems.map(({ key, name, items }) => (
        <View key={key}>
          {salesItems.length > 1 && (
            <View style={styles.heading}>
              <Text style={styles.state}>{`${name}:`}</Text>
              {key === 'looking_for_supplier' && (
                <TooltipView icon="question-circle" title="" message={LOOKING_FOR_SUPPLIER} />
              )}
            </View>
          )}
          {items.map((item, index) => {
            // Another part id alone isn't enough: without a seller's name the row counts as not
            // replaced and its number opens the product.
            const isReplaced = item.part_id !== partId && Boolean(item.warehouse_name);
            const part = { id: item.part_id, number: item.number };
            // Mirrors the conditions of the three buttons in the sheet, so a row gets a menu only
            // if at least one button would appear in it. A new action has to be added in both
            // places.
            const hasActions = item.invoice_id || getShipmentId(item) || isRequestReturn(key, item);
            return (
              <SalesItemRow
                key={item.sales_item_id}
                item={item}
                isReplaced={isReplaced}
                hasEta={hasEta}
                isLast={index === items.length - 1}
                onPress={() =>
                  isReplaced
                    ? replacedSheet.current?.openModal(part)
                    : push('Product', { partId: part.id })
                }
                onPressNumber={onPressNumber}
                onOpenActions={hasActions ? () => openActions(key, item) : undefined}
              />
            );
          })}
        </View>
      ))}
      <ConfirmModal ref={actionsSheet} title="Actions" swipeDirection={false}>
        <View style={styles.actions}>
          {chosen && canReturn && (
            <ButtonOutlined
              title="Prepare Return"
              onPress={() => {
                // The sheet is closed before the return starts, and onReturn goes through
                // afterSheet. The item captured here is the one that was chosen at the press.
                actionsSheet.current?.close();
                afterSheet(() => onReturn(chosen));
              }}
            />
          )}
          {invoiceId && (
            <ButtonOutlined title="Show documents" onPress={() => onOpenInvoice(invoiceId)} />
          )}
          {shipmentId && (
            <ButtonOutlined title="Show shipment info" onPress={() => onOpenShipment(shipmentId)} />
          )}
        </View>
      </ConfirmModal>
      <ReplacedPartModal ref={replacedSheet} ordered={{ id: partId, number: partNumber }} />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    backgroundColor: '#f6f6f6',
  },
  state: { fontFamily: fonts.bold, textTransform: 'capitalize', color: colors.PRIMARY },
  actions: { gap: 10 },
});
