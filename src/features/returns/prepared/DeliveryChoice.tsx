/*
 * Renders two radio options, courier and self shipping, without any state of its own. Which one is
 * marked follows from `mode`; a press only reports upwards through `onChange`, so the mark moves
 * once the parent passes the new mode back. Both options share one layout and receive their price
 * as children, since the courier's has to be formatted and the other is a fixed text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Paise } from '@/api/records/parts';
import type { ReturnDeliveryMode as Mode } from '@/api/records/returns';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons, type IconName } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { formatReturnFee } from './formatReturnFee';

interface OptionProps {
  icon: IconName;
  title: string;
  text: string;
  /**
   * Drives both the look and `aria-checked`, so that screen readers and the screen tell the same.
   */
  isChosen: boolean;
  onPress: () => void;
  /** The price. */
  children: ReactNode;
}

const Option = ({ icon, title, text, isChosen, onPress, children }: OptionProps) => (
  <Pressable
    role="radio"
    aria-checked={isChosen}
    onPress={onPress}
    style={[styles.option, isChosen && styles.chosen]}
  >
    <View style={[styles.mark, isChosen && styles.chosenMark]} />
    <Icons name={icon} width={28} height={28} fill={colors.PRIMARY} />
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>
    {children}
  </Pressable>
);

interface Props {
  mode: Mode;
  /** Undefined until it is known. */
  courierPrice?: Paise;
  /**
   * Called on each press, even on the option that is already chosen, so the handler must cope with
   * a repeated mode.
   */
  onChange: (mode: Mode) => void;
}

/** The choice between a pickup by courier and self shipping. */
export function DeliveryChoice({ mode, courierPrice, onChange }: Props) {
  // These values come from the object `ReturnDeliveryMode`; the type of the same name is imported
  // as `Mode` to avoid a clash. A courier price of 0 reads "Free", while an undefined one leaves
  // the price empty.
  const { TARVEL_PICKUP, CUSTOMER_SELF_SHIP } = ReturnDeliveryMode;
  return (
    <View role="radiogroup" aria-label="Return delivery method" style={styles.options}>
      <Option
        icon="sales_dispatched"
        title="tarvel courier"
        text={'Courier pickup from \nyour address'}
        isChosen={mode === TARVEL_PICKUP}
        onPress={() => onChange(TARVEL_PICKUP)}
      >
        <Text style={styles.price}>{formatReturnFee(courierPrice)}</Text>
      </Option>
      <Option
        icon="sales_packed"
        title="Self shipping"
        text={'You ship the package \nyourself'}
        isChosen={mode === CUSTOMER_SELF_SHIP}
        onPress={() => onChange(CUSTOMER_SELF_SHIP)}
      >
        <Text style={[styles.price, styles.free]}>Free</Text>
      </Option>
    </View>
  );
}

/**
 * `chosen` follows `option` in the style list and so overrides its border colour. The border width
 * stays 1 in both states, which keeps the layout from shifting. The mark's radius of 9 is half its
 * side of 18, which makes it a circle.
 */
const styles = StyleSheet.create({
  options: { gap: 10 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: '#F0F0F4',
    borderRadius: 5,
  },
  chosen: { backgroundColor: '#F2F7FD', borderColor: '#D5E5FA' },
  mark: {
    width: 18,
    height: 18,
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 9,
    backgroundColor: '#fff',
  },
  chosenMark: { backgroundColor: colors.MAIN_ACTION },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  text: { fontSize: 12, lineHeight: 17, color: colors.PRIMARY },
  price: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  free: { color: colors.SUCCESS },
});
