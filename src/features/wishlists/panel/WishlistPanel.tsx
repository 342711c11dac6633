/*
 * Shows one wishlist inside a longer scrolling list, with a picker, a button that adds the parts
 * to the cart, and pages of parts. useChosenWishlist supplies the loaded list, and its parts feed
 * both the cart hook and the visible page. Placeholders, a retry link or the parts appear
 * depending on whether a load is running and whether a list has ever loaded. When a replacement
 * changes the list, the sheet calls reload, and the new result resets the page.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CartOffer } from '@/api/records/cart';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { PageTitle } from '@/ui/PageTitle';
import { PaginationView } from '@/ui/PaginationView';
import { TextLink } from '@/ui/TextLink';
import { useWishlistCart } from '../cart/useWishlistCart';
import { CarWishlistItem } from '../parts/CarWishlistItem';
import { CARD_GAP } from '../parts/getCardWidth';
import { SystemListInfo } from '../parts/SystemListInfo';
import { useFindReplacement } from '../replacement/useFindReplacement';
import { WishlistChooseReplacementModal } from '../replacement/WishlistChooseReplacementModal';
import { PanelPlaceholders } from './PanelPlaceholders';
import { useChosenWishlist } from './useChosenWishlist';
import { WishlistSelect, type WishlistChoice } from './WishlistSelect';

const PAGE_LIMIT = 4;

interface Props {
  choices: WishlistChoice[];
  firstId: number;
  /**
   * The outer list that the panel scrolls when the page changes; until it is mounted, a page
   * change does not scroll.
   */
  scrollViewRef: RefObject<FlashListRef<CartOffer> | null>;
  offersCount: number;
}

/** The parts of one list, four at a time. */
export function WishlistPanel({ choices, firstId, scrollViewRef, offersCount }: Props) {
  const { shown, isLoading, chosenId, choose, reload } = useChosenWishlist(firstId);
  const parts = shown?.parts ?? [];
  // loaded is undefined until a first list arrives, whereas an empty list gives an empty array.
  // parts alone can't tell these two cases apart.
  const cart = useWishlistCart({ loaded: shown?.parts, shown: parts });
  const { sheet, selectedPartId, find } = useFindReplacement(shown?.list);
  // Refetched parts start at the first page.
  const [chosenPage, setChosenPage] = useState({ shown, page: 1 });
  // The page counts only for the very object it was chosen for. Each successful load makes a new
  // shown object, so the page falls back to 1 without an effect, while a failed load keeps the old
  // object and its page. Page 2 then shows parts.slice(4, 8).
  const page = chosenPage.shown === shown ? chosenPage.page : 1;
  // The panel's y within its parent, updated on layout. It is a ref because only changePage reads
  // it, so a new value needs no render.
  const top = useRef(0);

  const [lastCount, setLastCount] = useState(offersCount);
  // State is adjusted during render, which React allows when guarded by a comparison like this
  // one. Without storing the new count, the condition would stay true and the component would
  // render endlessly.
  if (offersCount !== lastCount) {
    setLastCount(offersCount);
    // The cart was emptied: the parts can be added again.
    if (offersCount === 0) cart.clearMarks();
  }

  const changePage = (next: number) => {
    setChosenPage({ shown, page: next });
    const list = scrollViewRef.current;
    if (!list) return;
    // The first item's offset plus the height of the items gives the point where the items end.
    // With 100, 2000 and a panel y of 50, the list scrolls to 2150, the top of this panel.
    const footer = list.getFirstItemOffset() + list.getChildContainerDimensions().height;
    list.scrollToOffset({ offset: footer + top.current, animated: true });
  };

  return (
    <View onLayout={({ nativeEvent }) => (top.current = nativeEvent.layout.y)} style={styles.panel}>
      <PageTitle startText="Wishlists" />
      <View style={styles.controls}>
        <WishlistSelect
          choices={choices}
          chosenId={chosenId}
          disabled={isLoading}
          onChoose={choose}
        />
        {shown?.list.isSystem && <SystemListInfo />}
        <ButtonSolid
          title="ADD ALL TO CART"
          disabled={isLoading || !shown}
          loading={cart.isAdding}
          backgroundColor={cart.hasNothingToAdd ? '#93e5fd' : colors.MAIN_ACTION}
          onPress={cart.addAll}
          style={styles.addAll}
        />
      </View>
      {isLoading && <PanelPlaceholders />}
      {!isLoading && !shown && (
        <TextLink title="Could not load data. Try again" onPress={() => choose(chosenId)} />
      )}
      {!isLoading && shown && (
        <>
          <View style={styles.parts}>
            {parts.slice((page - 1) * PAGE_LIMIT, page * PAGE_LIMIT).map((part) => (
              <CarWishlistItem
                key={part.id}
                part={part}
                addedToCart={cart.isAdded(part)}
                addToCart={cart.add}
                crossLinkListLoading={selectedPartId === part.id}
                openWishlistChooseReplacementModal={find}
              />
            ))}
          </View>
          <PaginationView
            size={parts.length}
            limit={PAGE_LIMIT}
            page={page}
            onChangePage={changePage}
          />
        </>
      )}
      <WishlistChooseReplacementModal ref={sheet} onChange={reload} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 15 },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  addAll: { flexShrink: 0 },
  parts: { flexDirection: 'row', flexWrap: 'wrap', gap: CARD_GAP },
});
