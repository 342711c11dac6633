/*
 * Renders one page of linked parts as a wrapping grid with the page numbers below it. It holds no
 * page of its own: a press on a number is passed to `onChangePage`, and the caller supplies the
 * next items.
 */
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { CrossLinkPage } from '@/api/records/parts';
import { PaginationView } from '@/ui/PaginationView';
import { ProductCarouselItem } from './ProductCarouselItem';

/** How many parts a page shows. */
export const PAGE_LIMIT = 4;

/**
 * The items and the page number come from the same response, so the selected number matches the
 * parts shown even while another page was asked for and failed.
 */
interface Props extends CrossLinkPage {
  onChangePage: (page: number) => void;
}

/** A page of linked parts, with the page numbers below. */
export const ProductsCarousel = ({ items, list, onChangePage }: Props) => (
  <>
    <View style={styles.grid}>
      {items.map((item) => (
        <ProductCarouselItem
          key={item.id}
          item={item}
          onPress={(partId) => push('Product', { partId })}
        />
      ))}
    </View>
    <PaginationView
      size={list.size}
      limit={PAGE_LIMIT}
      page={list.page}
      onChangePage={onChangePage}
    />
  </>
);

/**
 * The gap and the padding belong to the card width in `ProductCarouselItem`; raising either would
 * push the second card to a row of its own.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, paddingHorizontal: 20 },
});
