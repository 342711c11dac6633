/*
 * Renders a switch tied to the form's `is_default` field: it starts from `isDefault` and writes
 * each change into the form with `setValue`.
 */
import { StyleSheet } from 'react-native';
import { SwitchInput } from '@/ui/SwitchInput';
import type { AddressForm } from '../AddressValues';

interface Props {
  form: AddressForm;
  isDefault?: boolean;
}

export const DefaultSwitch = ({ form, isDefault }: Props) => (
  <SwitchInput
    control={form.control}
    name="is_default"
    label="Mark as default address"
    defaultValue={isDefault}
    onValueChange={(isOn) => form.setValue('is_default', isOn)}
    containerStyle={styles.switch}
  />
);

const styles = StyleSheet.create({ switch: { marginBottom: 5 } });
