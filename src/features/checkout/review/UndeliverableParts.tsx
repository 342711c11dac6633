/*
 * Renders an error card for cart lines that can't go to the chosen address. The lines arrive as
 * props, appear in a list under a message that names the address, and one button dispatches the
 * removal of all of them by id. The card holds no state, so what it shows next depends on its
 * parent.
 */
import { StyleSheet } from 'react-native';
import type { CartOffer } from '@/api/records/cart';
import type { CustomerAddress } from '@/api/records/customer';
import { getAddressLine } from '@/features/addresses/addressTexts';
import { useAppDispatch } from '@/store/hooks';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { deleteProductFromCart } from '../deleteProductFromCart';
import { CheckoutProductsList } from './CheckoutProductsList';

interface Props {
  lines: CartOffer[];
  address: CustomerAddress;
}

/** The parts that can't be delivered to the address, with a button that removes them from the cart. */
export function UndeliverableParts({ lines, address }: Props) {
  const dispatch = useAppDispatch();
  // The wording follows the number of lines, not their quantities: one line with a quantity of 5
  // still reads "This part".
  const [these, them] = lines.length > 1 ? ['These parts', 'them'] : ['This part', 'it'];
  return (
    <ShadowContainer style={styles.card} contentContainerStyle={styles.content}>
      <AlertMessage
        type="error"
        message={`${these} can’t be delivered to ${getAddressLine(address)}. Please remove ${them} from your cart or choose another address`}
      />
      <CheckoutProductsList items={lines} />
      <ButtonOutlined
        fullWidth
        title="REMOVE FROM CART"
        onPress={() => void dispatch(deleteProductFromCart(lines.map(({ id }) => id)))}
      />
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 15 },
  content: { gap: 12, padding: 15 },
});
