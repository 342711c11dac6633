/*
 * Draws the card of one ordered part and works out which actions it offers. The upper area opens
 * the product page when pressed, while the part number and the pickup link inside it react on
 * their own. Below it come the reference, the units by state, and the buttons to cancel or return.
 * Cancelling and returning are left to the parent through callbacks; only the pickup sheet is held
 * here.
 */
import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View, type TextStyle } from 'react-native';
import { push } from '@/api/navigationService';
import type { OrderItem, SalesItem, SalesItemState } from '@/api/records/orders';
import type { PartSummary } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import {
  CheckoutSelfPickupModal,
  type CheckoutSelfPickupModalHandle,
} from '@/features/checkout/CheckoutSelfPickupModal';
import { ReferenceField } from '@/features/checkout/ReferenceField';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { FadeText } from '@/ui/FadeText';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { ImageView } from '@/ui/ImageView';
import { Pressable } from '@/ui/Pressable';
import { noPointerEvents, PressableArea } from '@/ui/PressableArea';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { formatAmount } from '../formatAmount';
import { formatDay } from '../orderDates';
import { PartNumber } from '../PartNumber';
import { getItemStatus } from './getItemStatus';
import { SalesItems } from './SalesItems';

/** An item can be cancelled as long as any of its units is in one of these states. */
const CANCELLABLE: SalesItemState[] = [
  'new',
  'in_work',
  'cancel_requested',
  'looking_for_supplier',
  'packed',
  'preparing_to_dispatch',
  'delivery_rejected',
  'in_return',
];

interface Props {
  item: OrderItem;
  /**
   * Undefined if the part's details aren't loaded or found. The card then has no picture path, and
   * returns stay possible.
   */
  part?: PartSummary;
  /** Items can be cancelled one by one. */
  canCancel: boolean;
  /**
   * Takes no id: the parent binds the callback to this item.
   */
  onCancel: () => void;
  /** Starts a return of these delivered units. */
  onReturn: (delivered: SalesItem[]) => void;
  onPressNumber: (altNumbers: string[]) => void;
  onOpenShipment: (shipmentId: number) => void;
  onOpenInvoice: (invoiceId: number) => void;
}

/**
 * Both conditions are needed. A Processing item with 2 units delivered and 1 packed can be
 * cancelled because of the packed one; with all 3 delivered it can't. Without item_details the
 * result is false.
 */
const isCancelItem = ({ status, item_details }: OrderItem) =>
  (status === 'New' || status === 'Processing') &&
  CANCELLABLE.some((state) => item_details?.[state]?.length);

/**
 * The delivered units that can still be returned. If the part's details are missing, assume that it is
 * returnable.
 */
const getReturnable = ({ item_details }: OrderItem, part?: PartSummary) =>
  part?.isDisabledReturn ? [] : (item_details?.delivered?.filter((sold) => sold.able_return) ?? []);

/**
 * A given style replaces the default one instead of adding to it, so it must set its own size and
 * color. The wrapper takes no touches, which leaves them to the pressable area around it.
 */
const Fact = ({ text, style }: { text?: string; style?: TextStyle }) => (
  <View style={noPointerEvents}>
    <Text style={style ?? styles.fact}>{text}</Text>
  </View>
);

