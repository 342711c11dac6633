/*
 * Shows a box with the number of items in the cart and their sum, and buttons to the cart and
 * delivery steps of the checkout. Two things decide whether it appears: the cart in the store,
 * which is followed live, and the time of the last closing in device storage, which is read once
 * on mount.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '@/api/navigationService';
import { deviceStorage } from '@/platform/deviceStorage';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { useAppSelector } from '@/store/hooks';
import { selectCartState } from '@/store/selectors';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { formatMoney } from '@/ui/formatMoney';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

/**
 * Holds the closing time as a string of milliseconds. Without an entry it counts as 0, which is
 * more than a day ago, so the reminder is due.
 */
const CLOSE_KEY = 'cart_informer_close';
const DAY_MS = 86_400_000;
const MARGIN = 10;

/** The reminder comes back a day after it was closed. */
const isDue = () => Date.now() - DAY_MS > Number(deviceStorage.getString(CLOSE_KEY) ?? 0);

/** Reminds the customer of the parts in the cart. */
export function CartInformer() {
  // The box's own bottom margin replaces the general one, so it has to include it: an inset of 34
  // gives 10 + 34 = 44.
  const { bottom } = useSafeAreaInsets();
  const { total, subTotal } = useAppSelector(selectCartState);
  // The function itself is passed, so React calls it on the first render only. If the day runs out
  // while the box is hidden, it comes back with the next mount.
  const [isShown, setIsShown] = useState(isDue);
  if (!isShown || total === 0) return null;

  const close = () => {
    // The stored time keeps later mounts hidden, while the state hides the box at once.
    deviceStorage.set(CLOSE_KEY, String(Date.now()));
    setIsShown(false);
  };
  // The total counts pieces and not cart lines: a single line with a quantity of 3 reads "There
  // are 3 items".
  const isOne = total === 1;
  return (
    <View style={[styles.box, { marginBottom: MARGIN + bottom }]}>
      <Text style={styles.text}>
        {`There ${isOne ? 'is' : 'are'} `}
        <Text style={styles.number}>{`${total} item${isOne ? '' : 's'}`}</Text>
        {' in your cart for '}
        <Text style={styles.number}>{formatMoney(subTotal, { default: '0' })}</Text>
      </Text>
      <View style={styles.buttons}>
        <ButtonOutlined
          title="OPEN CART"
          textStyle={styles.buttonText}
          style={styles.button}
          onPress={() => navigate('Checkout', { step: CHECKOUT_STEPS.CART })}
        />
        <ButtonSolid
          title="CHECKOUT"
          textStyle={styles.buttonText}
          style={styles.button}
          onPress={() => navigate('Checkout', { step: CHECKOUT_STEPS.DELIVERY })}
        />
      </View>
      <Pressable
        role="button"
        aria-label="Close the cart reminder"
        hitSlop={10}
        onPress={close}
        style={styles.close}
      >
        <Text style={styles.cross}>×</Text>
      </Pressable>
    </View>
  );
}

/**
 * The border colour appends two hex digits for about 13% opacity, which needs PRIMARY to be a
 * six-digit hex colour. The text's right margin keeps it clear of the cross, which lies over the
 * corner.
 */
const styles = StyleSheet.create({
  box: {
    gap: 10,
    margin: MARGIN,
    padding: 12,
    backgroundColor: '#fff',
    borderWidth: 1,
    borderColor: `${colors.PRIMARY}22`,
    borderRadius: 5,
  },
  text: { marginRight: 25, color: colors.PRIMARY },
  number: { fontSize: 16, color: colors.MAIN_ACTION },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: '48%' },
  buttonText: { fontSize: 12 },
  close: {
    position: 'absolute',
    top: 5,
    right: 5,
    width: 25,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { fontSize: 20, lineHeight: 25, color: colors.PRIMARY },
});
