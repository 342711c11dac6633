import { useAddGarageItemMutation } from '@/features/account/userApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { GARAGE_CARS_MAX } from '../vehiclesConstants';
import { TextLink } from './TextLink';

interface Props {
  modificationId: number;
  year: number;
  vin?: string;
}

/** Saves a car in the customer's garage. It isn't there for a car that can't be added. */
export function SaveCarLink({ modificationId, year, vin }: Props) {
  const { access_token, garageCars } = useAppSelector(selectUserState);
  const [addGarageItem, { isLoading }] = useAddGarageItemMutation();
  const isSaved = garageCars.some(({ modification_id }) => modification_id === modificationId);
  if (!access_token || isSaved || garageCars.length >= GARAGE_CARS_MAX) return null;
  return (
    <TextLink
      title="Save Car in My Garage"
      loading={isLoading}
      onPress={() => void addGarageItem({ vehicle_id: modificationId, year, vin })}
    />
  );
}
