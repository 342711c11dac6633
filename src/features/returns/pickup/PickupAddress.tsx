/*
 * Draws an address as a card that works as one radio button of a group. It holds no state: the
 * parent says whether the card is chosen and handles the press, so keeping a single choice is the
 * parent's job.
 */
import { StyleSheet } from 'react-native';
import type { OrderAddress } from '@/api/records/orders';
import { formatContact } from '@/features/orders/formatContact';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

interface Props {
  address: OrderAddress;
  /**
   * Sets both the highlight and the state that screen readers announce.
   */
  isChosen: boolean;
  onPress: () => void;
}

/** One of the addresses from which the courier can collect a package. */
export function PickupAddress({ address, isChosen, onPress }: Props) {
  // The name in `state` wins over `stateName`, which covers an address without a `state`. Empty
  // parts are left out: with no city, the last line reads "Kerala, 682031".
  const { title, state, stateName } = address;
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.card, isChosen && styles.chosen]}
    >
      {title && <Text style={styles.title}>{title}</Text>}
      <Text style={styles.text}>{formatContact(address)}</Text>
      <Text style={styles.text}>{address.addressLine}</Text>
      <Text style={styles.text}>
        {[state?.name ?? stateName, address.cityName, address.pin].filter(Boolean).join(', ')}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 4,
    maxWidth: 250,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.MENU_ICON,
    borderRadius: 5,
    backgroundColor: '#fff',
  },
  chosen: { borderColor: colors.MAIN_ACTION, backgroundColor: colors.SELECTED_ITEM_BACKGROUND },
  title: { fontSize: 15, fontFamily: fonts.bold, color: colors.PRIMARY },
  text: { fontSize: 13, lineHeight: 19, color: colors.PRIMARY },
});
