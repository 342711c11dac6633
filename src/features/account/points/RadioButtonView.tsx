/*
 * Draws one choice of a radio group as a bordered box. The parent holds the selection and passes
 * it in, so a press changes nothing here by itself.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

interface Props {
  label: string;
  /** In paise. */
  price?: string;
  selected: boolean;
  onPress: () => void;
}

/**
 * Without a price, or with an empty one, the label stands alone. The string "0" still counts as a
 * price.
 */
export function RadioButtonView({ label, price, selected, onPress }: Props) {
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      onPress={onPress}
      style={[styles.box, selected && styles.selectedBox]}
    >
      <Text style={[styles.label, selected && styles.selectedLabel]}>
        {price ? `${label} - ${formatMoney(price, { default: '0' })}` : label}
      </Text>
    </Pressable>
  );
}

/**
 * The selected styles come second in their arrays, so their colours win.
 */
const styles = StyleSheet.create({
  box: { padding: 12, borderWidth: 1, borderColor: colors.INPUT_BORDER, borderRadius: 5 },
  selectedBox: { borderColor: colors.PRIMARY },
  label: { fontSize: 14, fontFamily: fonts.semiBold, color: '#000' },
  selectedLabel: { color: colors.PRIMARY },
});
