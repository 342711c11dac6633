import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { Switch } from '@/ui/Switch';
import { Text } from '@/ui/Text';

interface Props {
  value: boolean;
  onChange: (hasNoGst: boolean) => void;
}

const LABEL = 'My company is not GST registered';

/** Lets a company without a GST number go on without one. */
export const NoGstSwitch = ({ value, onChange }: Props) => (
  <View style={styles.row}>
    <Switch aria-label={LABEL} value={value} onValueChange={onChange} />
    <Text onPress={() => onChange(!value)} style={styles.label}>
      {LABEL}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 20 },
  label: { flexShrink: 1, fontSize: 14, color: colors.BLOCK_TEXT },
});
