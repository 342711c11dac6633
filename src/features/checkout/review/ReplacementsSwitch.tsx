/*
 * A switch with a tooltip that explains its effect. It is controlled: the value comes from the
 * order, and a press only reports the new one through onChange.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { LabelledSwitch } from '@/ui/LabelledSwitch';
import { TooltipView } from '@/ui/TooltipView';

interface Props {
  /**
   * True means that replacements are refused, so it matches isDisabledReplacements without being
   * inverted.
   */
  value: boolean;
  onChange: (isDisabled: boolean) => void;
}

const EXPLANATION =
  'By activating this option you will disable part replacements for this order. This means that we will deliver only the selected part numbers and will not look for replacements. The delivery time might be extended in this case.';

/** Lets the customer refuse replacements for the ordered parts. */
export const ReplacementsSwitch = ({ value, onChange }: Props) => (
  <View style={styles.row}>
    <LabelledSwitch
      label="Disable part replacements"
      value={value}
      onChange={onChange}
      style={styles.switch}
      labelStyle={styles.label}
    />
    <TooltipView icon="question-circle" width={20} height={20} message={EXPLANATION} />
  </View>
);

/**
 * The switch may shrink, which leaves room for the tooltip on a narrow screen.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 10 },
  switch: { flexShrink: 1 },
  label: { color: colors.PRIMARY },
});
