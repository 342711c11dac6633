/*
 * Draws the name input and, on request, the default switch of a wishlist form. It holds no state:
 * the values live in the parent's form, and both inputs write to it through setValue. A typed name
 * passes through normalizeName first and is then validated at once.
 */
import type { Control, UseFormSetValue } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { FormInput } from '@/ui/FormInput';
import { SwitchInput } from '@/ui/SwitchInput';
import { toPlainPunctuation } from '@/ui/toPlainPunctuation';
import { WISHLIST } from '@/ui/ValidationPatterns';
import type { WishlistValues } from './useWishlistForm';

/**
 * While one of these rules fails, handleSubmit doesn't call the save handler. A name of 70
 * characters passes maxLength, one of 71 doesn't.
 */
const RULES = {
  required: true,
  maxLength: 70,
  pattern: WISHLIST,
  // A pasted name may consist of blanks alone.
  validate: { required: (name: string) => name.trim() !== '' },
};

/** Ignores a blank typed at the start or after another blank. */
const normalizeName = (text: string) =>
  text === ' ' ? '' : toPlainPunctuation(text).replace('  ', ' ');

interface Props {
  control: Control<WishlistValues>;
  setValue: UseFormSetValue<WishlistValues>;
  /** Offers to make the list the default one. */
  hasSwitch: boolean;
  /**
   * Matters only with `hasSwitch`: a disabled switch stays visible with its value.
   */
  isSwitchDisabled?: boolean;
}

export const WishlistFields = ({
  control,
  setValue,
  hasSwitch,
  isSwitchDisabled = false,
}: Props) => (
  <>
    <FormInput
      control={control}
      name="name"
      placeholder="Name"
      rules={RULES}
      onChangeText={(text) => setValue('name', normalizeName(text), { shouldValidate: true })}
    />
    {hasSwitch && (
      <SwitchInput
        control={control}
        name="isDefault"
        label="Set As Default"
        disabled={isSwitchDisabled}
        onValueChange={(isOn) => setValue('isDefault', isOn)}
        containerStyle={styles.switch}
      />
    )}
  </>
);

const styles = StyleSheet.create({ switch: { marginTop: 5 } });
