/*
 * Renders the card of one package: its facts, items, comment, pickup address, delivery choice and
 * refund. The card keeps no state: each edit goes out through a callback, and the result shows
 * when a new `prepared` comes in. The delivery options feed three places, namely the courier's
 * price, the self shipping destination and the refund summary, and each of them copes with options
 * that aren't loaded yet.
 */
import { StyleSheet, View } from 'react-native';
import type { OrderAddress } from '@/api/records/orders';
import type { ReturnDeliveryMode as Mode, ReturnDeliveryOptions } from '@/api/records/returns';
import { formatContact } from '@/features/orders/formatContact';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import { UnderlinedLink } from '@/features/orders/UnderlinedLink';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import type { ReturnsPackage, ReturnsPackageItem } from '../ReturnsPackage';
import { DeliveryChoice } from './DeliveryChoice';
import { DeliveryNote } from './DeliveryNote';
import { EditableSection } from './EditableSection';
import { InfoBox } from './InfoBox';
import { PreparedReturnsPackageItem } from './PreparedReturnsPackageItem';
import { RefundSummary } from './RefundSummary';
import { openReturnPolicy } from './ReturnPolicyLink';
import { Subheading } from './Subheading';
import { UNKNOWN } from './unknown';

/**
 * Builds up to three lines: contact, street, and region. Empty parts are dropped at both levels,
 * so that no stray commas or blank lines appear. With the state Kerala, the city Kochi and the pin
 * 682031, the last line is "Kerala, Kochi, 682031"; without the state it is "Kochi, 682031".
 */
const describeAddress = (address: OrderAddress) =>
  [
    formatContact(address),
    address.addressLine && `${address.addressLine},`,
    [address.state?.name, address.cityName, address.pin].filter(Boolean).join(', '),
  ]
    .filter(Boolean)
    .join('\n');

interface Props {
  prepared: ReturnsPackage;
  /** The package's position on the screen, from 1. */
  number: number;
  /** The delivery options; undefined until they are loaded. */
  options?: ReturnDeliveryOptions;
  /**
   * Receives the pressed mode. The choice shows only after it comes back in
   * `prepared.deliveryMode`.
   */
  onDeliveryModeChange: (mode: Mode) => void;
  /**
   * Serves both adding and editing: the link in the heading shows while there is no note, and the
   * comment section replaces it once there is one.
   */
  openNoteModal: () => void;
  openAddressModal: () => void;
  /**
   * Handed through to the items, which call it with themselves.
   */
  editItem: (item: ReturnsPackageItem) => void;
  /** Called after an item was removed. */
  successUpdate: () => void;
}

/** All that a customer sends back to one seller for one reason. */
export function PreparedReturnsPackage({
  prepared,
  number,
  options,
  onDeliveryModeChange,
  openNoteModal,
  openAddressModal,
  editItem,
  successUpdate,
}: Props) {
  // A package without a stored mode counts as a courier pickup. The default is only for display
  // and isn't written back; `getRefund` and `getCreateSalesReturnPayload` treat a missing mode the
  // same way, so change all of them together. Otherwise the card could show one method while
  // another is charged or requested.
  const { note, deliveryMode: mode = ReturnDeliveryMode.TARVEL_PICKUP } = prepared;
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <View style={styles.heading}>
        <Text role="heading" style={styles.title}>{`Return Package #${number}`}</Text>
        {!note && <UnderlinedLink title="Add comment" icon="edit" onPress={openNoteModal} />}
      </View>
      <View style={styles.facts}>
        <ParameterValueView label="RETURN REASON" value={prepared.reasonName} />
        <ParameterValueView label="SOLD BY" value={prepared.warehouseName} />
      </View>
      {prepared.items.map((item) => (
        <PreparedReturnsPackageItem
          key={item.id}
          item={item}
          prepared={prepared}
          successUpdate={successUpdate}
          editItem={editItem}
        />
      ))}
      {Boolean(note) && (
        <EditableSection title="Comment" onPress={openNoteModal}>
          <Text numberOfLines={3} style={styles.text}>
            {note}
          </Text>
        </EditableSection>
      )}
      <EditableSection title="Pickup address" onPress={openAddressModal}>
        <Text style={[styles.text, styles.address]}>
          {prepared.address ? describeAddress(prepared.address) : UNKNOWN}
        </Text>
      </EditableSection>
      <Subheading>Choose return delivery method</Subheading>
      <DeliveryChoice
        mode={mode}
        courierPrice={options?.TARVEL_PICKUP?.deliveryPrice}
        onChange={onDeliveryModeChange}
      />
      <DeliveryNote mode={mode} destination={options?.CUSTOMER_SELF_SHIP?.destAddress} />
      <InfoBox icon="tick-shild" title="Eligible for shipping compensation?">
        If the return was caused by a tarvel issue (catalog error, wrong item, defective product,
        etc.), you can request shipping compensation after the package is delivered.
      </InfoBox>
      <View style={styles.link}>
        <UnderlinedLink title="Read Return Policy" icon="open-link" onPress={openReturnPolicy} />
      </View>
      <RefundSummary prepared={prepared} options={options} />
    </ShadowContainer>
  );
}

/**
 * The negative margin of `facts` cancels the card's gap of 15 below that row, so the next element
 * follows it directly.
 */
const styles = StyleSheet.create({
  card: { gap: 15, padding: 15 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  title: { flexShrink: 1, fontSize: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  facts: { flexDirection: 'row', marginBottom: -15 },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  address: { fontFamily: fonts.bold },
  link: { flexDirection: 'row' },
});
