import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useState, type RefObject } from 'react';
import type { CartOffer } from '@/api/records/cart';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { selectWishlistState } from '@/store/wishlistSlice';
import { WishlistPanel } from './panel/WishlistPanel';

interface Props {
  /** The cart's list. The panel stands in its footer. */
  scrollViewRef: RefObject<FlashListRef<CartOffer> | null>;
  /** How many lines the cart has. */
  offersCount: number;
}

/** Offers the parts of the customer's wishlists below the cart. */
export function CarWishlist({ scrollViewRef, offersCount }: Props) {
  const dispatch = useAppDispatch();
  const customerId = useAppSelector(selectUserProfile)?.id;
  const { wishlist } = useAppSelector(selectWishlistState);
  /** Set to the customer's id once the request for the lists has ended. */
  const [loadedFor, setLoadedFor] = useState<number>();

  useEffect(() => {
    let isCurrent = true;
    const { getWishlists } = wishlistsApi.endpoints;
    void dispatch(refetchQuery(getWishlists, { partsLimit: 4 })).then(() => {
      if (isCurrent) setLoadedFor(customerId);
    });
    return () => {
      isCurrent = false;
    };
  }, [customerId, dispatch]);

  const choices = wishlist
    .filter(({ count }) => count > 0)
    .map(({ id, name, count }) => ({ id, name: `${name} (${count})` }));
  const [first] = choices;
  if (customerId === undefined || loadedFor !== customerId || !first) return null;
  return (
    <WishlistPanel
      // Remount when the lists change, to show the first one again.
      key={JSON.stringify(choices)}
      choices={choices}
      firstId={first.id}
      scrollViewRef={scrollViewRef}
      offersCount={offersCount}
    />
  );
}
