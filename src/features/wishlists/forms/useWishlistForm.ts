import { useForm } from 'react-hook-form';
import { useAppSelector } from '@/store/hooks';
import { selectWishlistState } from '@/store/wishlistSlice';

export interface WishlistValues {
  name: string;
  /** Parts go to this list when she names none. */
  isDefault: boolean;
}

const CLASH = 'The wishlist name should not be empty or be equal to other wishlist names';

/** The form of a list that is made, or changed if it has a name already. */
export function useWishlistForm(ownName?: string) {
  const { wishlist } = useAppSelector(selectWishlistState);
  const { control, reset, getValues, setValue, setError, handleSubmit } = useForm<WishlistValues>({
    mode: 'onChange',
    defaultValues: { name: '', isDefault: false },
  });

  /** Saves the values if they may be. */
  const submit = (save: (values: WishlistValues) => Promise<void>) => {
    const name = getValues('name').trim().toLowerCase();
    const isTaken = wishlist.some((list) => list.name.toLowerCase() === name);
    if (isTaken && name !== ownName?.toLowerCase()) {
      setError('name', { type: 'api', message: CLASH });
      return;
    }
    void handleSubmit((values) => save({ ...values, name: values.name.trim() }))();
  };
  return { control, reset, setValue, submit };
}
