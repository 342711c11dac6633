/*
 * Draws one shipment box as a card that starts collapsed. getTrack turns the shipment and the box
 * into a status text, handed to the facts that stay visible, and into the steps, drawn only once
 * the card is expanded along with the parts and the totals. The card holds no state but its
 * expansion. Downloading an invoice and showing alternative numbers go to the parent through
 * callbacks, while the tracking page is opened from here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSameId } from '@/api/isSameId';
import type { Shipment, ShipmentBox } from '@/api/records/orders';
import { settings } from '@/config/settings';
import { links } from '@/platform/links';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Pressable } from '@/ui/Pressable';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { BoxFacts } from './BoxFacts';
import { BoxItem } from './BoxItem';
import { BoxTotals } from './BoxTotals';
import { BoxTrack } from './BoxTrack';
import { getTrack } from './getTrack';
import type { PackedItem } from './PackedItem';

interface Props {
  box: ShipmentBox;
  shipment: Shipment;
  /** The number of the open order. */
  orderNumber: string;
  /**
   * Follows the shipment's invoice, not the box: if a shipment has two boxes, the buttons on both
   * cards show the loading state together.
   */
  isDownloading: boolean;
  /**
   * Takes the id of the invoice, which differs from the ids of the shipment and the box.
   */
  onDownloadInvoice: (id: number) => void;
  onPressNumber: (altNumbers: string[]) => void;
}

/** The URL of the courier's tracking page, if there is one. */
function getTrackingUrl({ trackNumber, provider }: Shipment, { deliveryOption }: ShipmentBox) {
  // A box without a delivery option still counts as tracked, since only an explicit 'self-pickup'
  // rules tracking out.
  const isTracked = provider === 'clickpost' && deliveryOption?.type !== 'self-pickup';
  // An empty track number is handled like a missing one. The undefined result hides the tracking
  // button.
  if (!trackNumber || !isTracked) return undefined;
  // Encoding keeps special characters inside the parameter: "A&1" becomes "A%261", whereas a bare
  // "&" would end the waybill after "A".
  return `${settings.TRACKING_URL}/?waybill=${encodeURIComponent(trackNumber)}`;
}

/** The card of a box that is sent to the customer, or back to the seller. */
export function ShipmentsItem({
  box,
  shipment,
  orderNumber,
  isDownloading,
  onDownloadInvoice,
  onPressNumber,
}: Props) {
  const [isExpanded, setIsExpanded] = useState(false);
  const { reverse, reference } = shipment;
  // Stays undefined without invoice info, and then no download button is drawn.
  const invoiceId = shipment.invoiceInfo?.id;
  const { steps, status } = getTrack(shipment, box);
  const trackingUrl = getTrackingUrl(shipment, box);
  // Used twice: one matching part is enough for the warning at the top, and each part's own result
  // is passed to its row.
  const isOfOtherOrder = (item: PackedItem) => !isSameId(item.orderNumber, orderNumber);
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <Text role="heading" style={styles.title}>
        {reverse ? 'Return Box ' : 'Box '}
        <Text style={styles.number}>{`#${reference}`}</Text>
      </Text>
      {box.items?.some(isOfOtherOrder) && (
        <AlertMessage
          type="warning"
          message="This box contains items from multiple orders"
          style={styles.warning}
        />
      )}
      <BoxFacts box={box} shipment={shipment} status={status} />
      {isExpanded && (
        <>
          <BoxTrack steps={steps} />
          <Text style={styles.subtitle}>Item(s) in box:</Text>
          {box.items?.map((item, index) => (
            <BoxItem
              key={index}
              item={item}
              isOfOtherOrder={isOfOtherOrder(item)}
              onPressNumber={onPressNumber}
            />
          ))}
          {!reverse && <BoxTotals box={box} />}
        </>
      )}
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        hitSlop={10}
        onPress={() => setIsExpanded(!isExpanded)}
      >
        <Text style={styles.toggle}>{isExpanded ? 'View less' : 'View more'}</Text>
      </Pressable>
      {(trackingUrl || invoiceId) && (
        <View style={styles.buttons}>
          {trackingUrl && (
            <ButtonOutlined
              fullWidth
              title="TRACKING INFO"
              onPress={() => void links.open(trackingUrl).catch(() => undefined)}
              style={styles.button}
              textStyle={styles.buttonText}
            />
          )}
          {invoiceId && (
            <ButtonSolid
              fullWidth
              title="Download invoice"
              loading={isDownloading}
              onPress={() => onDownloadInvoice(invoiceId)}
              style={styles.button}
              textStyle={styles.buttonText}
            />
          )}
        </View>
      )}
    </ShadowContainer>
  );
}

/**
 * With flex 1 the two buttons split the row evenly around the gap of 10, and a single button takes
 * the whole row.
 */
const styles = StyleSheet.create({
  card: { gap: 15, padding: 15 },
  title: { fontSize: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  number: { fontFamily: fonts.bold, color: '#59d8fd' },
  warning: { marginVertical: 0 },
  subtitle: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  toggle: { fontSize: 14, textTransform: 'uppercase', textAlign: 'center', color: '#59d8fd' },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  buttonText: { fontSize: 12, textTransform: 'uppercase' },
});
