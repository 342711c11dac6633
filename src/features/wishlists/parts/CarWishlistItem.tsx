/*
 * Fits a wishlist part into the shared product card and picks the action that suits its stock. A
 * part in stock gets the cart control, and one out of stock gets a button that asks the parent for
 * replacements. Whether it was added and whether replacements are loading both come from the
 * parent, so the card holds no state of its own. Tapping the card opens the product page.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { push } from '@/api/navigationService';
import type { PartInStock, PartListItem } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { AddToCart } from '@/features/product/AddToCart';
import { getBrandMarks } from '@/features/product/getBrandMarks';
import { PartCard } from '@/features/product/PartCard';
import { isInStock } from '@/store/isInStock';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { getCardWidth } from './getCardWidth';

interface Props {
  part: PartListItem;
  addedToCart: boolean;
  /**
   * Receives the whole part, not its id. Its type demands a part in stock, so the call has to stay
   * in the branch where isInStock has narrowed part.
   */
  addToCart: (part: PartInStock) => void;
  /** The part's replacements are loading. */
  crossLinkListLoading: boolean;
  /**
   * Receives the id alone; the parent compares the same id to decide which card shows the loading
   * button.
   */
  openWishlistChooseReplacementModal: (partId: number) => void;
  /** What else can be done with the part. */
  children?: ReactNode;
}

/** A part of a wishlist, which can be bought or, out of stock, replaced. */
export function CarWishlistItem({
  part,
  addedToCart,
  addToCart,
  crossLinkListLoading,
  openWishlistChooseReplacementModal,
  children,
}: Props) {
  const width = getCardWidth(useWindowDimensions());
  // offer can be missing, hence the optional reads below: price, mrp and saving are then
  // undefined.
  const { id, name, brand, offer } = part;
  return (
    <PartCard
      width={width}
      image={part.image}
      prefix={MEDIA_URL.catalogList}
      marks={getBrandMarks(brand)}
      name={name}
      price={offer?.price}
      mrp={offer?.mrp}
      saving={offer?.safe_percent}
      absence={isInStock(part) ? undefined : 'Out of stock'}
      brandName={brand?.name}
      number={part.number}
      onPress={() => push('Product', { partId: id })}
    >
      {isInStock(part) ? (
        <AddToCart
          partName={name}
          packQty={part.packQty}
          addedToCart={addedToCart}
          addToCart={() => addToCart(part)}
        />
      ) : (
        <ButtonOutlined
          fullWidth
          title="FIND REPLACEMENT"
          aria-label={`Find a replacement for ${name}`}
          textStyle={styles.buttonText}
          loading={crossLinkListLoading}
          onPress={() => openWishlistChooseReplacementModal(id)}
        />
      )}
      {children}
    </PartCard>
  );
}

const styles = StyleSheet.create({ buttonText: { fontSize: 12 } });
