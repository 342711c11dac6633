/*
 * Joins the garage state in the store with the request that adds a car, and returns both flags and
 * the function that a save button needs.
 */
import { useAddGarageItemMutation } from '@/features/account/userApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { GARAGE_CARS_MAX } from './vehiclesConstants';

/** Saves a car in the customer's garage, if it can be added there. */
export function useSaveCar(modificationId: number | undefined) {
  const { access_token, garageCars, garageCarsLoading, addGarageCarItemLoading } =
    useAppSelector(selectUserState);
  const [addGarageItem, { isLoading }] = useAddGarageItemMutation();
  const isSaved = garageCars.some(({ modification_id }) => modification_id === modificationId);
  return {
    canSave: Boolean(access_token) && !isSaved && garageCars.length < GARAGE_CARS_MAX,
    isSaving: isLoading || addGarageCarItemLoading || garageCarsLoading,
    save: (year?: number, vin?: string) => {
      // Without an id nothing is sent. The other conditions are only in `canSave`, which the
      // caller has to check first.
      if (modificationId) void addGarageItem({ vehicle_id: modificationId, year, vin });
    },
  };
}
