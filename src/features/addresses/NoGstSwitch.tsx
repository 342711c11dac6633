import { StyleSheet } from 'react-native';
import { LabelledSwitch } from '@/ui/LabelledSwitch';

interface Props {
  value: boolean;
  onChange: (hasNoGst: boolean) => void;
}

/** Lets a company without a GST number go on without one. */
export const NoGstSwitch = (props: Props) => (
  <LabelledSwitch label="My company is not GST registered" style={styles.row} {...props} />
);

const styles = StyleSheet.create({ row: { marginBottom: 20 } });
