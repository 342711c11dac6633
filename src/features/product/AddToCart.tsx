/*
 * Shows a part's pack size and either the button that adds it to the cart or the notice that it
 * was added. Which of the two appears is up to the parent, through addedToCart.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectCartIsFetching } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { Text } from '@/ui/Text';

interface Props {
  partName: string;
  /**
   * Mentioned only from 2 upwards, as a pack of 1 is no restriction.
   */
  packQty: number;
  addedToCart: boolean;
  addToCart: () => void;
}

/** The button on a part's card that adds the part to the cart. A notice then replaces the button. */
export function AddToCart({ partName, packQty, addedToCart, addToCart }: Props) {
  // This flag belongs to the whole cart, not to this part: while the cart is being fetched, the
  // button on every card still offering one is disabled and shows its loading state, which also
  // stops repeated presses.
  const isCartFetching = useAppSelector(selectCartIsFetching);
  return (
    <>
      {packQty > 1 && <Text style={styles.pack}>Sold in packs of {packQty}</Text>}
      {addedToCart ? (
        <View style={styles.added}>
          <Icons name="success-round" width={18} height={18} fill={colors.MAIN_ACTION} />
          <Text style={styles.addedText}>ADDED TO CART</Text>
        </View>
      ) : (
        <ButtonSolid
          fullWidth
          title="ADD TO CART"
          aria-label={`Add ${partName} to cart`}
          textStyle={styles.buttonText}
          disabled={isCartFetching}
          loading={isCartFetching}
          onPress={addToCart}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  pack: { fontSize: 12, color: colors.PRIMARY },
  added: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minHeight: 44,
  },
  addedText: { fontSize: 12, fontFamily: fonts.medium, color: colors.PRIMARY },
  buttonText: { fontSize: 12 },
});
