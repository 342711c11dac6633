import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { PartListItem } from '@/api/records/parts';
import type { WishlistPart } from '@/api/wishlistsApi';
import { MEDIA_URL } from '@/app/constants';
import { useAppSelector } from '@/store/hooks';
import { selectCartIsFetching } from '@/store/selectors';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { Text } from '@/ui/Text';
import { isInStock } from './isInStock';
import { PartCard } from './PartCard';

interface Props {
  part: WishlistPart;
  addedToCart: boolean;
  addToCart: (part: PartListItem) => void;
  /** The part's replacements are being asked for. */
  crossLinkListLoading: boolean;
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
  const isCartFetching = useAppSelector(selectCartIsFetching);
  const { id, brand, offer, packQty } = part;
  return (
    <PartCard
      image={part.image}
      prefix={MEDIA_URL.catalogList}
      marks={{
        oem: brand.oem && brand.genuine,
        brandImage: brand.image_for_catalog,
        brandLabel: brand.customLabel,
      }}
      name={part.name}
      price={offer?.price}
      mrp={offer?.mrp}
      saving={offer?.safe_percent}
      brandName={brand.name}
      number={part.number}
      isPale={!isInStock(part)}
      onPress={() => push('Product', { partId: id })}
    >
      {isInStock(part) ? (
        <>
          {packQty > 1 && <Text style={styles.pack}>Sold in packs of {packQty}</Text>}
          {addedToCart ? (
            <View style={styles.added}>
              <Icons name="success-round" width={18} height={18} fill={colors.MAIN_ACTION} />
              <Text style={styles.addedText}>ADDED TO CART</Text>
            </View>
          ) : (
            <ButtonSolid
              fullWidth
              title="ADD TO CART"
              textStyle={styles.buttonText}
              disabled={isCartFetching}
              loading={isCartFetching}
              onPress={() => addToCart(part)}
            />
          )}
        </>
      ) : (
        <ButtonOutlined
          fullWidth
          title="FIND REPLACEMENT"
          textStyle={styles.buttonText}
          loading={crossLinkListLoading}
          onPress={() => openWishlistChooseReplacementModal(id)}
        />
      )}
      {children}
    </PartCard>
  );
}

const styles = StyleSheet.create({
  pack: { fontSize: 12, color: colors.PRIMARY },
  added: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minHeight: 44,
  },
  addedText: { fontSize: 12, fontFamily: fonts.medium, color: colors.PRIMARY },
  buttonText: { fontSize: 12 },
});
