/*
 * Lets the customer create a wishlist or edit one in the same sheet. Whether the sheet holds a
 * list decides the mode: the titles, the initial values and the request that save sends all follow
 * from it. The form checks the name before save runs, and onComplete then tells the parent about
 * the change.
 */
import { useImperativeHandle, type Ref } from 'react';
import { mayHaveChanged } from '@/api/BaseQueryError';
import type { Wishlist } from '@/api/records/cart';
import { showError } from '@/api/showErrorBody';
import { useAddWishlistMutation, useEditWishlistMutation } from '@/api/wishlistsApi';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectWishlistState } from '@/store/wishlistSlice';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { useSheet } from '@/ui/useSheet';
import { useWishlistForm, type WishlistValues } from './useWishlistForm';
import { WishlistFields } from './WishlistFields';

export interface WishlistFormModalHandle {
  /** Without a list, the sheet creates a new one. */
  openModal: (list?: Wishlist) => void;
}

interface Props {
  ref?: Ref<WishlistFormModalHandle>;
  /** Called when the customer's lists have changed, or may have. */
  onComplete: () => void;
}

/** Creates or edits a wishlist. */
export function WishlistFormModal({ ref, onComplete }: Props) {
  const dispatch = useAppDispatch();
  const sheet = useSheet<Wishlist | undefined>();
  const edited = sheet.content;
  // A system list counts too. Without any list the switch is shown but disabled.
  const hasLists = useAppSelector(selectWishlistState).wishlist.length > 0;
  // The list's own name is passed along, so that saving it unchanged isn't taken for a clash.
  const { control, reset, setValue, submit } = useWishlistForm(edited?.name);
  const [addWishlist, { isLoading: isAdding }] = useAddWishlistMutation();
  const [editWishlist, { isLoading: isEditing }] = useEditWishlistMutation();

  useImperativeHandle(ref, () => ({
    openModal(list) {
      reset({ name: list?.name ?? '', isDefault: list?.isDefault ?? false });
      sheet.open(list);
    },
  }));

  const save = async ({ name, isDefault }: WishlistValues) => {
    // The default list hides its switch, so only its name is sent: renaming it to 'Vans' gives {
    // name: 'Vans' }. Another list sends isDefault as well.
    const payload = edited?.isDefault ? { name } : { name, isDefault };
    const { error } = edited
      ? await editWishlist({ id: edited.id, payload })
      : await addWishlist({ name, isDefault });
    sheet.close();
    if (error) dispatch(showError(error));
    // An error doesn't prove that nothing was saved. If the change may have gone through, the
    // parent is told in spite of the alert.
    if (!error || mayHaveChanged(error)) onComplete();
  };
  return (
    <ConfirmModal
      sheet={sheet}
      title={edited ? 'Edit' : 'Create'}
      titleEnd="Wishlist"
      buttonTitle={edited ? 'Save' : 'Create'}
      loading={isAdding || isEditing}
      hideModalContentWhileAnimating
      onConfirm={() => submit(save)}
    >
      <WishlistFields
        control={control}
        setValue={setValue}
        hasSwitch={!edited?.isDefault}
        isSwitchDisabled={!hasLists}
      />
    </ConfirmModal>
  );
}
