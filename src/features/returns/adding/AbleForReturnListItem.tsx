/*
 * Shows one returnable part with its facts, and leaves all actions to the sheet around it. Presses
 * on the card or on the order number go through `closeModal`, so the new screen is pushed only
 * after the sheet has closed. ADD merely calls `addItem`; the parent decides when the item is
 * really added.
 */
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { FadeText } from '@/ui/FadeText';
import { fonts } from '@/ui/fonts';
import { noPointerEvents, PressableArea } from '@/ui/PressableArea';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { PartFact } from '../parts/PartFact';
import { PartPicture } from '../parts/PartPicture';
import type { ReturnCandidate } from '../ReturnsPackage';

interface Props {
  part: ReturnCandidate;
  /**
   * Called directly on the press, unlike the navigation, so the caller has to close the sheet
   * itself.
   */
  addItem: () => void;
  /** Closes the sheet, then calls `next`. */
  closeModal: (next: () => void) => void;
}

/** The card of a delivered part that can be returned. */
export function AbleForReturnListItem({ part, addItem, closeModal }: Props) {
  const { partId, partName, orderNumber } = part;
  // The order link lies inside the pressable card, so pointer events decide who gets a press.
  // Texts and picture take none, and the containers around the link use `open`, so presses there
  // reach the card while the link keeps its own. A container on the link's path with
  // `noPointerEvents` would make the link unreachable. ADD stands outside the pressable area, so
  // pressing it doesn't open the part.
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <PressableArea
        label={`Open ${partName}`}
        onPress={() => closeModal(() => push('Product', { partId }))}
        style={styles.part}
      >
        <View style={[styles.row, noPointerEvents]}>
          <FadeText style={styles.name}>{partName}</FadeText>
          <Text style={styles.quantity}>{`× ${part.canReturnQty}`}</Text>
        </View>
        <View style={[styles.row, styles.open]}>
          <View style={noPointerEvents}>
            <PartPicture image={part.partImage} />
          </View>
          <View style={[styles.facts, styles.open]}>
            <View style={[styles.texts, noPointerEvents]}>
              <PartFact label="P/N">{part.partNumber}</PartFact>
              <PartFact label="Brand">{part.brandName}</PartFact>
              <PartFact label="Sold By">{part.warehouseName}</PartFact>
            </View>
            <PressableView
              aria-label={`Open order ${orderNumber}`}
              hitSlop={5}
              onPress={() => closeModal(() => push('OrderInfo', { orderId: orderNumber }))}
            >
              <PartFact label="Order">
                <Text style={styles.link}>{orderNumber}</Text>
              </PartFact>
            </PressableView>
          </View>
        </View>
      </PressableArea>
      <ButtonSolid
        fullWidth
        title="ADD"
        aria-label={`Add ${partName}`}
        onPress={addItem}
        textStyle={styles.button}
      />
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 12 },
  part: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { fontSize: 15, lineHeight: 22, fontFamily: fonts.bold, color: colors.PRIMARY },
  quantity: { flexShrink: 0, fontSize: 14, color: colors.PRIMARY },
  /** Lets presses beside the order's number through to the card, which opens the part. */
  open: { pointerEvents: 'box-none' },
  facts: { flex: 1, gap: 4 },
  texts: { gap: 4 },
  link: { textDecorationLine: 'underline' },
  button: { fontSize: 12 },
});
