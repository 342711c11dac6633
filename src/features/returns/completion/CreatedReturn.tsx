/*
 * Presents one created return as a card whose content depends on how the package travels. With a
 * courier pickup it shows the charge and the pickup address; otherwise it shows the destination
 * and offers the label for printing. The card keeps no state: the parent tells it which label is
 * being saved and starts a download when the link is pressed.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import { UnderlinedLink } from '@/features/orders/UnderlinedLink';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { showPlace } from '../prepared/DeliveryNote';
import { formatReturnFee } from '../prepared/formatReturnFee';
import { InfoBox } from '../prepared/InfoBox';
import { UNKNOWN } from '../prepared/unknown';
import type { CreatedReturnSummary } from './CreatedReturnSummary';

interface Props {
  created: CreatedReturnSummary;
  /** The position among the returns that were created together, from 1. */
  number: number;
  /** The return whose label is being saved. */
  downloadingId?: number;
  /**
   * Gets the id of the return, not its printed number or its position in the list.
   */
  onDownloadSelfShipLabel: (returnId: number) => void;
}

/** The card of a return that was just created. It explains the next steps. */
export function CreatedReturn({ created, number, downloadingId, onDownloadSelfShipLabel }: Props) {
  // `created.number` isn't taken out here, because the prop `number` already holds the card's
  // position.
  const { id, itemsCount, totalQty, tarvelCourierPrice, destAddress, geoLocation } = created;
  // Every other delivery mode, including a missing one, is shown as self shipping.
  const isPickedUp = created.deliveryMode === ReturnDeliveryMode.TARVEL_PICKUP;
  // The printed number loses its hyphens, so "12-34" appears as "1234". One item with three units
  // reads "1 ITEM • 3 QTY". While a label is being saved, only the card with that id shows the
  // spinner; the links on the other self-shipped cards are disabled, so a second download can't
  // start from them. The destination can be pressed only if its location is known, and a missing
  // address is replaced by the `UNKNOWN` text.
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <Text role="heading" style={styles.title}>{`Return Package #${number}`}</Text>
      {isPickedUp ? (
        <>
          <InfoBox icon="sales_dispatched" title="tarvel courier selected">
            We will arrange a courier pickup from your address. Please make sure the items are
            securely packed before pickup.
          </InfoBox>
          <InfoBox
            icon="coin"
            title="Courier pickup charge"
            amount={formatReturnFee(tarvelCourierPrice)}
          >
            This amount will be deducted from your refund.
          </InfoBox>
        </>
      ) : (
        <InfoBox icon="sales_packed" title="Self shipping selected">
          You will need to ship the item(s) yourself using any courier service. Once we receive the
          package at our return center, we will process your return.
        </InfoBox>
      )}
      <View style={styles.row}>
        <View style={styles.facts}>
          <Text style={styles.label}>Return number</Text>
          <Text selectable style={styles.value}>
            {created.number.replaceAll('-', '')}
          </Text>
          <Text style={styles.label}>Items</Text>
          <Text style={styles.value}>
            {`${itemsCount} ${itemsCount === 1 ? 'ITEM' : 'ITEMS'} • ${totalQty} QTY`}
          </Text>
        </View>
        {!isPickedUp &&
          (downloadingId === id ? (
            <ActivityIndicator color={colors.PRIMARY} aria-label="Downloading label" />
          ) : (
            <UnderlinedLink
              title="Download / Print"
              icon="download"
              disabled={downloadingId !== undefined}
              onPress={() => onDownloadSelfShipLabel(id)}
            />
          ))}
      </View>
      {isPickedUp && (
        <InfoBox icon="location" title="Pickup address">
          {created.pickupAddress}
        </InfoBox>
      )}
      {!isPickedUp && (
        <InfoBox
          icon="location"
          title="Return destination"
          onPress={geoLocation && (() => showPlace(geoLocation))}
        >
          {destAddress ?? UNKNOWN}
        </InfoBox>
      )}
      <InfoBox icon="info" title="What happens next?">
        {isPickedUp ? (
          'Our courier partner will contact you to confirm the pickup.\n' +
          'Please keep the items ready and hand over the package to the courier.'
        ) : (
          <>
            {'After submitting the return request, you will be able to print the label or write ' +
              'the return number (example: '}
            <Text style={styles.bold}>CDR28489</Text>) on a piece of paper and place it inside the
            package.
          </>
        )}
      </InfoBox>
    </ShadowContainer>
  );
}

/**
 * The row aligns its children at the bottom, so the download link stands level with the last fact
 * instead of the first label.
 */
const styles = StyleSheet.create({
  card: { gap: 15, padding: 15 },
  title: { fontSize: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  facts: { flex: 1, gap: 4 },
  label: { fontSize: 12, color: colors.MENU_ICON },
  value: { marginBottom: 6, fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  bold: { fontFamily: fonts.bold },
});
