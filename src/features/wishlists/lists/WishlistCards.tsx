/*
 * Renders the wishlists as cards, a page at a time, although all of them are already in memory. A
 * single query fetches the part summaries for all cards, and each card picks its own pictures from
 * the result. Edits, deletions and refreshes are passed on to the parent.
 */
import { skipToken } from '@reduxjs/toolkit/query';
import { useState } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { partApi } from '@/api/partApi';
import type { Wishlist } from '@/api/records/cart';
import { FlashList } from '@/ui/FlashList';
import { PriceNote } from '../parts/PriceNote';
import { PICTURES, WishlistsItem } from './WishlistsItem';

const PAGE_LIMIT = 12;

interface Props {
  lists: Wishlist[];
  onRefresh: () => Promise<void>;
  onEdit: (list: Wishlist) => void;
  onDelete: (list: Wishlist) => void;
}

/** The cards of the wishlists. Loads the pictures that they show. */
export function WishlistCards({ lists, onRefresh, onEdit, onDelete }: Props) {
  const [shownCount, setShownCount] = useState(PAGE_LIMIT);
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Covers the lists further down too, so showing more cards needs no other request. The Set drops
  // repeated parts: lists with parts [1, 2, 3, 4, 5] and [4, 6] give [1, 2, 3, 4, 6].
  const partIds = [...new Set(lists.flatMap((list) => list.partIds.slice(0, PICTURES)))];
  // The result also serves as extraData, so that cards already drawn are drawn again once it
  // arrives.
  const { data: partsSimpleList } = partApi.useGetPartSummariesQuery(
    partIds.length > 0 ? partIds : skipToken,
  );

  const showMore = () => {
    // With 30 lists the count goes from 12 to 24 to 36 and then stops; slice copes with the
    // excess.
    if (shownCount < lists.length) setShownCount(shownCount + PAGE_LIMIT);
  };
  const refresh = async () => {
    setIsRefreshing(true);
    await onRefresh();
    setIsRefreshing(false);
  };
  return (
    <FlashList
      data={lists.slice(0, shownCount)}
      keyExtractor={({ id }) => String(id)}
      extraData={partsSimpleList}
      renderItem={({ item }) => (
        <WishlistsItem
          item={item}
          partsSimpleList={partsSimpleList}
          onEdit={() => onEdit(item)}
          onDelete={() => onDelete(item)}
        />
      )}
      onEndReached={showMore}
      onEndReachedThreshold={0.01}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      ListHeaderComponent={<PriceNote />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 15, paddingBottom: 10 } });
