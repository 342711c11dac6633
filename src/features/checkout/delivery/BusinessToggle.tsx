/*
 * Draws a pressable card whose icon and one-line label follow from two booleans, and reports a
 * press through `onPress`. It keeps no state: the parent has to flip the mode and pass the new
 * `isBusiness` back before the card changes.
 */
import { StyleSheet, View } from 'react-native';
import { settings } from '@/config/settings';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';

interface Props {
  /** The order is for a company. */
  isBusiness: boolean;
  /** The customer has a saved address, so ordering as an individual needs no registration. */
  isKnown: boolean;
  onPress: () => void;
}

/**
 * The label names the mode that a press leads to, not the current one. While `isBusiness` is
 * false, `isKnown` has no effect; with `isBusiness` true and `isKnown` false, the result starts
 * with "Register as Individual".
 */
function getText(isBusiness: boolean, isKnown: boolean): string {
  if (!isBusiness) return `Register as Business with ${settings.MAIN_DOMAIN}`;
  return isKnown ? 'Proceed as Individual' : `Register as Individual with ${settings.MAIN_DOMAIN}`;
}

/** Switches between ordering for a company and ordering as an individual. */
export const BusinessToggle = ({ isBusiness, isKnown, onPress }: Props) => (
  <PressableView onPress={onPress} style={styles.toggle}>
    <ShadowContainer contentContainerStyle={styles.card}>
      <View style={styles.circle}>
        <Icons
          name={isBusiness ? 'checkout-authorization' : 'checkout-review'}
          width={32}
          height={32}
        />
      </View>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
        {getText(isBusiness, isKnown)}
      </Text>
    </ShadowContainer>
  </PressableView>
);

/**
 * The radius of 23 is half of the 46 by 46 box, which makes it round, so change these numbers
 * together.
 */
const styles = StyleSheet.create({
  toggle: { marginVertical: 15 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  circle: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    backgroundColor: colors.CHECKOUT_STEPPER_BACKGROUND,
  },
  text: { flexShrink: 1, fontSize: 14, color: colors.PRIMARY },
});
