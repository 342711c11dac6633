/*
 * Lays the offers out as a row of cards that scrolls sideways, under a title that counts them. It
 * passes `hasPin` and `addOfferToCart` on to each card unchanged, and `onLayout` tells the parent
 * where the section lies.
 */
import { StyleSheet, useWindowDimensions, View, type LayoutChangeEvent } from 'react-native';
import type { SellerOffer } from '@/api/records/parts';
import { PageTitle } from '@/ui/PageTitle';
import { ScrollView } from '@/ui/ScrollView';
import { ProductSuppliersItem } from './ProductSuppliersItem';

interface Props {
  /** In the backend's order: the first is the page's main offer. */
  suppliers: SellerOffer[];
  hasPin: boolean;
  addOfferToCart: (offer: SellerOffer, buyNow: boolean) => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

/**
 * The widest a card gets. In a window 320 wide a card takes 320 - 40 = 280, which together with
 * its own margins and the row's padding, 10 each on both sides, fills the window exactly. In one
 * of 390 it stays at 300.
 */
const CARD_WIDTH = 300;

/** Every seller's offer for the part, side by side. */
export function ProductSuppliersView({ suppliers, hasPin, addOfferToCart, onLayout }: Props) {
  const { width } = useWindowDimensions();
  const s = suppliers.length > 1 ? 's' : '';
  return (
    <View style={styles.section} onLayout={onLayout}>
      <PageTitle
        slim
        startText={`Offer${s} provided by`}
        endText={`${suppliers.length} seller${s}`}
        style={styles.title}
      />
      <ScrollView
        horizontal
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
        style={{ width }}
      >
        {suppliers.map((offer) => (
          <ProductSuppliersItem
            key={offer.id}
            item={offer}
            width={Math.min(CARD_WIDTH, width - 40)}
            hasPin={hasPin}
            addOfferToCart={addOfferToCart}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 15 },
  title: { paddingHorizontal: 20 },
  cards: { paddingHorizontal: 10 },
});
