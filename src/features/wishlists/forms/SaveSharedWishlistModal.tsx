/*
 * Shows a sheet in which the customer names a copy of a shared wishlist, and has copyWishlist make
 * it. openModal puts the shared list in the sheet and a suggested name in the form; submit checks
 * the values before it hands them to save. The outcome decides whether the parent gets the new id
 * or the state is prepared for another try.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import type { Wishlist } from '@/api/records/cart';
import { refetchQuery } from '@/api/refetchQuery';
import { showError } from '@/api/showErrorBody';
import { wishlistsApi } from '@/api/wishlistsApi';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectWishlistState } from '@/store/wishlistSlice';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { useSheet } from '@/ui/useSheet';
import { copyWishlist } from './copyWishlist';
import { useWishlistForm, type WishlistValues } from './useWishlistForm';
import { WishlistFields } from './WishlistFields';

export interface SaveSharedWishlistModalHandle {
  openModal: (list: Wishlist) => void;
}

interface Props {
  ref?: Ref<SaveSharedWishlistModalHandle>;
  /** Called with the id of the new list. */
  onComplete: (id: number) => void;
}

/** The name of the list that the app keeps for every customer. */
const SYSTEM_NAME = 'moved from cart';

/** Saves a shared wishlist as one of the customer's own. */
export function SaveSharedWishlistModal({ ref, onComplete }: Props) {
  const dispatch = useAppDispatch();
  const sheet = useSheet<Wishlist>();
  const shared = sheet.content;
  const { wishlist } = useAppSelector(selectWishlistState);
  /** The new list, while the parts are still missing: the next try fills it. */
  const [unfilled, setUnfilled] = useState<Wishlist>();
  const [isSaving, setIsSaving] = useState(false);
  // A list left from a failed try already exists under its name, so that name must not count as a
  // clash when the customer saves again.
  const { control, reset, setValue, submit } = useWishlistForm(unfilled?.name);

  useImperativeHandle(ref, () => ({
    openModal(list) {
      // Letter case doesn't matter here: 'Moved From Cart' becomes 'Moved from Cart 2', while
      // 'Fleet' stays. The unchanged name would be refused as equal to that of the customer's own
      // system list.
      const name = list.name.toLowerCase() === SYSTEM_NAME ? 'Moved from Cart 2' : list.name;
      reset({ name, isDefault: false });
      sheet.open(list);
    },
  }));

  const save = async (values: WishlistValues) => {
    if (!shared) return;
    setIsSaving(true);
    const { copy, error } = await dispatch(copyWishlist(shared, values, unfilled));
    setIsSaving(false);
    sheet.close();
    if (copy && !error) {
      onComplete(copy.id);
      return;
    }
    // Undefined if no list was made or the earlier one is gone, so that the next try makes a new
    // one.
    setUnfilled(copy);
    dispatch(showError(error));
    // Even a failed try may have made or renamed a list, so the lists are loaded again.
    void dispatch(refetchQuery(wishlistsApi.endpoints.getWishlists, { partsLimit: 0 }));
  };
  return (
    <ConfirmModal
      sheet={sheet}
      title="Save"
      titleEnd="Wishlist"
      buttonTitle="Save"
      loading={isSaving}
      swipeDirection={false}
      onConfirm={() => submit(save)}
    >
      <WishlistFields
        control={control}
        setValue={setValue}
        hasSwitch={wishlist.some(({ isSystem }) => !isSystem)}
      />
    </ConfirmModal>
  );
}