/** The card of an ordered part. */
export function ProductItem({
  item,
  part,
  canCancel,
  onCancel,
  onReturn,
  onPressNumber,
  onOpenShipment,
  onOpenInvoice,
}: Props) {
  // Follows the window, so it changes on rotation: 120 points in a window of 400. The height stays
  // fixed.
  const pictureWidth = 0.3 * useWindowDimensions().width;
  const pickupSheet = useRef<CheckoutSelfPickupModalHandle>(null);
  // The delivery option may be missing. The item then counts as not picked up, and the line for
  // its name stays without text.
  const { delivery_option: delivery, estimated_delivery, status } = item;
  // When this is true, TypeScript also knows that delivery is defined, so the pickup link can read
  // its info and name without a check.
  const isPickup = delivery?.type === 'self-pickup';
  // An estimate makes no sense for a pickup or for an item that is finished or cancelled. Even
  // when this is true, the line appears only if the item has an estimated date.
  const hasEta = !isPickup && status !== 'Completed' && status !== 'Cancelled';
  // The number of requests drives the warning row: it is hidden at 0, and the word gets its plural
  // from 2 on.
  const { text, style, requests } = getItemStatus(item);
  // The list passes false for canCancel while the whole order can be cancelled, so the item's own
  // state matters only after that.
  const hasCancel = canCancel && isCancelItem(item);
  // Kept as an array because it serves twice: its length decides whether the return button shows,
  // and the button hands over these very units. Of 3 delivered units with 2 able to return, those
  // 2 are passed on.
  const returnable = getReturnable(item, part);
  // The reference, the units and the buttons are placed outside the pressable area, so pressing
  // them doesn't open the product page. The price is for one unit, so the amount is multiplied: 3
  // units at 25000 paise make 75000. The button row is left out when neither button applies, since
  // an empty one would still add a gap to the card.
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <PressableArea
        label={`Open ${item.part_name}`}
        onPress={() => push('Product', { partId: item.part_id })}
        style={styles.part}
      >
        <View style={[styles.row, noPointerEvents]}>
          <FadeText style={styles.name}>{item.part_name}</FadeText>
          <Text style={[styles.fact, styles.quantity]}>{`× ${item.qty}`}</Text>
        </View>
        <View style={[styles.row, styles.mixed]}>
          <PartNumber number={item.number} altNumbers={item.alt_numbers} onPress={onPressNumber} />
          <View style={[styles.status, noPointerEvents]}>
            <Text style={[styles.statusText, style]}>{text}</Text>
          </View>
        </View>
        {requests > 0 && (
          <View style={[styles.requests, noPointerEvents]}>
            <Icons name="error-o" width={30} height={30} fill={colors.ERROR_MESSAGE} />
            <Text style={styles.requestsText}>
              {`Cancel was requested for ${requests} item${requests > 1 ? 's' : ''}`}
            </Text>
          </View>
        )}
        <View style={[styles.row, styles.mixed]}>
          <View style={noPointerEvents}>
            <ImageView
              image={part?.mainImagePath}
              prefix={MEDIA_URL.catalogPart}
              style={{ width: pictureWidth, height: PICTURE_HEIGHT }}
            />
          </View>
          <View style={[styles.facts, styles.mixed]}>
            <Fact text={item.brand_name} />
            {isPickup ? (
              <Pressable
                role="button"
                hitSlop={5}
                onPress={() => pickupSheet.current?.openModal({ selfPickup: delivery.info })}
              >
                <Text style={[styles.fact, styles.link]}>{delivery.name}</Text>
              </Pressable>
            ) : (
              <Fact text={delivery?.name} />
            )}
            <Fact text={formatAmount(item.price * item.qty)} style={styles.amount} />
            {hasEta && estimated_delivery ? (
              <Fact text={`Estimated Delivery: ${formatDay(estimated_delivery)}`} />
            ) : null}
          </View>
        </View>
      </PressableArea>
      <ReferenceField id={item.id} reference={item.reference} isOrder isLabel isEditIcon />
      <SalesItems
        orderItem={item}
        onPressNumber={onPressNumber}
        onOpenShipment={onOpenShipment}
        onOpenInvoice={onOpenInvoice}
        onReturn={(salesItem) => onReturn([salesItem])}
      />
      {(hasCancel || returnable.length > 0) && (
        <View style={styles.buttons}>
          {hasCancel && (
            <ButtonOutlined
              title="CANCEL"
              style={styles.button}
              textStyle={styles.buttonText}
              onPress={onCancel}
            />
          )}
          {returnable.length > 0 && (
            <ButtonOutlined
              title="PREPARE RETURN"
              style={styles.button}
              textStyle={styles.buttonText}
              onPress={() => onReturn(returnable)}
            />
          )}
        </View>
      )}
      <CheckoutSelfPickupModal ref={pickupSheet} />
    </ShadowContainer>
  );
}

/**
 * Declared after the component that uses it, which works because the component reads it only when
 * it renders, after the whole module has run. The same holds for the styles.
 */
const PICTURE_HEIGHT = 92.4;

/**
 * Views with the mixed style let touches through to the area behind them but keep their children
 * pressable. Without it, the rows around the part number and the pickup link would block presses
 * meant for the product page. The automatic left margin pushes the status to the right edge.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 15 },
  part: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  fact: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  quantity: { flexShrink: 0 },
  mixed: { pointerEvents: 'box-none' },
  status: { marginLeft: 'auto' },
  statusText: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 5,
    overflow: 'hidden',
  },
  requests: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  requestsText: { flexShrink: 1, color: colors.ERROR_MESSAGE },
  facts: { flex: 1, gap: 3 },
  link: { textDecorationLine: 'underline' },
  amount: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  buttonText: { fontSize: 12 },
});
