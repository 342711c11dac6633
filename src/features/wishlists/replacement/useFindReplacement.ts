/*
 * Asks for the first page of a part's replacements, then either opens the sheet that holds the
 * returned ref or warns that there are none. The caller must attach `sheet` to the modal, and can
 * compare `selectedPartId` with a row's id to show which part is loading.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { partApi } from '@/api/partApi';
import type { Wishlist } from '@/api/records/cart';
import { refetchQuery } from '@/api/refetchQuery';
import { selectDeliveryPin } from '@/features/addresses/selectDeliveryPin';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLatestRequest } from '@/ui/useLatestRequest';
import { getReplacementArgs } from './getReplacementArgs';
import type { WishlistChooseReplacementModalHandle } from './WishlistChooseReplacementModal';

/** Opens the sheet with a part's replacements, if it has any. */
export function useFindReplacement(wishlistSingle: Wishlist | undefined) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const pin = useAppSelector(selectDeliveryPin);
  const sheet = useRef<WishlistChooseReplacementModalHandle>(null);
  /** The part whose replacements are loading: the last one that was pressed. */
  const [selectedPartId, setSelectedPartId] = useState<number>();
  const startRequest = useLatestRequest();

  const find = async (partId: number) => {
    const isLatest = startRequest();
    setSelectedPartId(partId);
    const { getCrossLinkList } = partApi.endpoints;
    const { data } = await dispatch(
      refetchQuery(getCrossLinkList, getReplacementArgs(partId, pin)),
    );
    // A later press has set its own part id, so an older answer must touch neither the id nor the
    // sheet.
    if (!isLatest()) return;
    setSelectedPartId(undefined);
    // The id is cleared before this check, so the loading mark goes away after a failed request
    // too.
    if (!data || !wishlistSingle || !navigation.isFocused()) return;
    if (data.items.length > 0) sheet.current?.openModal({ wishlistSingle, partId });
    else {
      const message = 'This part has no replacements';
      dispatch(showTimeoutAlert({ type: 'warning', message }));
    }
  };
  return { sheet, selectedPartId, find: (partId: number) => void find(partId) };
}
