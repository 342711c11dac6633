import { useForm } from 'react-hook-form';
import { useAppSelector } from '@/store/hooks';
import { selectWishlistState } from '@/store/wishlistSlice';

export interface WishlistValues {
  name: string;
  /** Parts are added to this list unless the customer chooses another. */
  isDefault: boolean;
}

const CLASH = 'The wishlist name should not be empty or be equal to other wishlist names';

/** The form of a new wishlist or, with `ownName`, of an existing one. */
export function useWishlistForm(ownName?: string) {
  const { wishlist } = useAppSelector(selectWishlistState);
  const { control, reset, getValues, setValue, setError, handleSubmit } = useForm<WishlistValues>({
    mode: 'onChange',
    defaultValues: { name: '', isDefault: false },
  });

  /** Calls `save` with the values, unless they are invalid or another list has the name. */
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
