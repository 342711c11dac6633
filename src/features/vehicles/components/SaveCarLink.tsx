/*
 * Offers to add a car to the garage, and decides from the user state in the store whether the link
 * is shown at all. A press sends the modification's id, the year and the VIN through the mutation,
 * whose loading state disables the link and shows a spinner.
 */
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { useAddGarageItemMutation } from '@/features/account/userApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { GARAGE_CARS_MAX } from '../vehiclesConstants';

interface Props {
  modificationId: number;
  year: number;
  vin?: string;
}

/** Saves a car in the customer's garage. It isn't there for a car that can't be added. */
export function SaveCarLink({ modificationId, year, vin }: Props) {
  const { access_token, garageCars } = useAppSelector(selectUserState);
  const [addGarageItem, { isLoading }] = useAddGarageItemMutation();
  // Only the modification counts: the same one with another year or VIN is taken as saved already.
  const isSaved = garageCars.some(({ modification_id }) => modification_id === modificationId);
  // The link needs a signed-in customer and a free place. At exactly `GARAGE_CARS_MAX` cars it is
  // already gone.
  if (!access_token || isSaved || garageCars.length >= GARAGE_CARS_MAX) return null;
  return (
    <Pressable
      role="button"
      disabled={isLoading}
      aria-busy={isLoading}
      hitSlop={10}
      onPress={() => void addGarageItem({ vehicle_id: modificationId, year, vin })}
      style={styles.link}
    >
      {isLoading && <ActivityIndicator size={14} color={colors.PRIMARY} />}
      <Text style={styles.text}>Save Car in My Garage</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 6 },
  text: {
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
});
