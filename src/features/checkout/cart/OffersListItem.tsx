import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { CartOffer } from '@/api/records/cart';
import { ProductLabels } from '@/features/product/ProductLabels';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { Icons } from '@/ui/Icons';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Pressable } from '@/ui/Pressable';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { useAnnouncement } from '@/ui/useAnnouncement';
import { QuantityInput } from '../QuantityInput';
import { ReferenceField } from '../ReferenceField';
import { exceedsStock } from '../steps/getCartChange';
import { changeQuantity } from './changeLine';
import { changeReference } from './changeReference';
import { LinePart } from './LinePart';

interface Props {
  offer: CartOffer;
  /** Some line is changing, or the cart is being priced. */
  isBusy: boolean;
  /** This line's new quantity isn't submitted yet. */
  isWaiting: boolean;
  /** The quantity that this line's seller lacks is being moved to other sellers. */
  isSplitting: boolean;
  /** The customer's default address has a PIN code. Without one, the self-pickup label is hidden. */
  hasPin: boolean;
  updateProductLoading: (isWaiting: boolean) => void;
  onRemove: () => void;
  onPressNumber: (altNumbers: string[]) => void;
}

/** A line of the cart: one seller's offer of a part, with the quantity that the customer wants. */
export function OffersListItem({
  offer,
  isBusy,
  isWaiting,
  isSplitting,
  hasPin,
  updateProductLoading,
  onRemove,
  onPressNumber,
}: Props) {
  const dispatch = useAppDispatch();
  const { id, part, quantity, reference, stockQuantity } = offer;
  const selfPickup = offer.selfPickup ?? [];
  const isRemoved = quantity === 0;
  const referenceField = {
    id,
    reference,
    isEditIcon: true,
    onComplete: (changed: { id: number; value: string }) => dispatch(changeReference(changed)),
  };
  return (
    <View role="group" aria-label={part.name} style={styles.item}>
      <ShadowContainer contentContainerStyle={styles.card}>
        <LinePart
          offer={offer}
          onPress={() => push('Product', { partId: part.id })}
          onPressNumber={onPressNumber}
        />
        {reference ? (
          <View style={styles.reference}>
            <Text style={styles.label}>Reference:</Text>
            <ReferenceField key={id} isLabel {...referenceField} />
          </View>
        ) : null}
        <ProductLabels
          familyName={part.className}
          freeDelivery={offer.price > 0 && !offer.deliveryPrice}
          fulfilledByTarvel={offer.fulfilledByTarvel}
          bestOffer={part.labelBestOffer}
          damaged={part.labelDamaged}
          tarvelChoice={part.labelTarvelChoice}
          selfPickupIds={selfPickup}
          selfPickup={hasPin && Boolean(offer.warehouseId) && selfPickup.length > 0}
        />
        {isSplitting && <LoadingSpinner size="small" />}
        <Warning
          key={`stock ${id}`}
          text={
            exceedsStock(offer) && !isSplitting
              ? `This seller has only ${stockQuantity} item${stockQuantity === 1 ? '' : 's'} in stock. Please update the quantity value`
              : undefined
          }
        />
        <Warning
          key={`removal ${id}`}
          text={
            isRemoved && !isBusy ? 'This part could not be removed. Please try again' : undefined
          }
        />
        <HorizontalLine />
        <View style={styles.controls}>
          <Pressable
            role="button"
            aria-label="Remove from cart"
            accessibilityHint={part.name}
            hitSlop={8}
            disabled={isBusy}
            onPress={onRemove}
            style={isBusy && styles.disabled}
          >
            <Icons name="trash" />
          </Pressable>
          {!reference && <ReferenceField key={id} {...referenceField} />}
          <View style={styles.quantity}>
            {part.packQty > 1 && (
              <Text style={styles.packs}>{`Sold in packs of ${part.packQty}`}</Text>
            )}
            {isRemoved && isBusy ? (
              <LoadingSpinner size="small" />
            ) : (
              <QuantityInput
                key={id}
                value={quantity || 1}
                packQty={part.packQty}
                disabled={isBusy && !isWaiting}
                onSubmit={(wanted) => dispatch(changeQuantity(offer, wanted))}
                updateProductLoading={updateProductLoading}
              />
            )}
          </View>
        </View>
      </ShadowContainer>
    </View>
  );
}

/** Stays mounted without a text, because only a text that appears after the mount is announced. */
function Warning({ text }: { text: string | undefined }) {
  useAnnouncement(text);
  if (!text) return null;
  return (
    <View role="alert" style={styles.warning}>
      <Icons name="error-o" fill={colors.ALERT_ERROR_TEXT} />
      <Text style={styles.warningText}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { paddingVertical: 7 },
  card: { gap: 10 },
  reference: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  label: { fontSize: 14, color: colors.PRIMARY },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  warningText: {
    flexShrink: 1,
    fontSize: 13,
    fontFamily: fonts.bold,
    color: colors.ALERT_ERROR_TEXT,
  },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 15, minHeight: 34 },
  disabled: { opacity: 0.3 },
  quantity: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
  },
  packs: {
    flexShrink: 1,
    paddingVertical: 3,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 4,
    fontSize: 10,
    color: colors.PRIMARY,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
});
