/*
 * Draws a previously ordered part as a card, one of two in a row. With an offer it shows the price
 * and the cart control; without one, a part that is still sold shows "Out of stock" and a button
 * to its replacements; a part no longer sold has no button and can't be pressed. The card only
 * reports presses: the parent adds to the cart and navigates.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { CartOffer } from '@/api/records/cart';
import { MEDIA_URL } from '@/config/constants';
import { AddToCart } from '@/features/product/AddToCart';
import { PartCard } from '@/features/product/PartCard';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import type { ReorderEntry } from './composeReorder';

interface Props {
  entry: ReorderEntry;
  addedToCart: boolean;
  onAdd: (offer: CartOffer) => void;
  onOpen: () => void;
  onOpenReplacements: () => void;
}

/** A card is half the window wide, minus this. */
const MARGIN = 18;

/** A part that was ordered before, and whether it can be ordered again. */
export function ReorderItem({ entry, addedToCart, onAdd, onOpen, onOpenReplacements }: Props) {
  // A window 390 wide gives 390 / 2 - 18 = 177. Two cards take 354, which leaves 36 for the list's
  // padding and the space between them.
  const width = useWindowDimensions().width / 2 - MARGIN;
  const { partName, offer, isNotAvailable } = entry;
  const absence = isNotAvailable ? 'Not Available' : 'Out of stock';
  return (
    <PartCard
      width={width}
      image={entry.partImage}
      prefix={MEDIA_URL.galleryPart}
      marks={
        offer && {
          oem: offer.part.brandIsOem && offer.part.brandIsGenuine,
          brandLabel: offer.part.brandCustomLabel,
        }
      }
      name={partName}
      price={offer?.price}
      saving={offer?.safePercent}
      absence={offer ? undefined : absence}
      brandName={entry.brandName}
      number={entry.partNumber}
      onPress={isNotAvailable ? undefined : onOpen}
    >
      {offer ? (
        <AddToCart
          partName={partName}
          packQty={offer.part.packQty}
          addedToCart={addedToCart}
          addToCart={() => onAdd(offer)}
        />
      ) : (
        !isNotAvailable && (
          <ButtonOutlined
            title="View Replacements"
            textStyle={styles.buttonText}
            onPress={onOpenReplacements}
          />
        )
      )}
    </PartCard>
  );
}

const styles = StyleSheet.create({ buttonText: { fontSize: 12 } });
